using Tilewind.Ui.Presets;

namespace Tilewind.Ui.Modals.Generic;

/// <summary>
/// The look and the texts of one feature's info modal. Give it a name with a <see cref="DataAssetAttribute"/> class.
/// </summary>
public sealed class GenericInfoModalConfig
{
    /// <summary>Tints the ribbon.</summary>
    public Tint HeaderColor { get; init; } = Tint.White;

    /// <summary>Tints the ground behind the picture.</summary>
    public Tint BGColor { get; init; } = Tint.White;

    /// <summary>Null keeps the green button.</summary>
    public Sprite? ButtonSprite { get; init; }

    // The four texts are text ids. One that is left empty can be set by the model.
    public string TitleText { get; init; } = "";

    public bool ShowSubtitle { get; init; }

    public string SubtitleText { get; init; } = "";

    public string DescriptionText { get; init; } = "";

    public string ButtonText { get; init; } = "GENERIC_OK";

    /// <summary>A template that is copied into the primary button, after its label.</summary>
    public SceneObject? ButtonContent { get; init; }

    /// <summary>Without a close button, a tap beside the panel acts as the primary button.</summary>
    public bool ShowCloseButton { get; init; } = true;

    public bool ShowInfoButton { get; init; }

    public bool ShowTimer { get; init; }

    /// <summary>Covers the picture area. If it is set, <see cref="ContentPrefab"/> is ignored.</summary>
    public Sprite? ContentSprite { get; init; }

    /// <summary>A template for the picture area; <see cref="InfoPictures"/> helps to make one.</summary>
    public SceneObject? ContentPrefab { get; init; }

    public bool ForceDisableContentMask { get; init; }

    public bool ForceDisableContentBorder { get; init; }

    public bool ForceDisableButton { get; init; }

    // A missing style preset keeps the view's default. The view does not apply the layout presets.
    public RichTextStylePreset? TitleStylePreset { get; init; }

    public RichTextLayoutPreset? TitleLayoutPreset { get; init; }

    public RichTextStylePreset? SubtitleStylePreset { get; init; }

    public RichTextLayoutPreset? SubtitleLayoutPreset { get; init; }

    public RichTextStylePreset? ContentStylePreset { get; init; }

    public RichTextLayoutPreset? ContentLayoutPreset { get; init; }

    public RichTextStylePreset? ButtonStylePreset { get; init; }

    public RichTextLayoutPreset? ButtonLayoutPreset { get; init; }

    public RichTextStylePreset? ClockStylePreset { get; init; }

    public RichTextLayoutPreset? ClockLayoutPreset { get; init; }
}
