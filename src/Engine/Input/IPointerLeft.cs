namespace Engine.Input;

/// <summary>Hears that a pressed pointer moved away. A finger that is lifted has left too.</summary>
public interface IPointerLeft
{
    void OnPointerLeft(PointerEvent e);
}
