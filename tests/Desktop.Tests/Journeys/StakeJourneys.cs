/*
 * Plays levels through the game's own pages and checks that what the warnings name as lost or kept
 * agrees with what the player holds before and after. Start builds a player whose events depend on
 * the weekday, Enter opens a board, and SpendMoves puts the stakes down. LeaveByMenu and
 * DeclineMoves then give the level up and return the cards they read as strings of kind and
 * amount. ListPossessions and Describe bring the holdings into the same form, so both sides can be
 * compared as text. Holdings have to be read before SpendMoves, because that step already changes
 * them.
 */
using System.Globalization;
using System.Numerics;
using Engine.Ui;
using Tilewind.App.Messages;
using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.Tours;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Levels;
using Tilewind.Levels.Ending;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.Stakes;
using Tilewind.Levels.Starting;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.Lives;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests.Journeys;

/// <summary>What the pages of a level call lost or kept is compared with what the player has before and after it.</summary>
public class StakeJourneys
{
    private const string HighRun = JourneyCompetitions.HighRun;
    private const string StreakRace = JourneyRaces.StreakRace;
    /// <summary>
    /// With this many level states, Enter plays a round of the side map instead of a level.
    /// </summary>
    private const int AllLevels = 70;
    /// <summary>
    /// Start runs this many pairs of a counted and a withdrawn failed attempt, so that the weekly
    /// leaderboard has a multiplier to lose.
    /// </summary>
    private const int WinsForWeeklyMultiplier = 10;
    /// <summary>
    /// FillStreaks puts this many of each booster into the save, and the test with the failed
    /// shuffles expects the same number at its end.
    /// </summary>
    private const int BoosterCount = 5;
    /// <summary>
    /// Twenty hours, or 1200 minutes, pass while the level is still open.
    /// </summary>
    private const int MinutesUntilRaceIsOver = 20 * 60;

    private static readonly string[] s_boosters = ["bomb", "linecrush"];

    public enum Way
    {
        /// <summary>
        /// Through the exit menu, as LeaveByMenu does.
        /// </summary>
        Menu,
        /// <summary>
        /// By closing the offer of more moves and the pages after it, as DeclineMoves does.
        /// </summary>
        DeclinedMoves,
    }

    /// <summary>
    /// The weekday chooses what Start joins: a competition and a race on Thursday, a competition
    /// and the royale on Friday, neither on Tuesday. Minutes pass only after the move is spent, so
    /// an event can end while its stake is down.
    /// </summary>
    [Theory]
    [InlineData(DayOfWeek.Tuesday, JourneyRaces.LevelsForRaces, Way.DeclinedMoves, 0)]
    [InlineData(DayOfWeek.Thursday, JourneyRaces.LevelsForRaces, Way.DeclinedMoves, 0)]
    [InlineData(DayOfWeek.Thursday, JourneyRaces.LevelsForRaces, Way.Menu, 60)]
    [InlineData(DayOfWeek.Thursday, JourneyRaces.LevelsForRaces, Way.Menu, MinutesUntilRaceIsOver)]
    [InlineData(DayOfWeek.Friday, JourneyRaces.LevelsForRaces, Way.Menu, 0)]
    [InlineData(DayOfWeek.Thursday, AllLevels, Way.Menu, 0)]
    [InlineData(DayOfWeek.Friday, AllLevels, Way.DeclinedMoves, 0)]
    public void A_lost_level_takes_what_its_pages_name(DayOfWeek day, int levelsWon, Way way, int minutesPlayed)
    {
        using Journey journey = Start(day, levelsWon);
        // Read before the level is entered, since the stakes leave the player's holdings as soon
        // as a move is spent.
        List<LevelStake> before = ListPossessions(journey);
        Enter(journey);
        SpendMoves(journey);
        journey.MoveClock(TimeSpan.FromMinutes(minutesPlayed));
        journey.Run(1);

        string picture = $"stakes-{day}-{levelsWon}-{way}";
        List<string> named = way == Way.Menu ? LeaveByMenu(journey, picture) : DeclineMoves(journey, picture);

        // Whatever has changed its amount stays in the difference, with the amount it had before.
        // If 5 lives become 4, the entry for 5 remains and must match a page that names 5.
        IEnumerable<string> lost = before.Except(ListPossessions(journey)).Select(Describe);
        // Both sides are sorted, as the pages have their own order. Cards that only a win would
        // have paid are dropped, because ListPossessions has no entry for them.
        Assert.Equal(lost.Order(), named.Where(static stake => !IsOfThisLevel(stake)).Order());
    }

