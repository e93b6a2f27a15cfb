using Tilewind.Ui.Widgets.Texts;

namespace Tilewind.Meta.Episodes.Scenes;

/// <summary>A guide in a scene, with the button on its figure and its speech bubble.</summary>
[AuthoredRecord]
public sealed class CharacterWithBubble
{
    [field: Authored]
    public Character Character { get; set; }

    [field: Authored]
    public UiButton Button { get; set; } = null!;

    [field: Authored]
    public EpisodeSpeechBubble? Bubble { get; set; }
}
