namespace Tilewind.Ui.OverlayDialogs;

/// <summary>The kinds of bubbles.</summary>
public enum DisplayType
{
    RewardSpeechBubble = 0,
    FloatingText = 1,
    EpisodeScreenBubble = 2,
}
