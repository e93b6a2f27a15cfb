/*
 * Hits the destructible walls of one cell and shows the result. ModifyGrid changes the cell, but
 * the goal and the effect follow the wall count given to the constructor, so that count must agree
 * with the state after the hit. InitialExecution does all its work in one go and frees the cell
 * without a delay. CompletionExecution applies the hit without the display.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Obstacles;

/// <summary>Wears down the destructible walls of a cell.</summary>
public sealed class ActionRemoveDestructibleWall : Match3ActionBase
{
    private const float EffectSeconds = 1;

    private readonly DamageSource _damageSource;
    private readonly Coords _damagedCoords;
    private readonly int _wallCount;

    /// <param name="wallCount">The layers that the cell has left after the hit.</param>
    public ActionRemoveDestructibleWall(Coords damagedCoords, int wallCount, HitWaitParams? hitWaitParams)
    {
        _damagedCoords = damagedCoords;
        _wallCount = wallCount;
        _damageSource = hitWaitParams?.DamageSource ?? DamageSource.None;
        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams);
        AffectedCoords.Add(damagedCoords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (ModifyGrid(grid) is not { } cell)
        {
            ReleaseAllCoords();
            return;
        }

        // The goal advances only when the last layer falls, not with each hit.
        if (_wallCount == 0)
        {
            GoalTypeTagPair goal = new(GoalType.DestructibleWall);
            proxy.GoalPanel.VisualizeGoalProgressIfNeeded(goal, _damageSource, _damagedCoords);
        }

        ReleaseAllCoords();
        proxy.CellController.Update(cell);
        proxy.FXRenderer.SpawnSingleAnimationEffect(_damagedCoords, ChooseEffect(), EffectSeconds);
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => ModifyGrid(grid);

    /// <summary>
    /// Chosen by what is left, not by what was there: 3 gives the triple effect, 2 the double one,
    /// and any other count, such as 1 or 0, the single one.
    /// </summary>
    private FxType ChooseEffect() => _wallCount switch
    {
        2 => FxType.DestructibleWallDoubleRemove,
        3 => FxType.DestructibleWallTripleRemove,
        _ => FxType.DestructibleWallSingleRemove,
    };

    private Cell? ModifyGrid(Grid grid)
    {
        // A missing cell takes no hit and gives null, on which InitialExecution only frees the
        // coordinates.
        Cell? cell = grid.GetCell(_damagedCoords);
        cell?.HitDestructibleWalls(_damageSource);
        return cell;
    }
}
