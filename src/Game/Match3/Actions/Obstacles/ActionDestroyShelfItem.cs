/*
 * Reports the shelf hit to the goal panel, releases the cell and then shakes the connected
 * shelves, leaving the grid unchanged.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Model.Tiles.Kinds.Large;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Obstacles;

/// <summary>Takes the item off a shelf, and shakes the items that are left.</summary>
public sealed class ActionDestroyShelfItem : Match3ActionBase
{
    private readonly Coords _coords;
    private readonly HitWaitParams _hitWaitParams;
    private readonly CoordsSet _connectedCoords;

    public ActionDestroyShelfItem(Coords coords, CoordsSet connectedCoords, HitWaitParams hitWaitParams)
    {
        _coords = coords;
        _connectedCoords = connectedCoords;
        _hitWaitParams = hitWaitParams;
        AffectedCoords.Add(coords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        proxy.GoalPanel.VisualizeGoalProgressIfNeeded(
            new GoalTypeTagPair(GoalType.Shelf),
            _hitWaitParams.DamageSource,
            _coords);
        // The shake is only for show, so the cell is given up before it.
        ReleaseAllCoords();

        foreach (Coords coords in _connectedCoords)
        {
            // Only tiles whose AdjacentHp equals ShelfTile.ShelfHp shake; empty cells and tiles
            // with another value are passed over. A tile may lack a view here, so the lookup logs
            // no error and the shake is skipped.
            if (grid.GetCell(coords)?.Tile is { } tile && tile.GetParam(TileParamEnum.AdjacentHp) == ShelfTile.ShelfHp)
                proxy.TileController.GetTileViewByCoord(coords, allowLogError: false)?.TriggerShelfItemShake();
        }
    }
}
