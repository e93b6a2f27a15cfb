using Tilewind.App.Logging;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Goals;

public static class GoalTypeExtensions
{
    private const GoalType Spawnable = GoalType.TileKindTypes
        | GoalType.DropItems
        | GoalType.Litters
        | GoalType.Pinata
        | GoalType.Watermelon
        | GoalType.Vase
        | GoalType.MoneyBag
        | GoalType.Penguin;

    private static readonly GoalType[] s_cachedGridBaseTypes = [.. GetAllSingularGoals().Where(IsGridBased)];
    private static readonly GoalType[] s_cachedTileKindTypes = [.. GetAllSingularGoals().Where(IsColorGoal)];

    /// <summary>Every named goal in ascending order; of the composite ones only those that the assist and matches use.</summary>
    public static IEnumerable<GoalType> GetAllSingularGoals()
    {
        foreach (GoalType goal in Enum.GetValues<GoalType>())
        {
            if (goal is not (GoalType.TileKindTypes or GoalType.StrictGridGoal or GoalType.GridBasedTypes))
                yield return goal;
        }
    }

    public static GoalType[] GridBasedTypes() => s_cachedGridBaseTypes;

    public static GoalType[] TileKindTypes() => s_cachedTileKindTypes;

    public static bool IsGridBased(this GoalType goal) => (goal & GoalType.GridBasedTypes) != 0;

    public static bool IsTileKind(this GoalType goal) => (goal & GoalType.TileKindTypes) != 0;

    public static bool IsSpawnable(this GoalType goal) => (goal & Spawnable) != 0;

    public static bool IsAssistRedefined(this GoalType goal) => (goal & GoalType.AssistRedefinedTypes) != 0;

    public static bool IsAnyOf(this GoalType goal, GoalType other) => (goal & other) != 0;

    public static bool CanReplenish(this GoalType goal) =>
        goal is GoalType.Backgrounds or GoalType.Sand or GoalType.Petal;

    /// <summary>Returns the goal whose pieces produce this one on the board; null for most goals.</summary>
    public static GoalType? GetFeeder(this GoalType goal) => goal switch
    {
        GoalType.Backgrounds => GoalType.Bush,
        GoalType.Petal => GoalType.FlowerPot,
        _ => null,
    };

    public static bool IsDisplayOnlyRemainingCount(this GoalType goal) => goal == GoalType.Sand;

    public static bool IsGoalTileHaveSkins(this GoalType goal) =>
        goal is GoalType.Chicken or GoalType.Bee or GoalType.Mole or GoalType.Squid or GoalType.BowlingPin
            or GoalType.SodaBottle or GoalType.DynamiteStick or GoalType.Shelf or GoalType.JellyFish;

    public static TileKinds ToTileKind(this GoalType goal)
    {
        int index = Array.IndexOf(s_cachedTileKindTypes, goal);
        if (index < 0)
            throw new ArgumentException("goalType goal type has no conversion to tile kind");

        return TileKinds.Green + (short)index;
    }

    public static string ToNameString(this GoalType goal) => goal.ToString();

    /// <summary>Two letters for a colour, the capitals of the name for every other goal.</summary>
    public static string ToShortString(this GoalType goal)
    {
        string name = goal.ToNameString();
        return goal.IsTileKind() ? name[..2] : string.Concat(name.Where(char.IsUpper));
    }

    public static void DebugValidateGoalIsSingular(this GoalType goal)
    {
        if ((goal & (goal - 1)) != 0)
            QzvDebug.LogError(LogCat.Match3, "Goal is not singular");
    }

    private static bool IsColorGoal(GoalType goal) => goal != GoalType.None && (goal & ~GoalType.TileKindTypes) == 0;

    /// <summary>The place of a goal on the goal panel; goals without one have 0.</summary>
    public static float GetPriority(this GoalType goal) => goal switch
    {
        GoalType.Score => 1,
        GoalType.Green or GoalType.Yellow or GoalType.Blue or GoalType.Red
            or GoalType.Purple or GoalType.Orange or GoalType.White => 2,
        GoalType.Litters => 3,
        GoalType.Stickers or GoalType.ColorCrate => 4,
        GoalType.IceCubes or GoalType.Chains => 5,
        GoalType.Backgrounds or GoalType.Ivy or GoalType.Petal or GoalType.Tnt or GoalType.DestructibleWall => 6,
        GoalType.DropItems => 7,
        GoalType.Animal => 8,
        GoalType.Pinata => 9,
        GoalType.Sand => 10,
        GoalType.Watermelon => 12,
        GoalType.Vase => 13,
        GoalType.MoneyBag => 14,
        GoalType.Penguin => 15,
        GoalType.Egg => 16,
        GoalType.Bird => 17,
        GoalType.Banana => 18,
        GoalType.Sheep => 19,
        GoalType.Skunk => 20,
        GoalType.Chicken => 21,
        GoalType.Bee => 22,
        GoalType.Mole => 23,
        GoalType.Squid => 24,
        GoalType.BowlingPin => 25,
        GoalType.Bush => 26,
        GoalType.SodaBottle => 27,
        GoalType.MagicHat => 28,
        GoalType.Safe => 29,
        GoalType.FlowerPot => 30,
        GoalType.IceBar => 31,
        GoalType.DynamiteStick => 32,
        GoalType.GiantPinata => 33,
        GoalType.MetalBar => 34,
        GoalType.Shelf => 35,
        GoalType.JellyFish => 36,
        GoalType.GoldenScarab => 37,
        GoalType.Gondola => 38,
        GoalType.TukTuk => 39,
        GoalType.FireWorks => 40,
        GoalType.SlotMachine => 41,
        _ => 0,
    };
}
