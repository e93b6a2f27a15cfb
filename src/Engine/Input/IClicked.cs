namespace Engine.Input;

/// <summary>Receives a click: a press and a release on the same object.</summary>
public interface IClicked
{
    void OnClicked(PointerEvent e);
}
