namespace Engine.Input;

/// <summary>Hears of a press that may become a drag.</summary>
public interface IDragPrepared
{
    void OnDragPrepared(PointerEvent e);
}
