/*
 * Tints five groups of graphics with the five numbered colours of a palette. Apply reads each
 * colour once and passes it with its list to Paint. The groups are painted in number order, so a
 * graphic listed in two of them keeps the higher-numbered colour.
 */
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets;

/// <summary>Knows which parts of a view take which colour of a palette.</summary>
public sealed partial class PaletteApplier : QzvComponent
{
    [Authored]
    internal UiGraphic?[] _colorApplicants = [];

    [Authored]
    internal UiGraphic?[] _color2Applicants = [];

    [Authored]
    internal UiGraphic?[] _color3Applicants = [];

    [Authored]
    internal UiGraphic?[] _color4Applicants = [];

    [Authored]
    internal UiGraphic?[] _color5Applicants = [];

    public void Apply(IPalette? palette)
    {
        // Without a palette the graphics keep the colours they have.
        if (palette is null)
            return;

        Paint(_colorApplicants, palette.GetColor1());
        Paint(_color2Applicants, palette.GetColor2());
        Paint(_color3Applicants, palette.GetColor3());
        Paint(_color4Applicants, palette.GetColor4());
        Paint(_color5Applicants, palette.GetColor5());
    }

    private static void Paint(UiGraphic?[] graphics, Tint color)
    {
        foreach (UiGraphic? graphic in graphics)
        {
            // An unset or dead entry is skipped, so one gap does not stop the rest of the list
            // from being painted.
            if (graphic.IsAlive())
                graphic.Color = color;
        }
    }
}
