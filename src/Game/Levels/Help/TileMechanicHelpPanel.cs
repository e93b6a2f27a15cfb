/*
 * Reacts to touches on the board and shows a timed explanation of the touched cell layer or tile.
 * InitializeByContext resolves the services and subscribes to input and game events; the handlers
 * lead to TryToShowHelp, which selects an entry from _settings, builds a preview and calls
 * ShowPanel. The canvas marks an explanation as visible, while Enabled only runs the timer in
 * OnFrame. Closing has two stages: HidePanel plays the outro, and the outro's trigger calls
 * HidePanelImmediate, which disables the canvas and releases the preview. The intro's trigger sets
 * _introHasFinished, from which point a touch may close the explanation.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Levels.Ending;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Cells;
using Tilewind.Match3.Render.Cells.Overlays;
using Tilewind.Match3.Render.Effects;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.Help;

/// <summary>Answers every touch of the board, and explains what the player touched.</summary>
public sealed class TileMechanicHelpPanel : QzvComponent, IContextInitializable
{
    /// <summary>
    /// In seconds, and it applies only to repeated touches of the same cell.
    /// </summary>
    private const float MinDelayForNextFeedback = 1.5f;

    /// <summary>
    /// A tile under one of these states is not treated as touchable by itself: FindPlainTileView
    /// returns null for it.
    /// </summary>
    private const CellState Covers = CellState.Ivy | CellState.Tnt;

    [Authored]
    internal GameController? _gameController;

    [Authored]
    internal Animator? _animator;

    [Authored]
    internal UiCanvas _canvas = null!;

    [Authored]
    internal UiGroup _canvasGroup = null!;

    /// <summary>How long an explanation stays visible, in seconds.</summary>
    [Authored]
    internal float _displayDuration = 5;

    [Authored]
    internal string _introAnimName = "Intro";

    [Authored]
    internal string _hideAnimName = "Outro";

    private TileController _tileController = null!;
    private ICellController _cellController = null!;
    private IInputController? _inputController;
    private IEventDispatcher? _eventDispatcher;
    private FxRenderer _fxRenderer = null!;
    private IGridController _gridController = null!;
    private ILevel? _level;
    /// <summary>
    /// Counts up while the component is enabled, and closes the explanation once it reaches
    /// _displayDuration.
    /// </summary>
    private float _displayTimer;
    private double _lastFeedbackTriggerTime;
    private Coords _lastTapCoords;
    /// <summary>
    /// Null until the first highlight. It keeps its value after a touch ends, so that MoveHighlight
    /// can switch off whatever was left on.
    /// </summary>
    private Coords? _lastHighlightedCoords;
    private bool _introHasFinished;
    /// <summary>
    /// True from the touch that closes an explanation until that touch ends, so that its tap or
    /// long hold is ignored.
    /// </summary>
    private bool _tappedWhileShowing;

    [Authored]
    internal TileMechanicHelpListSettings _settings = new();

    [Authored]
    internal UiText _nameText = null!;

    [Authored]
    internal UiText _descriptionText = null!;

    /// <summary>Holds the preview of the explained object, and fades with it.</summary>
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

    /// <summary>No explanation is shown while this menu is open.</summary>
    [Authored]
    internal LevelExitMenuController? _exitMenu;

    private TileView? _currentTileView;
    private CellOverlayView? _currentCellView;
    /// <summary>
    /// The parent that a tile preview had before it was moved to the panel; ReleasePreview puts the
    /// view back there.
    /// </summary>
    private Transform? _defaultTileParent;
    private Tween? _fadeIn;

    /// <summary>Whether an explanation is visible, also while it fades.</summary>
    public bool IsShowing => _canvas.Enabled;

    /// <summary>
    /// Clears the timers and flags only. The canvas, the preview and the highlight stay as they
    /// are; HidePanelImmediate is what takes an explanation off the screen.
    /// </summary>
    public void ResetDefaults()
    {
        _displayTimer = 0;
        _lastFeedbackTriggerTime = 0;
        _lastTapCoords = default;
        _introHasFinished = false;
        _tappedWhileShowing = false;
    }

    public void InitializeByContext(IContext context)
    {
        // This has to come before the fields are overwritten, because it needs the previous
        // dispatcher and input controller to remove the handlers. A second call therefore doesn't
        // subscribe twice, and on the first call both are null and nothing happens.
        Unsubscribe();
        _gameController ??= context.Resolve<GameController>();
        _tileController = context.Resolve<TileController>();
        _cellController = context.Resolve<ICellController>();
        _inputController = context.Resolve<IInputController>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _fxRenderer = context.Resolve<FxRenderer>();
        _gridController = context.Resolve<IGridController>();
        // The level is read once, so a change of level needs another call for ShowPanel to use the
        // right colours.
        _level = context.Resolve<LevelHolder>().level;
        Subscribe();
        _animator ??= SceneObject.Get<Animator>();
        SceneObject.SetActive(true);
        // Puts the panel into its closed state and gives back a preview that may be left from an
        // earlier run. The animator has to be known by now, since it is disabled here too.
        HidePanelImmediate();
        _canvasGroup.Alpha = 1;
        _animator.OrNull()?.Rebind();
    }

    public void HidePanelImmediate()
    {
        _introHasFinished = false;
        Enabled = false;
        _canvas.Enabled = false;
        _animator.OrNull()?.Enabled = false;
        // The preview is released only now, after the outro, so that it remains visible while the
        // panel fades.
        ReleasePreview();
    }

    [AnimationTriggered("Intro")]
    public void OnIntroFinished() => _introHasFinished = true;

    [AnimationTriggered("Outro")]
    public void OnOutroFinished() => HidePanelImmediate();

    /// <summary>Explains what lies on a cell as if the player had tapped it.</summary>
    public void Explain(Coords coords) => TryToShowHelp(coords, HelpTriggerType.DoubleTap);

    /// <summary>Explains why two tiles didn't change places.</summary>
    public void OnSwapEnded(Coords first, Coords second, bool isSuccessful)
    {
        // The second cell is tried only if the first has nothing to explain. Tile entries with the
        // default triggers don't respond: DoubleTap and LongHold make 3, and 3 & 4 is 0, so an
        // entry has to list FailedMatchSwipe. Cell layers are explained regardless of the trigger.
        if (!isSuccessful && !TryToShowHelp(first, HelpTriggerType.FailedMatchSwipe))
            TryToShowHelp(second, HelpTriggerType.FailedMatchSwipe);
    }

    protected override void OnFrame()
    {
        _displayTimer += FrameTime.Delta;
        if (_displayTimer >= _displayDuration)
            HidePanel();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The input controller and the dispatcher hold references to the handlers, and would go on
        // calling a destroyed component.
        Unsubscribe();
    }

    /// <summary>
    /// Each handler added here needs its counterpart in Unsubscribe, or it would run twice after
    /// the next InitializeByContext.
    /// </summary>
    private void Subscribe()
    {
        _eventDispatcher!.AddListener<LevelEndedEvent>(OnLevelEnded);
        _eventDispatcher.AddListener<BoostDescriptionPanel.BoostDescriptionPanelEvent>(OnBoostDescription);
        _inputController!.OnTileLongHoldEvent += OnTileLongHold;
        _inputController.OnStartTouchEvent += OnTouchStarted;
        _inputController.OnTileTappedEvent += OnTileTapped;
        _inputController.OnEndTouchEvent += OnTouchEnded;
    }

    private void Unsubscribe()
    {
        _eventDispatcher?.RemoveListener<LevelEndedEvent>(OnLevelEnded);
        _eventDispatcher?.RemoveListener<BoostDescriptionPanel.BoostDescriptionPanelEvent>(OnBoostDescription);
        if (_inputController is null)
            return;

        _inputController.OnTileLongHoldEvent -= OnTileLongHold;
        _inputController.OnStartTouchEvent -= OnTouchStarted;
        _inputController.OnTileTappedEvent -= OnTileTapped;
        _inputController.OnEndTouchEvent -= OnTouchEnded;
    }

    private void OnLevelEnded(LevelEndedEvent message) => HideSoon();

    private void OnBoostDescription(BoostDescriptionPanel.BoostDescriptionPanelEvent message)
    {
        // Both panels explain something, so this one gives way when a booster description opens.
        // The closing of that description is ignored.
        if (message.Arg0)
            HideSoon();
    }

    /// <summary>
    /// Lets the next OnFrame close the explanation. If none is open the component is disabled, and
    /// ShowPanel resets the timer before it counts again, so the value has no effect.
    /// </summary>
    private void HideSoon() => _displayTimer = _displayDuration;

    /// <summary>Fades the explanation out.</summary>
    public void HidePanel()
    {
        _displayTimer = 0;
        _animator.OrNull()?.Play(_hideAnimName);
        // Stops the timer only. The canvas stays enabled until OnOutroFinished, so IsShowing
        // remains true and no new explanation can start during the outro.
        Enabled = false;
    }

    private bool TryToShowHelp(Coords coords, HelpTriggerType trigger)
    {
        // The result tells whether an explanation was opened by this call, so it is also false
        // when one is already visible.
        if (IsShowing || _exitMenu.OrNull()?.isExitPanelVisible == true || CellAt(coords) is not { } cell)
            return false;

        if (TryToShowCellHelp(cell))
            return true;

        // The tile is taken from the main cell, because a tile that spans several cells is stored
        // there.
        return !cell.HasMultiSizeCellReferenceWithCellOverlay()
            && TryToShowTileHelp(cell.GetMainCellReference(out _).Tile, trigger);
    }

    private bool TryToShowCellHelp(Cell cell)
    {
        // For an overlay over several cells, the touched cell may be any of them, but the view is
        // looked up at the main one.
        Cell covering = cell.HasMultiSizeCellReferenceWithCellOverlay()
            ? cell.GetMainCellReference(out _, isCellOverlay: true)
            : cell;
        if (_cellController.GetCellView(covering.Coords, allowLogError: false) is not CellView view)
            return false;

        CellLayerState state = view.State;
        // Both lookups have to succeed before anything is changed: an entry that matches the
        // state, and an overlay view to copy for it. Otherwise TryToShowHelp can still go on to
        // the tile.
        if (MechanicHelpInfo.Find(_settings.CellInfo, info => (info.CellState & state) != 0) is not { } found
            || view.GetView(found.CellState)?.CellOverlayView is not { } overlay)
            return false;

        ReleasePreview();
        SetTexts(found);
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

        // An entry has to match both the gesture and a layer of the tile. A long hold, 2, matches
        // the default triggers, since 3 & 2 is 2.
        TileMechanicHelpInfo? found = MechanicHelpInfo.Find(
            _settings.TileInfo,
            info => (info.TriggerType & trigger) != 0 && (info.LayerState & view.LayerState) != 0);
        if (found is null)
            return false;

        ReleasePreview();
        SetTexts(found);
        // The preview is a view of its own that the controller supplies for this tile;
        // ReleasePreview later returns it through ReleaseItem.
        _currentTileView = _tileController.CreateTileViewPreviewForTile(tile);
        _currentTileView.TriggerPreviewAnimation();
        _defaultTileParent ??= _currentTileView.Transform.Parent;
        _currentTileView.Transform.SetParent(_tileImageRoot.Transform);
        PlacePreview(_currentTileView.Transform, found);
        ShowPanel();
        return true;
    }

    private void SetTexts(MechanicHelpInfo info)
    {
        // A key without a translation leaves the label empty instead of keeping the text of the
        // previous explanation.
        _nameText.Text = LocalizationManager.GetLocalizedText(info.NameLocKey) ?? "";
        _descriptionText.Text = LocalizationManager.GetLocalizedText(info.DescriptionLocKey) ?? "";
    }

    private void PlacePreview(Transform preview, MechanicHelpInfo info)
    {
        preview.LocalPosition = Vector3.Zero;
        // Position and scale are set after the preview has become a child of _tileImageRoot, as
        // both are relative to the parent. The default scale of 2 shows it at twice its size.
        preview.LocalScale = new Vector3(info.PreviewScaleMlt);
        // Only orders below the canvas are raised, so with a canvas order of 50, 3 becomes 53 and
        // 60 is kept.
        ChangeOrders(preview.SceneObject, order => order < _canvas.Order ? order + _canvas.Order : order);
        _tileImageRoot.Alpha = 0;
        _fadeIn = Tweens.Value(0, 1, _tileAlphaDuration, alpha => _tileImageRoot.Alpha = alpha, _tileImageRoot);
    }

    /// <summary>Changes the sorting orders of a preview, whose board sprites must be drawn above the panel.</summary>
    private static void ChangeOrders(SceneObject preview, Func<int, int> change)
    {
        // Inactive objects are included, because an animation may show them later. Drawables that
        // follow their canvas are left out; the second loop changes the canvases themselves.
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
        Stage stage = _level?.GetPaletteStage() ?? Stage.Good;
        StageColorPair colors = _bgStageColorPairs.Find(pair => pair.Stage == stage);
        _bgImage?.Color = colors.MainBgColor;
        _tileBgImage?.Color = colors.SecondBgColor;
        // From here on IsShowing is true, which blocks further explanations, and the enabled
        // component begins to count. The animator was disabled by HidePanelImmediate, so it is
        // enabled before the intro is played.
        _canvas.Enabled = true;
        Enabled = true;
        _animator.OrNull()?.Enabled = true;
        _displayTimer = 0;
        _animator.OrNull()?.Play(_introAnimName);
    }

    private void ReleasePreview()
    {
        _fadeIn?.Stop();
        _fadeIn = null;
        // The two kinds of preview end differently: the overlay is a copy and is destroyed,
        // whereas the tile view goes back to its owner.
        if (_currentCellView.OrNull() is { } overlay)
            overlay.SceneObject.Destroy();

        _currentCellView = null;
        TileView? view = _currentTileView.OrNull();
        // The field is cleared before the view is handed back, so a second call finds nothing to
        // release.
        _currentTileView = null;
        if (view is null)
            return;

        // Reverses the shift of PlacePreview before the view is used elsewhere: with a canvas
        // order of 50, 53 becomes 3 again.
        ChangeOrders(view.SceneObject, order => order > _canvas.Order ? order - _canvas.Order : order);
        view.Transform.SetParent(_defaultTileParent);
        view.Transform.LocalScale = Vector3.One;
        view.Transform.LocalPosition = Vector3.Zero;
        view.ReleaseItem();
    }

    private void OnTouchStarted(Coords coords, int tapCount)
    {
        // The touch before this one has not ended here if it made a move, which locks the board.
        _tappedWhileShowing = IsShowing && _introHasFinished;
        if (_tappedWhileShowing)
        {
            HidePanel();
            return;
        }

        if (CellAt(coords) is { } touched)
            AnswerTouch(touched);

        // With a tap count of 2 the second touch asks for help as it begins, without waiting for
        // the tap event. If AnswerTouch has just opened an explanation, TryToShowHelp refuses this
        // request.
        if (tapCount == 2)
            OnTapped(coords, HelpTriggerType.DoubleTap);
    }

    private void AnswerTouch(Cell touched)
    {
        Cell cell = FindTouchedPart(touched);
        double now = FrameTime.Now;
        // After an answer at 10.0 seconds, a touch of the same cell at 11.0 is ignored and one at
        // 11.6 is answered, because the ignored touch leaves the stored time at 10.0. The return
        // also skips the highlight and the explanation.
        if (now - _lastFeedbackTriggerTime <= MinDelayForNextFeedback && cell.Coords == _lastTapCoords)
            return;

        if (FindPlainTileView(cell) is { } view && _gameController!.IsTileAllowedToTap(cell.Coords))
        {
            // The highlight goes to the touched cell, whereas the checks and the delay use the
            // main cell. All parts of a large tile thus share one delay.
            MoveHighlight(touched.Coords);
            if (cell.Tile!.Speciality != TileSpeciality.None && !_gridController.IsSwappableCell(cell.Coords))
            {
                view.TriggerTapFeedbackAnimation();
                TryToShowHelp(touched.Coords, HelpTriggerType.DoubleTap);
            }
        }

        // Plays for covered and empty cells too, as long as the cell has a view.
        _cellController.GetCellView(cell.Coords, allowLogError: false)?.Animate(CellAnimation.TapFeedback);
        _lastFeedbackTriggerTime = now;
        _lastTapCoords = cell.Coords;
    }

    private void OnTouchEnded(Coords coords)
    {
        if (_tappedWhileShowing)
        {
            _tappedWhileShowing = false;
            return;
        }

        if (CellAt(coords) is not { } touched)
            return;

        Cell cell = FindTouchedPart(touched);
        if (FindPlainTileView(cell) is not { } view)
            return;

        // Only the cell where the touch ends is cleared. If it ended elsewhere, MoveHighlight
        // removes the old highlight at the next touch.
        _fxRenderer.SetTileHighlight(touched.Coords, false);
        // The counterpart of the check in AnswerTouch: tiles that can be swapped give their
        // feedback here, so each special tile reacts once per touch.
        if (cell.Tile!.Speciality != TileSpeciality.None && _gridController.IsSwappableCell(cell.Coords))
            view.TriggerTapFeedbackAnimation();
    }

    private void OnTileLongHold(Coords coords) => OnTapped(coords, HelpTriggerType.LongHold);

    private void OnTileTapped(Coords coords) => OnTapped(coords, HelpTriggerType.DoubleTap);

    private void OnTapped(Coords coords, HelpTriggerType trigger)
    {
        if (_tappedWhileShowing || CellAt(coords) is not { } touched)
            return;

        // Under an overlay over several cells the tile is not what the player sees, so its rules
        // don't apply and the overlay may be explained.
        if (!touched.HasMultiSizeCellReferenceWithCellOverlay())
        {
            Tile? tile = touched.GetMainCellReference(out _).Tile;
            if (trigger != HelpTriggerType.LongHold && tile?.IsBoost() == true)
                return;

            // These were explained when the touch began.
            if (tile is not null && tile.Speciality != TileSpeciality.None && !_gridController.IsSwappableCell(coords))
                return;
        }

        TryToShowHelp(coords, trigger);
    }

    /// <summary>
    /// Null before the controller or its grid exists, which makes the callers ignore the touch.
    /// </summary>
    private Cell? CellAt(Coords coords) => _gameController?.Grid?.GetCell(coords);

    /// <summary>Returns the cell itself if something covers it, or else the main cell of the tile on it.</summary>
    private static Cell FindTouchedPart(Cell touched)
    {
        // For a cover the result is the main cell of the cover, so touches on its different parts
        // count as the same cell.
        Cell cover = touched.GetMainCellReference(out _, isCellOverlay: true);
        return cover.IsAnyOf(Covers) ? cover : touched.GetMainCellReference(out _);
    }

    /// <summary>The view of a tile that neither is a booster nor lies under something.</summary>
    private TileView? FindPlainTileView(Cell cell) =>
        cell.IsAnyOf(Covers) || cell.Tile is not { } tile || tile.IsBoost()
            ? null
            : _tileController.GetExistingTileView(tile.Id) as TileView;

    private void MoveHighlight(Coords coords)
    {
        // Keeps a single highlight on the board. If the same cell is touched again, it is not
        // switched off first.
        if (_lastHighlightedCoords is { } last && last != coords)
            _fxRenderer.SetTileHighlight(last, false);

        _fxRenderer.SetTileHighlight(coords, true);
        _lastHighlightedCoords = coords;
    }
}
