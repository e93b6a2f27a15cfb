using Tilewind.App.Logging;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Goals;

public static class GoalTypeExtensions
{
    // One mask, because spawners ask for it all the time.
    private static readonly GoalType s_spawnable = GoalCatalog.All
        .Where(static definition => definition.Has(GoalTraits.Spawnable))
        .Aggregate(GoalType.None, static (goals, definition) => goals | definition.Goal);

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

    public static bool IsSpawnable(this GoalType goal) => (goal & s_spawnable) != 0;

    public static bool IsAssistRedefined(this GoalType goal) => (goal & GoalType.AssistRedefinedTypes) != 0;

    public static bool IsAnyOf(this GoalType goal, GoalType other) => (goal & other) != 0;

    public static bool CanReplenish(this GoalType goal) => Has(goal, GoalTraits.Replenishable);

    /// <summary>Returns the goal whose pieces produce this one on the board; null for most goals.</summary>
    public static GoalType? GetFeeder(this GoalType goal) => GoalCatalog.Find(goal)?.Feeder;

    public static bool IsDisplayOnlyRemainingCount(this GoalType goal) => goal == GoalType.Sand;

    public static bool IsGoalTileHaveSkins(this GoalType goal) => Has(goal, GoalTraits.HasSkins);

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

    /// <summary>The place of a goal on the goal panel; goals without one have 0.</summary>
    public static float GetPriority(this GoalType goal) => GoalCatalog.Find(goal)?.Priority ?? 0;

    private static bool IsColorGoal(GoalType goal) => goal != GoalType.None && (goal & ~GoalType.TileKindTypes) == 0;

    private static bool Has(GoalType goal, GoalTraits traits) => GoalCatalog.Find(goal)?.Has(traits) == true;
}
