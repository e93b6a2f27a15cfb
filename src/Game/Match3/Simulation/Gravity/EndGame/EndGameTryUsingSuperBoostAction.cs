/*
 * Turns a charged super boost into a colour bomb on the board as part of the bonus. It asks
 * SuperBoostSystem through its static check, places the tile in the grid and adds the matching
 * actions for display. WinLevel queues it ahead of the step that collects the boosters to set off.
 */
using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Placement;

namespace Tilewind.Match3.Simulation.Gravity.EndGame;

/// <summary>Spends a full super boost on a colour bomb.</summary>
internal sealed class EndGameTryUsingSuperBoostAction : EndGameActionBase
{
    public override void Execute(SimulationContext context, int remainingMoves)
    {
        // Set before the early return, because a step that is not completed would be run again
        // until the loop limit throws.
        Completed = true;
        if (!SuperBoostSystem.IsAllowedToUse())
            return;

        Cell? cell = AutoBoosterInputFactory
            .GetAppropriateCells(context.Grid, useSpecialCheck: true, ordered: false)
            .DeterministicRandomInSelf();
        // Added even if no cell is suitable; the coordinates are then null and no tile is
        // replaced.
        context.Handler.AddAction(new ActionUseSuperBoost(cell?.Coords));

        if (cell is not null)
        {
            Tile tile = CreateEndGameTile(context.Grid, cell, TileAsset.ColorBomb);
            cell.ReplaceTile(tile);
            context.Handler.AddAction(new ActionReplace(cell.Coords, tile, GoalType.None, isVisible: true));
        }

        context.Handler.IncrementCurrentTurn();
    }
}
