/*
 * Applies an inventory booster to the board. UseItem picks the method by the item and casts the
 * input to the type that this item needs, so an input whose class does not fit its item throws.
 * The methods shown here check their cells first and return false before anything has changed;
 * otherwise they change the grid or queue hits, record the matching actions, advance CurrentTurn
 * and return true. Queued hits take effect when the gravity pass works through the queue.
 */
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Actions.Movement;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Reactions;

namespace Tilewind.Match3.Simulation.Gravity;

// Inventory boosters that the player uses on a cell.
public sealed partial class GravitySystem
{
    /// <summary>
    /// Cells drawn in addition to the target, which gets its own hit.
    /// </summary>
    private const int BalloonHits = 4;

    /// <summary>Adds a hit on a cell and whatever it holds then.</summary>
    /// <param name="delay">In sub-turns.</param>
    public void AppendCellHit(Cell cell, DamageSource damageSource, int busyTime, int delay) =>
        _queue.AppendHit(delay, new Hit<Cell>(cell, damageSource) { BusyWait = busyTime });

    /// <summary>Removes up to the given number of random cells from a list and returns them.</summary>
    private static List<Cell> DrawCells(List<Cell> candidates, int count)
    {
        List<Cell> drawn = new(count);
        // The count is tested before the draw, so a full list takes no further value from the
        // deterministic random sequence. The caller's list shrinks with each draw, which keeps a
        // cell from being drawn twice. Asking for 4 from 2 candidates gives at most 2.
        while (drawn.Count < count && candidates.DeterministicRandomInSelf() is { } cell)
        {
            candidates.Remove(cell);
            drawn.Add(cell);
        }

        return drawn;
    }

    /// <summary>
    /// The result tells whether the item was used. Rain has no way to refuse and so counts as used.
    /// None and unknown items throw instead of returning false.
    /// </summary>
    private bool UseItem(Grid grid, PlayerInputItemBase input)
    {
        switch (input.Item)
        {
            case BoosterItem.Reshuffle:
                return Shuffle(grid, byBooster: true);
            case BoosterItem.Shovel:
                return UseShovel(grid, (PlayerInputItemShovel)input);
            case BoosterItem.CreateLineBreaker:
            case BoosterItem.CreateLineBreakerButler:
                return UseCreateLineBreaker(grid, (PlayerInputItemSingleCellWithDirections)input);
            case BoosterItem.CreateBomb:
            case BoosterItem.CreateBombButler:
                return PlaceBooster(grid, (PlayerInputItemSingleCell)input, TileAsset.Bomb);
            case BoosterItem.CreateColorBomb:
            case BoosterItem.CreateColorBombButler:
                return PlaceBooster(grid, (PlayerInputItemSingleCell)input, TileAsset.ColorBomb);
            case BoosterItem.CreatePropeller:
            case BoosterItem.CreatePropellerButler:
                return PlaceBooster(grid, (PlayerInputItemSingleCell)input, TileAsset.Propeller);
            case BoosterItem.Balloon:
                return UseBalloon(grid, (PlayerInputItemBallon)input);
            case BoosterItem.Wind:
                return UseWind(grid, (PlayerInputItemWind)input);
            case BoosterItem.Rain:
                UseRain(grid, (PlayerInputItemRain)input);
                return true;
            case BoosterItem.Vertical:
                // The line starts at the edge of the board: a target of (3, 5) gives (3, 0) for
                // the column, heading N, and (0, 5) for the row below, heading E.
                Coords column = new(((PlayerInputItemVerticalBooster)input).TargetCoord.X, 0);
                return UseDirectionalBooster(grid, (PlayerInputItemSingleCell)input, column, CardinalDirections.N);
            case BoosterItem.Horizontal:
                Coords row = new(0, ((PlayerInputItemHorizontalBooster)input).TargetCoord.Y);
                return UseDirectionalBooster(grid, (PlayerInputItemSingleCell)input, row, CardinalDirections.E);
            case BoosterItem.None:
                throw new InvalidOperationException("[GravitySystem] Used None item type!!!");
            default:
                throw new ArgumentOutOfRangeException(nameof(input), input.Item, null);
        }
    }

    /// <summary>
    /// Needs only an existing cell. An empty one is accepted, as the hit is aimed at the cell and
    /// not at a tile.
    /// </summary>
    private bool UseShovel(Grid grid, PlayerInputItemShovel input)
    {
        if (!grid.TryGetCell(input.TargetCoord, out Cell? cell))
            return false;

        AddAction(new ActionItemShovel(input.TargetCoord));
        AppendCellHit(cell, DamageSource.UsableBoost, busyTime: 1, delay: 0);
        CurrentTurn++;
        return true;
    }

