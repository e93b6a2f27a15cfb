using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Races;
using Tilewind.Meta.Races.Standings;
using Tilewind.Ui.Modals;

namespace Tilewind.Benchmarks.Screens;

/// <summary>The mean frame of the Regatta's modal while all five boats run.</summary>
/// <remarks>The modal is opened and closed again and again. It fails if that leaves objects behind.</remarks>
public sealed class RaceRunFrame : IBenchmark
{
    private const int FramesPerRun = 45;

    public string Name => "race-run-frame-ms";

    public double Measure(bool isShort)
    {
        using var journey = new Journey(JourneyRaces.StartOn(DayOfWeek.Monday));
        journey.JoinRace(JourneyRaces.Regatta);
        journey.MoveClock(TimeSpan.FromHours(12));
        journey.Races.IncrementScores(JourneyRaces.Regatta, 9);
        journey.ClosePopups();
        return ModalFrames.Measure(journey, "The race", FramesPerRun, isShort, () => Open(journey));
    }

    private static void Open(Journey journey)
    {
        RaceEvent race = journey.Race(JourneyRaces.Regatta);
        race.State!.LastShownScore = null;
        journey.Races.TryToShowRace(race, ShowMode.Immediate, RaceInfoOpeningReason.Start);
        journey.WaitFor<RacerRowView>();
    }
}
