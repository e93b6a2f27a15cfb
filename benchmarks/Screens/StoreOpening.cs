using System.Diagnostics;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Store;
using Tilewind.Ui.Modals;

namespace Tilewind.Benchmarks.Screens;

/// <summary>The work of the frame in which the store shows its longest tab.</summary>
public sealed class StoreOpening : IBenchmark
{
    private const int Openings = 20;

    public string Name => "store-open-ms";

    public double Measure(bool isShort)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.ClosePopups();
        var store = journey.Resolve<IModalsBuilder>().CreateModalView<StoreModalController>(ModalsType.Store)!;
        journey.WaitUntil(store.IsReady, "the store's view has loaded");

        // The slowest opening counts: the first one also fills the pools.
        return Enumerable.Range(0, isShort ? 1 : Openings).Max(_ => Open(journey, store));
    }

    private static double Open(Journey journey, StoreModalController store)
    {
        long start = Stopwatch.GetTimestamp();
        store.Show(StoreCategory.Featured, ShowMode.Immediate);
        journey.Stage.Step();
        double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;

        journey.WaitForModal(ModalsType.Store);
        journey.ClosePopups();
        return milliseconds;
    }
}
