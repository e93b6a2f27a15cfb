/*
 * Colours the parts of a window from the StageColorPair of a level stage. Apply looks the pair up
 * once in the data asset and sends each of its colours through Paint, which tolerates missing
 * parts.
 */
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Ui.Widgets.Palettes;

/// <summary>Shows a window in the colours of a level's stage.</summary>
public sealed class PopupStagePaletteApplier : QzvComponent
{
    /// <summary>
    /// Starts as an asset with no entries, for which every lookup yields a default pair.
    /// </summary>
    [Authored]
    internal PopupStagePaletteDataAsset _paletteDataAsset = new();

    [Authored]
    internal UiGraphic?[] _mainBgApplicants = [];

    [Authored]
    internal UiImage? _topBanner;

    [Authored]
    internal UiImage? _secondBg;

    [Authored]
    internal UiImage? _outline;

    [Authored]
    internal UiImage? _outlineShadow;

    [Authored]
    internal UiImage? _thirdBg;

    [Authored]
    internal UiGraphic?[] _bgShineApplicants = [];

    public void Apply(Stage stage)
    {
        // The lookup takes the first entry with this stage, so a later duplicate has no effect.
        // Without a match it returns a default struct, and the parts are still painted, with
        // default tints, rather than left as they were.
        StageColorPair colors = _paletteDataAsset.GetStageColorPair(stage);
        foreach (UiGraphic? ground in _mainBgApplicants)
            Paint(ground, colors.MainBgColor);

        Paint(_topBanner, colors.BannerColor);
        Paint(_secondBg, colors.SecondBgColor);
        Paint(_outline, colors.OutlineColor);
        Paint(_thirdBg, colors.ThirdBgColor);
        Paint(_outlineShadow, colors.OutlineShadow);
        foreach (UiGraphic? shine in _bgShineApplicants)
            Paint(shine, colors.BgShineColor);
    }

    private static void Paint(UiGraphic? graphic, Tint color)
    {
        // Each part is optional, so a window without a banner or outline can leave those fields
        // unset.
        if (graphic.IsAlive())
            graphic.Color = color;
    }
}
