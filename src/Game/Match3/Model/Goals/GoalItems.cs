/*
 * Decides what on a board counts for a goal, how much it counts, and which cells a hit can use to
 * advance it. The yes-or-no tests go from the cell to its tile and then to the tile's speciality,
 * kind and state. Counting runs over the whole grid: goals whose tiles can hold several items, or
 * none, are read from tile parameters, and the others fall back on the yes-or-no test, one per
 * cell. Nothing is cached, so each answer reflects the grid at the time of the call.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Goals;

/// <summary>What on a board counts for which goal, and where a hit must land to advance one.</summary>
public static class GoalItems
{
    /// <summary>
    /// What a hen adds to the Chicken goal; a tile that already has ChickenMod adds 1 instead.
    /// </summary>
    private const int ChickensOfAHen = 3;

    /// <summary>
    /// The block names no receiver instance, so its members are called on the type, as in
    /// GoalState.IsCellContainsGridBasedGoalRelatedItem(cell, goal).
    /// </summary>
    extension(GoalState)
    {
        /// <summary>Whether a cell holds something that counts for the goal.</summary>
        public static bool HasCellRelatedToGoal(Grid grid, GoalType goal) =>
            grid.Cells.Exists(cell => GoalState.IsCellContainsGridBasedGoalRelatedItem(cell, goal));

        // Goals that lie on the cell are judged by the cell alone, whatever tile stands there; the
        // rest are passed on to the tile. A null cell counts for nothing.
        public static bool IsCellContainsGridBasedGoalRelatedItem(Cell? cell, GoalType goal)
        {
            if (cell is null)
                return false;

            // Each layer needs both a count and the matching state. Backgrounds and Petal read the
            // same BackgroundCount, so only the state tells them apart.
            return goal switch
            {
                GoalType.Backgrounds => cell.BackgroundCount >= 1 && cell.IsBackState(),
                GoalType.Ivy => cell.IvyCount >= 1 && cell.IsAnyOf(CellState.Ivy),
                GoalType.Petal => cell.BackgroundCount >= 1 && cell.IsPetal(),
                GoalType.Tnt => cell.TntCount > 0 && cell.IsAnyOf(CellState.Tnt),
                _ => GoalState.IsTileGridBasedGoalRelatedItem(cell.Tile, goal),
            };
        }

        // An empty cell has no tile and counts for nothing here.
        public static bool IsTileGridBasedGoalRelatedItem(Tile? tile, GoalType goal) =>
            tile is not null && GoalState.IsTileGridBasedGoalRelatedItem(tile.Speciality, tile.State, tile.Kind, goal);

        // The order of the arms matters. Egg and Bird accept either speciality, so an egg counts
        // for both goals, and like Toad they ignore the state. Colour goals compare the kind, but
        // leave out colour crates, which have a kind without being a piece of that colour. What
        // remains counts through its speciality or through a modifier.
        public static bool IsTileGridBasedGoalRelatedItem(
            TileSpeciality speciality,
            TileState state,
            TileKinds kind,
            GoalType goal) => goal switch
        {
            GoalType.Egg or GoalType.Bird => speciality is TileSpeciality.Egg or TileSpeciality.Bird,
            GoalType.Toad => speciality == TileSpeciality.Toad,
            _ when goal.IsTileKind() => kind.ToGoalType() == goal && speciality != TileSpeciality.ColorCrate,
            _ => IsCountedAsWhole(speciality, goal) || GoalState.IsModStateRelatedToGoal(state, goal),
        };

        /// <summary>Whether a state of a tile counts for the goal.</summary>
        public static bool IsModStateRelatedToGoal(TileState state, GoalType goal)
        {
            // Chicken and Bee accept the producer as well as the product: a hen or a chicken, a
            // hive or a bee. The tile test above settles Egg, Bird and Toad by speciality, so
            // their entries here matter only to direct callers.
            TileState related = goal switch
            {
                GoalType.IceCubes => TileState.IceCubeMod,
                GoalType.Animal => TileState.AnimalMod,
                GoalType.Sand => TileState.SandMod,
                GoalType.Vase => TileState.VaseMod,
                GoalType.MoneyBag => TileState.MoneyBagMod,
                GoalType.Penguin => TileState.PenguinMod,
                GoalType.Banana => TileState.BananaMod,
                GoalType.Sheep => TileState.SheepMod,
                GoalType.Skunk => TileState.SkunkMod,
                GoalType.GameEventScore => TileState.GameEventLabel,
                GoalType.Chicken => TileState.HenMod | TileState.ChickenMod,
                GoalType.Bee => TileState.HiveMod | TileState.BeeMod,
                GoalType.Mole => TileState.MoleMod,
                GoalType.Squid => TileState.SquidMod,
                GoalType.StealingHatScore => TileState.StealingHatLabel,
                GoalType.BowlingPin => TileState.BowlingMod,
                GoalType.SodaBottle => TileState.SodaMod,
                GoalType.Chains => TileState.ChainMod,
                GoalType.DynamiteStick => TileState.DynamiteBoxMod,
                GoalType.Shelf => TileState.ShelfMod,
                GoalType.JellyFish => TileState.JellyFishMod,
                GoalType.FireWorks => TileState.FireWorksMod,
                GoalType.SlotMachine => TileState.SlotMachineMod,

                // An egg or a flower pot counts when its last layer goes: what it leaves behind is collected by itself.
                GoalType.ColorCrate => TileState.ColorCrateMod,
                GoalType.Watermelon => TileState.WatermelonMod,
                GoalType.Egg => TileState.EggMod,
                GoalType.Bird => TileState.BirdMod,
                GoalType.Toad => TileState.ToadMod,
                GoalType.Bush => TileState.BushMod,
                GoalType.MagicHat => TileState.MagicHatMod,
                GoalType.Safe => TileState.SafeMod,
                GoalType.FlowerPot => TileState.FlowerPotMod,
                GoalType.IceBar => TileState.IceBarMod,
                GoalType.GiantPinata => TileState.GiantPinataMod,
                GoalType.MetalBar => TileState.MetalBarMod,
                GoalType.Gondola => TileState.GondolaMod,
                GoalType.TukTuk => TileState.TukTukMod,
                _ => TileState.None,
            };

            // One shared flag is enough. A goal without an entry, such as Score, has None here and
            // so never matches.
            return (state & related) != 0;
        }

        /// <summary>Adds the cells from which a match or a hit reaches what the cell holds for the goal.</summary>
        public static void GetAffectedGoalCoordsForCell(Grid grid, Cell? cell, GoalType goal, CoordsSet coords)
        {
            // These two values are groups of goals, not goals of their own; for them the set stays
            // as it was.
            if (cell is null || goal is GoalType.AssistRedefinedTypes or GoalType.AdjacentGoalTypes)
                return;

            // A goal may belong to both groups. The neighbours go first because AddNeighbours ends
            // by removing the covered cells, which could take out the cell's own place if it were
            // already added.
            if (goal.IsAnyOf(GoalType.AdjacentGoalTypes))
                AddNeighbours(grid, cell, coords);

            if (goal.IsAnyOf(GoalType.OnCellGoalType))
                coords.Add(cell.Coords);
        }
    }

    /// <summary>Whether tiles of a speciality count for the goal as they are, without a look at their modifiers.</summary>
    internal static bool IsCountedAsWhole(TileSpeciality speciality, GoalType goal) =>
        TileCatalog.Find(speciality) is { } definition
        && definition.Goal == goal
        && definition.Has(TileTraits.CountsAsWhole);

    /// <summary>
    /// With a target of 0 a producer cannot raise the result, so this is the plain amount on the
    /// board.
    /// </summary>
    public static int CalculateGoalTargetCountFromCurrentGrid(this GoalState goals, Grid grid, GoalType goal) =>
        goals.DebugCalculateExpectedGoalTargetCountFromCurrentGrid(grid, goal, 0);

    /// <summary>
    /// Gives amounts, not cells: one sheep tile with AdjacentHp 3 adds 3.
    /// </summary>
    public static int CountCellsRelatedToGoal(this GoalState goals, Grid grid, GoalType goal) =>
        goals.DebugCalculateExpectedGoalTargetCountFromCurrentGrid(grid, goal, 0);

    /// <summary>
    /// Returns how much of a goal the board holds; at least the target if something on it keeps producing more.
    /// </summary>
    public static int DebugCalculateExpectedGoalTargetCountFromCurrentGrid(
        this GoalState goals,
        Grid grid,
        GoalType goal,
        int target)
    {
        int count = 0;
        bool hasProducer = false;

        foreach (Cell cell in grid.Cells)
        {
            count += CountOnCell(cell, goal);
            // The producer test must cover the whole grid, as one producer anywhere is enough; an
            // empty cell adds nothing.
            hasProducer |= cell.Tile is { } tile && IsProducer(tile, goal);
        }

        // With a target of 10 and 4 bees on the board, a hive makes this 10 and no hive leaves 4.
        // With 12 bees it is 12 either way.
        return hasProducer ? Math.Max(count, target) : count;
    }

    /// <summary>
    /// MagicHat and Toad tiles add nothing in CountOnTile, so for these goals the result comes from
    /// the target alone, and only while a producer is present.
    /// </summary>
    private static bool IsProducer(Tile tile, GoalType goal) => goal switch
    {
        GoalType.Bee => tile.IsAnyOf(TileState.HiveMod),
        GoalType.MagicHat => tile.IsAnyOf(TileState.MagicHatMod),
        GoalType.Toad => tile.IsAnyOf(TileState.ToadMod),
        _ => false,
    };

    private static int CountOnCell(Cell cell, GoalType goal)
    {
        switch (goal)
        {
            // A goal listed here also needs an arm in CountOnTile, or its tiles add 0.
            case GoalType.Banana or GoalType.Sheep or GoalType.Chicken or GoalType.Bee or GoalType.Squid or GoalType.Toad
                or GoalType.MagicHat or GoalType.BowlingPin or GoalType.SodaBottle or GoalType.DynamiteStick
                or GoalType.JellyFish or GoalType.GoldenScarab:
                return cell.Tile is { } counted ? CountOnTile(counted, goal) : 0;
            default:
                return GoalState.IsCellContainsGridBasedGoalRelatedItem(cell, goal) ? 1 : 0;
        }
    }

    /// <summary>
    /// The guarded arms come first: a tile with BananaMod is 1, and only without it does a monkey
    /// add its RestoresCount, for example 4.
    /// </summary>
    private static int CountOnTile(Tile tile, GoalType goal) => goal switch
    {
        GoalType.Banana when tile.IsAnyOf(TileState.BananaMod) => 1,
        GoalType.Banana => CountParam(tile, TileState.MonkeyMod | TileState.BigMonkeyMod, TileParamEnum.RestoresCount),
        GoalType.Sheep => CountParam(tile, TileState.SheepMod, TileParamEnum.AdjacentHp),
        GoalType.Chicken when tile.IsAnyOf(TileState.ChickenMod) => 1,
        GoalType.Chicken => tile.IsAnyOf(TileState.HenMod) ? ChickensOfAHen : 0,
        GoalType.Bee => tile.IsAnyOf(TileState.BeeMod) ? 1 : 0,
        GoalType.Squid => CountSquids(tile),
        GoalType.BowlingPin => CountParam(tile, TileState.BowlingMod, TileParamEnum.AdjacentHp),
        GoalType.SodaBottle => CountParam(tile, TileState.SodaMod, TileParamEnum.AdjacentHp),
        GoalType.DynamiteStick => CountParam(tile, TileState.DynamiteBoxMod, TileParamEnum.AdjacentHp),
        GoalType.JellyFish => CountParam(tile, TileState.JellyFishMod, TileParamEnum.AdjacentHp),
        GoalType.GoldenScarab => CountParam(tile, TileState.GoldenScarabMod, TileParamEnum.GoldenScarabCount),
        _ => 0,
    };

    /// <summary>
    /// The state is tested first because several goals share AdjacentHp; without the test a bowling
    /// tile would add its value to the Sheep goal.
    /// </summary>
    private static int CountParam(Tile tile, TileState state, TileParamEnum param) =>
        tile.IsAnyOf(state) ? tile.GetParam(param) : 0;

    /// <summary>
    /// Above 0 AdjacentHp the tile adds 1; after that it adds one squid for each cell of its size,
    /// so 2 by 2 gives 4.
    /// </summary>
    private static int CountSquids(Tile tile)
    {
        if (!tile.HasParam(TileParamEnum.SquidsState))
            return 0;

        return tile.GetParam(TileParamEnum.AdjacentHp) > 0
            ? 1
            : tile.GetParam(TileParamEnum.SizeX) * tile.GetParam(TileParamEnum.SizeY);
    }

    /// <summary>
    /// Collects the outline of a tile that may cover several cells. For (3, 3) and (4, 3) the steps
    /// also reach these two cells themselves; once they are removed, six neighbours remain.
    /// </summary>
    private static void AddNeighbours(Grid grid, Cell cell, CoordsSet coords)
    {
        foreach (CardinalDirections direction in CardinalDirectionsHelper.GetAllStraight())
        {
            foreach (Cell covered in cell.ReferencedCells)
            {
                Coords neighbour = covered.Coords.GoSingleCardinalDirection(direction);
                // A step from the edge can leave the board, and GoSingleCardinalDirection does not
                // check that.
                if (!grid.IsOutsideGridBounds(neighbour.X, neighbour.Y))
                    coords.Add(neighbour);
            }
        }

        // Runs after all the steps, since a covered cell removed earlier could be added again as
        // the neighbour of another one.
        foreach (Cell covered in cell.ReferencedCells)
            coords.Remove(covered.Coords);
    }
}
