namespace Engine.Input;

/// <summary>Receives the movement of a pressed pointer.</summary>
public interface IDragged
{
    void OnDragStarted(PointerEvent e);

    void OnDragged(PointerEvent e);

    void OnDragEnded(PointerEvent e);
}
