namespace Engine.Input;

/// <summary>Notified when the pointer that pressed the object goes up anywhere, or a drag takes the press over.</summary>
public interface IReleased
{
    void OnReleased(PointerEvent e);
}
