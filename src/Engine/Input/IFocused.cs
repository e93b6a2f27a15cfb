namespace Engine.Input;

/// <summary>A control that can have the keyboard focus.</summary>
public interface IFocused
{
    void OnFocused();

    void OnFocusLost();
}
