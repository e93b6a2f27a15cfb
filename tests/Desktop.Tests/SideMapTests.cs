/*
 * Plays rounds of an event on its side map and follows the player through win, loss, exit, refill
 * and the end of the event. OpenMap starts an IslandEvent and shows the map, StartRound goes from
 * there into a level, and Move with End finishes it, so the helpers are called in that order.
 * Levels aren't played out: End raises the messages that a finished level would send. Most tests
 * close with AssertNoErrors, which lets through only complaints about missing pictures.
 */
using Engine.Scene;
using Engine.Ui;
using Tilewind.App.Messages;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Levels;
using Tilewind.Levels.Ending;
using Tilewind.Levels.SideMap;
using Tilewind.Levels.Starting;
using Tilewind.Levels.Success;
using Tilewind.Meta.Lives;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

/// <summary>The map of an event, its rounds, and the way back.</summary>
public sealed class SideMapTests
{
    /// <summary>
    /// An error passes when it contains one of these fragments, so keep them narrow, or real errors
    /// pass too.
    /// </summary>
    private static readonly string[] s_missingPictures =
        ["Resource pack for event isles", "ScreenBackgroundImage"];

    [Fact]
    public void A_won_round_leads_to_the_next_one_and_nothing_else_moves_on()
    {
        using GameRun game = new();
        // Two levels make two rounds: round 0 plays level2 and round 1 plays level3.
        IslandEvent islands = OpenMap(game, multiplier: 1, "level2", "level3");
        ILocationManager main = game.Resolve<ILocationManager>();
        ILivesManager lives = game.Resolve<ILivesManager>();
        int livesBefore = lives.NumberOfLives;

        StartRound(game);
        SideMapEventLevelController level = game.Find<SideMapEventLevelController>();
        Assert.Equal("level2", game.Resolve<IPlayerManager>().CurrentLevel!.LevelUid);
        Assert.Equal("Leagues won", level.EventTitle.Text);
        Assert.False(level.LevelTitle.SceneObject.ActiveSelf);
        Move(game);
        End(game, LevelOutcome.Win);
        Assert.True(game.Stage.StepUntil(() => Shown<LevelSuccessBaseViewPresenter>(game) is not null, 1200));
        // The event moves on by one round, while the lives and the stage of level2 on the main map
        // stay as they were.
        Assert.Equal((1, livesBefore, 0), (islands.CurrentRound, lives.NumberOfLives, main.GetLevelStage("level2")));

        // The success view is visible before it can be left, so it gets time before the tap on its
        // background.
        game.Stage.Run(8);
        game.Stage.Tap(Shown<LevelSuccessBaseViewPresenter>(game)!._backgroundButton);
        Assert.True(game.WaitForScreen(ScreenType.SideMapScreen));
        game.Stage.Run(1);
        // The label counts from one, so CurrentRound 1 reads as Round 2.
        Assert.Equal("Round 2", Sight.Named("RoundButton").Single().SceneObject.GetInChildren<UiText>()!.Text);
        StartRound(game);
        Assert.Equal("level3", game.Resolve<IPlayerManager>().CurrentLevel!.LevelUid);
        AssertNoErrors(game);
    }

    /// <summary>
    /// Both cases lose the round in the same way. The status alone decides whether the player
    /// returns to the side map or to the main one.
    /// </summary>
    [Theory]
    [InlineData(GameEventStatus.Active, ScreenType.SideMapScreen)]
    [InlineData(GameEventStatus.Ended, ScreenType.EpisodeScreen)]
    public void A_lost_round_is_offered_again_while_the_event_runs(GameEventStatus status, ScreenType expected)
    {
        using GameRun game = new();
        IslandEvent islands = OpenMap(game, multiplier: 1, "level2");
        int lives = game.Resolve<ILivesManager>().NumberOfLives;
        StartRound(game);
        Move(game);
        // Set before the level ends, so the ending already sees the new status.
        islands.SetStatus(status);
        End(game, LevelOutcome.OutOfMoves);
        // The round stays at 0, one life is gone, and the loss streak stands at 1.
        Assert.Equal(
            (0, lives - 1, 1),
            (islands.CurrentRound, game.Resolve<ILivesManager>().NumberOfLives, game.Resolve<ILivesManager>().LossStreak));
        if (status == GameEventStatus.Active)
        {
            // A running event offers the round again in a start window. It has to be closed before
            // the map can be reached.
            StartLevelViewPresenter retry = WaitForStartModal(game);
            Assert.True(retry._goalsHolder.ActiveSelf);
            game.Stage.Tap(retry._eventPanels._bottomCloseButton);
        }

        Assert.True(game.WaitForScreen(expected));
        AssertNoErrors(game);
    }

