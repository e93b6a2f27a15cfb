/*
 * Sizes the board, slides it into view, shakes it and converts between cells, local points, world
 * points and screen points. SetupLevel stores the level, SetupGrid passes the grid to the cell,
 * perimeter and glass renderers, and RevealGrid then creates the tile views, either at once or
 * behind a sliding board. Questions about cells read the stored grid, while sizes come from the
 * level held by the base class. Shakes of the board and of the camera share one pair of tweens,
 * which OnSkip stops.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Routines;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.Screens;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render.Board;

/// <summary>The root of the board's view: sets it up, brings it into view, and knows where its cells are.</summary>
public sealed class GridController : RendererBase, IGridController, IContextReleasable
{
    /// <summary>
    /// Half a cell, added to a cell's coordinates so that a position falls on its middle and not on
    /// its lower left corner.
    /// </summary>
    private static readonly Vector2 s_cellCenter = new(0.5f);

    [Authored]
    internal UiRect _overlayRectTransform = null!;

    [Authored]
    internal UiRect _rainRectTransform = null!;

    [Authored]
    internal UiRect _rootBoardTransform = null!;

    [Authored]
    internal UiRect _perimeterTransform = null!;

    [Authored]
    internal UiRect _hintRectTransform = null!;

    [Authored]
    internal float _gridRevealTime = 0.5f;

    [Authored]
    internal float _gridRevealTimeDelay = 0.2f;

    /// <summary>How far beside its place the board starts, in widths of the board.</summary>
    [Authored]
    internal float _horizontalOffsetMultiplier = 1.1f;

    [Authored]
    internal Curve _gridRevealEase = Curve.Smooth;

    /// <summary>How much a small board may grow to fill the width that the largest board takes.</summary>
    [Authored]
    internal float _largestScale = 1;

    private readonly List<IBoardRevealObserver> _boardRevealObservers = [];
    private ICellController _cellController = null!;
    private TileController _tileController = null!;
    private IPerimeterRenderer _perimeterRenderer = null!;
    private IEventDispatcher? _eventDispatcher;
    private GlassRenderer _glassRenderer = null!;
    private BoardRevealer _boardRevealer = null!;
    private IVibrationsWrapper _vibrations = null!;
    private M3Settings _m3Settings = null!;
    private ViewCamera? _levelCamera;
    /// <summary>
    /// May be null before setup. The yes-or-no questions about cells then answer false, whereas
    /// CurrentGrid in the base class throws when there is no level.
    /// </summary>
    private Grid? _grid;
    private ILevel? _level;

    // Where each object was before its shake, because a new shake may interrupt one that has displaced it.
    private readonly Dictionary<Transform, Vector3> _preShakePositions = [];
    private Tween? _delayTween;
    /// <summary>
    /// One field serves both the board and the camera, so a shake that starts on one ends a shake
    /// still running on the other.
    /// </summary>
    private Tween? _shakeTween;

    public UiRect RootBoardTransform => _rootBoardTransform;

    public UiRect PerimeterTransform => _perimeterTransform;

    public UiRect HintRectTransform => _hintRectTransform;

    public UiRect OverlayTransform => _overlayRectTransform;

    public UiRect RainOverlayTransform => _rainRectTransform;

    /// <summary>The transform that shakes. It is not the one that the board's reveal moves.</summary>
    private Transform ShakenTransform => Transform.Parent?.Parent ?? Transform;

    /// <summary>
    /// Has to run before SetupGrid, which passes the stored level on to the perimeter renderer.
    /// </summary>
    public void SetupLevel(ILevel level)
    {
        _level = level;
        _grid = level.Grid;
    }

    public override void InitializeByContext(IContext context)
    {
        base.InitializeByContext(context);
        _boardRevealObservers.Clear();
        // The revealer and the glass renderer are made once and kept when the controller is
        // initialized again; the other services are resolved anew each time.
        _boardRevealer ??= new BoardRevealer(context);
        _glassRenderer ??= new GlassRenderer(context, this);
        _cellController = context.Resolve<ICellController>();
        _tileController = context.Resolve<TileController>();
        _perimeterRenderer = context.Resolve<IPerimeterRenderer>();
        _m3Settings = context.Resolve<M3Settings>();
        _vibrations = context.Resolve<IVibrationsWrapper>();
        _levelCamera = context.Resolve<ViewCamera>(Match3Constants.LevelCameraTag, allowNull: true);
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        // Removing the listener first keeps a repeated initialization from registering it twice,
        // which would play the fall twice for one message.
        _eventDispatcher.RemoveListener<LevelExitFromOutOfMovesEvent>(OnLevelLoseByMoves);
        _eventDispatcher.AddListener<LevelExitFromOutOfMovesEvent>(OnLevelLoseByMoves);
    }

    public void ReleaseByContext(IContext context)
    {
        _boardRevealObservers.Clear();
        _eventDispatcher?.RemoveListener<LevelExitFromOutOfMovesEvent>(OnLevelLoseByMoves);
        Clear(cleanupPools: true);
    }

    public void AddRevealObserver(IBoardRevealObserver observer) => _boardRevealObservers.Add(observer);

    /// <summary>
    /// Needs a current level in the base class, because the sizes are computed from that level's
    /// grid and not from the argument.
    /// </summary>
    public void SetupGrid(Grid grid)
    {
        _grid = grid;
        SetupTransformSizes();
        _cellController.SetGrid(grid);
        _perimeterRenderer.RenderGrid(grid, this, _level!);
        _glassRenderer.SetGrid(grid);
        _boardRevealer.Refresh();
    }

    public void SetupTransformSizes()
    {
        Vector2 size = GridSize;
        Rect.SizeDelta = _overlayRectTransform.SizeDelta = size;
        // Divides the width of the slot by the longer side of the board, so a tall board is held
        // back by its height. With a slot 900 wide, a board of 600 by 800 gets 900 / 800 = 1.125.
        float room = _rootBoardTransform.Size.X / MathF.Max(size.X, size.Y);
        // The scale never falls below 1. With a largest scale of 1.25, a ratio of 1.8 is cut to
        // 1.25 and a ratio of 0.9 is raised to 1. The largest scale must be at least 1, or
        // Math.Clamp throws.
        Rect.LocalScale = new Vector3(Math.Clamp(room, 1, _largestScale));
    }

    public void RevealGrid(bool isInstant, int revealMovesChange)
    {
        SetupTransformSizes();
        // The instant way only creates the views: nothing slides, and the observers are not told.
        if (isInstant)
        {
            _tileController.CreateTileViewsInstant(_grid!);
            return;
        }

        // Views that already exist are hidden first, so that they do not ride in with the empty
        // board before their own reveal.
        foreach (TileView view in _tileController.TileViews)
            view.Hide();

        // The tiles are created in the callback passed to the revealer, not here, so code after
        // this call cannot count on their views.
        _boardRevealer.Reveal(() => _tileController.CreateAndRevealTileViews(_grid!, revealMovesChange));
        SlideIn();
        foreach (IBoardRevealObserver observer in _boardRevealObservers)
            observer.OnBoardRevealStart();
    }

    public void Clear(bool cleanupPools)
    {
        _perimeterRenderer.Clear();
        _tileController.Clear();
        _cellController.ClearGrid(cleanupPools);
        _glassRenderer.Clear(cleanupPools);
    }

    public void ForceUpdateGridTiles() => _tileController.Update(_grid!, force: true);

    public void ForceUpdatePerimeter() => _perimeterRenderer.RenderGrid(_grid!, this, _level!);

    public void DimBoard(bool isDim, float dimTimeOverride = -1) => _glassRenderer.Dim(isDim, dimTimeOverride);

    public void MoveGlassBehind(Coords coords) => _glassRenderer.MoveGlassBehind(coords);

    public void MoveGlassToFront(Coords coords) => _glassRenderer.MoveGlassToFront(coords);

    private void SlideIn()
    {
        Vector2 start = new(GridSize.X * _horizontalOffsetMultiplier, 0);
        // Placed at the start right away, because the tween begins only after its delay and the
        // board would otherwise stand in its final place until then.
        _rootBoardTransform.AnchoredPosition = start;
        // Moves the board from the start to zero as the way goes from 0 to 1. A board 900 wide
        // with a multiplier of 1.1 starts at 990 and is at 247.5 when the way is 0.75. Stopping
        // the tween puts the board exactly in place.
        Tweens.Value(0, 1, _gridRevealTime, way => _rootBoardTransform.AnchoredPosition = start * (1 - way), _rootBoardTransform)
            .WithEase(_gridRevealEase)
            .After(_gridRevealTimeDelay)
            .WhenStopped(() => _rootBoardTransform.AnchoredPosition = Vector2.Zero);
    }

    public Vector2 ToDisplacedLocalPosition(Coords coords) => ToDisplacedLocalPosition(coords.ToEngineVector2());

    public Vector2 ToLocalPosition(Coords coords) => ToLocalPosition(coords.ToEngineVector2());

    /// <summary>
    /// Measures from the lower left corner of the board to the middle of the cell: with cells of
    /// 100, cell (2, 0) lies at (250, 50).
    /// </summary>
    public Vector2 ToLocalPosition(Vector2 point) => (point + s_cellCenter) * CellSize;

    /// <summary>
    /// Adds an offset from the centre to the centre, while ToWorldPosition adds an offset from the
    /// corner to the corner. The two must stay paired this way, or the result is off by half a
    /// board.
    /// </summary>
    public Vector2 ToDisplacedWorldPosition(Vector2 point) => ToWorld(Rect.Rect.Center + ToDisplacedLocalPosition(point));

    public Vector2 ToWorldPosition(Vector2 point) => ToWorld(Rect.Rect.Min + ToLocalPosition(point));

    public Vector2 GetCurrentGridSize() => new(CurrentGrid.Width, CurrentGrid.Height);

    public Vector2 GetCenterPosition() => ToWorld(Rect.Rect.Center);

    public Vector2 GetLowestPosition()
    {
        // Boards may have empty rows at the bottom, so the lowest cell is searched for: row 2 with
        // cells 100 high gives a point 200 above the lower edge. Without a grid row 0 is used, but
        // a grid must have at least one cell for Min.
        int lowestRow = _grid?.Cells.Min(static cell => cell.Coords.Y) ?? 0;
        return ToWorld(Rect.Rect.Min + new Vector2(0, lowestRow * CellSize.Y));
    }

    /// <summary>The nearest point of the board, in cells from its bottom left corner.</summary>
    public Vector2 GetGridLocalPoint(Vector2 screenPoint) =>
        Vector2.Clamp(GetOutGridVector2(screenPoint), Vector2.Zero, GetCurrentGridSize());

    /// <summary>
    /// Outside the board this returns the marker for no cell, where GetGridLocalPoint would pull
    /// the point to the nearest edge.
    /// </summary>
    public Vector2 GetGridInputPosition(Vector2 screenPoint) =>
        Rect.ContainsScreenPoint(screenPoint) ? GetGridLocalPoint(screenPoint) : Coords.OutOfGridVector2;

    public Coords GetGridCoords(Vector2 screenPoint) => ToCell(GetGridInputPosition(screenPoint));

    public Coords GetOutGridCoords(Vector2 screenPoint) => ToCell(GetOutGridVector2(screenPoint));

    /// <summary>
    /// Not limited to the board: a point left of it or below it gives negative numbers. With cells
    /// of 100, a point 250 right of and 130 above the corner becomes (2.5, 1.3), which is cell (2,
    /// 1).
    /// </summary>
    public Vector2 GetOutGridVector2(Vector2 screenPoint) => Rect.TryToLocal(screenPoint, out Vector2 local)
        ? (local - Rect.Rect.Min) / CellSize
        : Coords.OutOfGridVector2;

    public bool IsSwappableCell(Coords coords) => _grid?.IsSwappableCell(coords) == true;

    public bool HasSwappableTile(Coords coords) => IsSwappableCell(coords) && HasTile(coords);

    /// <summary>
    /// Also true for a cell that has no tile of its own but refers to a multi-size one. GetTile
    /// returns only the cell's own tile, so it can be null where this is true.
    /// </summary>
    public bool HasTile(Coords coords) => _grid?.GetCell(coords) is { } cell
        && (cell.Tile is not null || cell.HasMultiSizeCellReferenceWithMultiSizeTile());

    public Tile? GetTile(Coords coords) => _grid?.GetCell(coords) is { } cell && cell.HasTile() ? cell.Tile : null;

    public bool IsWaterState(Coords coords) => _grid?.GetCell(coords)?.IsAnyOf(CellState.Water) == true;

    /// <summary>Whether the cell holds a shelf that stands together with others of that number.</summary>
    public bool IsPartOfShelfGroup(Coords coords, int shelfGroupIdentifier) =>
        _grid?.GetCell(coords)?.Tile is { } tile && tile.GetParam(TileParamEnum.ShelfGroupIdentifier) == shelfGroupIdentifier;

    /// <summary>
    /// Cells without a view are dropped by OfType, so the list can be shorter than the number of
    /// matching tiles. The grid must be set.
    /// </summary>
    public List<ICellView> GetAllCellViewsByTileAsset(TileAsset asset) =>
    [
        .. _grid!.Cells
            .Where(cell => cell.Tile?.Asset == asset)
            .Select(cell => _cellController.GetCellView(cell.Coords))
            .OfType<ICellView>(),
    ];

    /// <summary>
    /// Floor and not a plain cast, which rounds toward zero: -0.3 has to become column -1, outside
    /// the board, and not column 0.
    /// </summary>
    private static Coords ToCell(Vector2 point) => new((int)MathF.Floor(point.X), (int)MathF.Floor(point.Y));

    /// <summary>
    /// Measures from the centre of the board. On a board 9 cells wide, column 4 gives 4 + 0.5 - 4.5
    /// = 0, and column 0 gives -4 cells.
    /// </summary>
    private Vector2 ToDisplacedLocalPosition(Vector2 point) =>
        (point + s_cellCenter - (GetCurrentGridSize() / 2)) * CellSize;

    private Vector2 ToWorld(Vector2 local)
    {
        Vector3 world = Rect.ToWorld(new Vector3(local, 0));
        return new Vector2(world.X, world.Y);
    }

    public void TweenShakeBoard(float overrideDuration, ShakeSettingsType shakeSettings) =>
        Shake(ShakenTransform, overrideDuration, shakeSettings);

    /// <summary>A board that is shown without a level has no camera to shake.</summary>
    public void TweenShakeLevelCamera(float overrideDuration, ShakeSettingsType shakeSettings)
    {
        if (_levelCamera is not null)
            Shake(_levelCamera.Transform, overrideDuration, shakeSettings);
    }

    /// <summary>Lets the tiles tumble as on a lost level, and brings them back.</summary>
    public void DebugPlayFallGridAnimation() => OnLevelLoseByMoves(new LevelExitFromOutOfMovesEvent { IsDebug = true });

    /// <summary>Stops any shake when the player skips the animation.</summary>
    public void OnSkip()
    {
        // Both stages have to end: a delay left waiting would start a new shake after the skip.
        _delayTween?.Stop();
        _shakeTween?.Stop();
        _delayTween = null;
        _shakeTween = null;
    }

    private void Shake(Transform node, float overrideDuration, ShakeSettingsType type)
    {
        ShakeSettings settings = _m3Settings.GetShakeParams(type);
        // Zero and negative overrides fall back to the settings, so a caller without a wish of its
        // own can pass -1.
        float duration = overrideDuration > 0 ? overrideDuration : settings.Duration;
        _delayTween = Rx.Invoke(settings.Delay, _ =>
        {
            _delayTween = null;
            // Checked after the delay and not before it, since the node can disappear in the
            // meantime.
            if (node.IsAlive() && node.SceneObject.ActiveInHierarchy)
                Shake(node, duration, settings);
        });
    }

    private void Shake(Transform node, float duration, ShakeSettings settings)
    {
        // The running shake is stopped before the place is read, so that its callback can first
        // put the node back.
        _shakeTween?.Stop();
        _preShakePositions.TryAdd(node, node.LocalPosition);
        // An entry is never replaced or removed, so each later shake of this node returns it to
        // the place it had before its first one.
        Vector3 rest = _preShakePositions[node];
        Shake shake = new(settings.Frequency, settings.VectorAngleSpread, _m3Settings.Snapping, _m3Settings.FadeOut);
        _shakeTween = node.ShakePosition(duration, new Vector3(settings.Amplitude, settings.Amplitude, 0), shake)
            .WhenStopped(() => node.LocalPosition = rest);
        _vibrations.PlayHaptic(ImpactPreset.HeavyImpact, allowMultiple: false);
    }

    private void OnLevelLoseByMoves(LevelExitFromOutOfMovesEvent message)
    {
        bool isReturning = message.IsDebug;
        // The delay is not stored in a field, so OnSkip leaves the fall alone. Only the flag from
        // the message is carried into the callback.
        Rx.Invoke(_m3Settings.GridFallAnim.StartDelay, _ => PlayFallGridOnGameLose(isReturning));
    }

    private void PlayFallGridOnGameLose(bool isReturning)
    {
        // The delay may outlive the controller or its tiles; then neither the fall nor its sound
        // plays.
        if (Destroyed || _tileController.TileViews.Count == 0)
            return;

        foreach (TileView view in _tileController.TileViews)
            view.Animator.AnimateFallGridOnLevelLose(_m3Settings.GridFallAnim, isReturning);

        AudioProxy.PlaySound(_m3Settings.GridFallAnim.StartSoundFxUid);
    }
}
