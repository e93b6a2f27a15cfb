using Tilewind.Core.Components;

namespace Tilewind.Meta.Royale.Round.Guidance;

/// <summary>One step of the overlay. The element that it explains becomes its child meanwhile.</summary>
public sealed class RoyaleEventTutorialStep : QzvComponent
{
    [Authored]
    internal RoyaleEventSpeechBubble _royaleEventSpeechBubble = null!;

    public void Show() => _royaleEventSpeechBubble.Show();

    public void Hide() => _royaleEventSpeechBubble.Hide();

    public void HideInstantly() => _royaleEventSpeechBubble.HideInstantly();
}