    /// <summary>Every won level counts there, with the wins in a row; one win is one win.</summary>
    [Fact]
    public void The_levels_after_the_last_one_score_by_themselves()
    {
        using GameRun game = new();
        // There is only one level here, and a multiplier of 2 turns its one win into a score of 2.
        // WinsInARow stays 1, as the multiplier must not count as further wins.
        IslandEvent islands = OpenMap(game, multiplier: 2, "level2");
        StartRound(game);
        Move(game);
        End(game, LevelOutcome.Win);
        Assert.Equal((2, 1), (islands.CurrentScore, islands.WinsInARow));
    }

    [Fact]
    public void Of_two_events_of_a_kind_the_one_entered_counts_the_win()
    {
        using GameRun game = new();
        IslandEvent first = OpenMap(game, multiplier: 1, "level2");
        // Both events offer the same level, so the uid can't tell them apart. Only the call of
        // Enter makes the second one current.
        var second = IslandEvent.Start(game, multiplier: 1, "level2");
        second.Enter();
        StartRound(game);
        Move(game);
        End(game, LevelOutcome.Win);
        // The first event was opened before and is still running, yet its round must not move.
        Assert.Equal((0, 1), (first.CurrentRound, second.CurrentRound));
    }

    [Fact]
    public void The_map_is_left_by_its_button_and_when_the_event_ends()
    {
        using GameRun game = new();
        IslandEvent islands = OpenMap(game, multiplier: 1, "level2");
        // Either name will do, but Single demands that exactly one such control is there.
        game.Stage.Tap(Sight.Controls().Single(static control => control.Name is "HomeTab" or "BackTab"));
        Assert.True(game.WaitForMap());

        // With time left the map must stay open, which is checked first. Only then does TimeLeft
        // drop to zero, so the return has no other cause.
        islands.TimeLeft = TimeSpan.FromSeconds(20);
        game.Resolve<IScreensBuilder>().ShowScreen(ScreenType.SideMapScreen, onScreenChange: null);
        Assert.True(game.WaitForScreen(ScreenType.SideMapScreen));
        game.Stage.Run(1);
        Assert.Equal(ScreenType.SideMapScreen, game.Screens.GetCurrentScreenType());
        islands.TimeLeft = TimeSpan.Zero;
        // The map has no tap to react to here, so it needs time to notice the end by itself.
        game.Stage.Run(20);
        Assert.True(game.WaitForMap());
        AssertNoErrors(game);
    }

    [Fact]
    public void The_menu_of_a_round_leads_back_to_its_map()
    {
        using GameRun game = new();
        OpenMap(game, multiplier: 1, "level2");
        StartRound(game);
        game.Stage.Tap(game.Find<SideMapEventLevelController>().MenuButton);
        game.Stage.Run(1);
        game.Stage.Tap(game.Find<LevelExitMenuController>()._endGameButton);
        Assert.True(game.WaitForScreen(ScreenType.SideMapScreen));
        game.Stage.Run(1);
        // A second start shows that the map still works after a round was given up.
        StartRound(game);
        AssertNoErrors(game);
    }

