/*
 * Removes state flags from a tile and reports the removal to the goal panel. ModifyGrid makes the
 * change for both execution paths, while the view update, the goal report and the release belong
 * to the initial path. Board initialization uses only the goal report and leaves the grid alone.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>Strips a layer or a label off a tile.</summary>
public sealed class ActionRemoveState : Match3ActionBase, IStateRemovalAction, InitializeBoardProcessAction
{
    private readonly int _tileId;
    private readonly Coords _start;
    private readonly GoalType _affectedGoal;
    private readonly TileState _state;
    /// <summary>
    /// None when the action was created without a hit.
    /// </summary>
    private readonly DamageSource _damageSource;

    public ActionRemoveState(int tileId, Coords start, TileState state, HitWaitParams? hitWaitParams, GoalType affectedGoal)
    {
        _tileId = tileId;
        _start = start;
        _state = state;
        _affectedGoal = affectedGoal;
        _damageSource = hitWaitParams?.DamageSource ?? DamageSource.None;
        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams, tileId, start);
        AffectedCoords.Add(start);
    }

    /// <summary>
    /// One shared flag is enough: if the action removes A, a query for A or B together is true.
    /// </summary>
    public bool RemovesAnyOf(TileState state) => (_state & state) != 0;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (ModifyGrid(grid))
        {
            // The view is fetched by id, so it is found wherever the tile is now.
            if (proxy.TileController.GetTileViewById(_tileId) is { } view)
                proxy.TileController.ForceUpdateTileView(grid, view);

            ShowGoalProgress(proxy);
        }

        ReleaseAllCoords();
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => ModifyGrid(grid);

    public void ExecuteForBoardInitialize(PlaySimulationActionProxy proxy) => ShowGoalProgress(proxy);

    private void ShowGoalProgress(PlaySimulationActionProxy proxy)
    {
        if (_affectedGoal != GoalType.None)
            proxy.GoalPanel.OnTileModRemoved(_start, _state, _damageSource);
    }

    private bool ModifyGrid(Grid grid)
    {
        // When the id is not on the grid, the tile at _start loses the state instead.
        Cell? cell = grid.FindCellByTileId(_tileId) ?? grid.GetCell(_start);
        if (cell is null)
        {
            EngineLog.Error($"VisualActionAnimalHide: could not find cell at {_start}");
            return false;
        }

        // Either missing piece gives false, which keeps the initial path from touching the view or
        // the goal panel.
        if (!cell.HasTile())
        {
            EngineLog.Warning($"VisualActionAnimalHide: could not find tile at {cell}");
            return false;
        }

        cell.Tile.Remove(_state);
        return true;
    }
}
