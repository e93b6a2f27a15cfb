/*
 * Rewards a won level by placing boosters on the board. EndGameTryUsingSuperBoostAction may place
 * one colour bomb and does not fire it. EndGameCometsAction converts one plain tile per remaining
 * move, records each conversion as a comet, and then queues end hits for the neighbour breakers on
 * the whole board. Both finish in a single Execute call and change the grid at once, while the
 * recorded actions describe the same changes for display.
 */
using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Actions.Flights;
using Tilewind.Match3.Actions.Goals;
using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Meta.Races;

namespace Tilewind.Match3.Simulation.Gravity;

// Turns the remaining moves into boosters after a win.
public sealed partial class GravitySystem
{
    /// <summary>Spends a full super boost on a colour bomb.</summary>
    private sealed class EndGameTryUsingSuperBoostAction : EndGameActionBase
    {
        public override void Execute(GravitySystem gravitySystem, Grid grid, int remainingMoves)
        {
            // Set before the checks, so the step is over after one call even if the super boost
            // cannot be used.
            Completed = true;
            if (!SuperBoostSystem.IsAllowedToUse())
                return;

            Cell? cell = AutoBoosterInputFactory
                .GetAppropriateCells(grid, useSpecialCheck: true, ordered: false)
                .DeterministicRandomInSelf();
            // Recorded even when no suitable cell was found; the coordinates are then null and no
            // tile is placed, but the turn still advances.
            gravitySystem.AddAction(new ActionUseSuperBoost(cell?.Coords));

            if (cell is not null)
            {
                Tile tile = CreateEndGameTile(grid, cell, TileAsset.ColorBomb);
                cell.ReplaceTile(tile);
                gravitySystem.AddAction(new ActionReplace(cell.Coords, tile, GoalType.None, isVisible: true));
            }

            gravitySystem.CurrentTurn++;
        }
    }

    /// <summary>Turns a plain tile into a booster for every move that is left, and sets them off.</summary>
    private sealed class EndGameCometsAction : EndGameActionBase
    {
        private const float CollectSeconds = 0.1f;

        public override void Execute(GravitySystem gravitySystem, Grid grid, int remainingMoves)
        {
            gravitySystem.AddAction(new ActionDimBoard(1));
            gravitySystem.CurrentTurn++;

            List<Cell> candidates = grid.Cells.FindAll(static cell => cell.Tile.IsSimple());
            // Stops at whichever runs out first, the moves or the cells. With 5 moves and 3 plain
            // tiles, no more than 3 comets are sent.
            for (int i = 0; i < remainingMoves && candidates.DeterministicRandomInSelf() is { } cell; i++)
            {
                // A converted cell must leave the list, or a later move could draw it again and
                // replace the booster just made.
                candidates.Remove(cell);
                SendComet(gravitySystem, grid, cell);
            }

            gravitySystem.AddAction(new ActionDimBoard(0));
            // Has to follow the loop, because it searches the board for the boosters that the
            // comets have put there.
            FireBoosters(gravitySystem, grid);
            Completed = true;
        }

        private static void SendComet(GravitySystem gravitySystem, Grid grid, Cell cell)
        {
            bool isBomb = RandomSystem.Range(0, 1) < gravitySystem._inputParams.Settings.ChanceToSpawnBombInBonusTime;
            TileAsset asset = isBomb ? TileAsset.Bomb : EndGameSettings.EndGameConversionTypes.DeterministicRandomInSelf();
            Tile tile = CreateEndGameTile(grid, cell, asset);
            // The grid changes before the actions are added, so later steps of this loop already
            // see the booster.
            cell.ReplaceTile(tile);

            CollectForRace(gravitySystem, cell);
            gravitySystem.AddAction(new ActionComet(cell.Coords));
            gravitySystem.AddAction(new ActionReplace(cell.Coords, tile, GoalType.None, isVisible: true));
            gravitySystem.CurrentTurn++;
        }

        /// <summary>
        /// Does nothing unless a race manager exists and a race of the Collect type is running. The
        /// same count goes to the recorded action and to the score, which keeps the two in step.
        /// </summary>
        private static void CollectForRace(GravitySystem gravitySystem, Cell cell)
        {
            if (gravitySystem._goalSystem.RaceEventMatch3Manager is not { } manager
                || !manager.IsAnyRaceEventOfType(RaceEventType.Collect, out _))
                return;

            int count = gravitySystem._inputParams.Settings.DiscoRushEndGameSpawn;
            gravitySystem.AddAction(new ActionSpawnDiscoRushCollect(cell.Coords, CollectSeconds, count));
            manager.AddScore(count, append: true);
        }

        // Bombs go first.
        private static void FireBoosters(GravitySystem gravitySystem, Grid grid)
        {
            List<Hit<Tile>> hits = [];
            // Counts the bombs so far, which is also the index where the next one goes. Row, bomb
            // 1, column, bomb 2 ends as bomb 1, bomb 2, row, column: each group keeps its board
            // order.
            int bombCount = 0;

            foreach (Cell cell in grid.Cells.FindAll(CellContainsNeighbourBreaker))
            {
                if (cell.Tile!.Speciality == TileSpeciality.Bomb)
                    hits.Insert(bombCount++, MakeEndGameHit(cell));
                else
                    hits.Add(MakeEndGameHit(cell));
            }

            gravitySystem._queue.AppendHitsForEndTiles(hits);
        }
    }
}
