/*
 * Lists errands around timed events, of two kinds. In the first, a win in the walk brings the
 * event forward, and LevelLeft describes the result if the attempt is given up. In the second, the
 * event has already been scored in Prepare, which mostly also moves the clock beyond its end, and
 * the walk only claims the prize or does nothing. An empty walk is enough there, because
 * everything ready for the player is taken after each walk.
 */
using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.Tours;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Royale;

namespace Tilewind.DevTools.Interruptions;

/// <summary>The last win of a timed event, or its prize once it is over.</summary>
/// <remarks>Scores that would take dozens of wins are added in code.</remarks>
internal static class EventErrands
{
    /// <summary>
    /// The race adds this to its score, while the cup and the side map take it as the whole score,
    /// with append set to false.
    /// </summary>
    private const int WinningScore = 9000;

    /// <summary>For prizes that wait in what the game shows by itself or behind its buttons.</summary>
    private static readonly Action<Journey> s_takeWhatIsDue = static _ => { };

    public static IEnumerable<Errand> All =>
    [
        new("collection event", JourneyRaces.StartOn(DayOfWeek.Monday, levelsWon: 27), static journey =>
        {
            // Collects as much as the first milestone asks for, so the errand follows a change of
            // that goal. It needs an event with at least one milestone.
            journey.WinCollecting(journey.CollectionEvent.GetMilestoneByIndex(0)!.Goal);
            journey.LeaveLevel();
        })
        {
            Alternatives = [Errands.LevelLeft()],
        },
        new("sweepstakes", JourneyRaces.StartOn(DayOfWeek.Thursday, levelsWon: 35), static journey => journey.WinLevels())
        {
            Prepare = static journey =>
                journey.Sweepstakes.DebugSetScore(journey.Sweepstakes.GetMilestoneByIndex(0)!.Goal - 1),
            Alternatives = [Errands.LevelLeft()],
        },
        new("race prize", JourneyRaces.StartOn(DayOfWeek.Monday, levelsWon: 30), s_takeWhatIsDue)
        {
            Prepare = static journey =>
            {
                journey.JoinRace(JourneyRaces.Regatta);
                // The score has to be in before the clock moves, since the 25 minutes are what
                // ends the race.
                journey.Races.IncrementScores(JourneyRaces.Regatta, WinningScore);
                journey.Run(1);
                journey.MoveClock(TimeSpan.FromMinutes(25));
            },
        },
        // On a Monday, a clock that is set back leads into the last week, whose tournament knows nothing of the win.
        new("race win", JourneyRaces.StartOn(DayOfWeek.Tuesday, levelsWon: 30), static journey => journey.WinLevels())
        {
            Prepare = static journey =>
            {
                journey.JoinRace(JourneyRaces.Regatta);
                // Adds one less than the goal, so a fresh race lacks a single point: for a goal of
                // 10 it adds 9, and the win in the walk brings the last.
                journey.Races.IncrementScores(
                    JourneyRaces.Regatta, journey.Race(JourneyRaces.Regatta).GetCurrentRaceScoreGoal() - 1);
                journey.Run(1);
            },
            Alternatives =
            [
                Errands.LevelLeft(),
                new(
                    "The prize of a race can be claimed until the next one.",
                    static journey =>
                    {
                        // Leaving first means that the win pays for the level but no longer
                        // finishes the race. This result is accepted only when the clock was set
                        // ahead.
                        journey.Race(JourneyRaces.Regatta).LeaveRace();
                        journey.WinLevels();
                    },
                    InterruptionCheck.SetAhead),
            ],
        },
        new("league win", JourneyRaces.StartOn(DayOfWeek.Tuesday, levelsWon: 54), static journey => journey.WinLevels())
        {
            Prepare = static journey => journey.JoinCompetition(JourneyCompetitions.StarCup),
            Alternatives = [Errands.LevelLeft()],
        },
        new("team win", JourneyRaces.StartOn(DayOfWeek.Wednesday, JourneyTeamEvents.LevelsForTeamEvents), static journey =>
            journey.WinLevels())
        {
            Prepare = static journey => journey.JoinTeamEvent(JourneyTeamEvents.Coop),
            Alternatives = [Errands.LevelLeft()],
        },
        new("league prize", JourneyRaces.StartOn(DayOfWeek.Tuesday, levelsWon: 54), s_takeWhatIsDue)
        {
            Prepare = static journey =>
            {
                CompetitionGameEvent cup = journey.JoinCompetition(JourneyCompetitions.StarCup);
                cup.AddScore(WinningScore, append: false);
                // Submits the score while the cup still runs; three days later, on Friday, the
                // standings are to be final.
                cup.Leaderboard.SubmitCurrentScore();
                journey.Run(1);
                journey.MoveClock(TimeSpan.FromDays(3));
            },
        },
        new("tournament prize", new JourneyStart { LevelsWon = JourneyRanks.LevelsForTournament }, s_takeWhatIsDue)
        {
            Prepare = static journey =>
            {
                journey.WaitForRanks();
                journey.AddWeeklyTrophies(150);
                // Seven days lead to the same weekday of the next week, so the end of the
                // tournament's week is passed whatever day the journey starts on.
                journey.MoveClock(TimeSpan.FromDays(7));
            },
        },
        new("balloon race", JourneyRaces.StartOn(DayOfWeek.Friday, JourneyRoyale.LevelsForRoyale), static journey =>
        {
            journey.WinLevels();
            journey.WaitForRoyaleRound();
            journey.Follow("Panel/Continue");
        })
        {
            Prepare = static journey =>
            {
                journey.JoinRoyale();
                // Wins each step but the last: with a MaxStep of 3 it runs for steps 1 and 2. The
                // walk then wins the final step by playing a level.
                for (int step = 1; step < RoyaleEvent.MaxStep; step++)
                    journey.Royale.WinStep();
            },
            Alternatives = [Errands.LevelLeft()],
        },
        new("side map prize", JourneyRaces.StartOn(DayOfWeek.Saturday, levelsWon: 56), s_takeWhatIsDue)
        {
            Prepare = static journey =>
            {
                journey.TapCompetitionButton(SideMapPacks.Isles);
                journey.EnterSideMap();
                // A real round is won before the score is raised in code, and the standings are
                // awaited before the clock moves on.
                journey.WinRound();
                journey.SideMap(SideMapPacks.Isles).AddScore(WinningScore, append: false);
                journey.WaitForStandings(SideMapPacks.Isles);
                // Two days after Saturday is Monday, a new week, which is why TreasureLeft is
                // among the alternatives.
                journey.MoveClock(TimeSpan.FromDays(2));
            },
            Alternatives = [Errands.TreasureLeft()],
        },
        new("team chests", JourneyRaces.StartOn(DayOfWeek.Wednesday, JourneyTeamEvents.LevelsForTeamEvents), static journey =>
        {
            // The clock has not moved, so the chests are claimed while the event still runs, with
            // the score from Prepare.
            journey.TapTeamEventButton(JourneyTeamEvents.Coop);
            journey.Follow("Panel/Claim");
        })
        {
            Prepare = static journey => ScoreInTeam(journey, JourneyTeamEvents.Coop),
        },
        new("team prize", JourneyRaces.StartOn(DayOfWeek.Saturday, JourneyTeamEvents.LevelsForTeamEvents), s_takeWhatIsDue)
        {
            Prepare = static journey =>
            {
                ScoreInTeam(journey, JourneyTeamEvents.Battle);
                // From Saturday this leads to Wednesday of the next week, so here too a treasure
                // of the old week may be lost.
                journey.MoveClock(TimeSpan.FromDays(4));
            },
            Alternatives = [Errands.TreasureLeft()],
        },
    ];

    /// <summary>
    /// Joins before it scores, as the points go to the event that the player has joined. Both the
    /// chests and the team prize rely on these 900 points.
    /// </summary>
    private static void ScoreInTeam(Journey journey, string uid)
    {
        journey.JoinTeamEvent(uid);
        journey.ScoreForTeam(uid, 900);
    }
}
