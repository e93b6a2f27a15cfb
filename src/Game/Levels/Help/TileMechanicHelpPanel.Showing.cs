/*
 * Chooses the explanation for a cell and puts it on the panel. TryToShowHelp tries the layers of
 * the cell first and the tile second; each attempt looks for a matching entry in _settings and
 * returns false without changing anything if there is none. On a match the old preview is
 * released, the texts are set, a new preview is placed under _tileImageRoot, and ShowPanel starts
 * the intro. ReleasePreview reverses what PlacePreview did to a tile view before handing it back.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Levels.Ending;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render.Cells;
using Tilewind.Match3.Render.Cells.Overlays;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Help;

public sealed partial class TileMechanicHelpPanel
{
    [Authored]
    internal TileMechanicHelpListSettings _settings = new();

    [Authored]
    internal UiText _nameText = null!;

    [Authored]
    internal UiText _descriptionText = null!;

    /// <summary>Holds what is explained, and fades with it.</summary>
    [Authored]
    internal UiGroup _tileImageRoot = null!;

    [Authored]
    internal UiImage? _bgImage;

    [Authored]
    internal UiImage? _tileBgImage;

    [Authored]
    internal List<StageColorPair> _bgStageColorPairs = [];

    [Authored]
    internal float _tileAlphaDuration = 1.2f;

    /// <summary>Nothing is explained behind the menu.</summary>
    [Authored]
    internal LevelExitMenuController? _exitMenu;

    /// <summary>
    /// At most one of the two previews is set: each attempt that succeeds calls ReleasePreview,
    /// which clears both, before it stores its own.
    /// </summary>
    private TileView? _currentTileView;
    private CellOverlayView? _currentCellView;
    private Transform? _defaultTileParent;
    private Tween? _fadeIn;

    private bool TryToShowHelp(Coords coords, HelpTriggerType trigger)
    {
        if (IsShowing || _exitMenu.OrNull()?.isExitPanelVisible == true || CellAt(coords) is not { } cell)
            return false;

        if (TryToShowCellHelp(cell))
            return true;

        // Under an overlay that spans several cells the tile is not explained, even if the overlay
        // itself has no entry.
        return !cell.HasMultiSizeCellReferenceWithCellOverlay()
            && TryToShowTileHelp(cell.GetMainCellReference(out _).Tile, trigger);
    }

    private bool TryToShowCellHelp(Cell cell)
    {
        // An overlay that spans several cells has its view at its main cell, so the lookup moves
        // there from the touched cell.
        Cell covering = cell.HasMultiSizeCellReferenceWithCellOverlay()
            ? cell.GetMainCellReference(out _, isCellOverlay: true)
            : cell;
        if (_cellController.GetCellView(covering.Coords, allowLogError: false) is not CellView view)
            return false;

        CellLayerState state = view.State;
        // One shared flag is enough for a match: an entry for 6 matches a state of 4. The gesture
        // plays no part for cell layers.
        if (MechanicHelpInfo.Find(_settings.CellInfo, info => (info.CellState & state) != 0) is not { } found
            || view.GetView(found.CellState)?.CellOverlayView is not { } overlay)
            return false;

        ReleasePreview();
        SetTexts(found);
        // The overlay on the board stays where it is; the panel shows a copy, which ReleasePreview
        // destroys.
        _currentCellView = Templates.Copy(overlay.SceneObject, _tileImageRoot.Transform).Get<CellOverlayView>()!;
        PlacePreview(_currentCellView.Transform, found);
        _currentCellView.Animate(CellAnimation.Preview);
        ShowPanel();
        return true;
    }

    private bool TryToShowTileHelp(Tile? tile, HelpTriggerType trigger)
    {
        if (tile is null || _tileController.GetExistingTileView(tile.Id) is not TileView view)
            return false;

        TileMechanicHelpInfo? found = MechanicHelpInfo.Find(
            _settings.TileInfo,
            info => (info.TriggerType & trigger) != 0 && (info.LayerState & view.LayerState) != 0);
        if (found is null)
            return false;

        ReleasePreview();
        SetTexts(found);
        _currentTileView = _tileController.CreateTileViewPreviewForTile(tile);
        _currentTileView.TriggerPreviewAnimation();
        // The parent has to be read before the view is moved to the panel. It is stored once and
        // reused for later previews.
        _defaultTileParent ??= _currentTileView.Transform.Parent;
        _currentTileView.Transform.SetParent(_tileImageRoot.Transform);
        PlacePreview(_currentTileView.Transform, found);
        ShowPanel();
        return true;
    }

    private void SetTexts(MechanicHelpInfo info)
    {
        _nameText.Text = LocalizationManager.GetLocalizedText(info.NameLocKey) ?? "";
        _descriptionText.Text = LocalizationManager.GetLocalizedText(info.DescriptionLocKey) ?? "";
    }

    private void PlacePreview(Transform preview, MechanicHelpInfo info)
    {
        preview.LocalPosition = Vector3.Zero;
        preview.LocalScale = new Vector3(info.PreviewScaleMlt);
        // Orders below that of the panel are lifted by it, so that the preview is not drawn
        // behind. With a canvas order of 100, 5 becomes 105, while 120 stays.
        ChangeOrders(preview.SceneObject, order => order < _canvas.Order ? order + _canvas.Order : order);
        _tileImageRoot.Alpha = 0;
        _fadeIn = Tweens.Value(0, 1, _tileAlphaDuration, alpha => _tileImageRoot.Alpha = alpha, _tileImageRoot);
    }

    /// <summary>Pictures of the board have orders of their own, which the panel has to be below.</summary>
    private static void ChangeOrders(SceneObject preview, Func<int, int> change)
    {
        foreach (Drawable drawable in preview.GetAllInChildren<Drawable>(includeInactive: true))
        {
            if (!drawable.FollowsCanvasOrder)
                drawable.Order = change(drawable.Order);
        }

        foreach (UiCanvas canvas in preview.GetAllInChildren<UiCanvas>(includeInactive: true))
            canvas.Order = change(canvas.Order);
    }

    private void ShowPanel()
    {
        // Without a level the panel uses the colours of Stage.Good.
        Stage stage = _level?.GetPaletteStage() ?? Stage.Good;
        StageColorPair colors = _bgStageColorPairs.Find(pair => pair.Stage == stage);
        _bgImage?.Color = colors.MainBgColor;
        _tileBgImage?.Color = colors.SecondBgColor;
        _canvas.Enabled = true;
        Enabled = true;
        _animator.OrNull()?.Enabled = true;
        _displayTimer = 0;
        _animator.OrNull()?.Play(_introAnimName);
    }

    private void ReleasePreview()
    {
        // The fade writes to the shared _tileImageRoot, so an old one has to stop before the next
        // preview starts at zero.
        _fadeIn?.Stop();
        _fadeIn = null;
        if (_currentCellView.OrNull() is { } overlay)
            overlay.SceneObject.Destroy();

        _currentCellView = null;
        TileView? view = _currentTileView.OrNull();
        _currentTileView = null;
        if (view is null)
            return;

        // A tile view is handed back rather than destroyed, so its order, parent, scale and
        // position are restored first. With a canvas order of 100, 105 returns to 5.
        ChangeOrders(view.SceneObject, order => order > _canvas.Order ? order - _canvas.Order : order);
        view.Transform.SetParent(_defaultTileParent);
        view.Transform.LocalScale = Vector3.One;
        view.Transform.LocalPosition = Vector3.Zero;
        view.ReleaseItem();
    }
}
