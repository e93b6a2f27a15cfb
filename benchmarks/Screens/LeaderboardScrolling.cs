/*
 * Opens the ranks in a journey, then moves the list and steps the stage once per frame, and
 * divides the total time by the number of frames. Opening the list is not timed.
 */
using System.Diagnostics;
using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Lists;

namespace Tilewind.Benchmarks.Screens;

/// <summary>The mean frame while a leaderboard of 200 players scrolls by more than half a row in each.</summary>
public sealed class LeaderboardScrolling : IBenchmark
{
    private const float UnitsPerFrame = 80;

    public string Name => "leaderboard-scroll-frame-ms";

    public double Measure(bool isShort)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = JourneyRanks.LevelsForTournament });
        journey.OpenRanks();
        LoopScroll list = journey.WaitFor<LoopScroll>();
        int frames = isShort ? 10 : 300;
        long start = Stopwatch.GetTimestamp();
        for (int frame = 0; frame < frames; frame++)
        {
            // Set from the frame number, not added up: frame 0 stays at 0 and frame 299 reaches
            // 23,920.
            list.contentPosition = frame * UnitsPerFrame;
            journey.Stage.Step();
        }

        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / frames;
    }
}