    /// <summary>
    /// A failed shuffle is no defeat, so both the first attempt and the retry must give back all
    /// they took. The killed case ends the program while the message is still open, before anything
    /// on it is tapped.
    /// </summary>
    [Theory]
    [InlineData(JourneyRaces.LevelsForRaces, true)]
    [InlineData(JourneyRaces.LevelsForRaces, false)]
    [InlineData(AllLevels, true)]
    public void A_board_without_moves_takes_nothing_even_if_the_game_is_killed(int levelsWon, bool isKilled)
    {
        using Journey journey = Start(DayOfWeek.Thursday, levelsWon);
        List<LevelStake> before = ListPossessions(journey);
        Enter(journey, s_boosters);
        FailShuffle();
        journey.Tap("ContinueButton");
        StartLevelViewPresenter retry = journey.WaitFor<StartLevelViewPresenter>();
        Assert.Equal(before, ListPossessions(journey));
        // The retry asks for its boosters anew. A round of the side map is entered without any, so
        // nothing is tapped there.
        foreach (string booster in s_boosters.Where(_ => levelsWon < AllLevels))
            journey.Tap($"StartLevelModal/{booster}");

        journey.Tap(retry._playButton);
        FailShuffle();
        if (isKilled)
        {
            // ContinueButton has not been tapped here, so the stakes must be back after the
            // restart without the player's answer.
            journey.Kill();
            journey.Start();
        }
        else
        {
            journey.Tap("ContinueButton");
            journey.WaitForModal(ModalsType.LevelStart);
        }

        Assert.Equal(before, ListPossessions(journey));
        // Two attempts with both boosters have gone by, and each count must still be the 5 from
        // the save.
        Assert.All(s_boosters, uid => Assert.Equal(BoosterCount, journey.Player.Inventory.GetBoosterAmount(uid)));

        void FailShuffle()
        {
            SpendMoves(journey).GameEnded = true;
            // Proves that something was at stake. Without this check the later comparisons would
            // also pass if the move had taken nothing.
            Assert.NotEqual(before, ListPossessions(journey));
            // Announcing the outcome directly spares the test a board that really cannot be
            // shuffled.
            journey.Resolve<IEventDispatcher>().TriggerEvent(
                new LevelEndedEvent { LevelOutcome = LevelOutcome.ShuffleFailed, AllowShowOutOfMovesModal = true });
            journey.WaitFor("OOM_SHUFFLE_LOST_GUIDE");
            journey.Run(0.5);
        }
    }

    /// <summary>
    /// The first click closes the warning and brings back the offer of moves, whose price then lies
    /// under the pointer. The second click must not count as buying.
    /// </summary>
    [Fact]
    public void A_double_click_on_keep_playing_buys_no_moves()
    {
        const double secondsBetweenClicks = 0.35;
        using Journey journey = Start(DayOfWeek.Thursday, JourneyRaces.LevelsForRaces);
        Enter(journey);
        SpendMoves(journey);
        JourneyLevels.FindController(journey).Forcing.ShowOutOfMoves();
        journey.DismissUntil(ModalsType.GameEventLoseLevelWarning);
        journey.Run(1);
        long coins = journey.Coins;

        // The upper part of the button lies where the offer has its price.
        UiRect keepPlaying = Sight.Named("GameEventLoseLevelWarningModal/Back").First(Sight.CanBeTapped);
        // The button reaches half its height above its centre, so 0.4 stays just inside the upper
        // edge: 40 of the 50 units on a button 100 high.
        Vector2 place = keepPlaying.ToScreen(keepPlaying.Rect.Center + new Vector2(0, keepPlaying.Rect.Size.Y * 0.4f));
        // Taps a place and not a named object, because the second tap is meant for whatever lies
        // there by then.
        journey.Stage.Tap(place);
        journey.Run(secondsBetweenClicks);
        journey.Stage.Tap(place);
        journey.Run(1);

        Assert.Equal(coins, journey.Coins);
        Assert.True(journey.Modals.IsShowingModal(ModalsType.LevelOutOfMoves));
    }

