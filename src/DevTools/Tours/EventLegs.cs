/*
 * Takes a player through timed events, from a chosen weekday and number of won levels up to the
 * standings, the reward or the result. The list of legs pairs each start with a walk, and the
 * leagues and races reuse one walk with different arguments. The walks mix real taps and won
 * levels with scores that are set directly on the game's event objects. The order matters: a
 * player joins first, then gets a score, and in most walks that end with a result then restarts
 * after some time away.
 */
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.DailyLogin;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Royale;
using Tilewind.Ui.Modals;

namespace Tilewind.DevTools.Tours;

/// <summary>The timed events of a week, each from its intro to its result.</summary>
/// <remarks>Scores that would take dozens of wins are added in code.</remarks>
internal static class EventLegs
{
    /// <summary>
    /// Given where the player should end up in front. The demotion leg passes a score of 1 through
    /// the same walk instead.
    /// </summary>
    private const int WinningScore = 9000;

    public static IEnumerable<Leg> All =>
    [
        new("collection-event", JourneyRaces.StartOn(DayOfWeek.Monday, levelsWon: 27), Collect),
        new("sweepstakes", JourneyRaces.StartOn(DayOfWeek.Thursday, levelsWon: 35), EnterSweepstakes),
        new("league", JourneyRaces.StartOn(DayOfWeek.Tuesday, levelsWon: 54), WinLeague),
        new("demotion", JourneyRaces.StartOn(DayOfWeek.Tuesday, 54), static journey =>
            FinishLeague(journey, League.Golden, score: 1)),
        new("fire-league", JourneyRaces.StartOn(DayOfWeek.Tuesday, 54), static journey =>
            FinishLeague(journey, League.Fire, WinningScore)),
        new("high-run", JourneyRaces.StartOn(DayOfWeek.Friday, levelsWon: 54), SubmitRun),
        new("regatta", JourneyRaces.StartOn(DayOfWeek.Monday, 30), static journey => Race(journey, JourneyRaces.Regatta)),
        new("carnival", JourneyRaces.StartOn(DayOfWeek.Wednesday, 47), static journey => Race(journey, JourneyRaces.StreakRace)),
        new("rush", JourneyRaces.StartOn(DayOfWeek.Sunday, 64), static journey => Race(journey, JourneyRaces.Rush)),
        new("royale", JourneyRaces.StartOn(DayOfWeek.Friday, JourneyRoyale.LevelsForRoyale), FlyBalloon),
        new("isles", JourneyRaces.StartOn(DayOfWeek.Saturday, levelsWon: 56), VisitIsles),
        new("voyage", JourneyRaces.StartOn(DayOfWeek.Wednesday, levelsWon: 69), FinishLastLevel),
    ];

    /// <summary>
    /// Reaches the first milestone, index 0, by playing, and then adds the goals of indexes 1 to 3
    /// in code. The event must have at least four milestones, because a missing one is null and
    /// would throw when its goal is read.
    /// </summary>
    private static void Collect(Journey journey)
    {
        journey.FromMap("CollectionButton");
        journey.WinCollecting(journey.CollectionEvent.GetMilestoneByIndex(0)!.Goal);
        journey.LeaveLevel();
        journey.FromMap("CollectionButton");

        // The fifth reward is unlimited time, which takes more words than the others.
        for (int index = 1; index < 4; index++)
            journey.CollectionEvent.AddScore(journey.CollectionEvent.GetMilestoneByIndex(index)!.Goal, append: false);

        journey.Restart();
        journey.ClosePopups();
        journey.Run(1);
    }

    private static void EnterSweepstakes(Journey journey)
    {
        journey.FromMap("SweepstakesButton", "SweepstakesMilestoneModal/Banners/Pages", "SweepstakesEventModal/TermsButton");
        journey.Follow("ContinueButton", "SweepstakesEventModal/InfoButton");
        journey.ClosePopups();
        journey.Tap(journey.WaitFor<DailyLoginHud>());
        journey.Follow("SweepstakesDailyLoginModal/PlayButton");
        // Leaves the score one short of the first milestone, so that the level won next can reach
        // it. With a goal of 20 the score becomes 19. Without this step the reward modal awaited
        // below might not come after a single win.
        journey.Sweepstakes.DebugSetScore(journey.Sweepstakes.GetMilestoneByIndex(0)!.Goal - 1);
        journey.WinLevels();
        journey.DismissUntil(ModalsType.SweepstakesMilestoneRewardModal);
        journey.FromMap("SweepstakesButton");
        journey.SignUpForSweepstakes("ada@example.org");
    }

    private static void WinLeague(Journey journey)
    {
        journey.ClosePopups();
        journey.TapCompetitionButton(JourneyCompetitions.StarCup);
        journey.Follow("CompetitionEventGenericModal/Info");
        journey.EnterLevel();
        journey.WinLevels();
        CompetitionGameEvent league = journey.JoinCompetition(JourneyCompetitions.StarCup);
        league.AddScore(WinningScore, append: false);
        // Submitted after the score is added, so that the leaderboard gets the new score and not
        // the one from the level just won.
        league.Leaderboard.SubmitCurrentScore();
        journey.ClosePopups();
        journey.TapCompetitionButton(JourneyCompetitions.StarCup);
        // Each page is closed before the next is opened, because the next name is looked for on
        // the leaderboard modal itself. The cast gives the collection expression a type, which
        // foreach needs.
        foreach (string page in (string[])["Prizes", "Info", "Rules", "Header"])
            journey.Follow($"EventLeaderboardModal/{page}", "CloseButton");

        // The leg starts on a Tuesday, so three days away bring the player back on Friday, when
        // the leaderboard is expected to show the result by itself.
        journey.Restart(away: TimeSpan.FromDays(3));
        journey.DismissUntil(ModalsType.EventLeaderboard);
        journey.Follow("EventLeaderboardModal/Claim");
        journey.ClosePopups();
    }

