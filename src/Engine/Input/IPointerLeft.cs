namespace Engine.Input;

/// <summary>Notified when a pressed pointer leaves the object, or is lifted over it.</summary>
public interface IPointerLeft
{
    void OnPointerLeft(PointerEvent e);
}
