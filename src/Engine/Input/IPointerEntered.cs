namespace Engine.Input;

/// <summary>Notified when a pressed pointer enters the object or one of its children.</summary>
public interface IPointerEntered
{
    void OnPointerEntered(PointerEvent e);
}
