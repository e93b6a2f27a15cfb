using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.LeagueButton;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a <see cref="Journey"/> that take part in competitions without opening their modals.</summary>
internal static class JourneyCompetitions
{
    public const string StarCup = "starcup";
    public const string HighRun = "highrun";

    /// <summary>Both competitions are unlocked from here on.</summary>
    public const int LevelsForCompetitions = 52;

    extension(Journey journey)
    {
        public CompetitionGameEvent Competition(string uid) =>
            (CompetitionGameEvent)journey.Resolve<IGameEventManager>().FindGameEventByUid(uid)!;

        /// <summary>Waits for the launch, qualifies with the least score, and waits for the league group.</summary>
        public CompetitionGameEvent JoinCompetition(string uid)
        {
            journey.WaitUntil(() => journey.Competition(uid).Status == GameEventStatus.Active, $"{uid} runs");
            CompetitionGameEvent competition = journey.Competition(uid);
            competition.MarkIntroDone();
            competition.MarkInfoShown();
            while (!competition.IsReadyToQualify)
                competition.AddScore(1, append: false);

            competition.TryQualify();
            competition.ClaimReward();
            competition.MarkClean();
            competition.UpdateRemoteDataIfNeeded();
            journey.WaitForStandings(uid);
            return competition;
        }

        public void TapCompetitionButton(string uid) =>
            journey.Tap(Sight.FindAll<CompetitionEventsHud>().First(button => button.IsShown && button.EventUid == uid));

        public void WaitForStandings(string uid) => journey.WaitUntil(
            () => journey.Competition(uid) is { CachedOpponents: not null, IsUpdatingDataNow: false }, "the standings have come");
    }
}
