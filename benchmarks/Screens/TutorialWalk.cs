using System.Globalization;
using FBConfig;
using Tilewind.Config;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Tutorials.LevelSteps;
using Tilewind.Meta.Tutorials.MapSteps;

namespace Tilewind.Benchmarks.Screens;

/// <summary>How many tutorial steps a new player meets in the levels that have any.</summary>
/// <remarks>
/// It fails on a logged error, on two things at a time, if a step is missed or plays twice, and if a lock opens at
/// another level than its row says.
/// </remarks>
public sealed class TutorialWalk : IBenchmark
{
    private const int LastLevel = 38;

    private static readonly string[] s_stepsWithoutRow = [nameof(FirstLevel), nameof(Level4), nameof(QuestsIntro)];

    public string Name => "tutorial-walk-steps";

    public double Measure(bool isShort)
    {
        using var journey = new Journey(new JourneyStart { PlaysTutorials = true, ShowsPromotions = true });
        var walk = new GuidedWalk(journey);
        for (int level = 1; level <= (isShort ? 2 : LastLevel); level++)
        {
            walk.Win(level);
            CheckLocks(journey, level);
        }

        if (isShort)
            return walk.PlayedSteps.Count;

        string[] due =
        [
            .. journey.Resolve<IConfig>().Get<TutorialConfig>()!.Values.Where(static row => row.Enabled).Select(row => row.Name!),
            .. s_stepsWithoutRow,
        ];

        // The event of the first play tells a step that has played from one that was only retired.
        return Array.Find(due, step => !journey.Player.IsNuxStepCompleted(step)) is { } missed
            ? throw journey.Fail($"{missed} never played")
            : due.Length;
    }

    private static void CheckLocks(Journey journey, int levelsWon)
    {
        var locks = journey.Resolve<ILockManager>();
        foreach (LockItemConfig row in journey.Resolve<IConfig>().Get<LockItemConfig>()!.Values)
        {
            bool isDue = locks.GetFirstArg(row) is not [_, ..] level
                || int.Parse(level["level".Length..], CultureInfo.InvariantCulture) <= levelsWon;
            if (locks.IsLocked(LockRows.CleanUid(row.Uid!), LockRows.GetItemType(row)) == isDue)
                throw journey.Fail($"{row.Uid} is wrong after level {levelsWon}");
        }
    }
}
