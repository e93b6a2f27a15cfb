/*
 * Stands in for the board where tiles are drawn without a game. It works out places from CellSize
 * and its own transform, answers questions about play with fixed values and ignores commands such
 * as shaking or dimming. It also names the tile resources and effects to load, and runs coroutines
 * for code that asks for an executor. CellSize has to be set before places are asked for.
 */
using System.Collections;
using System.Numerics;
using Tilewind.App;
using Tilewind.Config;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.DevTools.Gallery;

/// <summary>A board without a game: it says where cells are and needs the pictures of every tile.</summary>
internal sealed class SheetBoard : Component, IGridController, IMatch3ResourceHelper, ICoroutineExecutor
{
    /// <summary>
    /// Starts as zero, which would put all cells on one point.
    /// </summary>
    public Vector2 CellSize { get; set; }

    /// <summary>
    /// Board and overlays are all this object's own rectangle, so Transform has to be a UiRect or
    /// the cast throws.
    /// </summary>
    public UiRect RootBoardTransform => (UiRect)Transform;

    public UiRect OverlayTransform => (UiRect)Transform;

    public UiRect RainOverlayTransform => (UiRect)Transform;

    /// <summary>A sheet of tiles needs none.</summary>
    public List<FxType> EffectsToShow { get; set; } = [];

    public void SetupGrid(Grid grid)
    {
    }

    public void Clear(bool cleanupPools)
    {
    }

    public void RevealGrid(bool isInstant, int revealMovesChange)
    {
    }

    /// <summary>
    /// True for any coordinates, even those outside a grid.
    /// </summary>
    public bool HasTile(Coords coords) => true;

    public bool IsWaterState(Coords coords) => false;

    /// <summary>
    /// No point on the screen leads to a cell, so pointer input finds nothing here.
    /// </summary>
    public Coords GetGridCoords(Vector2 screenPoint) => Coords.OutOfGrid;

    public Coords GetOutGridCoords(Vector2 screenPoint) => Coords.OutOfGrid;

    public bool IsSwappableCell(Coords coords) => false;

    public Vector2 GetOutGridVector2(Vector2 screenPoint) => Coords.OutOfGridVector2;

    public Vector2 GetLowestPosition() => Vector2.Zero;

    public Vector2 GetCenterPosition() => Vector2.Zero;

    public void AddRevealObserver(IBoardRevealObserver observer)
    {
    }

    public void OnSkip()
    {
    }

    public void DimBoard(bool isDim, float dimTimeOverride = -1)
    {
    }

    public void TweenShakeBoard(float overrideDuration, ShakeSettingsType shakeSettings)
    {
    }

    public void MoveGlassBehind(Coords coords)
    {
    }

    public void MoveGlassToFront(Coords coords)
    {
    }

    public bool IsPartOfShelfGroup(Coords coords, int shelfGroupIdentifier) => false;

    /// <summary>
    /// Measures from the middle of the board by taking off half its size. On a board of 400 with
    /// cells of 100, cell (0, 0) lies at 50 - 200 = -150 both ways.
    /// </summary>
    public Vector2 ToDisplacedLocalPosition(Coords coords) => ToLocalPosition(coords) - (((UiRect)Transform).Size / 2);

    public Vector2 ToLocalPosition(Coords coords) => ToLocalPosition(coords.ToEngineVector2());

    /// <summary>
    /// The added half leads to the middle of the cell: with cells of 100, (2, 0) gives (250, 50).
    /// </summary>
    public Vector2 ToLocalPosition(Vector2 point) => (point + new Vector2(0.5f)) * CellSize;

    public Vector2 ToDisplacedWorldPosition(Vector2 point) => ToWorldPosition(point);

    /// <summary>
    /// Takes the local place through the transform at depth 0 and drops the depth of the result.
    /// </summary>
    public Vector2 ToWorldPosition(Vector2 point)
    {
        Vector3 place = Transform.ToWorld(new Vector3(ToLocalPosition(point), 0));
        return new Vector2(place.X, place.Y);
    }

    /// <summary>
    /// Ignores the level and hands out the list itself, so a caller that changes it changes
    /// EffectsToShow.
    /// </summary>
    public List<FxType> GetUsedFxTypes(ILevel level, IConfig config, SpawnerSettings[]? globalSpawners) => EffectsToShow;

    /// <summary>
    /// Lists all layer states whatever the level holds, because a sheet can show any tile. Each
    /// call makes a new list.
    /// </summary>
    public List<TileResourceInfo> GetTileResourceInfos(ILevel level, SpawnerSettings[]? globalSpawners) =>
        [.. TileLayerStateExtensions.All.Select(static state => new TileResourceInfo(state))];

    /// <summary>
    /// The routine runs on this component.
    /// </summary>
    public Routine? StartCoroutine(IEnumerator routine) => StartRoutine(routine);

    public void StopCoroutine(Routine? routine) => StopRoutine(routine);
}
