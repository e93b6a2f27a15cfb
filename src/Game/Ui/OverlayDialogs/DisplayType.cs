namespace Tilewind.Ui.OverlayDialogs;

/// <summary>Which kind of bubble is shown.</summary>
public enum DisplayType
{
    RewardSpeechBubble = 0,
    FloatingText = 1,
    EpisodeScreenBubble = 2,
}
