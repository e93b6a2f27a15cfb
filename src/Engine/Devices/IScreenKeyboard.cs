namespace Engine.Devices;

/// <summary>A phone's on-screen keyboard, which has an input line of its own.</summary>
public interface IScreenKeyboard
{
    bool IsVisible { get; }

    /// <summary>What has been typed since it was opened.</summary>
    string Text { get; }

    /// <summary>Its height with the input line, as a share of the screen's; 0 when that can't be measured.</summary>
    float HeightShare { get; }

    void Open(int characterLimit);

    void Close();
}
