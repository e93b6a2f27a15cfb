using Tilewind.Formats.Messages.Save.Events;

namespace Tilewind.Ui.Widgets.Palettes;

/// <summary>The colours and the label of one league on the HUD button of a competition.</summary>
[AuthoredRecord]
public sealed class ColorScheme
{
    [Authored]
    public League League { get; set; }

    [Authored]
    public Tint BgColor { get; set; }

    [Authored]
    public Tint MultiplierColor { get; set; }

    [Authored]
    public SceneObject? TextSceneObject { get; set; }
}
