/*
 * Checks what the end of an attempt changes: lives, streaks, stage, coins, boosters and the
 * analytics events. Every test starts its own GameRun and opens the level through OpenLevel. Move
 * makes the attempt count, and the end comes either from End, which sends the messages, or from
 * taps in the exit menu. Lives and coins are compared with their values before the end. Whatever
 * should apply to the attempt, such as an equipped booster, endless lives or an event listener,
 * has to be in place before the level opens.
 */
using FBConfig;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels;
using Tilewind.Levels.Ending;
using Tilewind.Levels.Play;
using Tilewind.Levels.Play.MainMap;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Simulation;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

public class LevelEndTests
{
    private const string LevelUid = "level1";
    private const string BoosterUid = "bomb";
    /// <summary>
    /// Not 0, so that the three results differ: a win makes it 2, a loss makes it 0, and an end
    /// that does not count leaves it at 1.
    /// </summary>
    private const int WinStreakBefore = 1;

    /// <summary>
    /// Holds both a win and a loss, so whatever came first is followed by an end that would book
    /// something else.
    /// </summary>
    private static readonly LevelOutcome[] s_lateEnds = [LevelOutcome.Lose, LevelOutcome.Win, LevelOutcome.Exit];
    private static readonly Booking s_nothing = new(WinStreak: WinStreakBefore);
    /// <summary>
    /// Attempts stays 0 although the level was played, because the test looks it up at the new
    /// stage 1, which has no attempts yet.
    /// </summary>
    private static readonly Booking s_win = new(WinStreak: WinStreakBefore + 1, Stage: 1, Coins: 10);
    /// <summary>
    /// WinStreak is left at its default of 0, which means that the streak of 1 has been broken.
    /// </summary>
    private static readonly Booking s_loss = new(LivesChange: -1, LossStreak: 1, Attempts: 1);

    /// <summary>
    /// The flag tells whether moves are made before the end. A win books the same with and without
    /// them. A failed shuffle after moves gives back both the life and the booster, as does leaving
    /// without a move, where no life was taken.
    /// </summary>
    public static TheoryData<LevelOutcome, bool, Booking> Endings => new()
    {
        { LevelOutcome.Win, true, s_win },
        { LevelOutcome.Win, false, s_win },
        { LevelOutcome.OutOfMoves, true, s_loss },
        { LevelOutcome.Lose, true, s_loss },
        { LevelOutcome.Exit, true, s_loss },
        { LevelOutcome.ShuffleFailed, true, s_nothing with { IsBoosterBack = true } },
        { LevelOutcome.ExitWithoutPlaying, false, s_nothing with { IsBoosterBack = true } },
    };

