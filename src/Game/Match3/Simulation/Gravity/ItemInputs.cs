/*
 * Turns the use of an inventory booster into changes of the board, queued hits and recorded
 * actions. UseItem picks a method by the item of the input, and that method checks its target
 * first, so false means that nothing has been changed, queued or recorded. Items that hit put
 * their hits on the queue for the sub-turns that follow, while items that place or swap change the
 * cells at once. A successful use also moves the current turn on, so that whatever is recorded
 * next comes later; only rain that finds nothing to hit succeeds without doing so.
 */
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Actions.Movement;
using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Reactions;

namespace Tilewind.Match3.Simulation.Gravity;

/// <summary>What the boosters do that the player uses from the inventory.</summary>
internal static class ItemInputs
{
    /// <summary>
    /// These hits come on top of the one on the target: with at least four cells to draw from, the
    /// recorded flight has 1 + 4 = 5 coordinates.
    /// </summary>
    private const int BalloonHits = 4;

    /// <summary>Adds a hit on a cell and whatever it holds then.</summary>
    /// <param name="delay">In sub-turns.</param>
    public static void AppendCellHit(SimulationContext context, Cell cell, DamageSource damageSource, int busyTime, int delay) =>
        context.Queue.AppendHit(delay, new Hit<Cell>(cell, damageSource) { BusyWait = busyTime });

    /// <summary>Returns false if the item can't be used there. Shuffling is up to <see cref="Shuffler"/>.</summary>
    public static bool UseItem(SimulationContext context, PlayerInputItemBase input)
    {
        // The casts rely on the item and the runtime type of the input agreeing. An input whose
        // item is Wind but which is no PlayerInputItemWind throws InvalidCastException.
        switch (input.Item)
        {
            case BoosterItem.Shovel:
                return UseShovel(context, (PlayerInputItemShovel)input);
            case BoosterItem.CreateLineBreaker:
            case BoosterItem.CreateLineBreakerButler:
                return UseCreateLineBreaker(context, (PlayerInputItemSingleCellWithDirections)input);
            case BoosterItem.CreateBomb:
            case BoosterItem.CreateBombButler:
                return PlaceBooster(context, (PlayerInputItemSingleCell)input, TileAsset.Bomb);
            case BoosterItem.CreateColorBomb:
            case BoosterItem.CreateColorBombButler:
                return PlaceBooster(context, (PlayerInputItemSingleCell)input, TileAsset.ColorBomb);
            case BoosterItem.CreatePropeller:
            case BoosterItem.CreatePropellerButler:
                return PlaceBooster(context, (PlayerInputItemSingleCell)input, TileAsset.Propeller);
            case BoosterItem.Balloon:
                return UseBalloon(context, (PlayerInputItemBallon)input);
            case BoosterItem.Wind:
                return UseWind(context, (PlayerInputItemWind)input);
            case BoosterItem.Rain:
                // Rain has no target that could be refused, so it counts as used even when no cell
                // qualifies.
                UseRain(context, (PlayerInputItemRain)input);
                return true;
            case BoosterItem.Vertical:
                // The line starts at the edge, not at the target: for a target of (3, 5) the
                // column runs N from (3, 0), and the row below runs E from (0, 5).
                Coords column = new(((PlayerInputItemVerticalBooster)input).TargetCoord.X, 0);
                return UseDirectionalBooster(context, (PlayerInputItemSingleCell)input, column, CardinalDirections.N);
            case BoosterItem.Horizontal:
                Coords row = new(0, ((PlayerInputItemHorizontalBooster)input).TargetCoord.Y);
                return UseDirectionalBooster(context, (PlayerInputItemSingleCell)input, row, CardinalDirections.E);
            case BoosterItem.None:
                throw new InvalidOperationException("[GravitySystem] Used None item type!!!");
            default:
                throw new ArgumentOutOfRangeException(nameof(input), input.Item, null);
        }
    }

    /// <summary>Removes up to the given number of random cells from a list and returns them.</summary>
    private static List<Cell> DrawCells(List<Cell> candidates, int count)
    {
        List<Cell> drawn = new(count);
        // A drawn cell leaves the list, so it can't be drawn twice. The loop also ends when a draw
        // yields no cell, so the result may be shorter than asked for.
        while (drawn.Count < count && candidates.DeterministicRandomInSelf() is { } cell)
        {
            candidates.Remove(cell);
            drawn.Add(cell);
        }

        return drawn;
    }

