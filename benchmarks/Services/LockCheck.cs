using System.Diagnostics;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.DailyTasks;
using Tilewind.Meta.Locks;

namespace Tilewind.Benchmarks.Services;

/// <summary>One check of a lock that waits for a level, as the HUD makes them in every refresh.</summary>
public sealed class LockCheck : IBenchmark
{
    public string Name => "lock-check-ns";

    public double Measure(bool isShort)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        var locks = journey.Resolve<ILockManager>();
        int checks = isShort ? 100 : 1_000_000;
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < checks; i++)
            locks.IsLocked(DailyTasksManager.DailyTasksLockUid, LockItemType.Other);

        return Stopwatch.GetElapsedTime(start).TotalNanoseconds / checks;
    }
}
