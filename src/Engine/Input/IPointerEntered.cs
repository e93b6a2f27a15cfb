namespace Engine.Input;

/// <summary>Hears that a pressed pointer came over the object or a part of it.</summary>
public interface IPointerEntered
{
    void OnPointerEntered(PointerEvent e);
}
