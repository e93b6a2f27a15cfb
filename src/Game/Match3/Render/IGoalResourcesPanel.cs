using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Goals;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Match3.Render;

/// <summary>The panel above the board that shows the remaining goals.</summary>
public interface IGoalResourcesPanel
{
    /// <summary>Raises the counters of the goals that a new tile counts for.</summary>
    void OnTileCreated(Tile tile);

    void OnTileModCreated(TileState state);

    void OnTileModRemoved(Coords coords, TileState state, DamageSource damageSource);

    Task AddGoals(Grid grid, GoalsSystem goalsSystem, GoalType goalType);

    void SetAllGoalsFinished();

    /// <summary>Flies what was collected to its goal, when the level has that goal.</summary>
    /// <param name="piece">Null for a plain one.</param>
    void VisualizeGoalProgressIfNeeded(
        GoalTypeTagPair goal,
        DamageSource damageSource,
        Coords coords,
        GoalPiece? piece = null);
}