    /// <summary>
    /// Needs only a cell at the target; whether it holds a tile isn't checked here. The hit has no
    /// delay, so it is due as soon as the queue is next worked through.
    /// </summary>
    private static bool UseShovel(SimulationContext context, PlayerInputItemShovel input)
    {
        if (!context.Grid.TryGetCell(input.TargetCoord, out Cell? cell))
            return false;

        context.Handler.AddAction(new ActionItemShovel(input.TargetCoord));
        AppendCellHit(context, cell, DamageSource.UsableBoost, busyTime: 1, delay: 0);
        context.Handler.IncrementCurrentTurn();
        return true;
    }

    private static bool UseCreateLineBreaker(SimulationContext context, PlayerInputItemSingleCellWithDirections input)
    {
        // Every direction other than Horizontal gives a column breaker.
        bool isRow = input.Direction == SimplifiedDirections.Horizontal;
        return PlaceBooster(context, input, isRow ? TileAsset.RowBreaker : TileAsset.ColumnBreaker);
    }

    private static bool PlaceBooster(SimulationContext context, PlayerInputItemSingleCell input, TileAsset asset)
    {
        // The check gets the item of the input rather than the asset, so a butler item is judged
        // as itself although it places the same booster as the plain one.
        if (!context.Grid.TryGetCell(input.TargetCoord, out Cell? cell)
            || cell.Tile is not { } oldTile
            || !oldTile.CheckApplicability(input.Item, cell, context.Grid))
            return false;

        // Takes the count as it stands and leaves it one higher, so the next tile made this way
        // gets another number. It comes after the checks, so a refused item uses up none.
        Tile newTile = TileFactory.CreateTile(
            context.Grid.TilesSpawnedCount++,
            asset,
            new TileOrigin(Creator.Item, cell),
            TileKinds.None,
            parameters: null);

        // The old tile is replaced without a hit, so its reaction has to be registered here. Use
        // oldTile for it: once ReplaceTile has run, cell.Tile is the booster.
        context.ReactionHandler.RegisterTileShouldReactOnDie(context, new TileReactRecord(oldTile, cell.Coords));
        cell.ReplaceTile(newTile);
        context.Handler.AddAction(new ActionReplace(cell.Coords, newTile, GoalType.None, isVisible: false));
        context.Handler.IncrementCurrentTurn();
        return true;
    }

    private static bool UseBalloon(SimulationContext context, PlayerInputItemBallon input)
    {
        if (!context.Grid.TryGetCell(input.TargetCoord, out Cell? target)
            || target.Tile is not { } tile
            || !tile.CheckApplicability(BoosterItem.Balloon, target, context.Grid))
            return false;

        AppendCellHit(context, target, DamageSource.UsableBoost, busyTime: 4, delay: 0);

        // FindAll builds a new list, so DrawCells may take cells out of it without touching those
        // of the grid.
        List<Cell> candidates = context.Grid.Cells.FindAll(
            static cell => cell.Tile is { } tile && tile.Speciality != TileSpeciality.ColorBomb);
        List<Cell> hitCells = DrawCells(candidates, BalloonHits);
        // Nearest to the target first. Squared distances give the same order without a root: an
        // offset of (0, 2) counts 4 and comes before (3, 4) with 25.
        hitCells.Sort((a, b) =>
            (a.Coords - target.Coords).SqrMagnitude.CompareTo((b.Coords - target.Coords).SqrMagnitude));

        List<Coords> flight = [target.Coords];
        foreach (Cell cell in hitCells)
        {
            // All these hits have the same delay; the sorted order matters only to the path that
            // the action shows.
            AppendCellHit(context, cell, DamageSource.UsableBoost, busyTime: 0, delay: 0);
            flight.Add(cell.Coords);
        }

        context.Handler.AddAction(new ActionItemBalloon(flight, pause: 0));
        context.Handler.IncrementCurrentTurn();
        return true;
    }

