namespace Engine.Input;

/// <summary>Hears of a press and a release on the same object.</summary>
public interface IClicked
{
    void OnClicked(PointerEvent e);
}
