using Tilewind.DevTools.Journeys;

namespace Tilewind.Benchmarks.Screens;

/// <summary>Measures the mean frame time of both team event screens while the player's row climbs and the van drives.</summary>
/// <remarks>Each screen is opened and closed again and again. It fails if that leaves objects behind.</remarks>
public sealed class TeamScreenFrame : IBenchmark
{
    private const int FramesPerRun = 150;

    public string Name => "team-event-frame-ms";

    public double Measure(bool isShort) => Math.Max(
        Measure(DayOfWeek.Tuesday, JourneyTeamEvents.Coop, isShort),
        Measure(DayOfWeek.Friday, JourneyTeamEvents.Battle, isShort));

    private static double Measure(DayOfWeek day, string uid, bool isShort)
    {
        using var journey = new Journey(JourneyRaces.StartOn(day, JourneyTeamEvents.LevelsForTeamEvents));
        journey.JoinTeamEvent(uid);
        journey.ScoreForTeam(uid, 200);
        return ModalFrames.Measure(journey, uid, FramesPerRun, isShort, () => Open(journey, uid));
    }

    private static void Open(Journey journey, string uid)
    {
        var state = journey.TeamEventOf(uid).State!;
        state.PrevShownTeamScore = state.PrevShownOwnScore = 0;
        state.PrevShownOwnLeaderboardIndex = state.PrevShownOwnTeamLeaderboardIndex = -1;
        journey.TeamEvents.TryToShowEvent(journey.TeamEventOf(uid), shouldProcess: false);
        journey.WaitFor("Standings");
    }
}
