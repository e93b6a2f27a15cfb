/*
 * Queues a hit for one booster per call of Execute, so the step stays at the head of the end game
 * queue over several calls. The first call notes the cells to visit, and each call takes one of
 * them through TakeCell. The list is not refreshed, so an instance serves for a single pass.
 */
using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Gravity.EndGame;

/// <summary>Sets off every booster on the board, one at a time.</summary>
internal sealed class EndGameDestroyBoostsAction(bool playStarsWave) : EndGameActionBase
{
    /// <summary>
    /// Null until the first Execute; this is what marks the start of the pass.
    /// </summary>
    private List<Cell>? _finalizableCells;

    public static bool CellContainsFinalizableTile(Cell cell) => cell.Tile is { } tile && tile.Speciality.IsFinilizable();

    public override void Execute(SimulationContext context, int remainingMoves)
    {
        if (_finalizableCells is null)
        {
            if (playStarsWave)
                context.Handler.AddAction(new ActionStarWave());

            context.Handler.IncrementCurrentTurn();
            _finalizableCells = context.Grid.Cells.FindAll(CellContainsFinalizableTile);
        }

        // The tile is read now, not when the list was made. An empty list, a cell without a tile
        // or a tile that is no booster completes the step.
        if (TakeCell() is not { Tile: { } tile } cell || !tile.IsBoost())
        {
            Completed = true;
            return;
        }

        context.Queue.AppendSingleHitForEndTiles(MakeEndGameHit(cell));
        context.Handler.IncrementCurrentTurn();
    }

    // Removes the first cell, and moves the last one into its place.
    private Cell? TakeCell()
    {
        if (_finalizableCells!.Count == 0)
            return null;

        // Filling the gap with the last cell avoids shifting the list, but changes the order: A,
        // B, C, D are taken as A, D, C, B. With one cell left it is copied onto itself and then
        // removed.
        Cell cell = _finalizableCells[0];
        _finalizableCells[0] = _finalizableCells[^1];
        _finalizableCells.RemoveAt(_finalizableCells.Count - 1);
        return cell;
    }
}
