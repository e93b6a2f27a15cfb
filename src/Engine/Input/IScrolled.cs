namespace Engine.Input;

/// <summary>Hears of the mouse wheel above it.</summary>
public interface IScrolled
{
    void OnScrolled(PointerEvent e);
}
