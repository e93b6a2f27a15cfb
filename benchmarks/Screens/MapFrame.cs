using System.Diagnostics;
using Tilewind.Benchmarks.Engine;
using Tilewind.DevTools.Journeys;

namespace Tilewind.Benchmarks.Screens;

/// <summary>The mean frame of the map with a running countdown in each of its ten side buttons.</summary>
/// <remarks>It fails if a picture of another scene is drawn, and so loaded.</remarks>
public sealed class MapFrame : IBenchmark
{
    private static readonly string[] s_otherScenes = ["paris/", "oasis/", "aurora/"];

    public string Name => "map-frame-ms";

    public double Measure(bool isShort)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        var painter = new SilentPainter { Pages = [] };
        journey.Stage.Loop.Presentation.Add(0, (_, _) => journey.Stage.Loop.DrawList.Paint(painter));
        journey.ClosePopups();
        foreach (string slotUid in SampleHudButton.SlotUids)
            SampleHudButton.AddTo(journey, slotUid);

        journey.Run(2);
        int frames = isShort ? 60 : 3000;
        long start = Stopwatch.GetTimestamp();
        journey.Stage.Step(frames);
        double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds / frames;
        return painter.Pages.FirstOrDefault(static page => s_otherScenes.Any(page.Name.StartsWith)) is { } stray
            ? throw new InvalidOperationException($"The harbour draws the page {stray.Name}")
            : milliseconds;
    }
}
