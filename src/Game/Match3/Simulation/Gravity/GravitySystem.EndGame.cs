/*
 * Holds steps that run after a win, together with the helpers they share. A step derives from
 * EndGameActionBase and is run through Execute until it sets Completed, so a step that needs
 * several calls keeps its progress in its own fields. Steps act on the GravitySystem passed to
 * them: they record actions, queue end hits and advance CurrentTurn.
 */
using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Gravity;

// The hits that clear the board after a win.
public sealed partial class GravitySystem
{
    public static bool CellContainsFinalizableTile(Cell cell) => cell.Tile is { } tile && tile.Speciality.IsFinilizable();

    public static bool CellContainsNeighbourBreaker(Cell cell) => cell.Tile is { } tile && tile.Speciality.IsNeighbourBreaker();

    /// <summary>
    /// Takes the tile and coordinates at the time of the call, so the hit keeps pointing at that
    /// tile even if the cell changes later.
    /// </summary>
    private static Hit<Tile> MakeEndGameHit(Cell cell) =>
        new(cell.Tile, DamageSource.EndGame) { Coords = cell.Coords };

    /// <summary>
    /// Passes the grid's spawn count and then raises it: a count of 57 is used for this tile and 58
    /// for the next. Placing the tile is left to the caller.
    /// </summary>
    private static Tile CreateEndGameTile(Grid grid, Cell cell, TileAsset asset) => TileFactory.CreateTile(
        grid.TilesSpawnedCount++,
        asset,
        new TileOrigin(Creator.EndGame, cell),
        TileKinds.None,
        parameters: null);

    /// <summary>One step of the end of a won level.</summary>
    private abstract class EndGameActionBase
    {
        /// <summary>Whether the step is done; until then it runs again and again.</summary>
        public bool Completed { get; protected set; }

        /// <summary>
        /// A step that never sets Completed would be run without end.
        /// </summary>
        public abstract void Execute(GravitySystem gravitySystem, Grid grid, int remainingMoves);
    }

    private sealed class EndGameTellAboutVictoryAction : EndGameActionBase
    {
        public override void Execute(GravitySystem gravitySystem, Grid grid, int remainingMoves)
        {
            gravitySystem.AddAction(new ActionEndTurnCheckpoint());
            gravitySystem.CurrentTurn++;
            Completed = true;
        }
    }

    /// <summary>Sets off every booster on the board, one at a time.</summary>
    private sealed class EndGameDestroyBoostsAction(bool playStarsWave) : EndGameActionBase
    {
        /// <summary>
        /// Null marks that the step has not started. The list is gathered on the first call and
        /// then used up across calls, so boosters that appear later are not in it.
        /// </summary>
        private List<Cell>? _finalizableCells;

        public override void Execute(GravitySystem gravitySystem, Grid grid, int remainingMoves)
        {
            if (_finalizableCells is null)
            {
                if (playStarsWave)
                    gravitySystem.AddAction(new ActionStarWave());

                gravitySystem.CurrentTurn++;
                _finalizableCells = grid.Cells.FindAll(CellContainsFinalizableTile);
            }

            if (TakeCell() is not { Tile: { } tile } cell || !tile.IsBoost())
            {
                Completed = true;
                return;
            }

            // Queues one hit per call and leaves Completed unset, so the next booster waits for
            // another call.
            gravitySystem._queue.AppendSingleHitForEndTiles(MakeEndGameHit(cell));
            gravitySystem.CurrentTurn++;
        }

        // Removes the first cell, and moves the last one into its place.
        private Cell? TakeCell()
        {
            if (_finalizableCells!.Count == 0)
                return null;

            // Filling the gap with the last cell avoids shifting the list: A, B, C, D becomes D,
            // B, C. Cells are therefore not taken in board order. With a single cell, it
            // overwrites itself and is then removed.
            Cell cell = _finalizableCells[0];
            _finalizableCells[0] = _finalizableCells[^1];
            _finalizableCells.RemoveAt(_finalizableCells.Count - 1);
            return cell;
        }
    }
}