    [Fact]
    public void A_life_that_has_come_back_is_no_longer_at_stake_on_open_pages()
    {
        // Moving the clock by this much brings back one life, as the change from 4 to 5 below
        // shows.
        var refill = TimeSpan.FromMinutes(31);
        using var journey = new Journey(new JourneyStart { LevelsWon = 30 });
        // One life is missing before the level begins, so that there is room for one to return
        // during it.
        journey.Resolve<ILivesManager>().SpendLife(hidden: true);
        journey.OpenLevel();
        SpendMoves(journey);
        journey.Tap("Menu");
        journey.Tap("ExitMenu/Leave");
        // The menu counts the life at stake too: 5 less the one spent above gives 4.
        Assert.Equal("4", ReadLives());
        journey.MoveClock(refill);
        journey.Run(0.5);
        Assert.Equal("5", ReadLives());
        journey.Tap("LoseLife/Continue");
        journey.Run(1);

        JourneyLevels.FindController(journey).Forcing.ShowOutOfMoves();
        journey.WaitFor("OOM_LIFE_AT_STAKE");
        journey.MoveClock(refill);
        journey.Run(0.5);
        // The second refill brings the player to 5 without the life at stake, so the page has no
        // life left to warn about.
        Assert.False(journey.Sees("OOM_LIFE_AT_STAKE"));

        static string ReadLives() => Sight.Find<LevelExitMenuController>()!._livesCount.Text;
    }

    /// <summary>Both warnings stay open over night. What wins in a row have earned for the week is still at stake.</summary>
    [Theory]
    [InlineData(DayOfWeek.Wednesday, Way.Menu, 2)]
    [InlineData(DayOfWeek.Friday, Way.Menu, 4)]
    [InlineData(DayOfWeek.Friday, Way.DeclinedMoves, 1)]
    public void An_open_warning_no_longer_names_an_event_that_has_ended(DayOfWeek lastDay, Way way, int named)
    {
        using Journey journey = Start(lastDay, JourneyRaces.LevelsForRaces);
        Enter(journey);
        SpendMoves(journey);
        if (way == Way.Menu)
        {
            journey.Tap("Menu");
            journey.Tap("ExitMenu/Leave");
        }
        else
        {
            JourneyLevels.FindController(journey).Forcing.ShowOutOfMoves();
            journey.WaitForModal(ModalsType.LevelOutOfMoves);
            journey.Tap("CloseButton");
            journey.Run(1);
            var page = Sight.Find<OutOfMovesViewPresenter>()!;
            // The page makes way for the board and is then called back, so the cards counted below
            // are those it shows after its return.
            journey.Tap(page._showMatch3BoardButton);
            journey.Run(1);
            journey.Tap(page._closeMatch3Button);
        }

        journey.Run(1);
        journey.KeepPicture($"open-warning-{lastDay}-{way}");
        // Makes sure the cards were there at first, or their absence later would prove nothing.
        Assert.Equal(named, CountEvents());

        // Leads past the next change of events while the warning stays open.
        journey.MoveClock(TimeSpan.FromHours(20));
        journey.Run(2);

        journey.KeepPicture($"open-warning-{lastDay}-{way}-over");
        // On the menu's page the weekly multiplier remains, which does not end with the day's
        // events.
        Assert.Equal(way == Way.Menu ? 1 : 0, CountEvents());

        // Counts only cards of events: streaks do not end with the day, and what a win would have
        // brought is no stake.
        int CountEvents() => ReadCards(journey).Count(static card => !IsOfThisLevel(card)
            && !card.StartsWith(nameof(LevelStakeKind.SuperDiscoBall), StringComparison.Ordinal)
            && !card.StartsWith(nameof(LevelStakeKind.DeduriPerks), StringComparison.Ordinal));
    }

    /// <summary>Timed events change at 08:00 UTC.</summary>
    [Theory]
    [InlineData(DayOfWeek.Monday, "sweepstakes", JourneyCompetitions.StarCup, true)]
    [InlineData(DayOfWeek.Monday, "sweepstakes", "dailycollect", true)]
    [InlineData(DayOfWeek.Thursday, JourneyCompetitions.StarCup, HighRun, true)]
    [InlineData(DayOfWeek.Thursday, "dailycollect", "sweepstakes", true)]
    [InlineData(DayOfWeek.Thursday, "dailycollect", "sweepstakes", false)]
    public void An_attempt_counts_for_the_events_that_run_when_it_begins(DayOfWeek day, string ended, string begun, bool isRetry)
    {
        var minutes = TimeSpan.FromMinutes(10);
        JourneyStart start = JourneyRaces.StartOn(day);
        // The change comes 4 hours before the usual start, so the journey begins at 07:50 and the
        // step of 20 minutes below leads to 08:10.
        using var journey = new Journey(start with { Date = start.Date.AddHours(-4) - minutes });
        journey.WaitForSignIn();
        if (isRetry)
        {
            journey.OpenLevel();
            SpendMoves(journey);
            DeclineMoves(journey, picture: null);
        }
        else
        {
            journey.FromMap("LevelButton");
        }

        // The start page is already open when the events change, so a page that kept the old ones
        // would let the attempt count for them.
        journey.MoveClock(minutes * 2);

        journey.Tap(journey.WaitFor<StartLevelViewPresenter>()._playButton);
        journey.WaitForBoard();
        // Scores for whatever events the level took along, so the result shows which ones those
        // were.
        foreach (IGameEventMatch3Manager manager in JourneyLevels.FindController(journey).Companions.GameEventM3ManagerCollection)
            manager.AddGameEventScore(3);

        journey.Win();
        journey.Run(1);

        // One comparison covers both: the ended event must have exactly 0, the new one more than
        // 0.
        Assert.Equal((0, true), (ScoreOf(ended), ScoreOf(begun) > 0));

        int ScoreOf(string uid) => journey.Resolve<IGameEventManager>().FindGameEventByUid(uid)!.CurrentScore;
    }

