using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Gives the modal the colours of the level, or those and the figure of the event whose map it lies on.</summary>
public sealed class OutOfMovesStageLook : QzvComponent
{
    /// <summary>The name of an event's own figure among its assets.</summary>
    private const string EventFigureName = "OutOfMovesFigure";

    [Authored]
    internal UiText _title = null!;

    /// <summary>The glow around the super disco ball.</summary>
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

    private IGameEventManager _gameEventManager = null!;
    private IGameEventResourceManager _gameEventResourceManager = null!;

    public void Init(IContext context)
    {
        _gameEventManager = context.Resolve<IGameEventManager>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _alternateMapDeduriHolder.Init(_gameEventResourceManager);
    }

    /// <summary>Applies the look, and returns the palette of the side map's event if it brings one.</summary>
    public IPalette? Apply(ILevel level)
    {
        GameEventBase? sideMap = _gameEventManager.GetCurrentSideMapEvent();
        ShowFigureOf(sideMap);
        if (sideMap is null)
            UpdateForStage(level.GetPaletteStage());
        else if (_gameEventResourceManager.GetSettings(sideMap.Uid)?.Palette is { } palette)
            return palette;
        else
            UpdateForStage(Stage.Good);

        return null;
    }

    private void ShowFigureOf(GameEventBase? sideMap)
    {
        if (sideMap is null)
            _alternateMapDeduriHolder.SceneObject.SetActive(false);
        else
            _alternateMapDeduriHolder.Refresh(sideMap.Uid, EventFigureName);

        _regularDeduriHolder.SetActive(!_alternateMapDeduriHolder.SceneObject.ActiveSelf);
    }

    private void UpdateForStage(Stage stage)
    {
        _popupStagePaletteApplier.OrNull()?.Apply(stage);
        LevelStageRibbonPair look = _levelStageRibbonPairs.Find(pair => pair.Stage == stage);
        _ribbonImage.Sprite = look.RibbonSprite;
        _topSdbOutline.Color = look.TopBarShadowColor;
        StageDress.ShowTitle(_title, stage);
    }
}
