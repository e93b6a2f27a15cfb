/*
 * Reduces the hit points of one tile, which is tracked by id so that it is still found after
 * moving. Both execution paths use ModifyGrid; the initial one then updates the displayed count
 * and releases the coordinates.
 */
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>Takes a layer or a hit point from a tile that lives on.</summary>
public sealed class ActionRemoveHp : Match3ActionBase
{
    private readonly Coords _coords;
    private readonly int _tileId;

    public ActionRemoveHp(Coords coords, Tile tile, HitWaitParams? hitWaitParams)
    {
        _coords = coords;
        _tileId = tile.Id;
        AffectedCoords.Add(coords);

        if (hitWaitParams is { DamageSource: DamageSource.Adjacent })
            AffectedCoords.Add(hitWaitParams.Coords);

        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams, _tileId, coords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // ModifyGrid reports only success, so the cell is looked up again by id, as the tile may
        // no longer be at _coords.
        if (ModifyGrid(grid) && grid.FindCellByTileId(_tileId) is { } cell)
            proxy.TileController.UpdateCount(cell);

        ReleaseAllCoords();
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => ModifyGrid(grid);

    protected override string GetMembersString() => $"tileId={_tileId} coords={_coords}";

    private bool ModifyGrid(Grid grid)
    {
        // The fallback cell can only hold another tile, or none. Another tile is logged as an
        // error and left unhurt; an empty cell just gives false.
        Cell? cell = grid.FindCellByTileId(_tileId) ?? grid.GetCell(_coords);
        if (cell?.Tile is not { } tile)
            return false;

        if (tile.Id != _tileId)
        {
            QzvDebug.LogError(LogCat.Match3, $"Removing tile<{tile.Id}> with unexpected id {_tileId} at cell {cell}");
            return false;
        }

        tile.ReduceHitPoints();
        tile.OnBeforeDieReaction();
        return true;
    }
}