    [Fact]
    public void Who_has_no_life_gets_the_round_after_a_refill()
    {
        using GameRun game = new();
        OpenMap(game, multiplier: 1, "level2");
        ILivesManager lives = game.Resolve<ILivesManager>();
        // Spends down to zero, whatever number the player began with.
        while (lives.NumberOfLives > 0)
            lives.SpendLife(hidden: true);

        // StartRound isn't used, because it waits for the start window, and without lives another
        // window comes first.
        game.Stage.Tap(Sight.Controls().Single(static control => control.Name == "RoundButton"));
        Assert.True(game.Stage.StepUntil(() => Shown<NoMoreLivesViewPresenter>(game) is not null));
        game.Stage.Run(1);
        game.Stage.Tap(Shown<NoMoreLivesViewPresenter>(game)!._buyButton);
        // After the refill the player gets the round first asked for, with no second tap on the
        // map.
        Assert.Equal("Round 1", WaitForStartModal(game)._levelTitle.Text!.Text);
        var services = new SceneObject("Services").Add<RootServices>();
        // While the start window is open, the action that continues with a level must decline.
        Assert.False(new ContinueLevelFlowAction().CanBeExecuted(services.Found!, parameters: null));
        AssertNoErrors(game);
    }

    /// <summary>An event that goes on there, or words.</summary>
    private static IslandEvent OpenMap(GameRun game, int multiplier, params string[] levels)
    {
        // The event is started only in a running game and before the screen is shown, since the
        // side map needs an event to display.
        Assert.True(game.WaitForMap());
        var islands = IslandEvent.Start(game, multiplier, levels);
        game.Resolve<IScreensBuilder>().ShowScreen(ScreenType.SideMapScreen, onScreenChange: null);
        Assert.True(game.WaitForScreen(ScreenType.SideMapScreen), string.Join("\n", game.Stage.Errors));
        game.Stage.Run(1);
        return islands;
    }

    /// <summary>
    /// Expects the side map on screen and at least one life, and returns inside the level. The
    /// pause at the end lets the level get going before the test acts.
    /// </summary>
    private static void StartRound(GameRun game)
    {
        game.Stage.Tap(Sight.Controls().Single(static control => control.Name == "RoundButton"));
        game.Stage.Tap(WaitForStartModal(game)._playButton);
        Assert.True(game.WaitForScreen(ScreenType.SideMapLevelScreen), string.Join("\n", game.Stage.Errors));
        game.Stage.Run(3);
    }

    /// <summary>
    /// The window is looked up again after the pause, so the caller gets the view that is shown
    /// now. It would be null if the window had closed meanwhile.
    /// </summary>
    private static StartLevelViewPresenter WaitForStartModal(GameRun game)
    {
        Assert.True(game.Stage.StepUntil(() => Shown<StartLevelViewPresenter>(game) is not null));
        game.Stage.Run(1);
        return Shown<StartLevelViewPresenter>(game)!;
    }

    /// <summary>
    /// Leaves one move and gives the board two frames to take it in. It makes no swap.
    /// </summary>
    private static void Move(GameRun game)
    {
        game.Find<GameController>().DebugSetOneMoveLeft();
        game.Stage.Step(2);
    }

    /// <summary>
    /// The prediction goes first and the end second, both with the same outcome, so listeners find
    /// the result known when the level ends. Nothing depends on what is on the board.
    /// </summary>
    private static void End(GameRun game, LevelOutcome outcome)
    {
        IEventDispatcher messages = game.Resolve<IEventDispatcher>();
        LevelResultPredicted predicted = new();
        predicted.Set(outcome);
        messages.TriggerEvent(predicted);
        messages.TriggerEvent(new LevelEndedEvent { LevelOutcome = outcome });
    }

    private static SideMapViewPresenter ViewOf(GameRun game) =>
        (SideMapViewPresenter)((SideMapController)game.Screens.GetCurrentController()!).GetView!;

    /// <summary>
    /// Gives null in three cases: no modal is active, the active one has a view of another type, or
    /// its view isn't visible. That makes it fit for use as a wait condition.
    /// </summary>
    private static T? Shown<T>(GameRun game)
        where T : ModalsViewPresenter =>
        game.Resolve<IModalsManager>().CurrentActiveModal?.GetView as T is { } view && view.IsVisible() ? view : null;

    /// <summary>The event of these tests brings no pictures. The game says so and goes on.</summary>
    private static void AssertNoErrors(GameRun game) => Assert.DoesNotContain(game.Stage.Errors, static error =>
        !s_missingPictures.Any(missing => error.Contains(missing, StringComparison.Ordinal)));
}
