/*
 * Holds the table of pieces from which random boards are made, and the helpers that get a cell
 * ready for them. An entry names the tile, the goal it counts for and its parameters; when the
 * mechanic lies in the cell and not in the tile, the tile is a plain one and Prepare changes the
 * cell. Each helper sets a cell state together with the fields that describe it, so the two have
 * to be changed together. Cover and Grow also serve MixedBoards, which lays ground over whole
 * boards with them.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using static Tilewind.Match3.Model.Tiles.TileParamEnum;

namespace Tilewind.Benchmarks.Match3;

/// <summary>Every mechanic of the game as a level would hold it.</summary>
public static class Mechanics
{
    // Four colours, three bits each.
    private const int FourColors = 0b100_011_010_001;

    /// <summary>
    /// The order matters: MixedBoards draws entries by index from a seeded Random, so adding,
    /// removing or moving one changes the levels that the seeds give. An entry whose own goal is
    /// None names in WantedGoal what is collected instead, if anything. Entries that share
    /// TileAsset.Simple set a Name, as they would all be called "Simple" in a report without it. An
    /// entry without SizeX and SizeY counts as 1 by 1. MixedBoards puts armour only on entries of
    /// that size without Mods, so Chain, IceCube, Vase and Frame never get a second state from it.
    /// </summary>
    public static IReadOnlyList<Mechanic> All { get; } =
    [
        new(TileAsset.Simple, GoalType.None) { Name = "Plain" },
        new(TileAsset.Sticker, GoalType.Stickers),
        new(TileAsset.Litter, GoalType.Litters),
        new(TileAsset.Pinata, GoalType.Pinata, (AdjacentHp, 3)),
        new(TileAsset.Frame, GoalType.Animal, (AdjacentHp, 1)) { Mods = TileState.AnimalMod },
        new(TileAsset.ColorCrate, GoalType.ColorCrate, (AdjacentHp, 1)),
        new(TileAsset.Watermelon, GoalType.Watermelon, (AdjacentHp, 3)),
        new(TileAsset.MoneyBag, GoalType.MoneyBag, (AdjacentHp, 2)),
        new(TileAsset.Penguin, GoalType.Penguin, (AdjacentHp, 1)),
        new(TileAsset.Egg, GoalType.None, (EggLayerCount, 2)) { WantedGoal = GoalType.Bird },
        new(TileAsset.Bird, GoalType.None, (AdjacentHp, 1)) { WantedGoal = GoalType.Bird },
        new(TileAsset.Sheep, GoalType.None, (AdjacentHp, 3)) { WantedGoal = GoalType.Sheep },
        new(TileAsset.Banana, GoalType.Banana, (AdjacentHp, 1)),
        new(TileAsset.Monkey, GoalType.Banana, (AdjacentHp, 1), (RestoresCount, 3)),
        new(TileAsset.BigMonkey, GoalType.Banana, (AdjacentHp, 1), (RestoresCount, 3), (SizeX, 2), (SizeY, 2)),
        new(TileAsset.Skunk, GoalType.None, (AdjacentHp, 1)) { WantedGoal = GoalType.Skunk },
        new(TileAsset.Hen, GoalType.None, (AdjacentHp, 1)) { WantedGoal = GoalType.Chicken },
        new(TileAsset.Chicken, GoalType.Chicken, (AdjacentHp, 1)),
        new(TileAsset.Hive, GoalType.None, (AdjacentHp, 1)) { WantedGoal = GoalType.Bee },
        new(TileAsset.Bee, GoalType.Bee, (AdjacentHp, 1)),
        new(TileAsset.Mole, GoalType.Mole, (AdjacentHp, 1)),
        new(TileAsset.Squid, GoalType.None, (SizeX, 2), (SizeY, 2), (SquidsCount, 4), (SquidsState, FourColors))
        {
            WantedGoal = GoalType.Squid,
        },
        new(TileAsset.Toad, GoalType.None, (AdjacentHp, 1)) { WantedGoal = GoalType.Toad },
        new(TileAsset.Bowling, GoalType.BowlingPin, (AdjacentHp, 6), (SizeX, 2), (SizeY, 2)),
        new(TileAsset.Bush, GoalType.Bush, (AdjacentHp, 3), (SizeX, 2), (SizeY, 2)),
        new(TileAsset.Soda, GoalType.SodaBottle, (AdjacentHp, 4), (SodaBottlesCount, 4), (SodaColors, FourColors),
            (SizeX, 2), (SizeY, 2)),
        new(TileAsset.MagicHat, GoalType.None, (AdjacentHp, 1)) { WantedGoal = GoalType.MagicHat },
        new(TileAsset.Safe, GoalType.Safe, (AdjacentHp, 3), (PerTurnAutoHealHpValue, 3), (SizeX, 2), (SizeY, 2)),
        new(TileAsset.FlowerPot, GoalType.FlowerPot, (FlowerPotLayerCount, 2)),
        new(TileAsset.IceBar, GoalType.IceBar, (AdjacentHp, 2), (SizeX, 3), (SizeY, 1)),
        new(TileAsset.MetalBar, GoalType.MetalBar, (AdjacentHp, 2), (SizeX, 3), (SizeY, 1)),
        new(TileAsset.DynamiteBox, GoalType.DynamiteStick, (AdjacentHp, 4), (DynamiteSticksCount, 4),
            (DynamiteBoxColors, FourColors), (SizeX, 2), (SizeY, 2)),
        new(TileAsset.GiantPinata, GoalType.GiantPinata, (AdjacentHp, 10), (SizeX, 3), (SizeY, 3)),
        new(TileAsset.Shelf, GoalType.None, (AdjacentHp, 2), (SizeX, 1), (SizeY, 1), (ShelfGroupIdentifier, 1))
        {
            WantedGoal = GoalType.Shelf,
        },
        new(TileAsset.JellyFish, GoalType.None, (AdjacentHp, 3), (JellyFishColor, 1), (SizeX, 2), (SizeY, 2))
        {
            WantedGoal = GoalType.JellyFish,
        },
        new(TileAsset.GoldenScarab, GoalType.None, (AdjacentHp, 2), (GoldenScarabCount, 1))
        {
            WantedGoal = GoalType.GoldenScarab,
        },
        new(TileAsset.TukTuk, GoalType.TukTuk, (TukTukColor, 2), (TukTukCount, 5), (SizeX, 2), (SizeY, 1)),
        new(TileAsset.FireWorks, GoalType.FireWorks, (AdjacentHp, 3)),
        new(TileAsset.SlotMachine, GoalType.SlotMachine, (AdjacentHp, 6), (SizeX, 2), (SizeY, 2)),
        new(TileAsset.Gondola, GoalType.None, (SizeX, 2), (SizeY, 1)) { WantedGoal = GoalType.Gondola, Prepare = DigCanal },
        new(TileAsset.DropItem, GoalType.DropItems) { Prepare = static (grid, cell) => OpenBottom(grid) },
        new(TileAsset.Sand, GoalType.None) { WantedGoal = GoalType.Sand },
        new(TileAsset.Simple, GoalType.Chains, (ChainLayerCount, 2)) { Mods = TileState.ChainMod, Name = "Chain" },
        new(TileAsset.Simple, GoalType.IceCubes, (IceLayerCount, 2)) { Mods = TileState.IceCubeMod, Name = "IceCube" },
        new(TileAsset.Simple, GoalType.Vase, (VaseLayerCount, 2)) { Mods = TileState.VaseMod, Name = "Vase" },
        new(TileAsset.Simple, GoalType.Backgrounds)
        {
            Prepare = static (grid, cell) => Cover(cell, CellState.BackDouble, 2),
            Name = "Grass",
        },
        new(TileAsset.Simple, GoalType.Petal)
        {
            Prepare = static (grid, cell) => Cover(cell, CellState.Petal, 1),
            Name = "Petal",
        },
        new(TileAsset.Simple, GoalType.Ivy) { Prepare = static (grid, cell) => Grow(cell), Name = "Ivy" },
        new(TileAsset.Simple, GoalType.None)
        {
            Prepare = static (grid, cell) => grid.AddWallBetween(cell.Coords, CardinalDirections.S),
            Name = "Wall",
        },
        new(TileAsset.Simple, GoalType.None)
        {
            WantedGoal = GoalType.DestructibleWall,
            Prepare = static (grid, cell) => BuildWall(cell),
            Name = "DestructibleWall",
        },
        new(TileAsset.Simple, GoalType.Tnt)
        {
            Prepare = static (grid, cell) => SetTnt(cell, TntTargetType.Simple, 1),
            Name = "Tnt",
        },
        new(TileAsset.Simple, GoalType.Tnt)
        {
            Prepare = static (grid, cell) => SetTnt(cell, TntTargetType.BoosterAny, 2),
            Name = "LargeTnt",
        },
        new(TileAsset.Bomb, GoalType.None),
        new(TileAsset.RowBreaker, GoalType.None),
        new(TileAsset.ColumnBreaker, GoalType.None),
        new(TileAsset.ColorBomb, GoalType.None),
        new(TileAsset.Propeller, GoalType.None),
        new(TileAsset.BlinkingTile, GoalType.None),
    ];

    /// <summary>Lays grass or petals on a cell.</summary>
    public static void Cover(Cell cell, CellState state, int layers)
    {
        cell.Add(state);
        // Grass and petals share this one count, so a second cover replaces the first number. The
        // caller keeps state and layers in step: BackDouble goes with 2, BackOne and Petal with 1.
        cell.BackgroundCount = layers;
    }

    /// <summary>Lets ivy grow over a cell.</summary>
    public static void Grow(Cell cell)
    {
        // State and count are set together, so that a cell marked as ivy has one layer to remove.
        // MixedBoards leaves out cells that refer to a piece of several cells before it calls
        // this.
        cell.Add(CellState.Ivy);
        cell.IvyCount = 1;
    }

    private static void BuildWall(Cell cell)
    {
        cell.Add(CellState.DestructibleWall);
        // Only the last of the four slots is filled, with a wall on the south side that has a
        // count of 2. The other three stay null.
        cell.DestructibleWalls = new DestructibleWalls
        {
            DestructibleWall = [null, null, null, new DestructibleWall { Directions = CardinalDirections.S, Count = 2 }],
        };
    }

    /// <summary>
    /// Marks a cell as TNT with a count of 5. The kind is red for both sizes; the target tells what
    /// counts towards it, simple tiles for Tnt and any booster for LargeTnt.
    /// </summary>
    private static void SetTnt(Cell cell, TntTargetType target, int size)
    {
        cell.Add(CellState.Tnt);
        cell.TntCount = 5;
        cell.TntKind = TileKinds.Red;
        cell.TntTarget = target;
        // The size is written to the cell and is not among the mechanic's parameters, so
        // Mechanic.SizeX and SizeY are still 1 for LargeTnt, although its cell says 2 by 2.
        cell.SizeX = size;
        cell.SizeY = size;
    }

    private static void OpenBottom(Grid grid)
    {
        // Row 0 is the bottom. The whole row is opened, not just the column of the piece, so a
        // drop item can leave wherever it comes down. Coordinates without a cell are passed over.
        for (int x = 0; x < grid.Width; x++)
            grid.GetCell(new Coords(x, 0))?.Add(CellState.Despawner);
    }

    // A straight canal to the right edge of the board.
    private static void DigCanal(Grid grid, Cell cell)
    {
        // The canal starts on the given cell itself and needs a cell at every place from there to
        // the right edge. On a board 9 wide, a start at x = 6 digs 6, 7 and 8.
        for (int x = cell.Coords.X; x < grid.Width; x++)
        {
            Cell water = grid.GetCell(new Coords(x, cell.Coords.Y))!;
            // Water holds no tile. This also empties the first cell, so a gondola has to be placed
            // after the canal is dug.
            water.Tile = null;
            // Just the cell in the last column carries the end flag: x = 8 on a board 9 wide. A
            // canal that starts there is a single cell with both states.
            water.Add(x == grid.Width - 1 ? CellState.Water | CellState.FlagEnd : CellState.Water);
        }
    }
}