    /// <summary>
    /// The save is filled before the journey starts, while events are joined afterwards, because
    /// they need a running and signed-in game.
    /// </summary>
    private static Journey Start(DayOfWeek day, int levelsWon)
    {
        var journey = new Journey(JourneyRaces.StartOn(day, levelsWon) with { Save = FillStreaks });
        journey.WaitForSignIn();
        journey.ClosePopups();
        if (day is DayOfWeek.Thursday or DayOfWeek.Friday)
        {
            CompetitionGameEvent highRun = journey.JoinCompetition(HighRun);
            // Adds only the difference, so the score is 430 whatever it was: from 30 it would add
            // 400.
            highRun.AddScore(430 - highRun.CurrentScore, append: false);
            highRun.DecrementFailedAttempt(isShuffleFailed: false);
        }

        if (day == DayOfWeek.Wednesday)
            journey.JoinCompetition(JourneyCompetitions.StarCup).DecrementFailedAttempt(isShuffleFailed: false);

        if (day == DayOfWeek.Thursday)
        {
            journey.JoinRace(StreakRace);
            journey.Races.IncrementScores(StreakRace, 2);
        }

        if (day == DayOfWeek.Friday)
        {
            journey.JoinRoyale();
            journey.Royale.WinStep();
        }

        for (int win = 0; win < WinsForWeeklyMultiplier; win++)
        {
            // A failed attempt is counted and taken back, as happens when a level is begun and
            // then won.
            journey.Resolve<WeeklyLeaderboardManager>().IncrementFailedAttempt();
            journey.Resolve<WeeklyLeaderboardManager>().DecrementFailedAttempt();
        }

        journey.ClosePopups();
        return journey;
    }

    /// <summary>
    /// Gives the streaks a value of 3, so that a lost level has something to take. Missing Stats
    /// are created, but the inventory and its boosters must already exist.
    /// </summary>
    private static void FillStreaks(PBPlayer player)
    {
        player.Stats ??= new PBStats();
        player.Stats.ButlerStreak = player.Stats.ButlerWinStreak = 3;
        player.SdbState =
            new SdbState { IntroductionAlreadyShown = true, SdbEnabled = true, CurrentWinCount = 3, LastShownScore = 3 };
        foreach (string uid in s_boosters)
            player.Inventory!.Boosters![uid] = BoosterCount;
    }

    /// <summary>
    /// Returns the same kinds in the same order, so two lists can be compared entry by entry.
    /// Multipliers are asked for without the current attempt.
    /// </summary>
    private static List<LevelStake> ListPossessions(Journey journey)
    {
        CompetitionGameEvent highRun = journey.Competition(HighRun);
        var weekly = journey.Resolve<WeeklyLeaderboardManager>();
        // Outside the royale, or after a lost round, the step is -1. Losing on step 0 therefore
        // still changes the entry.
        int step = journey.Royale is { Joined: true, RoundLost: false } royale ? royale.CurrentStep : -1;
        return
        [
            new(LevelStakeKind.Life, journey.Resolve<ILivesManager>().NumberOfLives),
            new(LevelStakeKind.RoyaleEvent, step),
            new(LevelStakeKind.SuperDiscoBall, journey.Resolve<SdbManager>().CurrentWinCount),
            new(LevelStakeKind.DeduriPerks, journey.Player.PlayerDO.Stats!.ButlerStreak),
            new(LevelStakeKind.CompetitionEvent, highRun.GetScoreMultiplier(includeCurrentAttempt: false), HighRun),
            new(LevelStakeKind.CompetitionEvent, weekly.GetScoreMultiplier(includeCurrentAttempt: false)),
            new(LevelStakeKind.CompetitionRun, highRun.CurrentScore),
            new(LevelStakeKind.RaceEvent, journey.Race(StreakRace).CurrentScore),
        ];
    }

