/*
 * Closes the turn in which the level was won with a checkpoint, so that the bonus steps queued
 * after it start in a new turn.
 */
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Gravity.EndGame;

internal sealed class EndGameTellAboutVictoryAction : EndGameActionBase
{
    public override void Execute(SimulationContext context, int remainingMoves)
    {
        context.Handler.AddAction(new ActionEndTurnCheckpoint());
        context.Handler.IncrementCurrentTurn();
        Completed = true;
    }
}
