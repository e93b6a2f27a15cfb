using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Look;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.OutOfMoves;

// The colours of the level, or of the event whose map it lies on.
public sealed partial class OutOfMovesViewPresenter
{
    [Authored]
    internal UiImage _ribbonImage = null!;

    [Authored]
    internal List<LevelStageRibbonPair> _levelStageRibbonPairs = [];

    [Authored]
    internal PopupStagePaletteApplier? _popupStagePaletteApplier;

    public void SetupSkipBanner(bool skipBanner, ILevel level)
    {
        if (_screensBuilder.CurrentScreenType != ScreenType.SideMapLevelScreen)
            UpdateForStage(level.GetPaletteStage());
        else if (GetSideMapPalette() is { } palette)
            ApplyPalette(palette);
        else
            UpdateForStage(Stage.Good);

        // Only now the entrance is known.
        _animator.SetNumber(OutOfMovesMotion.SkipBanner, skipBanner ? 1 : 0);
        _animator.Play(OutOfMovesMotion.Show);
    }

    private IPalette? GetSideMapPalette()
    {
        GameEventBase? sideMap = GetCurrentGameEvent(static found =>
            found.GameplayType is GameEventGameplayType.SideMap or GameEventGameplayType.EndOfContent);
        return _gameEventResourceManager.GetSettings(sideMap?.Uid)?.Palette;
    }

    private void UpdateForStage(Stage stage)
    {
        _popupStagePaletteApplier.OrNull()?.Apply(stage);
        _ribbonImage.Sprite = _levelStageRibbonPairs.Find(pair => pair.Stage == stage).RibbonSprite;
        StageDress.ShowTitle(_titleLocalization.Text!, stage);
    }
}
