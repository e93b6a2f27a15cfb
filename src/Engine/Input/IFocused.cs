namespace Engine.Input;

/// <summary>A control that can have the keyboard.</summary>
public interface IFocused
{
    void OnFocused();

    void OnFocusLost();
}
