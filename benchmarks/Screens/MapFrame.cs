using System.Diagnostics;
using Tilewind.DevTools.Journeys;

namespace Tilewind.Benchmarks.Screens;

/// <summary>The mean frame of the map with a running countdown in each of its ten side buttons.</summary>
public sealed class MapFrame : IBenchmark
{
    public string Name => "map-frame-ms";

    public double Measure(bool isShort)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.ClosePopups();
        foreach (string slotUid in SampleHudButton.SlotUids)
            SampleHudButton.AddTo(journey, slotUid);

        journey.Run(2);
        int frames = isShort ? 60 : 3000;
        long start = Stopwatch.GetTimestamp();
        journey.Stage.Step(frames);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / frames;
    }
}
