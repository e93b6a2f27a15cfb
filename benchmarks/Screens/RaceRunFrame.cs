using System.Diagnostics;
using Engine.Input;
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
        RunOnce(journey);

        int objects = journey.Game.ObjectCount;
        double milliseconds = Enumerable.Range(0, isShort ? 2 : 50).Average(_ => RunOnce(journey));
        return journey.Game.ObjectCount > objects
            ? throw new InvalidOperationException($"The race left {journey.Game.ObjectCount - objects} objects behind")
            : milliseconds;
    }

    private static double RunOnce(Journey journey)
    {
        RaceEvent race = journey.Race(JourneyRaces.Regatta);
        race.State!.LastShownScore = null;
        journey.Races.TryToShowRace(race, ShowMode.Immediate, RaceInfoOpeningReason.Start);
        journey.WaitFor<RacerRowView>();

        long start = Stopwatch.GetTimestamp();
        journey.Stage.Step(FramesPerRun);
        double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds / FramesPerRun;

        journey.Press(Key.Escape);
        journey.Run(0.5);
        return milliseconds;
    }
}