    /// <summary>Plays the cup in a league that takes weeks to reach, looks at the standings, and sees the result.</summary>
    private static void FinishLeague(Journey journey, League league, int score)
    {
        journey.ClosePopups();
        // Promotes the player until the cached league reaches the wanted one, and does nothing if
        // it is already there. The loop ends only because a promotion raises CachedLeague, which
        // is read anew in each pass. It comes before joining, so the cup is played in the league
        // that was reached.
        while (journey.Competition(JourneyCompetitions.StarCup).CachedLeague < league)
            journey.Competition(JourneyCompetitions.StarCup).Leaderboard.PromotePlayer();

        CompetitionGameEvent cup = journey.JoinCompetition(JourneyCompetitions.StarCup);
        cup.AddScore(score, append: false);
        cup.Leaderboard.SubmitCurrentScore();
        journey.ClosePopups();
        journey.TapCompetitionButton(JourneyCompetitions.StarCup);
        journey.WaitFor("Hint");
        journey.ClosePopups();
        journey.Restart(away: TimeSpan.FromDays(3));
        journey.DismissUntil(ModalsType.EventLeaderboard);
        journey.Follow("EventLeaderboardModal/Claim");
        journey.ClosePopups();
    }

    private static void SubmitRun(Journey journey)
    {
        // The score is only added here. Unlike in the league walks, it is submitted by tapping the
        // button in the leaderboard modal at the end.
        journey.JoinCompetition(JourneyCompetitions.HighRun).AddScore(120, append: false);
        journey.ClosePopups();
        journey.TapCompetitionButton(JourneyCompetitions.HighRun);
        journey.Follow("EventLeaderboardModal/Info", "CloseButton", "EventLeaderboardModal/Submit");
    }

    /// <summary>
    /// Shared by the three race legs, with the uid choosing both the button and the scores. The
    /// race has to be accepted before its scores are raised. They go up by 1 before a lost level
    /// and by the winning score after a won one, so the walk passes through a low and a high
    /// standing before the 25 minutes away.
    /// </summary>
    private static void Race(Journey journey, string uid)
    {
        journey.FromMap("LevelButton");
        journey.TapRaceButton(uid);
        journey.Follow("InfoButton", "ContinueButton");
        journey.AcceptRace();
        journey.Races.IncrementScores(uid, 1);
        journey.LoseLevel();
        journey.EnterLevel();
        journey.WinLevels();
        journey.ClosePopups();
        journey.Races.IncrementScores(uid, WinningScore);
        journey.Run(1);
        journey.Restart(away: TimeSpan.FromMinutes(25));
        journey.ClosePopups();
    }

    /// <summary>
    /// Plays the royale twice: the first round is lost in its first level, and the second is won up
    /// to the last step.
    /// </summary>
    private static void FlyBalloon(Journey journey)
    {
        journey.JoinRoyale();
        journey.EnterLevel();
        journey.Lose();
        journey.LeaveLevel();
        journey.TapRoyaleButton();
        journey.Run(1);
        // Moves the clock by just the cooldown that is left after the loss, since the player has
        // to wait it out before joining again.
        journey.MoveClock(journey.Royale.GetCooldownTimeLeft());
        journey.JoinRoyale();
        // Wins every step but the last in code, MaxStep - 1 in all. If MaxStep were 7, six steps
        // would be won here, leaving the seventh to the real level below, so that the end of the
        // round comes from play.
        for (int step = 1; step < RoyaleEvent.MaxStep; step++)
            journey.Royale.WinStep();

        journey.WinLevels();
        journey.WaitForRoyaleRound();
        journey.Follow("Panel/Continue");
    }

    private static void VisitIsles(Journey journey)
    {
        journey.ClosePopups();
        // Asks the manager to bring up an event by itself, since this walk taps no button on the
        // map to open one.
        journey.Resolve<IGameEventManager>().TryAutoShowGameEvent();
        WinSideMap(journey, SideMapPacks.Isles);
        journey.Restart(away: TimeSpan.FromDays(2));
        journey.DismissUntil(ModalsType.SideMapLeaderboard);
        journey.Follow("SideMapLeaderboardModal/Claim");
    }

    /// <summary>
    /// The leg starts with 69 levels won, so one more win has to use up the levels for the
    /// end-of-content button to show. If levels are added to the game, the start has to move with
    /// them.
    /// </summary>
    private static void FinishLastLevel(Journey journey)
    {
        journey.WinLevels();
        journey.FromMap("EndOfContentButton");
        WinSideMap(journey, SideMapPacks.Voyage);
        journey.Restart(away: TimeSpan.FromDays(6));
        journey.DismissUntil(ModalsType.EndOfContentLeaderboardModal);
    }

    /// <summary>
    /// Wins one round by playing and adds the rest of the score in code. EnterSideMap takes no uid,
    /// so the caller must pass the uid of the map that is opened, or the score goes to another one.
    /// The wait for the standings comes last, so that callers can restart right after it.
    /// </summary>
    private static void WinSideMap(Journey journey, string uid)
    {
        journey.EnterSideMap();
        journey.KeepPicture("map");
        journey.WinRound();
        journey.SideMap(uid).AddScore(WinningScore, append: false);
        journey.WaitForStandings(uid);
    }
}
