namespace Engine.Input;

/// <summary>Hears that the pointer which pressed it went up, wherever that is, or that a drag took the press away.</summary>
public interface IReleased
{
    void OnReleased(PointerEvent e);
}
