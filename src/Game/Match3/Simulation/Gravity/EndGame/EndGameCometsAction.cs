/*
 * Spends the moves that are left at the end of a won level. Execute does everything in one call:
 * it dims the board, turns random plain tiles into boosters through SendComet, lifts the dimming
 * and lets FireBoosters queue the hits. The grid is changed at once, while the actions added to
 * context.Handler describe the same changes for display, so the two must stay in step.
 */
using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Actions.Flights;
using Tilewind.Match3.Actions.Goals;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Meta.Races;

namespace Tilewind.Match3.Simulation.Gravity.EndGame;

/// <summary>Turns a plain tile into a booster for every move that is left, and sets them off.</summary>
internal sealed class EndGameCometsAction : EndGameActionBase
{
    private const float CollectSeconds = 0.1f;

    public static bool CellContainsNeighbourBreaker(Cell cell) => cell.Tile is { } tile && tile.Speciality.IsNeighbourBreaker();

    public override void Execute(SimulationContext context, int remainingMoves)
    {
        // Collected once, before any comet, so new boosters are never among the candidates.
        List<Cell> candidates = context.Grid.Cells.FindAll(static cell => cell.Tile.IsSimple());
        bool hasComets = remainingMoves > 0 && candidates.Count > 0;
        // Added even without comets, as is its counterpart below; both carry the same
        // IsAnythingLit.
        context.Handler.AddAction(new ActionDimBoard(1) { IsAnythingLit = hasComets });
        context.Handler.IncrementCurrentTurn();

        // Stops at whichever runs out first: 5 moves with 3 plain tiles give 3 comets. An empty
        // list yields null, which ends the loop.
        for (int i = 0; i < remainingMoves && candidates.DeterministicRandomInSelf() is { } cell; i++)
        {
            // Keeps the same cell from being drawn twice.
            candidates.Remove(cell);
            SendComet(context, cell);
        }

        context.Handler.AddAction(new ActionDimBoard(0) { IsAnythingLit = hasComets });
        FireBoosters(context);
        Completed = true;
    }

    private static void SendComet(SimulationContext context, Cell cell)
    {
        // The bomb has its own chance from the level settings; otherwise the type is drawn from
        // EndGameConversionTypes.
        bool isBomb = RandomSystem.Range(0, 1) < context.InputParams.Settings.ChanceToSpawnBombInBonusTime;
        TileAsset asset = isBomb ? TileAsset.Bomb : EndGameSettings.EndGameConversionTypes.DeterministicRandomInSelf();
        Tile tile = CreateEndGameTile(context.Grid, cell, asset);
        cell.ReplaceTile(tile);

        CollectForRace(context, cell);
        context.Handler.AddAction(new ActionComet(cell.Coords));
        context.Handler.AddAction(new ActionReplace(cell.Coords, tile, GoalType.None, isVisible: true));
        // Closes the turn, so that each comet, with its replacement and race points, has a turn of
        // its own.
        context.Handler.IncrementCurrentTurn();
    }

    private static void CollectForRace(SimulationContext context, Cell cell)
    {
        // Adds nothing without a race manager or a running race of the Collect type.
        if (context.GoalSystem.RaceEventMatch3Manager is not { } manager
            || !manager.IsAnyRaceEventOfType(RaceEventType.Collect, out _))
            return;

        // The same count feeds the animation and the score, so that what is shown matches what is
        // credited.
        int count = context.InputParams.Settings.DiscoRushEndGameSpawn;
        context.Handler.AddAction(new ActionSpawnDiscoRushCollect(cell.Coords, CollectSeconds, count));
        manager.AddScore(count, append: true);
    }

    // Bombs go first.
    private static void FireBoosters(SimulationContext context)
    {
        // Looks at the whole grid, so neighbour breakers that were there before the comets go off
        // too.
        List<Hit<Tile>> hits = [];
        int bombCount = 0;

        foreach (Cell cell in context.Grid.Cells.FindAll(CellContainsNeighbourBreaker))
        {
            // bombCount is the place after the last bomb, which keeps both groups in grid order:
            // row breaker, bomb 1, propeller, bomb 2 becomes bomb 1, bomb 2, row breaker,
            // propeller.
            if (cell.Tile!.Speciality == TileSpeciality.Bomb)
                hits.Insert(bombCount++, MakeEndGameHit(cell));
            else
                hits.Add(MakeEndGameHit(cell));
        }

        context.Queue.AppendHitsForEndTiles(hits);
    }
}
