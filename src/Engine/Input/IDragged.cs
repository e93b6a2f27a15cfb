namespace Engine.Input;

/// <summary>Hears of a pointer that moves while it is pressed.</summary>
public interface IDragged
{
    void OnDragStarted(PointerEvent e);

    void OnDragged(PointerEvent e);

    void OnDragEnded(PointerEvent e);
}
