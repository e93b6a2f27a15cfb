/*
 * Puts the action's own tile into the cell that holds the tile with the same id, or into the start
 * cell if that id is not on the grid. ModifyGrid does this for both execution paths. The initial
 * path then shows the new tile, adds goals where a goal type is set, and releases the coordinate.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>Puts a tile in place of another, whose id it takes.</summary>
public sealed class ActionReplace : Match3ActionBase
{
    private readonly Coords _start;
    private readonly Tile _tile;
    private readonly GoalType _goalType;
    private readonly bool _isVisible;

    public ActionReplace(Coords start, Tile tile, GoalType goalType, bool isVisible)
    {
        _start = start;
        // The clone gives the action a tile object separate from the caller's.
        _tile = tile.Clone();
        _goalType = goalType;
        _isVisible = isVisible;
        AffectedCoords.Add(start);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        int ownId = _tile.Id;
        // A null id tells Show that the cell was empty before, so no target lock is removed.
        if (ModifyGrid(grid, out bool hadTile) is { } cell)
            Show(grid, proxy, cell, hadTile ? ownId : null);

        ReleaseAllCoords();
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => ModifyGrid(grid, out _);

    protected override string GetMembersString() => $"tileId={_tile.Id} coords={_start}";

    private Cell? ModifyGrid(Grid grid, out bool hadTile)
    {
        Cell? cell = grid.FindCellByTileId(_tile.Id) ?? grid.GetCell(_start);
        // Must be read before ReplaceTile, after which the cell holds the new tile and the earlier
        // state is lost.
        hadTile = cell is not null && cell.HasTile();
        if (cell is null)
            EngineLog.Error($"Cell {_start} not found during replace");

        cell?.ReplaceTile(_tile);
        return cell;
    }

    private void Show(Grid grid, PlaySimulationActionProxy proxy, Cell cell, int? arrivedTileId)
    {
        if (arrivedTileId is { } tileId)
            proxy.TileTickPlayer.BoardObjectFactory.RemoveFutureTargetLock(_start, tileId);

        ITileView? view = proxy.TileController.GetOrCreateTileView(_tile);
        view?.UpdateView(cell, cell.Tile!, cell.Coords, force: true, _isVisible);
        // Some creatures stay hidden until their appearance is played.
        view?.CustomAnimatedAppear();

        // Not awaited, so the coordinate is released without waiting for the panel to finish.
        if (_goalType != GoalType.None)
            proxy.GoalPanel.AddGoals(grid, proxy.GoalsSystem, _goalType).Forget();
    }
}