    [Theory]
    [MemberData(nameof(Endings))]
    public void Every_end_counts_once_whatever_comes_after_it(LevelOutcome outcome, bool isMoved, Booking expected)
    {
        using GameRun game = new();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        ILivesManager lives = game.Resolve<ILivesManager>();
        IPlayer player = game.Resolve<IPlayerManager>().Player!;
        int livesBefore = lives.NumberOfLives;
        long coinsBefore = Coins(game);
        // Raises the streak of the new player to WinStreakBefore, on which the expected values are
        // built.
        player.IncCurrentWinStreak();
        player.Inventory.AddBooster(BoosterUid, 1);
        player.Inventory.EquipAutoBooster(BoosterUid);
        LevelState state = OpenLevel(game);
        Assert.True(game.Stage.StepUntil(static () => Sight.Find<GameController>() is { IsInputLocked: false }, maxFrames: 1800));
        // Opening the level does not use up the equipped booster, so if it is missing later, the
        // moves or the end took it.
        Assert.True(player.Inventory.HasBooster(BoosterUid));
        IEventDispatcher messages = game.Resolve<IEventDispatcher>();
        if (isMoved)
        {
            Move(game);
            Move(game);
            // The life goes when play begins, not at the end, and two moves cost one life. A win
            // or a failed shuffle therefore has to return it to reach a change of 0.
            Assert.Equal(livesBefore - 1, lives.NumberOfLives);
        }

        End(messages, outcome);
        // Three more ends arrive after the real one. None may change lives, streaks, coins or the
        // remembered outcome.
        foreach (LevelOutcome late in s_lateEnds)
            End(messages, late);

        // The attempts are read at the stage that holds after the end: index 0 after a loss, index
        // 1 after a win. A missing list counts as 0.
        var booked = new Booking(
            lives.NumberOfLives - livesBefore,
            player.WinStreak,
            lives.LossStreak,
            state.Stage,
            state.NumTimesPlayed?[state.Stage] ?? 0,
            Coins: Coins(game) - coinsBefore,
            IsBoosterBack: player.Inventory.HasBooster(BoosterUid));
        Assert.Equal(expected, booked);
        // The remembered outcome is the first one, although Exit was the last to be sent.
        Assert.Equal(outcome, PlayerProfileLocal.GetLastLevelPlayedData().LevelOutcome);
        game.Stage.Run(3);
        Assert.Empty(game.Stage.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_menu_leaves_the_level_and_warns_who_loses_a_life(bool isMoved)
    {
        using GameRun game = new();
        LevelState state = OpenLevel(game);
        ILivesManager lives = game.Resolve<ILivesManager>();
        int livesBefore = lives.NumberOfLives;
        LevelController level = game.Find<LevelController>();
        LevelExitMenuController menu = game.Find<LevelExitMenuController>();
        if (isMoved)
            Move(game);

        // The first visit to the menu is closed again and must leave the level running. The second
        // one ends it.
        game.Stage.Tap(level.MenuButton);
        game.Stage.Run(1);
        game.Stage.Tap(menu._exitMenuCloseButtons[1]);
        game.Stage.Run(1);
        Assert.False(menu._exitMenuHolder.ActiveSelf);

        game.Stage.Tap(level.MenuButton);
        game.Stage.Run(1);
        game.Stage.Tap(menu._endGameButton);
        game.Stage.Run(1);
        // The warning shows when a move has put a life at stake. Without a move the end button
        // leaves the level directly, with no okay to tap.
        Assert.Equal(isMoved, menu._loseLifeMenuHolder.ActiveInHierarchy);
        if (isMoved)
        {
            // The menu shows the count from before the level, although the move has already been
            // made. It drops by one once the loss is accepted.
            Assert.Equal($"{livesBefore}", menu._livesCount.Text);
            game.Stage.Tap(menu._okayButton);
            game.Stage.Run(1);
            Assert.Equal($"{livesBefore - 1}", menu._livesCount.Text);
        }

        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        Assert.Equal(isMoved ? livesBefore - 1 : livesBefore, lives.NumberOfLives);
        // The level is not won, so its stage is still 0 and the attempt is counted there.
        Assert.Equal(isMoved ? 1 : 0, state.NumTimesPlayed![0]);
        Assert.Empty(game.Stage.Errors);
    }

    [Fact]
    public void A_level_begun_with_endless_lives_costs_none_after_they_have_ended()
    {
        using GameRun game = new();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        IPlayer player = game.Resolve<IPlayerManager>().Player!;
        // Set before the level opens, because the attempt has to begin under endless lives. They
        // end one minute after the present time of the stage.
        player.InfiniteLivesEndTimestamp = game.Stage.Clock.GetUtcNow().AddMinutes(1).ToUnixTimeSeconds();
        OpenLevel(game);
        ILivesManager lives = game.Resolve<ILivesManager>();
        int livesBefore = lives.NumberOfLives;
        LevelExitMenuController menu = game.Find<LevelExitMenuController>();
        Move(game);
        game.Stage.Tap(game.Find<LevelController>().MenuButton);
        game.Stage.Run(1);
        game.Stage.Tap(menu._endGameButton);
        game.Stage.Run(1);
        Assert.True(menu._losePanelInfiniteState.ActiveInHierarchy);

        // Takes the clock past the end of the endless lives while the menu is open. The panel must
        // not change to the one that warns of a lost life, and okay must cost nothing.
        game.Stage.Clock.Advance(TimeSpan.FromMinutes(1));
        game.Stage.Run(1);

        Assert.False(lives.IsInfiniteLivesActive);
        Assert.False(menu._losePanelDefaultState.ActiveInHierarchy);
        game.Stage.Tap(menu._okayButton);
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        Assert.Equal(livesBefore, lives.NumberOfLives);
        Assert.Empty(game.Stage.Errors);
    }

    [Fact]
    public void An_attempt_is_reported_with_what_happened_in_it()
    {
        using GameRun game = new();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        EventLog log = new();
        // Log and listener are added before the level opens. Otherwise the start event would be
        // missed, and log.Level, from which the reporter comes, would not be set.
        Analytics.AddService(log);
        game.Resolve<IEventDispatcher>().AddListener<LevelContextInitialized>(log.OnLevel);
        OpenLevel(game);
        ILevelAnalyticsReporter reporter = log.Level!.Resolve<ILevelAnalyticsReporter>();
        // Two uses have to add up to a count of 2 under one name, while the two stuck reports
        // further down must become a single event.
        reporter.BoostUsed("shovel");
        reporter.BoostUsed("shovel");
        reporter.RegisterWastedMove();
        reporter.ReportStuckEvent(null, "slow");
        reporter.ReportStuckEvent(null, "slow");
        Move(game);
        End(game.Resolve<IEventDispatcher>(), LevelOutcome.OutOfMoves);

        // Intersect keeps the order of first appearance and drops repeats, so this checks the
        // order and that no lost streak is reported. Repeats are invisible to it, hence the
        // separate count of level_stuck.
        Assert.Equal(["start_level", "level_stuck", "level"], log.Events.Select(static found => found.EventName).Intersect(
            ["start_level", "level_stuck", "level", "lost_level_streak"]));
        Assert.Single(log.Events, static found => found.EventName == "level_stuck");
        IReadOnlyDictionary<string, object?> start = log.Find("start_level");
        Assert.Equal((LevelUid, 1, 1, "{}"),
            (start["level_uid"], start["difficulty"], start["number_times_played"], start["event_score_multiplier"]));
        Assert.DoesNotContain("race_event_score", start);
        IReadOnlyDictionary<string, object?> end = log.Find("level");
        // The 2 boosters and 1 wasted move are those reported above. After the loss the streak is
        // given as -1, not 0.
        Assert.Equal((0, 2, 1, -1, 0), (
            end["level_outcome"], end["count_boosters_used"], end["wasted_moves"], end["winstreak"], end["overall_progress"]));
        Assert.Equal(new Dictionary<string, int> { ["shovel"] = 2 }, end["in_game_boosters_used"]);
        Assert.NotEqual("None", end["loss_reason"]);
    }

    private static long Coins(GameRun game) => game.Resolve<IWalletManager>().Balance.GetCurrencyDelta("regular");

    /// <summary>
    /// Waits for the map and shows the level screen directly, without the modal that comes before a
    /// level. The state returned is the one handed to the load command, so callers can read stage
    /// and attempts from it after the end.
    /// </summary>
    private static LevelState OpenLevel(GameRun game)
    {
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        LevelState state = game.Resolve<ILocationManager>().MainProgressionLocation.GetLevelState(LevelUid)!;
        ProgressionLevelConfig row = game.Resolve<IConfig>().Get<ProgressionLevelConfig>()![LevelUid];
        var load = new LoadLevelAsyncCommand(new LevelRemoteData(row, state, isSideMapLevel: false));
        game.Resolve<IScreensBuilder>().ShowScreen(ScreenType.LevelScreen, load, ScreenType.None);
        Assert.True(game.WaitForScreen(ScreenType.LevelScreen));
        game.Stage.Run(3);
        return state;
    }

    /// <summary>Uses moves up, as playing does.</summary>
    private static void Move(GameRun game)
    {
        // No cells are swapped: the drop in the moves left is what makes the attempt count. The
        // two frames let the game take notice of it.
        game.Find<GameController>().DebugSetOneMoveLeft();
        game.Stage.Step(2);
    }

    private static void End(IEventDispatcher messages, LevelOutcome outcome)
    {
        // A win is announced as predicted before it is ended. The other outcomes go straight to
        // the end message.
        if (outcome == LevelOutcome.Win)
        {
            LevelResultPredicted predicted = new();
            predicted.Set(outcome);
            messages.TriggerEvent(predicted);
        }

        messages.TriggerEvent(new LevelEndedEvent { LevelOutcome = outcome });
    }

    /// <summary>The expected changes after an attempt.</summary>
    public sealed record Booking(
        int LivesChange = 0,
        int WinStreak = 0,
        int LossStreak = 0,
        int Stage = 0,
        int Attempts = 0,
        long Coins = 0,
        bool IsBoosterBack = false);
}