    private static bool UseWind(SimulationContext context, PlayerInputItemWind input)
    {
        // The order of the conditions matters: each cell must be found before its tile is read,
        // and each tile before it is asked whether it accepts Wind.
        if (input.FirstCoord == input.SecondCoord
            || !context.Grid.TryGetCell(input.FirstCoord, out Cell? first)
            || !context.Grid.TryGetCell(input.SecondCoord, out Cell? second)
            || first.Tile is not { } firstTile
            || second.Tile is not { } secondTile
            || first.HasMultiSizeCellReference()
            || second.HasMultiSizeCellReference()
            || !firstTile.CheckApplicability(BoosterItem.Wind, first, context.Grid)
            || !secondTile.CheckApplicability(BoosterItem.Wind, second, context.Grid))
            return false;

        // Only the swap happens here. No match is searched for and no hit queued, so anything the
        // swap brings about is left to the sub-turns that follow.
        first.SwapTileWith(second);
        context.Handler.AddAction(new ActionSwapBoth(input.FirstCoord, input.SecondCoord, canceled: false));
        context.Handler.AddAction(new ActionSwapElegant(input.FirstCoord, input.SecondCoord));
        context.Handler.IncrementCurrentTurn();
        return true;
    }

    private static void UseRain(SimulationContext context, PlayerInputItemRain input)
    {
        List<Cell> candidates = context.Grid.Cells.FindAll(static cell => cell.IsSuperBoostable());
        // Percent is used as a fraction. With 10 candidates, 0.25 gives 2.5 and so 3 cells:
        // rounding up makes even a tiny positive share hit one.
        int count = (int)MathF.Ceiling(input.Percent * candidates.Count);
        if (count <= 0)
            return;

        List<Cell> hitCells = DrawCells(candidates, count);
        // One step before the title and one after it give the title and the start of the rain a
        // sub-turn of their own, ahead of the first lightning.
        context.Handler.IncrementCurrentTurn();
        context.Handler.AddAction(new ActionSuperBoostTitle());
        context.Handler.AddAction(new ActionStartRain());
        context.Handler.IncrementCurrentTurn();

        for (int i = 0; i < hitCells.Count; i++)
        {
            Cell cell = hitCells[i];
            // Writes the result back into the input, so whoever holds it can read which cells were
            // hit.
            input.HitPositions.Add(cell.Coords);
            // Reading the tile without a check relies on IsSuperBoostable letting only cells with
            // a tile through. The hits are merely queued, so no earlier one has removed it.
            context.Handler.AddActionWithDelay(
                new ActionLightning(new LightningRecord(cell.Coords, cell.Tile!.Kind), i),
                delay: i);
            // Delay and busy time add up to count for each cell: with 3 cells the delays are 0, 1,
            // 2 and the busy times 3, 2, 1.
            AppendCellHit(context, cell, DamageSource.SuperBoost, busyTime: count - i, delay: i);
        }

        context.Handler.IncrementCurrentTurn();
        // Counts from the turn after the increment. If 3 lightnings fall in turns 7, 8 and 9, the
        // rain ends in turn 8 + 3 = 11.
        context.Handler.AddActionWithDelay(new ActionEndRain(), delay: hitCells.Count);
    }

    /// <summary>Hits a whole row or column.</summary>
    private static bool UseDirectionalBooster(
        SimulationContext context,
        PlayerInputItemSingleCell input,
        Coords start,
        CardinalDirections direction)
    {
        if (!context.Grid.TryGetCell(input.TargetCoord, out _))
            return false;

        // One id is shared by all hits of the line and by the action that moves the booster, which
        // ties them together.
        int boosterId = EffectIds.Next();
        DirectionalBoosterInfo info = new(boosterId, direction);
        List<Coords> line = [];

        foreach (Coords coords in CardinalDirectionsHelper.GetCoordsInDirection(start.X, start.Y, direction, context.Grid))
        {
            // Gaps in the board are skipped, so the line holds only coordinates that have a cell
            // and got a hit.
            if (!context.Grid.TryGetCell(coords, out Cell? cell))
                continue;

            context.Queue.AppendHit(
                1,
                new Hit<Cell>(cell, DamageSource.UsableBoost) { HitSourceUid = boosterId, BoostInfo = info });
            line.Add(coords);
        }

        context.Handler.AddAction(new ActionMoveDirectionalBooster(start, direction, boosterId, line));
        context.Handler.IncrementCurrentTurn();
        return true;
    }
}
