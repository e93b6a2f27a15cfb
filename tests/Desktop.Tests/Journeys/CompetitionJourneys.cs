/*
 * Checks the two weekly competitions: when they run, what their places and goals pay, how a level
 * puts a run at stake, and how scores reach the leaderboard. Start places the clock a number of
 * days after a fixed Monday. A test usually joins a competition, adds to its score, submits it
 * through the Leaderboard and waits for the standings; a restart with time away then passes the
 * end, and the final standings must have come before a result can be claimed. The rules for the
 * end of a level are tested on its event manager directly, without a board.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.DevTools.Boards;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.Races;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

public sealed class CompetitionJourneys
{
    private const string StarCup = JourneyCompetitions.StarCup;
    private const string HighRun = JourneyCompetitions.HighRun;
    /// <summary>
    /// Enough for the first place of a cup, as the offline test confirms.
    /// </summary>
    private const int WinningScore = 9000;
    /// <summary>
    /// Kept apart from the prizes, so that a sum such as 25 + 20 shows where the coins come from.
    /// </summary>
    private const int CoinsOfLevel = 20;

    private static readonly DateTimeOffset s_monday = new(2024, 5, 6, 12, 0, 0, TimeSpan.Zero);

    public enum LevelEnd
    {
        Won,
        Lost,
        Left,
        Stuck,
    }

    /// <summary>
    /// Days count from Monday noon, so -0.2 is Monday 07:12, before the cup, and 2.8 is Thursday
    /// 07:12, its last hours. At 3, Thursday noon, the run takes over, and at 5, Saturday noon,
    /// nothing is on. 522 x 7 days are whole weeks, about ten years, so the weekdays stay the same.
    /// </summary>
    [Theory]
    [InlineData(-0.2, null)]
    [InlineData(0, StarCup)]
    [InlineData(2.8, StarCup)]
    [InlineData(3, HighRun)]
    [InlineData(4, HighRun)]
    [InlineData(5, null)]
    [InlineData((522 * 7) + 1, StarCup)]
    [InlineData((522 * 7) + 4, HighRun)]
    public void Each_weekday_has_its_competition_also_ten_years_on(double daysAfterMonday, string? expected)
    {
        using Journey journey = Start(daysAfterMonday);
        journey.WaitForSignIn();
        journey.Run(2);

        // SingleOrDefault gives null when neither runs and throws when both do, so an overlap
        // fails as well.
        Assert.Equal(expected, new[] { StarCup, HighRun }.SingleOrDefault(uid => journey.Competition(uid).IsLaunched));
    }

    /// <summary>
    /// The first row wins in Silver for 500 coins, moves to Golden, wins 600 there and reaches
    /// Fire. The second scores nothing, falls from Golden to Silver with 50 coins, then gets 25 and
    /// stays. The third shows that a win in Fire leads back to Silver.
    /// </summary>
    [Theory]
    [InlineData(League.Silver, WinningScore, 500, League.Golden, 600, League.Fire)]
    [InlineData(League.Golden, 0, 50, League.Silver, 25, League.Silver)]
    [InlineData(League.Fire, WinningScore, 900, League.Silver, 500, League.Golden)]
    public void Each_final_place_is_paid_once_and_decides_the_next_league(
        League league, int score, int coins, League next, int coinsOfNext, League last)
    {
        using Journey journey = Start(daysAfterMonday: 2);
        journey.Player.GameEventStateProxy.SetCurrentLeague(StarCup, league);

        // From Wednesday to a Monday, and on to another.
        PlayCup(journey, score, daysAway: 19, coins, next);
        PlayCup(journey, score, daysAway: 21, coinsOfNext, last);
    }

    /// <summary>Plays a cup until the next one runs.</summary>
    private static void PlayCup(Journey journey, int score, int daysAway, int coins, League next)
    {
        CompetitionGameEvent cup = journey.JoinCompetition(StarCup);
        cup.AddScore(score, append: false);
        cup.Leaderboard.SubmitCurrentScore();
        journey.WaitForStandings(StarCup);

        journey.Restart(away: TimeSpan.FromDays(daysAway));
        journey.WaitUntil(() => journey.Competition(StarCup).Leaderboard.HasFinalStandings, "the final standings have come");
        // Read after the restart and before any claim, so the difference is the payment for the
        // place.
        long before = journey.Coins;

        // A prize place announces itself, and closing its leaderboard claims it.
        journey.ClosePopups();
        // If closing the popups has already claimed the prize, the cup is no longer ended and this
        // is skipped. A place without an announcement is claimed here.
        if (journey.Competition(StarCup).IsEnded)
            journey.Resolve<IGameEventManager>().ClaimRewardsFor(journey.Competition(StarCup));

        journey.Run(1);
        // The claim must outlast a kill, after which the next cup has to begin with the new league
        // and a score of 0.
        journey.Kill();
        journey.Start();
        journey.WaitUntil(() => journey.Competition(StarCup).Status == GameEventStatus.Active, "the next cup runs");

        cup = journey.Competition(StarCup);
        Assert.Equal((before + coins, next, 0), (journey.Coins, cup.CachedLeague, cup.CurrentScore));
    }

    [Fact]
    public void A_result_that_nobody_looked_at_is_paid_before_the_first_level_of_the_next_cup()
    {
        using Journey journey = Start(daysAfterMonday: 2);
        journey.JoinCompetition(StarCup);
        long coins = journey.Coins;
        journey.Restart(away: TimeSpan.FromDays(5));
        journey.WaitUntil(() => journey.Competition(StarCup).Leaderboard.HasFinalStandings, "the final standings have come");
        // Confirms that the result is still unseen, as the level below has to settle it first.
        Assert.True(journey.Competition(StarCup).WaitingToShowResult);

        journey.WinLevels();

        CompetitionGameEvent cup = journey.Competition(StarCup);
        Assert.Equal((GameEventStatus.Active, 1), (cup.Status, cup.QualificationProgress));
        // 25 coins for the old result and 20 for the level. The same win already counts for the
        // new cup, whose progress is 1.
        Assert.Equal(coins + 25 + CoinsOfLevel, journey.Coins);

        // As a video does that doubles the gain.
        cup.AddScore(5, append: true);
        // An appended score enlarges the last gain, so it is not a further step towards the goal.
        Assert.Equal(1, cup.QualificationProgress);
    }

    [Fact]
    public void A_goal_reached_in_the_last_level_before_the_end_is_paid_with_the_result()
    {
        using Journey journey = Start(daysAfterMonday: 2.8);
        journey.WaitUntil(() => journey.Competition(StarCup).Status == GameEventStatus.Active, "the cup runs");
        journey.Competition(StarCup).MarkIntroDone();
        // Two separate gains count as two steps, and the level won below makes the last one. The
        // goal is thus reached shortly before the cup ends.
        journey.Competition(StarCup).AddScore(1, append: false);
        journey.Competition(StarCup).AddScore(1, append: false);
        journey.OpenLevel();
        journey.Win();
        journey.WaitUntil(() => journey.Competition(StarCup).IsReadyToQualify, "the goal is reached");
        (long coins, int lineBreakers) = (journey.Coins, journey.Player.Inventory.GetBoosterAmount("linecrush"));

        // 2.8 + 1 days is past the end at day 3, so the goal's reward and the result fall due
        // together.
        journey.Restart(away: TimeSpan.FromDays(1));
        journey.WaitUntil(() => journey.Competition(StarCup).Leaderboard.HasFinalStandings, "the final standings have come");
        journey.ClosePopups();

        Assert.Equal(lineBreakers + 1, journey.Player.Inventory.GetBoosterAmount("linecrush"));
        Assert.Equal(coins + 25, journey.Coins);
    }

    [Fact]
    public void A_goal_that_was_reached_stays_reached_when_the_next_level_is_lost()
    {
        using Journey journey = Start(daysAfterMonday: 4);
        journey.WaitUntil(() => journey.Competition(HighRun).Status == GameEventStatus.Active, "the run has begun");
        journey.Competition(HighRun).MarkIntroDone();
        journey.Competition(HighRun).AddScore(30, append: false);
        int bombs = journey.Player.Inventory.GetBoosterAmount("bomb");

        journey.LoseLevel();
        // The loss takes the run back to 0, but the goal stays reached. Its bomb is not paid until
        // the competition's button is tapped.
        Assert.Equal((0, bombs), (journey.Competition(HighRun).CurrentScore, journey.Player.Inventory.GetBoosterAmount("bomb")));
        journey.ClosePopups();
        journey.TapCompetitionButton(HighRun);
        journey.Run(1);

        Assert.Equal(bombs + 1, journey.Player.Inventory.GetBoosterAmount("bomb"));
    }

    /// <summary>The player has a run of 30 and a streak of one, and sets off three power-ups.</summary>
    [Theory]
    [InlineData(LevelEnd.Won, 36, 3)]
    [InlineData(LevelEnd.Lost, 0, 1)]
    [InlineData(LevelEnd.Left, 0, 1)]
    [InlineData(LevelEnd.Stuck, 30, 2)]
    public void The_end_of_a_level_decides_the_run_and_the_multiplier(LevelEnd end, int run, int multiplier)
    {
        using Journey journey = Start(daysAfterMonday: 3);
        CompetitionGameEvent highRun = journey.JoinCompetition(HighRun);
        // The first call clears the streak and the second makes it one. The third must leave it
        // alone, because a failed shuffle is not the player's loss.
        highRun.DecrementFailedAttempt(isShuffleFailed: false);
        highRun.IncrementFailedAttempt();
        highRun.DecrementFailedAttempt(isShuffleFailed: true);
        IGameEventMatch3Manager level = GameEventMatch3ManagerFactory.CreateManagerBasedOnEvent(highRun);
        level.Init(StandIn.For<IContext>(StandIn.For<IGameEventManager>(highRun, true)));
        level.Setup(StandIn.For<ILevel>());
        level.ProcessOnFirstMove();
        level.MakeScoresPenalizable();
        level.AddGameEventScore(3);
        // Three power-ups at multiplier 2 add 6 to the run of 30. All 36 are at stake, so the
        // visible score is 0 until the level ends.
        Assert.Equal((0, 36), (highRun.CurrentScore, level.ScoresThatWouldBeLost));

        Action finish = end switch
        {
            LevelEnd.Won => level.ProcessOnLevelWin,
            LevelEnd.Lost => level.ProcessOnLevelLose,
            LevelEnd.Left => level.ProcessOnExit,
            _ => level.ProcessOnShuffleFailed,
        };
        finish();
        // Sets up a next level, in which a single power-up scores exactly the multiplier.
        level.Setup(StandIn.For<ILevel>());
        level.AddGameEventScore(1);

        // A win keeps all 36 and raises the multiplier to 3. A loss or an exit leaves 0 and 1. A
        // failed shuffle gives back the 30 without the 6 of this level and keeps 2.
        Assert.Equal((run, multiplier), (highRun.CurrentScore, level.CollectedScores));
    }

    [Fact]
    public void A_run_at_stake_in_a_level_outlasts_new_tables()
    {
        using Journey journey = Start(daysAfterMonday: 4);
        journey.JoinCompetition(HighRun).AddScore(90, append: false);
        journey.OpenLevel();
        // The first move puts the run at stake. The new tables arrive while the score reads 0, and
        // the win must still bring the run back.
        journey.Swap();
        journey.WaitUntil(() => journey.Competition(HighRun).CurrentScore == 0, "the run is at stake");

        Config.Config.RaiseConfigUpdated(journey.Resolve<IConfig>(), new HashSet<Type> { typeof(GameEventConfig) });
        journey.Win();

        // What the board adds is not fixed, so the run of 90 is just the lower limit.
        Assert.InRange(journey.Competition(HighRun).CurrentScore, 90, int.MaxValue);
    }

    [Fact]
    public void A_submitted_run_keeps_its_row_and_a_worse_one_does_not_replace_it()
    {
        using Journey journey = Start(daysAfterMonday: 4);
        CompetitionGameEvent highRun = journey.JoinCompetition(HighRun);
        foreach (int gain in new[] { 90, 40 })
        {
            highRun.AddScore(gain, append: false);
            highRun.Leaderboard.SubmitCurrentScore();
            journey.WaitForStandings(HighRun);

            // Joining gives 30, so the first round submits 120 and empties the run. The second
            // submits 40, which is less: the row stays at 120 and the run is empty again.
            Assert.Equal((120, 0), (ScoreOf(PlayerItemType.OwnSubmitted), ScoreOf(PlayerItemType.OwnUnsubmitted)));
        }

        // Single also fails when a row is missing or appears twice.
        int ScoreOf(PlayerItemType type) => Rows(highRun).Single(row => row.Type == type).Score;
    }

    [Fact]
    public void The_start_of_a_level_shows_the_submitted_score_and_the_run_with_the_present_avatar()
    {
        const string avatar = "avatar_toad";
        using Journey journey = Start(daysAfterMonday: 4);
        CompetitionGameEvent highRun = journey.JoinCompetition(HighRun);
        highRun.AddScore(90, append: false);
        highRun.Leaderboard.SubmitCurrentScore();
        journey.WaitForStandings(HighRun);
        highRun.AddScore(40, append: false);
        // Changed after the submit, so a row that kept the avatar sent with the score would be
        // found out.
        journey.Resolve<IAccountManager>().Profile.Avatar = avatar;

        journey.ClosePopups();
        journey.Tap("LevelButton");
        journey.WaitForModal(ModalsType.LevelStart);
        journey.Run(1);
        journey.KeepPicture("competition-panel-run");

        // The player has two rows, 120 submitted and 40 in the present run. Order sorts them as
        // text, which puts 120 before 40.
        Assert.Equal(
            ["120", "40"],
            Sight.FindAll<StartLevelEventPanelPlayerView>()
                .Where(static row => row._ownPlayerAvatarBg!.ActiveSelf)
                .Select(static row => row._scoreText.Text)
                .Order());
        Assert.All(
            Rows(highRun).Where(static row => row.Type >= PlayerItemType.OwnSubmitted),
            row => Assert.Equal(avatar, row.AvatarUrl));
    }

    [Fact]
    public void A_score_won_offline_goes_out_when_the_network_is_back()
    {
        using Journey journey = Start(daysAfterMonday: 1);
        CompetitionGameEvent cup = journey.JoinCompetition(StarCup);
        journey.GoOffline();
        cup.AddScore(WinningScore, append: false);
        cup.Leaderboard.SubmitCurrentScore();
        // The leaderboard must keep its 20 rows while there is no network.
        Assert.Equal(20, Rows(cup).Count);

        journey.GoOnline();

        journey.WaitUntil(() => cup.Leaderboard.GetOwnPlace() == 1, "the player leads");
    }

    [Fact]
    public void A_run_submitted_offline_is_not_lost_when_the_network_returns_during_a_level()
    {
        using Journey journey = Start(daysAfterMonday: 4);
        CompetitionGameEvent highRun = journey.JoinCompetition(HighRun);
        journey.GoOffline();
        highRun.AddScore(90, append: false);
        highRun.Leaderboard.SubmitCurrentScore();
        // Sets the run aside as a level does, so that the delayed submit happens while one is
        // being played.
        highRun.CachePenalizablePart();

        journey.GoOnline();
        journey.WaitUntil(() => !highRun.Leaderboard.ShouldSyncScore, "the submit has been made up for");
        highRun.RestorePenalizablePart();

        // The 120 points have gone out, and restoring the run must not bring them back for a
        // second submit.
        Assert.Equal((120, 0), (highRun.Leaderboard.GetSubmittedScore(), highRun.CurrentScore));
    }

    [Fact]
    public void The_claim_of_a_won_competition_ends_although_nothing_plays_the_reveal()
    {
        using Journey journey = Start(daysAfterMonday: 2);
        CompetitionGameEvent cup = journey.JoinCompetition(StarCup);
        cup.AddScore(WinningScore, append: false);
        cup.Leaderboard.SubmitCurrentScore();
        journey.WaitForStandings(StarCup);
        journey.Restart(away: TimeSpan.FromDays(1));
        journey.WaitUntil(() => journey.Competition(StarCup).Leaderboard.HasFinalStandings, "the final standings have come");
        // Listens after the restart, on the dispatcher of the present start, and before closing
        // the popups, which makes the claim.
        var messages = new MessageLog();
        var dispatcher = journey.Resolve<IEventDispatcher>();
        dispatcher.AddListener<GameEventPassportHudRevealAnimationTriggerEvent>(messages.Add);
        dispatcher.AddListener<OnClaimDone>(messages.Add);

        journey.ClosePopups();

        // The claim must report its end right after asking for the reveal, although no listener
        // here plays it.
        Assert.Equal([typeof(GameEventPassportHudRevealAnimationTriggerEvent), typeof(OnClaimDone)], messages.Types);
    }

    /// <summary>A win brings 16 power-ups, and every third attempt is lost, so that the multipliers 1 and 2 take turns.</summary>
    [Theory]
    [InlineData(10, true)]
    [InlineData(2, false)]
    public void Ten_wins_a_day_reach_a_prize_and_two_do_not(int winsPerDay, bool isWon)
    {
        using Journey journey = Start(daysAfterMonday: 2.8);
        CompetitionGameEvent cup = journey.JoinCompetition(StarCup);

        // 16 power-ups at an average multiplier of 1.5 make 24 points a win. Over the cup's three
        // days, ten wins a day give 720 points and two give 144.
        Assert.Equal(isWon, cup.Leaderboard.CanGetToWinningPlace(cup.Duration * winsPerDay * 24));
    }

    /// <summary>
    /// Fractions are allowed, so a test can begin hours before a competition starts or ends.
    /// </summary>
    private static Journey Start(double daysAfterMonday) => new(new JourneyStart
    {
        LevelsWon = JourneyCompetitions.LevelsForCompetitions,
        Date = s_monday.AddDays(daysAfterMonday),
    });

    /// <summary>
    /// Leaves out entries of other kinds. The standings must have been loaded, as a missing list is
    /// not handled.
    /// </summary>
    private static List<PlayerEventLeaderboardItem> Rows(CompetitionGameEvent competition) =>
        [.. competition.CachedOpponents!.OfType<PlayerEventLeaderboardItem>()];

    private sealed class MessageLog
    {
        public List<Type> Types { get; } = [];

        /// <summary>
        /// Taking an object lets one method serve listeners of different message types, and the
        /// list keeps the order of arrival.
        /// </summary>
        public void Add(object message) => Types.Add(message.GetType());
    }
}
