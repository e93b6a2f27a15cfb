using Tilewind.Meta.TeamEvents;
using Tilewind.Meta.TeamEvents.Buttons;
using Tilewind.Meta.TeamEvents.Lists;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a <see cref="Journey"/> through the team events.</summary>
internal static class JourneyTeamEvents
{
    public const string Coop = "roadtrip";
    public const string Battle = "tugofwar";

    /// <summary>A progress at which both team events are open.</summary>
    public const int LevelsForTeamEvents = 60;

    extension(Journey journey)
    {
        public ITeamEventManager TeamEvents => journey.Resolve<ITeamEventManager>();

        public TeamEvent TeamEventOf(string uid) => journey.TeamEvents.Events.Single(teamEvent => teamEvent.Uid == uid);

        /// <summary>Joins a team, and with it the event that runs. Ends on the map.</summary>
        public void JoinTeamEvent(string uid)
        {
            journey.OpenTeamScreen();
            journey.JoinTeam();
            journey.WaitUntil(() => journey.TeamEventOf(uid).Joined, $"the player takes part in {uid}");
            journey.ClosePopups();
        }

        /// <summary>Taps a team event's side button, which opens its intro or its screen.</summary>
        public void TapTeamEventButton(string uid)
        {
            journey.WaitForSignIn();
            journey.ClosePopups();
            journey.WaitUntil(() => FindButton(uid) is not null, $"the button of {uid} shows");
            journey.Tap(FindButton(uid)!._actionButton);
        }

        /// <summary>Waits until a team event's screen shows a list whose own row has come to rest.</summary>
        public void WaitForTeamStandings() => journey.WaitUntil(
            static () => Sight.Find<TeamEventLeaderboardScrollView>() is { LeaderboardSetupInProgress: false }
                && Sight.FindAll<TeamEventLeaderboardStandardItemView>().Any(),
            "the team's standings show");

        /// <summary>Adds to the player's score, and waits until the backend has it.</summary>
        public void ScoreForTeam(string uid, int score)
        {
            TeamEvent teamEvent = journey.TeamEventOf(uid);
            journey.TeamEvents.IncrementScores(uid, score);
            journey.WaitUntil(() => teamEvent.CurrentSubmittedOwnScore == teamEvent.CurrentOwnScore, "the score is sent");
        }
    }

    private static TeamEventHud? FindButton(string uid) =>
        Sight.FindAll<TeamEventHud>().FirstOrDefault(button => button.IsShown && button._teamEventUid == uid);
}
