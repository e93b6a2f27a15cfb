/*
 * Writes the settings of a style or layout preset onto a label and reports whether anything
 * changed. Both public apply methods find the label, clear _isChanged, skip what is suppressed and
 * write only what differs, mostly through Set, which also raises the flag. The presets' own
 * ApplyPreset methods call back into these, and their GetDirtyFlags read the same Suppress
 * properties.
 */
using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Presets;

/// <summary>Gives the label beside it the settings of presets, apart from those that the label keeps.</summary>
public sealed class RichTextPresetComponent : QzvComponent
{
    /// <summary>Colours whose squared distance is below this are the same.</summary>
    private const float ColorSlack = 9.9999994e-11f;

    /// <summary>Whether the label takes touches.</summary>
    [Authored]
    internal bool _raycast;

    /// <summary>
    /// True keeps the label's own font; the other suppress fields do the same for their property,
    /// both in applying and in the dirty flags.
    /// </summary>
    [Authored]
    internal bool _suppressFont;

    [Authored]
    internal bool _suppressMaterial;

    [Authored]
    internal bool _suppressColorAndGradient;

    [Authored]
    internal bool _suppressFontSize;

    [Authored]
    internal bool _suppressSpacing;

    [Authored]
    internal bool _suppressAlignment;

    [Authored]
    internal bool _suppressOverflow;

    [Authored]
    internal bool _suppressMargins;

    /// <summary>
    /// May stay empty: the label on the same object is then looked up.
    /// </summary>
    [Authored]
    internal UiText? _textTarget;

    /// <summary>
    /// Holds the result of the apply call in progress, which clears it before the first comparison.
    /// </summary>
    private bool _isChanged;

    [Authored]
    public string SelectedPresetName { get; set; } = "";

    [Authored]
    public string SelectedLayoutPresetName { get; set; } = "";

    public bool SuppressFont => _suppressFont;

    public bool SuppressMaterial => _suppressMaterial;

    public bool SuppressColorAndGradient => _suppressColorAndGradient;

    public bool SuppressFontSize => _suppressFontSize;

    public bool SuppressSpacing => _suppressSpacing;

    public bool SuppressAlignment => _suppressAlignment;

    public bool SuppressOverflow => _suppressOverflow;

    public bool SuppressMargins => _suppressMargins;

    /// <summary>True when the label looked otherwise before.</summary>
    public bool ApplyPreset(RichTextStylePreset? preset)
    {
        AutoAssignTextTarget();
        if (_textTarget.OrNull() is not { } text || preset is null)
            return false;

        _isChanged = false;
        // A preset without a font leaves the label's font alone; the material below works the same
        // way.
        if (ShouldApply(_suppressFont) && preset.FontAsset is { } font)
            Set(text.Font, font, value => text.Font = value);

        if (ShouldApply(_suppressMaterial) && preset.MaterialPreset is { } ink)
            Set(text.Ink, ink, value => text.Ink = value);

        if (ShouldApply(_suppressColorAndGradient))
        {
            // The tolerance comes before the exact test in Set, so rounding noise is not reported
            // as a change; one channel off by 0.001 gives 0.000001 and is written.
            if (Vector4.DistanceSquared(ToVector(text.Color), ToVector(preset.VertexColor)) >= ColorSlack)
                Set(text.Color, preset.VertexColor, value => text.Color = value);

            Set(text.UsesGradient, preset.UseColorGradient, value => text.UsesGradient = value);
            // Compared as objects, so an equal gradient in another instance is still assigned, and
            // a null one clears the label's.
            if (!ReferenceEquals(text.Gradient, preset.ColorGradientPreset))
            {
                text.Gradient = preset.ColorGradientPreset;
                _isChanged = true;
            }
        }

        return _isChanged;
    }

    /// <summary>True when the label was laid out otherwise before.</summary>
    public bool ApplyLayoutPreset(RichTextLayoutPreset? preset)
    {
        AutoAssignTextTarget();
        if (_textTarget.OrNull() is not { } text || preset is null)
            return false;

        _isChanged = false;
        if (ShouldApply(_suppressAlignment))
            Set(text.Alignment, preset.Alignment, value => text.Alignment = value);

        if (ShouldApply(_suppressOverflow))
            Set(text.Overflow, preset.Overflow, value => text.Overflow = value);

        // The slack test comes first because Set alone would write for the smallest difference.
        if (ShouldApply(_suppressMargins) && preset.HasOtherMargins(text))
            Set(text.Margins, preset.Margins, value => text.Margins = value);

        if (ShouldApply(_suppressSpacing))
            ApplySpacing(text, preset.Spacing);

        if (ShouldApply(_suppressFontSize))
            ApplySize(text, preset.FontSizing);

        return _isChanged;
    }

    /// <summary>
    /// Picks the overload by the preset's runtime type and drops the result; null matches neither
    /// and does nothing.
    /// </summary>
    internal void ApplyPreset(RichTextPreset? preset)
    {
        if (preset is RichTextStylePreset style)
            ApplyPreset(style);
        else if (preset is RichTextLayoutPreset layout)
            ApplyLayoutPreset(layout);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        AutoAssignTextTarget();
        // The touch setting is passed to the label here and not when a preset is applied.
        if (_textTarget is { } text)
            text.CatchesPointer = _raycast;
    }

    private static bool ShouldApply(bool suppress) => !suppress;

    private static Vector4 ToVector(Tint color) => new(color.R, color.G, color.B, color.A);

    /// <summary>
    /// An assigned target is kept; while there is none, each apply looks again.
    /// </summary>
    private void AutoAssignTextTarget() => _textTarget ??= SceneObject.Get<UiText>();

    private void ApplySpacing(UiText text, SpacingSettings spacing)
    {
        Set(text.CharacterSpacing, spacing.CharacterSpacing, value => text.CharacterSpacing = value);
        Set(text.WordSpacing, spacing.WordSpacing, value => text.WordSpacing = value);
        Set(text.LineSpacing, spacing.LineSpacing, value => text.LineSpacing = value);
        Set(text.ParagraphSpacing, spacing.ParagraphSpacing, value => text.ParagraphSpacing = value);
    }

    private void ApplySize(UiText text, FontSizingSettings sizing)
    {
        // The mode is handled before the sizes, and only the sizes of that mode follow: with the
        // default settings 36 is used, and 18 and 72 are ignored.
        Set(text.SizesItself, sizing.AutoSize, value => text.SizesItself = value);
        if (sizing.AutoSize)
        {
            Set(text.SmallestSize, sizing.FontSizeMin, value => text.SmallestSize = value);
            Set(text.LargestSize, sizing.FontSizeMax, value => text.LargestSize = value);
        }
        else
        {
            Set(text.FontSize, sizing.FontSize, value => text.FontSize = value);
        }
    }

    /// <summary>
    /// The caller passes the current value, so an equal target calls no setter and leaves
    /// _isChanged as it was.
    /// </summary>
    private void Set<T>(T current, T target, Action<T> write)
    {
        if (EqualityComparer<T>.Default.Equals(current, target))
            return;

        write(target);
        _isChanged = true;
    }
}
