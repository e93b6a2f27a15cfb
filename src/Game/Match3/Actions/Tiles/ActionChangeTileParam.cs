/*
 * Writes a list of parameter values into one tile and redraws it. The initial and the completion
 * path share ModifyGrid, which finds the tile, sets the values and refreshes the multisize caches;
 * the initial path then also updates the view and releases the held coordinates.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>Changes a tile's parameters.</summary>
public sealed class ActionChangeTileParam : Match3ActionBase
{
    private readonly Coords _coords;

    public ActionChangeTileParam(
        int tileId,
        Coords coords,
        List<(TileParamEnum Param, int Value)> tileParam,
        HitWaitParams? hitWaitParams)
    {
        _coords = coords;
        TileId = tileId;
        TileParam = tileParam;

        AffectedCoords.Add(coords);
        // The hit's own cell is held as well, unless the damage comes from a targeting mechanic.
        if (hitWaitParams is not null && !hitWaitParams.DamageSource.IsAnyOf(DamageSource.TargetingMechanics))
            AffectedCoords.Add(hitWaitParams.Coords);

        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams, tileId, coords);
    }

    public int TileId { get; }

    public List<(TileParamEnum Param, int Value)> TileParam { get; }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // The view is looked up where the tile was found, which can differ from _coords.
        if (ModifyGrid(grid) is { } cell
            && proxy.TileController.GetTileViewByCoord(cell.Coords, allowLogError: false) is { } view)
            proxy.TileController.ForceUpdateTileView(grid, view);

        ReleaseAllCoords();
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => ModifyGrid(grid);

    protected override string GetMembersString() => $"tileId={TileId} coord={_coords}";

    // The tile may have moved on since the simulation saw it.
    private Cell? ModifyGrid(Grid grid)
    {
        Cell? cell = grid.GetCell(_coords);
        // The recorded cell counts only if its tile has the expected id. If tile 7 is wanted and
        // tile 9 lies there, the grid is searched for 7.
        if (cell?.Tile is not { } atCoords || atCoords.Id != TileId)
            cell = grid.FindCellByTileId(TileId);

        if (cell?.Tile is not { } tile)
            return null;

        foreach ((TileParamEnum param, int value) in TileParam)
        {
            if (param != TileParamEnum.None)
                tile.SetParam(param, value);
        }

        // Runs once after the loop, so the refresh sees the final values.
        grid.RefrehsAllCellsMultisizeCaches();
        return cell;
    }
}
