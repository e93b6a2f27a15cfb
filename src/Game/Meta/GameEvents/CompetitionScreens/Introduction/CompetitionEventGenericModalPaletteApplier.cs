/*
 * Paints the title, frame and background graphics of a modal in the colours of a palette, with the
 * graphics listed by the template that builds the modal.
 */
using Tilewind.Core.Components;
using Tilewind.Meta.GameEvents.CompetitionScreens.Art;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Introduction;

/// <summary>Gives a modal the colours of an event.</summary>
public sealed class CompetitionEventGenericModalPaletteApplier : QzvComponent
{
    [Authored]
    internal UiGraphic?[] _titleTexts = [];

    [Authored]
    internal UiGraphic?[] _frameOutlineImages = [];

    [Authored]
    internal UiGraphic?[] _frameBackgroundImages = [];

    [Authored]
    internal UiGradient?[] _frameBackgroundGradients = [];

    /// <summary>
    /// Applies the palette as given, without checking for a transparent title colour, so the caller
    /// must decide whether the palette is to be used.
    /// </summary>
    public void Setup(EventGenericModalPaletteSettings palette)
    {
        Paint(_titleTexts, palette.TitleColor);
        Paint(_frameOutlineImages, palette.FrameOutlineColor);
        Paint(_frameBackgroundImages, palette.FrameBackgroundBaseColor);
        foreach (UiGradient? gradient in _frameBackgroundGradients)
            gradient.OrNull()?.Gradient = palette.FrameBackgroundGradient;
    }

    private static void Paint(UiGraphic?[] graphics, Tint color)
    {
        // Entries that are missing or destroyed are skipped, so the lists may have gaps.
        foreach (UiGraphic? graphic in graphics)
            graphic.OrNull()?.Color = color;
    }
}
