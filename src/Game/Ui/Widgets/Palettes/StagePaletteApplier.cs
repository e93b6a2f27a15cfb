/*
 * Chooses the StagePalette for a stage and passes it to a list of PaletteApplier components. The
 * public Apply maps the stage to a palette, Reset takes the default one, and both end in the
 * private Apply. A stage can also be applied automatically whenever the component is enabled.
 */
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Ui.Widgets.Palettes;

/// <summary>Dresses a screen in the look of a level's stage.</summary>
public sealed class StagePaletteApplier : QzvComponent
{
    [Authored]
    internal bool _applyWhenEnabled;

    [Authored]
    internal Stage _stageToApplyWhenEnabled;

    [Authored]
    internal StagePalette? _goodPalette;

    [Authored]
    internal StagePalette? _betterPalette;

    [Authored]
    internal StagePalette? _bestPalette;

    [Authored]
    internal StagePalette? _completePalette;

    /// <summary>
    /// Used only by Reset; a stage without a palette does not fall back to it.
    /// </summary>
    [Authored]
    internal StagePalette? _defaultPalette;

    [Authored]
    internal PaletteApplier?[] _paletteAppliers = [];

    public void Apply(Stage stage) => Apply(stage switch
    {
        Stage.Good => _goodPalette,
        Stage.Better => _betterPalette,
        Stage.Best => _bestPalette,
        Stage.Complete => _completePalette,
        _ => null,
    });

    public void Reset() => Apply(_defaultPalette);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_applyWhenEnabled)
            Apply(_stageToApplyWhenEnabled);
    }

    private void Apply(StagePalette? palette)
    {
        // Returning here also covers a palette that was authored but is no longer alive, before
        // any applier reads from it.
        if (!palette.IsAlive())
            return;

        foreach (PaletteApplier? applier in _paletteAppliers)
            applier.OrNull()?.Apply(palette);
    }
}
