/*
 * Calls ProcessIfAnyIsDue many times on a journey that has joined a competition, and returns the
 * mean microseconds of a call. The allocation counter belongs to the current thread, so work on
 * other threads would not show in it.
 */
using System.Diagnostics;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Benchmarks.Services;

/// <summary>A tick of the timed events while none of them is due. It fails if the tick allocates.</summary>
public sealed class IdleEventTick : IBenchmark
{
    public string Name => "idle-event-tick-us";

    public double Measure(bool isShort)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = JourneyCompetitions.LevelsForCompetitions });
        journey.JoinCompetition(JourneyCompetitions.StarCup);
        var manager = (GameEventManager)journey.Resolve<IGameEventManager>();
        // Handles what is due after joining, so that the timed calls find nothing left to do.
        manager.ProcessIfAnyIsDue();

        int ticks = isShort ? 100 : 10_000;
        long before = GC.GetAllocatedBytesForCurrentThread();
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < ticks; i++)
            manager.ProcessIfAnyIsDue();

        double microseconds = Stopwatch.GetElapsedTime(start).TotalMicroseconds / ticks;
        // The division is between integers, so 4,000 bytes over 10,000 ticks count as 0, while 24
        // bytes in each tick make it fail.
        long bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / ticks;
        return bytes == 0 ? microseconds : throw new InvalidOperationException($"An idle tick allocates {bytes} bytes");
    }
}
