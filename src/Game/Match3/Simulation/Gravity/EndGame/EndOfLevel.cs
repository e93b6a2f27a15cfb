using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Simulation.Gravity.EndGame;

/// <summary>The bonus at the end of a won level: the moves that are left become boosters, and all boosters go off.</summary>
internal sealed class EndOfLevel
{
    public const int MostEndGameSteps = M3Constants.EndGameLoopDetectorValue + 1;

    private const int MostCelebrationSteps = 10_000;

    private readonly Queue<EndGameActionBase> _endGameActionQueue = new();

    public void Clear() => _endGameActionQueue.Clear();

    public void WinLevel(SimulationContext context)
    {
        context.GoalSystem.OnLevelWin();
        context.SpawnSystem.OnLevelWin();
        ClearHatsFromGrid(context);
        context.Handler.AddAction(new ActionEndTurnCheckpoint());

        _endGameActionQueue.Enqueue(new EndGameTellAboutVictoryAction());
        _endGameActionQueue.Enqueue(new EndGameTryUsingSuperBoostAction());
        _endGameActionQueue.Enqueue(new EndGameDestroyBoostsAction(playStarsWave: true));
        _endGameActionQueue.Enqueue(new EndGameCometsAction());
    }

    /// <summary>Runs the steps that are due. Returns false if there was none.</summary>
    public bool RunEndGameActions(SimulationContext context, int remainingMoves, ref int steps)
    {
        int mostSteps = Math.Max(steps, MostEndGameSteps) + 1;
        bool hasRun = false;
        while (_endGameActionQueue.TryPeek(out EndGameActionBase? action))
        {
            action.Execute(context, remainingMoves);
            if (action.Completed)
                _endGameActionQueue.Dequeue();

            hasRun = true;
            steps++;
            if (steps == mostSteps)
                GravitySystem.ThrowSimulationLoopException(context, isEndGame: true);
        }

        return hasRun;
    }

    /// <summary>Sets off the boosters that the bonus has left. Returns false if there is none.</summary>
    public bool TryGoOn(SimulationContext context, int steps)
    {
        IsPlayed = true;
        if (!SearchMatchesSystem.AreAnyBoost(context.Grid))
            return false;

        // A booster that nothing can set off must not hold up the end of the level.
        if (steps > MostCelebrationSteps)
            GravitySystem.ThrowSimulationLoopException(context, isEndGame: true);

        _endGameActionQueue.Enqueue(new EndGameDestroyBoostsAction(playStarsWave: false));
        return true;
    }

    /// <summary>Whether it has been played. A level is celebrated once, however often the caller asks for more.</summary>
    public bool IsPlayed { get; private set; }

    private static void ClearHatsFromGrid(SimulationContext context)
    {
        foreach (Cell cell in context.Grid.Cells)
        {
            if (cell.Tile is not { } tile || tile.IsNoneOf(TileState.StealingHatLabel))
                continue;

            tile.Remove(TileState.StealingHatLabel);
            context.Handler.AddAction(
                new ActionRemoveState(tile.Id, cell.Coords, TileState.StealingHatLabel, hitWaitParams: null, GoalType.None));
        }
    }
}
