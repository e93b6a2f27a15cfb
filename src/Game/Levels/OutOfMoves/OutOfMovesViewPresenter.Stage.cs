/*
 * Dresses the modal in the level's colours and then starts its entrance. SetupSkipBanner drives it
 * all: on a side map it takes the figure and the palette from the running event, and elsewhere it
 * goes by the level's stage. ShowFigureOf settles which figure stands on top, and UpdateForStage
 * sets the ribbon, the outline and the title.
 */
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Look;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.OutOfMoves;

// The colours of the level, or of the event whose map it lies on.
public sealed partial class OutOfMovesViewPresenter
{
    /// <summary>The name of an event's own figure among its assets.</summary>
    private const string EventFigureName = "OutOfMovesFigure";

    [Authored]
    internal UiGraphic _topSdbOutline = null!;

    [Authored]
    internal SceneObject _regularDeduriHolder = null!;

    /// <summary>Takes the guide's place in the levels of an event that brings a figure.</summary>
    [Authored]
    internal GameEventReplaceableGo _alternateMapDeduriHolder = null!;

    [Authored]
    internal UiImage _ribbonImage = null!;

    [Authored]
    internal List<LevelStageRibbonPair> _levelStageRibbonPairs = [];

    [Authored]
    internal PopupStagePaletteApplier? _popupStagePaletteApplier;

    public void SetupSkipBanner(bool skipBanner, ILevel level)
    {
        bool isOnSideMap = _screensBuilder.CurrentScreenType == ScreenType.SideMapLevelScreen;
        // This is null off the side map, and also on it when no fitting event is found.
        // ShowFigureOf treats both alike and shows the regular guide.
        GameEventBase? sideMap = isOnSideMap ? GetCurrentSideMapEvent() : null;
        ShowFigureOf(sideMap);
        // A level off the side map uses its own stage. A side map uses its event's palette, and
        // falls back to Stage.Good when there is no event, no settings or no palette.
        if (!isOnSideMap)
            UpdateForStage(level.GetPaletteStage());
        else if (_gameEventResourceManager.GetSettings(sideMap?.Uid)?.Palette is { } palette)
            ApplyPalette(palette);
        else
            UpdateForStage(Stage.Good);

        // Only now the entrance is known.
        _animator.SetNumber(OutOfMovesMotion.SkipBanner, skipBanner ? 1 : 0);
        _animator.Play(OutOfMovesMotion.Show);
    }

    private GameEventBase? GetCurrentSideMapEvent() => GetCurrentGameEvent(static found =>
        found.GameplayType is GameEventGameplayType.SideMap or GameEventGameplayType.EndOfContent);

    private void ShowFigureOf(GameEventBase? sideMap)
    {
        if (sideMap is null)
            _alternateMapDeduriHolder.SceneObject.SetActive(false);
        else
            _alternateMapDeduriHolder.Refresh(sideMap.Uid, EventFigureName);

        // The holder's state is read after Refresh, so the guide and the event's figure are never
        // both on, and the guide returns when the holder ends up inactive.
        _regularDeduriHolder.SetActive(!_alternateMapDeduriHolder.SceneObject.ActiveSelf);
    }

    private void UpdateForStage(Stage stage)
    {
        _popupStagePaletteApplier.OrNull()?.Apply(stage);
        // A stage needs a pair in the authored list, Stage.Good included, because the ribbon and
        // the outline colour both come from it.
        LevelStageRibbonPair look = _levelStageRibbonPairs.Find(pair => pair.Stage == stage);
        _ribbonImage.Sprite = look.RibbonSprite;
        _topSdbOutline.Color = look.TopBarShadowColor;
        StageDress.ShowTitle(_titleLocalization.Text!, stage);
    }
}
