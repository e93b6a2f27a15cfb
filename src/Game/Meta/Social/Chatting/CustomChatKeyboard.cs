using Engine.Devices;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>Watches a phone's keyboard for the chat, and reports each showing and each hiding once.</summary>
public sealed class CustomChatKeyboard : QzvComponent
{
    /// <summary>The keyboard has its full height only after it has slid in.</summary>
    private const float DefaultDelay = 0.3f;

    private const float DefaultAnimationTime = 0.25f;

    private float _visibleSeconds;

    /// <summary>Brings the animation time in seconds, and the keyboard's share of the screen's height.</summary>
    public event Action<float, float>? OnKeyboardVisible;

    /// <summary>Brings the animation time in seconds, and what was typed.</summary>
    public event Action<float, string>? OnKeyboardHidden;

    /// <summary>Does nothing on a host without a screen keyboard.</summary>
    public static void ShowKeyboard(int characterLimit) => ScreenKeyboard.Current?.Open(characterLimit);

    protected override void OnFrame()
    {
        if (ScreenKeyboard.Current is not { } keyboard)
            return;

        float before = _visibleSeconds;
        _visibleSeconds = keyboard.IsVisible ? before + FrameTime.UnscaledDelta : 0;
        if (before < DefaultDelay && _visibleSeconds >= DefaultDelay)
            OnKeyboardVisible?.Invoke(DefaultAnimationTime, keyboard.HeightShare);
        else if (before > 0 && !keyboard.IsVisible)
            OnKeyboardHidden?.Invoke(0, keyboard.Text);
    }
}
