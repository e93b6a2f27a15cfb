using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using static Tilewind.Match3.Model.Tiles.TileParamEnum;

namespace Tilewind.Benchmarks.Match3;

/// <summary>Mixes levels at random from all mechanics, in armour and on boards with holes.</summary>
internal static class MixedBoards
{
    private const int MostMechanics = 4;
    private const int MostHoles = 6;

    // The spawners of the top row and the exits of the bottom row stay.
    private const int FirstRowWithHoles = 2;
    private const int LastRowWithHoles = 6;
    private const int Columns = 9;

    // Of so many boards one has more ground than that of its mechanics, on one of so many cells.
    private const int BoardsWithGround = 3;
    private const int CellsWithGround = 4;

    // What is collected on a board whose mechanics count for nothing.
    private const int RedTiles = 40;

    private static readonly (TileState Mod, TileParamEnum Layers)[] s_armour =
    [
        (TileState.IceCubeMod, IceLayerCount),
        (TileState.ChainMod, ChainLayerCount),
        (TileState.VaseMod, VaseLayerCount),
    ];

    private static readonly GoalType[] s_ground = [GoalType.Backgrounds, GoalType.Petal, GoalType.Ivy];

    /// <param name="names">The mechanics of the level, for a report.</param>
    public static RandomLevel Make(int seed, out string names)
    {
        Random random = new(seed);
        Mechanic[] mechanics = new Mechanic[random.Next(1, MostMechanics + 1)];
        for (int i = 0; i < mechanics.Length; i++)
            mechanics[i] = Dress(Mechanics.All[random.Next(Mechanics.All.Count)], random);

        HashSet<Coords> holes = [];
        for (int i = random.Next(MostHoles); i > 0; i--)
            holes.Add(new Coords(random.Next(Columns), random.Next(FirstRowWithHoles, LastRowWithHoles + 1)));

        names = string.Join('+', mechanics.Select(static mechanic => mechanic.Name));
        RandomLevel level = new(seed, mechanics, isEndless: false, holes);
        if (random.Next(BoardsWithGround) == 0)
            names += $" on {CoverGround(level, random)}";

        if (!level.Goals.AnyGoalsLeft())
            level.Goals.AddNewGoal(GoalType.Red, RedTiles);

        GoalState goals = level.Goals.Clone();
        level.SetupRemoteData(
            new LevelRemoteData(goals, level.TurnsLimit, stage: 0, "mixed"), globalSpawners: null, allowAutoFixGoals: false);
        level.Goals = goals;
        return level;
    }

    /// <summary>Lays grass, petals or ivy over parts of the board, whatever stands there.</summary>
    private static GoalType CoverGround(RandomLevel level, Random random)
    {
        GoalType goal = s_ground[random.Next(s_ground.Length)];
        foreach (Cell cell in level.Grid.Cells)
        {
            if (random.Next(CellsWithGround) > 0 || (cell.State & ~(CellState.Spawner | CellState.Despawner)) != 0)
                continue;

            if (goal == GoalType.Petal)
                Mechanics.Cover(cell, CellState.Petal, 1);
            else if (goal == GoalType.Backgrounds)
                Mechanics.Cover(cell, CellState.BackOne, 1);
            else if (!cell.HasMultiSizeCellReference())
                Mechanics.Grow(cell);
        }

        // All of it is wanted, also what a mechanic has brought: the panel counts the board when bushes and pots add to it.
        level.Goals.AddNewGoal(goal, 0);
        int added = level.Goals.CountCellsRelatedToGoal(level.Grid, goal) - level.Goals.GetGoalValue(goal);
        level.Goals.Reduce(goal, -added);
        return goal;
    }

    /// <summary>Puts armour on a small piece, or leaves it as it is.</summary>
    private static Mechanic Dress(Mechanic mechanic, Random random)
    {
        int choice = random.Next(s_armour.Length * 2);
        bool isSmall = mechanic.SizeX == 1 && mechanic.SizeY == 1 && mechanic.Mods == TileState.None;
        if (choice >= s_armour.Length || !isSmall)
            return mechanic;

        (TileState mod, TileParamEnum layers) = s_armour[choice];
        return mechanic with
        {
            Mods = mod,
            Parameters = [.. mechanic.Parameters, (layers, random.Next(1, 3))],
            Name = $"{mechanic.Name} under {mod}",
        };
    }
}
