using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Widgets.Texts;

/// <summary>The speech bubble of a character on the episode map.</summary>
public sealed class EpisodeSpeechBubble : QzvComponent
{
    [Authored]
    internal LocalizedTextPro _text = null!;

    public void SetText(string textId) => _text.SetTextId(textId);
}