    private bool UseCreateLineBreaker(Grid grid, PlayerInputItemSingleCellWithDirections input)
    {
        bool isRow = input.Direction == SimplifiedDirections.Horizontal;
        return PlaceBooster(grid, input, isRow ? TileAsset.RowBreaker : TileAsset.ColumnBreaker);
    }

    /// <summary>
    /// Shared by all items that create a booster. It replaces an existing tile, so an empty cell is
    /// refused, as is a tile that the item does not apply to.
    /// </summary>
    private bool PlaceBooster(Grid grid, PlayerInputItemSingleCell input, TileAsset asset)
    {
        if (!grid.TryGetCell(input.TargetCoord, out Cell? cell)
            || cell.Tile is not { } oldTile
            || !oldTile.CheckApplicability(input.Item, cell, grid))
            return false;

        // The spawn count is raised only after the checks, so a refused item uses up no number.
        Tile newTile = TileFactory.CreateTile(
            grid.TilesSpawnedCount++,
            asset,
            new TileOrigin(Creator.Item, cell),
            TileKinds.None,
            parameters: null);

        // Registers the old tile while it is still in its cell. After ReplaceTile the cell holds
        // the new one, and reactions to the loss of the old tile depend on this record.
        _reactionHandler.RegisterTileShouldReactOnDie(_context, new TileReactRecord(oldTile, cell.Coords));
        cell.ReplaceTile(newTile);
        AddAction(new ActionReplace(cell.Coords, newTile, GoalType.None, isVisible: false));
        CurrentTurn++;
        return true;
    }

    /// <summary>
    /// Hits the target and then up to BalloonHits random cells, at most 5 hits in all. The target
    /// must hold a tile that accepts the balloon.
    /// </summary>
    private bool UseBalloon(Grid grid, PlayerInputItemBallon input)
    {
        if (!grid.TryGetCell(input.TargetCoord, out Cell? target)
            || target.Tile is not { } tile
            || !tile.CheckApplicability(BoosterItem.Balloon, target, grid))
            return false;

        // The target is kept busy for 4, while the drawn cells below get 0. All hits have the same
        // delay.
        AppendCellHit(target, DamageSource.UsableBoost, busyTime: 4, delay: 0);

        // Colour bombs are left out of the random draw.
        List<Cell> candidates = grid.Cells.FindAll(
            static cell => cell.Tile is { } tile && tile.Speciality != TileSpeciality.ColorBomb);
        List<Cell> hitCells = DrawCells(candidates, BalloonHits);
        // Orders the drawn cells from near to far. Squared distance gives the same order as
        // distance without a root: an offset of (1, 2) counts 5 and comes before (3, 0) with 9.
        hitCells.Sort((a, b) =>
            (a.Coords - target.Coords).SqrMagnitude.CompareTo((b.Coords - target.Coords).SqrMagnitude));

        // The flight starts at the target and lists the cells in the order of their hits, so it
        // must be built after the sort.
        List<Coords> flight = [target.Coords];
        foreach (Cell cell in hitCells)
        {
            AppendCellHit(cell, DamageSource.UsableBoost, busyTime: 0, delay: 0);
            flight.Add(cell.Coords);
        }

        AddAction(new ActionItemBalloon(flight, pause: 0));
        CurrentTurn++;
        return true;
    }

    /// <summary>
    /// Swaps two tiles anywhere on the board, as no check asks for neighbours. The method itself
    /// looks for neither matches nor booster combinations.
    /// </summary>
    private bool UseWind(Grid grid, PlayerInputItemWind input)
    {
        // Every condition is tested before the swap, so a refusal leaves both cells as they were.
        // Equal coordinates, empty cells, cells with a multi-size reference and tiles that do not
        // accept the wind are all refused.
        if (input.FirstCoord == input.SecondCoord
            || !grid.TryGetCell(input.FirstCoord, out Cell? first)
            || !grid.TryGetCell(input.SecondCoord, out Cell? second)
            || first.Tile is not { } firstTile
            || second.Tile is not { } secondTile
            || first.HasMultiSizeCellReference()
            || second.HasMultiSizeCellReference()
            || !firstTile.CheckApplicability(BoosterItem.Wind, first, grid)
            || !secondTile.CheckApplicability(BoosterItem.Wind, second, grid))
            return false;

        first.SwapTileWith(second);
        // Two actions are recorded for the one swap of the grid above, both with the coordinates
        // in input order.
        AddAction(new ActionSwapBoth(input.FirstCoord, input.SecondCoord, canceled: false));
        AddAction(new ActionSwapElegant(input.FirstCoord, input.SecondCoord));
        CurrentTurn++;
        return true;
    }
}
