/*
 * Holds the layout half of a label's preset and tells which parts of a label differ from it.
 * GetDirtyFlags only compares, and joins the flags of differing properties that the component does
 * not suppress. ApplyPreset hands the preset back to the component, which does the writing.
 */
using System.Numerics;

namespace Tilewind.Ui.Presets;

/// <summary>Sizes, places and distances in labels.</summary>
public sealed class RichTextLayoutPreset : RichTextPreset
{
    private const float MarginSlack = 0.01f;

    public FontSizingSettings FontSizing { get; init; } = new();

    public TextAlignment Alignment { get; init; } = TextAlignment.MiddleCenter;

    public TextOverflow Overflow { get; init; } = TextOverflow.Overflow;

    public Edges Margins { get; init; }

    public SpacingSettings Spacing { get; init; } = new();

    public override PresetDirty GetDirtyFlags(RichTextPresetComponent component, UiText text) =>
        Flag(Dirty(component.SuppressAlignment, text.Alignment, Alignment), PresetDirty.Alignment)
        | Flag(Dirty(component.SuppressOverflow, text.Overflow, Overflow), PresetDirty.Overflow)
        | Flag(!component.SuppressMargins && HasOtherMargins(text), PresetDirty.Margins)
        | Flag(!component.SuppressSpacing && HasOtherSpacing(text), PresetDirty.Spacing)
        | Flag(!component.SuppressFontSize && HasOtherSize(text), PresetDirty.FontSizing);

    public override void ApplyPreset(RichTextPresetComponent component, UiText? text) => component.ApplyLayoutPreset(this);

    /// <summary>
    /// Measures the four edges together: 0.006 off on each makes a distance of 0.012, which exceeds
    /// the slack, while 0.004 on each makes 0.008 and passes.
    /// </summary>
    internal bool HasOtherMargins(UiText text) => Vector4.Distance(ToVector(text.Margins), ToVector(Margins)) > MarginSlack;

    private static Vector4 ToVector(Edges edges) => new(edges.Left, edges.Top, edges.Right, edges.Bottom);

    /// <summary>
    /// The tolerance is a millionth of the larger magnitude, 0.00005 at -50; the tiny floor lets
    /// two zeros count as equal under the strict comparison.
    /// </summary>
    private static bool IsNear(float a, float b) =>
        MathF.Abs(b - a) < MathF.Max(0.000001f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), float.Epsilon * 8);

    private bool HasOtherSpacing(UiText text) =>
        !IsNear(text.CharacterSpacing, Spacing.CharacterSpacing)
        || !IsNear(text.WordSpacing, Spacing.WordSpacing)
        || !IsNear(text.LineSpacing, Spacing.LineSpacing);

    /// <summary>
    /// The mode is compared first, since it decides which sizes count: the two bounds for a label
    /// that sizes itself, the fixed size otherwise.
    /// </summary>
    private bool HasOtherSize(UiText text)
    {
        if (text.SizesItself != FontSizing.AutoSize)
            return true;

        return text.SizesItself
            ? text.SmallestSize != FontSizing.FontSizeMin || text.LargestSize != FontSizing.FontSizeMax
            : text.FontSize != FontSizing.FontSize;
    }
}
