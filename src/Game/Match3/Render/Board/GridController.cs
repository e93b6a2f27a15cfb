using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render.Board;

/// <summary>The root of the board's view: sets it up, brings it into view, and knows where its cells are.</summary>
public sealed partial class GridController : RendererBase, IGridController, IContextReleasable
{
    [Authored]
    internal UiRect _overlayRectTransform = null!;

    [Authored]
    internal UiRect _rainRectTransform = null!;

    [Authored]
    internal UiRect _rootBoardTransform = null!;

    [Authored]
    internal float _gridRevealTime = 0.5f;

    [Authored]
    internal float _gridRevealTimeDelay = 0.2f;

    /// <summary>How far beside its place the board starts, in widths of the board.</summary>
    [Authored]
    internal float _horizontalOffsetMultiplier = 1.1f;

    [Authored]
    internal Curve _gridRevealEase = Curve.Smooth;

    private readonly List<IBoardRevealObserver> _boardRevealObservers = [];
    private ICellController _cellController = null!;
    private TileController _tileController = null!;
    private IPerimeterRenderer _perimeterRenderer = null!;
    private IEventDispatcher? _eventDispatcher;
    private GlassRenderer _glassRenderer = null!;
    private BoardRevealer _boardRevealer = null!;
    private IVibrationsWrapper _vibrations = null!;
    private M3Settings _m3Settings = null!;
    private Grid? _grid;
    private ILevel? _level;

    public UiRect RootBoardTransform => _rootBoardTransform;

    public UiRect OverlayTransform => _overlayRectTransform;

    public UiRect RainOverlayTransform => _rainRectTransform;

    public void SetupLevel(ILevel level)
    {
        _level = level;
        _grid = level.Grid;
    }

    public override void InitializeByContext(IContext context)
    {
        base.InitializeByContext(context);
        _boardRevealObservers.Clear();
        _boardRevealer ??= new BoardRevealer(context);
        _glassRenderer ??= new GlassRenderer(context, this);
        _cellController = context.Resolve<ICellController>();
        _tileController = context.Resolve<TileController>();
        _perimeterRenderer = context.Resolve<IPerimeterRenderer>();
        _m3Settings = context.Resolve<M3Settings>();
        _vibrations = context.Resolve<IVibrationsWrapper>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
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

    public void SetupGrid(Grid grid)
    {
        _grid = grid;
        SetupTransformSizes();
        _cellController.SetGrid(grid);
        _perimeterRenderer.RenderGrid(grid, this, _level!);
        _glassRenderer.SetGrid(grid);
        _boardRevealer.Refresh();
    }

    public void SetupTransformSizes() => Rect.SizeDelta = _overlayRectTransform.SizeDelta = GridSize;

    public void RevealGrid(bool isInstant, int revealMovesChange)
    {
        SetupTransformSizes();
        if (isInstant)
        {
            _tileController.CreateTileViewsInstant(_grid!);
            return;
        }

        foreach (TileView view in _tileController.TileViews)
            view.Hide();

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
        _rootBoardTransform.AnchoredPosition = start;
        Tweens.Value(0, 1, _gridRevealTime, way => _rootBoardTransform.AnchoredPosition = start * (1 - way), _rootBoardTransform)
            .WithEase(_gridRevealEase)
            .After(_gridRevealTimeDelay)
            .WhenStopped(() => _rootBoardTransform.AnchoredPosition = Vector2.Zero);
    }
}
