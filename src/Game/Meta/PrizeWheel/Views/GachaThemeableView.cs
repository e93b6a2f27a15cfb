/*
 * Holds a wheel's recolourable pictures in five groups, which WheelLook.WheelDisc fills and Apply
 * paints in the colours of a preset.
 */
namespace Tilewind.Meta.PrizeWheel.Views;

/// <summary>The parts of a wheel's picture that take the colours of a <see cref="GachaThemePreset"/>.</summary>
[AuthoredRecord]
public sealed class GachaThemeableView
{
    [field: Authored]
    public UiGraphic?[] LightSectors { get; set; } = [];

    [field: Authored]
    public UiGraphic?[] DarkSectors { get; set; } = [];

    [field: Authored]
    public UiGraphic?[] GlowSectors { get; set; } = [];

    [field: Authored]
    public UiGraphic?[] Buttons { get; set; } = [];

    [field: Authored]
    public UiGraphic?[] ButtonGlows { get; set; } = [];

    /// <summary>
    /// Colours only what the arrays hold now, so it must run again after they are replaced; empty
    /// arrays are no error.
    /// </summary>
    public void Apply(GachaThemePreset gachaThemePreset)
    {
        Paint(LightSectors, gachaThemePreset.LightColor);
        Paint(DarkSectors, gachaThemePreset.DarkColor);
        Paint(GlowSectors, gachaThemePreset.GlowColor);
        Paint(Buttons, gachaThemePreset.ButtonColor);
        Paint(ButtonGlows, gachaThemePreset.ButtonGlow);
    }

    /// <summary>
    /// A missing part is skipped, but the array itself must not be null.
    /// </summary>
    private static void Paint(UiGraphic?[] graphics, Tint color) => Array.ForEach(graphics, part => part.OrNull()?.Color = color);
}
