using System.Diagnostics;
using Tilewind.DevTools.Journeys;

namespace Tilewind.Benchmarks.Screens;

/// <summary>The first opening of the collection's main modal, up to the end of its second frame.</summary>
public sealed class CollectionOpening : IBenchmark
{
    public string Name => "collection-open-ms";

    public double Measure(bool isShort) => Enumerable.Range(0, isShort ? 1 : 3).Min(static _ => OpenOnce());

    private static double OpenOnce()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 66 });
        journey.SkipCollectionIntro();
        journey.ClosePopups();
        long start = Stopwatch.GetTimestamp();
        journey.Collection.ShowCollectionsModal();
        journey.Stage.Step(2);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
