/*
 * Holds the font, material and colour half of a label's preset, compares a label with it, and
 * leaves the writing to the component.
 */
namespace Tilewind.Ui.Presets;

/// <summary>Font, ink and colours of labels.</summary>
public sealed class RichTextStylePreset : RichTextPreset
{
    public Font? FontAsset { get; init; }

    public TextInk? MaterialPreset { get; init; }

    public Tint VertexColor { get; init; } = Tint.White;

    public bool UseColorGradient { get; init; }

    /// <summary>
    /// Null is applied too: it takes the gradient off the label.
    /// </summary>
    public TextGradient? ColorGradientPreset { get; init; }

    public override PresetDirty GetDirtyFlags(RichTextPresetComponent component, UiText text)
    {
        (Tint, bool) current = (text.Color, text.UsesGradient);
        // One flag covers three things: the colour and the gradient switch are compared by value,
        // the gradient by reference.
        bool isColorDirty = Dirty(component.SuppressColorAndGradient, current, (VertexColor, UseColorGradient))
            || (!component.SuppressColorAndGradient && !ReferenceEquals(text.Gradient, ColorGradientPreset));
        return Flag(Dirty(component.SuppressFont, text.Font, FontAsset), PresetDirty.Font)
            | Flag(Dirty(component.SuppressMaterial, text.Ink, MaterialPreset), PresetDirty.Material)
            | Flag(isColorDirty, PresetDirty.ColorAndGradient);
    }

    public override void ApplyPreset(RichTextPresetComponent component, UiText? text) => component.ApplyPreset(this);
}
