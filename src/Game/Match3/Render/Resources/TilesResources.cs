using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render.Cells;
using Tilewind.Match3.Render.Layers;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Screens;

namespace Tilewind.Match3.Render.Resources;

/// <summary>How cells and tiles look, in which order they are drawn, and how large a cell is on the screen.</summary>
public sealed partial class TilesResources : QzvComponent, ITilesResources, IContextInitializable
{
    /// <summary>Of the widest and highest board, in cells.</summary>
    [Authored]
    internal int _maxTileCount = 9;

    [Authored]
    internal int _maxTileCountVertical = 11;

    // Shares of a cell.
    [Authored]
    internal float _tileSizeFactor = 1;

    [Authored]
    internal float _cellSizeBoxFactor = 1;

    [Authored]
    internal float _selectionIndicatorSizeFactor = 1;

    [Authored]
    internal float _tileLayerSpriteRescaleCoef = 1.28f;

    [Authored]
    internal SceneObject? _glassImagePrefab;

    [Authored]
    internal SceneObject? _tileContainerPrefab;

    [Authored]
    internal SceneObject? _cellPrefab;

    [Authored]
    internal SceneObject? _cellImagePrefab;

    [Authored]
    internal SceneObject? _edgePrefab;

    [Authored]
    internal SceneObject? _hintPrefab;

    [Authored]
    internal TileViewData[] _tileViewData = [];

    [Authored]
    internal ColorCrateViewData[] _colorCrateSprites = [];

    [Authored]
    internal CellViewData[] _cellData = [];

    private readonly Dictionary<CellLayerState, CellViewData> _cellMap = [];
    private readonly Dictionary<TileKinds, TileViewData> _tileImageMap = [];
    private readonly Dictionary<TileLayerState, int> _tileOrders = [];
    private Vector2? _cellSize;

    /// <summary>The size of a cell in the board's local units.</summary>
    public Vector2 CellSize => _cellSize
        ?? throw new InvalidOperationException($"CellSize is not calculated yet ({nameof(CalculateCellSize)} method does it)");

    public Vector2 CellSizeBox => CellSize * _cellSizeBoxFactor;

    public Vector2 TileSize => CellSize * _tileSizeFactor;

    public Vector2 SelectionIndicatorSize => CellSize * _selectionIndicatorSizeFactor;

    /// <summary>Pictures of tiles are drawn in units of which a cell has 1 / 1.28.</summary>
    public Vector3 TileLayerSpriteRescale => new(TileSize * _tileLayerSpriteRescaleCoef, 1);

    public int MaxTileCountHorizontal => _maxTileCount;

    public SceneObject? GlassImagePrefab => _glassImagePrefab;

    /// <summary>The pattern of every tile's view.</summary>
    public SceneObject? TileContainerPrefab => _tileContainerPrefab;

    public SceneObject? CellPrefab => _cellPrefab;

    public SceneObject? CellImagePrefab => _cellImagePrefab;

    public SceneObject? EdgePrefab => _edgePrefab;

    public SceneObject? HintPrefab => _hintPrefab;

    public void InitializeByContext(IContext context)
    {
        foreach (CellViewData data in _cellData)
            _cellMap[data.State] = data;

        foreach (TileViewData data in _tileViewData)
            _tileImageMap[data.TileKinds] = data;

        foreach (TileLayerState state in TileLayerStateExtensions.All)
            _tileOrders[state] = state.ToSortOrder();

        _gameEventManagersCollection = context.Resolve<GameEventMatch3ManagersCollection>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
    }

    /// <summary>Makes cells as large as the widest and highest board allows.</summary>
    /// <param name="boardSize">The room that there is for the board.</param>
    public void CalculateCellSize(Vector2 boardSize) =>
        _cellSize = new Vector2(MathF.Min(boardSize.X / _maxTileCount, boardSize.Y / _maxTileCountVertical));

    /// <summary>How a layer of a cell looks, or null.</summary>
    public CellViewData? Get(CellLayerState state) => _cellMap.GetValueOrDefault(state);

    /// <summary>The place of a layer among those of a tile; lower ones lie further back.</summary>
    public int Get(TileLayerState state)
    {
        if (_tileOrders.TryGetValue(state, out int order))
            return order;

        EngineLog.Error($"TileLayerState {state} is missing in the dict", this);
        return 0;
    }

    /// <summary>How tiles of the colour look; as white ones when it has no look of its own.</summary>
    public TileViewData? GetKindData(TileKinds kind) =>
        _tileImageMap.GetValueOrDefault(kind) ?? _tileImageMap.GetValueOrDefault(TileKinds.White);

    public ColorCrateViewData GetDataForColorCrate(TileKinds tileKind)
    {
        if (Array.Find(_colorCrateSprites, data => data.Kind == tileKind) is { } found)
            return found;

        if (tileKind != TileKinds.Undefined)
            EngineLog.Error($"Couldn't find ColorCrateSprites config for kind '{tileKind}' in m3 resources", this);

        return new ColorCrateViewData { ExplosionColor = default };
    }
}
