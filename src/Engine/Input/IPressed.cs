namespace Engine.Input;

/// <summary>Notified when a pointer goes down on the object, or on a child that has no such handler.</summary>
public interface IPressed
{
    void OnPressed(PointerEvent e);
}
