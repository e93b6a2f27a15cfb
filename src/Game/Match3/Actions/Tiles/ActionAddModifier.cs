/*
 * Adds a state flag to one tile, which is known by its id and not only by its place.
 * InitialExecution frees its cells first, then changes the grid through ModifyGrid, and touches
 * the goal panel and the view only if that worked. CompletionExecution makes the same change
 * without the display.
 */
using Tilewind.App.Logging;
using Tilewind.Match3.Actions.Movement;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>Gives a tile a state, such as an animal that comes from the frame next to it.</summary>
public sealed class ActionAddModifier : Match3ActionBase
{
    private readonly TileState _mod;
    private readonly Coords _target;
    private readonly Coords _source;
    private readonly int _tileId;

    public ActionAddModifier(Coords target, Coords source, Tile tile, TileState mod)
    {
        if (mod == TileState.None)
            QzvDebug.LogError(LogCat.Match3, $"Trying to add empty mod to tile at {target}");

        _mod = mod;
        _target = target;
        _source = source;
        _tileId = tile.Id;
        AffectedCoords.Add(target);
        // The source is optional: OutOfGrid stands for none and must not be held as a cell.
        if (_source != Coords.OutOfGrid)
            AffectedCoords.Add(_source);
    }

    /// <summary>Whether a goal of the level has grown by the state.</summary>
    public bool IsCounted { get; init; }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        ReleaseAllCoords();
        if (!ModifyGrid(grid))
            return;

        if (IsCounted)
            proxy.GoalPanel.OnTileModCreated(_mod);

        if (grid.TryGetCell(_target, out Cell? cell) && cell.HasTile())
            proxy.TileController.ShowAtRest(cell, cell.Tile);
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => ModifyGrid(grid);

    private bool ModifyGrid(Grid grid)
    {
        Tile? tile = grid.GetCell(_target)?.Tile;
        // The tile may have moved since the action was made, or another may stand in its place, so
        // the whole grid is searched for the id.
        if (tile is null || tile.Id != _tileId)
            tile = grid.FindCellByTileId(_tileId)?.Tile;

        if (tile is null)
        {
            LogFailure("but tile was not found");
            return false;
        }

        // A state that is already there is logged and gives false, which keeps the goal panel from
        // counting it twice.
        if (tile.IsAnyOf(_mod))
        {
            LogFailure("which already have this mod");
            return false;
        }

        tile.Add(_mod);
        return true;
    }

    private void LogFailure(string reason) => QzvDebug.LogError(
        LogCat.Match3,
        $"Trying to add mod to tile, {reason}. Mod={_mod}, tile at {_target}, id=<{_tileId}>");
}
