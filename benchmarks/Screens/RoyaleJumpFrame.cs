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
        return ModalFrames.Measure(journey, "The royale", FramesPerRun, isShort, () => Open(journey));
    }

    private static void Open(Journey journey)
    {
        RoyaleEvent royale = journey.Royale;
        royale.JoinRound();
        journey.Player.RoyaleEventStateProxy.GetEventState(royale.Uid)!.LastShownStep = 0;
        for (int step = 1; step < RoyaleEvent.MaxStep; step++)
            royale.WinStep();

        journey.Royales.ShowRoyaleEvent(royale, processFirst: false);
        journey.WaitFor<RoyaleEventBalloonPanel>();
        journey.Run(1.2);
    }
}