    /// <summary>
    /// Leaves out the uid, because the cards do not show it.
    /// </summary>
    private static string Describe(LevelStake stake) => $"{stake.Kind} {stake.Format(stake.Amount)}";

    /// <summary>Whether only a win would have brought it.</summary>
    private static bool IsOfThisLevel(string stake) =>
        stake.StartsWith(nameof(LevelStakeKind.SweepstakesEvent), StringComparison.Ordinal)
        || stake.StartsWith(nameof(LevelStakeKind.CollectionEvent), StringComparison.Ordinal);

    /// <summary>Opens the next level with these boosters, or a round after the last level without any.</summary>
    private static void Enter(Journey journey, params string[] boosters)
    {
        if (journey.Player.PlayerDO.LevelStates!.Count < AllLevels)
        {
            journey.EnterLevel(boosters);
            return;
        }

        // Marked as seen beforehand, so that no introduction stands between the map and its round.
        journey.SideMap("voyage").MarkIntroDone();
        journey.Tap("EndOfContentButton");
        journey.WaitForScreen(ScreenType.SideMapScreen);
        journey.ClosePopups();
        journey.Tap("RoundButton");
        journey.WaitForModal(ModalsType.RoundStart);
        journey.Tap(journey.WaitFor<StartLevelViewPresenter>()._playButton);
        journey.WaitForBoard();
    }

    /// <summary>Puts everything at stake, as a move does that cannot win.</summary>
    private static GameController SpendMoves(Journey journey)
    {
        GameController board = journey.WaitForBoard();
        board.DebugSetOneMoveLeft();
        journey.Run(0.5);
        return board;
    }

    private static List<string> LeaveByMenu(Journey journey, string picture)
    {
        journey.Tap("Menu");
        journey.Tap("ExitMenu/Leave");
        journey.KeepPicture(picture);
        // Copied into a list at once, since ReadCards reads lazily and the page is gone after the
        // next tap.
        List<string> named = [.. ReadCards(journey)];
        // The life has no card of its own here, so it is added from the counter, which still
        // includes it.
        if (journey.Sees("LEVEL_LEAVE_LIFE"))
            named.Add($"{LevelStakeKind.Life} {Sight.Find<LevelExitMenuController>()!._livesCount.Text}");

        journey.Tap("LoseLife/Panel/Leave");
        journey.WaitForScreen(ScreenType.Map);
        return named;
    }

    /// <summary>Declines more moves, and closes every page up to the offer of another attempt.</summary>
    private static List<string> DeclineMoves(Journey journey, string? picture)
    {
        JourneyLevels.FindController(journey).Forcing.ShowOutOfMoves();
        journey.WaitForModal(ModalsType.LevelOutOfMoves);
        List<string> named = [];
        // The life at stake has already left the count: with 4 remaining, the page puts the fifth
        // at stake.
        if (journey.Sees("OOM_LIFE_AT_STAKE"))
            named.Add($"{LevelStakeKind.Life} {journey.Resolve<ILivesManager>().NumberOfLives + 1}");

        // Goes on until the start page for another attempt exists. Cards of all pages are gathered
        // with repeats, so a stake named twice would fail the comparison.
        for (int page = 0; Sight.Find<StartLevelViewPresenter>() is null; page++)
        {
            if (picture is not null)
                journey.KeepPicture($"{picture}-{page}");

            named.AddRange(ReadCards(journey));
            // Takes the button that declines, since the primary one would keep the level going.
            JourneyLevels.Dismiss(journey, prefersPrimary: false);
            journey.Run(3);
        }

        return named;
    }

    /// <summary>Reads what the page names. What this level has added to a run is left out.</summary>
    private static IEnumerable<string> ReadCards(Journey journey)
    {
        // Without a manager for this competition the level has added nothing, and 0 is taken off.
        int added = JourneyLevels.FindController(journey).Companions.GameEventM3ManagerCollection
            .GetFirstManager(static manager => manager.ActiveGameEventUid == HighRun)?.CollectedScores ?? 0;
        foreach (StakeCard card in Sight.FindAll<StakeCard>().Where(static card => Sight.IsOnScreen((UiRect)card.Transform)))
        {
            string text = card._amount.Text;
            // The card shows the run including this level's score: 445 with 15 collected here
            // becomes 430, the form in which ListPossessions has it.
            yield return card.SceneObject.Name == nameof(LevelStakeKind.CompetitionRun)
                ? $"{card.SceneObject.Name} {int.Parse(text, CultureInfo.InvariantCulture) - added}"
                : $"{card.SceneObject.Name} {text}";
        }
    }
}
