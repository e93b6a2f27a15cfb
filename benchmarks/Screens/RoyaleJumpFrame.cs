using System.Diagnostics;
using Engine.Input;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Royale;
using Tilewind.Meta.Royale.Round.Balloon;

namespace Tilewind.Benchmarks.Screens;

/// <summary>The mean frame of the royale's modal while the balloon climbs all steps and nearly all passengers jump.</summary>
/// <remarks>The modal is opened and closed again and again. It fails if that leaves objects behind.</remarks>
public sealed class RoyaleJumpFrame : IBenchmark
{
    private const int FramesPerRun = 90;

    public string Name => "royale-jump-frame-ms";

    public double Measure(bool isShort)
    {
        using var journey = new Journey(JourneyRaces.StartOn(DayOfWeek.Friday, JourneyRoyale.LevelsForRoyale));
        journey.JoinRoyale();

        RunOnce(journey);
        int objects = journey.Game.ObjectCount;
        double milliseconds = Enumerable.Range(0, isShort ? 2 : 50).Average(_ => RunOnce(journey));
        return journey.Game.ObjectCount > objects
            ? throw new InvalidOperationException($"The royale left {journey.Game.ObjectCount - objects} objects behind")
            : milliseconds;
    }

    private static double RunOnce(Journey journey)
    {
        RoyaleEvent royale = journey.Royale;
        royale.JoinRound();
        journey.Player.RoyaleEventStateProxy.GetEventState(royale.Uid)!.LastShownStep = 0;
        for (int step = 1; step < RoyaleEvent.MaxStep; step++)
            royale.WinStep();

        journey.Royales.ShowRoyaleEvent(royale, processFirst: false);
        journey.WaitFor<RoyaleEventBalloonPanel>();
        journey.Run(1.2);

        long start = Stopwatch.GetTimestamp();
        journey.Stage.Step(FramesPerRun);
        double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds / FramesPerRun;

        journey.Press(Key.Escape);
        journey.Run(0.5);
        return milliseconds;
    }
}
