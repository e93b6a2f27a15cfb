namespace Engine.Input;

/// <summary>Hears that a pointer went down on the object or on a part of it that does not listen itself.</summary>
public interface IPressed
{
    void OnPressed(PointerEvent e);
}
