namespace Engine.Input;

/// <summary>Receives a press that may become a drag.</summary>
public interface IDragPrepared
{
    void OnDragPrepared(PointerEvent e);
}
