/*
 * Drives the controls in and around a level as a player would: boosters, the back key, help
 * panels, start and retry modals, and the skipping of the finale. Each test starts its own journey
 * with a chosen number of won levels, which decides the next level and the unlocked boosters.
 * Taps, drags and keys go through the journey, and the results are read from the board, the modals
 * or the views on screen. Short runs between steps let animations finish before the next input or
 * check.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Testing;
using Tilewind.DevTools.Bots;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Goals;
using Tilewind.Levels.Help;
using Tilewind.Levels.Starting;
using Tilewind.Levels.Success;
using Tilewind.Match3.Evaluation;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

public class LevelControlJourneys
{
    /// <summary>
    /// With 11 levels won the journey plays level 12, so a win shows as level 13 unlocked. The
    /// goals are removed while the out-of-moves modal is open, leaving only the purchase to trigger
    /// the ending.
    /// </summary>
    [Fact]
    public void A_booster_that_comes_with_bought_moves_can_win_the_level()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        journey.OpenLevel();
        GameController board = journey.WaitForBoard();
        journey.Lose();
        journey.WaitForModal(ModalsType.LevelOutOfMoves);
        journey.KeepPicture("out-of-moves");
        Assert.True(journey.Sees("OOM_LIFE_AT_STAKE"));

        // The goals are complete by the time the booster has landed.
        board.GoalsSystem.RemoveRemainingGoalsExceptScore();
        journey.Tap("ActionButton");
        journey.WaitUntil(() => board.IsBonusTime, "the ending plays");
        journey.KeepPicture("bonus-title");
        journey.WaitFor<LevelSuccessBaseViewPresenter>();
        journey.LeaveLevel();

        Assert.Equal("level13", journey.Resolve<ILocationManager>().MainProgressionLocation.GetLastUnlockedLevel());
    }

    /// <summary>
    /// The booster's position is taken while the start modal is still open. The second tap then
    /// goes to that bare point, whatever lies there after Play has been pressed.
    /// </summary>
    [Fact]
    public void A_booster_touched_right_after_the_play_button_opens_no_offer_over_the_level()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 30 });
        journey.ClosePopups();
        journey.Tap("LevelButton");
        journey.WaitForModal(ModalsType.LevelStart);
        journey.Run(1);
        Vector2 booster = TestStage.MiddleOf(Sight.FindAll<BoosterView>().First()._actionButton.Transform);

        journey.Tap("StartLevelModal/Play");
        journey.TapAt(booster);
        journey.WaitForBoard();
        journey.Run(1);

        Assert.Null(journey.Modals.CurrentActiveModal);
    }

    /// <summary>
    /// One press puts the booster away, the second opens the menu and the third closes it. Each
    /// must do only its own step.
    /// </summary>
    [Fact]
    public void The_back_key_puts_the_last_booster_away_and_then_opens_and_closes_the_menu()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 30 });
        journey.OpenLevel();
        journey.Tap("BoosterItem-horizontal");
        journey.Tap("BoosterItem-shovel");
        // Single throws unless exactly one button is pressed, so this also proves that choosing
        // the shovel released the first booster.
        BoostButton shovel = Sight.FindAll<BoostButton>().Single(static button => button.Pressed);

        Assert.Equal((false, false), PressBack());
        Assert.Equal((false, true), PressBack());
        Assert.Equal((false, false), PressBack());

        (bool IsArmed, bool IsMenuOpen) PressBack()
        {
            journey.Press(Key.Escape);
            journey.Run(0.6);
            // Both states are returned together, so a press that disarms and opens the menu at
            // once would fail.
            return (shovel.Pressed, journey.Sees("LEVEL_MENU_TITLE"));
        }
    }

    /// <summary>
    /// The save starts without boosters, so tapping the shovel brings up an offer instead of arming
    /// it.
    /// </summary>
    [Fact]
    public void The_modals_around_a_lost_level_say_what_happened_and_leave_with_their_screen()
    {
        using var journey = new Journey(
            new JourneyStart { LevelsWon = 11, Save = static player => player.Inventory!.Boosters!.Clear() });
        ShowStartModal(journey, "level12");
        journey.Tap("START_LEVEL_AD_REWARD_BUTTON_TITLE");
        journey.WaitUntil(static () => Sight.Find<GameController>() is not null, "the level is behind the cover");
        // The board already exists behind the cover, and by then the start modal must be gone.
        Assert.Null(Sight.Find<StartLevelViewPresenter>());

        journey.WaitForBoard();
        journey.Tap("BoosterItem-shovel");
        journey.KeepPicture("booster-offer");
        // The offer has to close before the level is lost, or it would still lie over the board.
        journey.Press(Key.Escape);
        journey.Run(0.5);
        journey.Lose();
        journey.WaitForModal(ModalsType.LevelOutOfMoves);
        journey.Run(1);
        journey.Tap("OutOfMovesPanel/CloseButton");
        journey.WaitFor("START_LEVEL_GOALS");
        journey.KeepPicture("retry");
    }

    /// <summary>
    /// Four won levels lead to level 5, one short of the booster's level 6. The tip may sit at most
    /// 60 units to either side of the booster's middle.
    /// </summary>
    [Fact]
    public void A_locked_booster_names_its_level_above_itself()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 4 });
        ShowStartModal(journey, "level5");
        BoosterView booster = Sight.FindAll<BoosterView>().First();

        journey.Tap(booster._actionButton);
        journey.WaitFor("Opens at level 6");

        float tipX = TestStage.MiddleOf(Sight.Named("Opens at level 6").First()).X;
        Assert.Equal(TestStage.MiddleOf(booster.Transform).X, tipX, tolerance: 60f);
        journey.KeepPicture("locked-booster");
    }

    /// <summary>
    /// The move closes the explanation while the finger is still down. If the late release left
    /// something behind, the next tap would be swallowed and the second check would fail.
    /// </summary>
    [Fact]
    public void The_first_tap_after_a_move_that_closed_an_explanation_explains_again()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 44 });
        journey.OpenLevel();
        GameController board = journey.WaitForBoard();
        TileMechanicHelpPanel explanation = journey.Game.Find<TileMechanicHelpPanel>();
        TapCharge();
        Assert.True(explanation.IsShowing);

        // The finger lifts when the move has locked the board.
        PossibleMove move =
            UsefulMovesPicker.GetBestPossibleMove(board.Grid!, board.GoalsSystem, board, selectRandomMove: true);
        Vector2 from = PlayerBot.OnScreen(board, move.FirstCell.Coords);
        // Lerp does not clamp, so 1.2 carries the drag a fifth of the distance past the second
        // cell's middle. Twenty frames keep the finger down long enough for the move to begin
        // first.
        journey.Stage.Drag(from, Vector2.Lerp(from, PlayerBot.OnScreen(board, move.SecondCell.Coords), 1.2f), frames: 20);
        journey.Run(0.5);
        journey.WaitForBoard();
        Assert.False(explanation.IsShowing);

        TapCharge();
        Assert.True(explanation.IsShowing);

        // Searches for the charge each time, because the move between the two calls can shift or
        // remove tiles.
        void TapCharge()
        {
            Cell charge = board.Grid!.Cells.First(static cell => cell.IsAnyOf(CellState.Tnt));
            journey.TapAt(PlayerBot.OnScreen(board, charge.Coords));
            journey.Run(1);
        }
    }

    /// <summary>
    /// Without goals left, one swap starts the finale. Ten drags across the middle, about 1.5
    /// seconds of play, must not end it; only the hint may.
    /// </summary>
    [Fact]
    public void Only_a_tap_on_the_hint_skips_the_finale_and_no_goal_shows_a_number_then()
    {
        using var journey = new Journey();
        journey.OpenLevel();
        GameController board = journey.WaitForBoard();
        board.GoalsSystem.RemoveRemainingGoalsExceptScore();
        journey.Swap();
        Vector2 middle = GameScreen.Size / 2;
        for (int i = 0; i < 10; i++)
        {
            journey.Stage.Drag(middle, middle + new Vector2(110, 0));
            journey.Run(0.15);
        }

        journey.WaitFor("LEVEL_TAP_TO_SKIP");
        Assert.All(Sight.FindAll<GoalResourceItem>(), static goal => Assert.Equal("", goal._amount.Text));
        Assert.False(board.IsLevelEnded);

        journey.Tap("LEVEL_TAP_TO_SKIP");
        // The one-second limit tells a skip from a finale that simply runs out.
        journey.WaitUntil(() => board.IsLevelEnded, "the finale is skipped", seconds: 1);
    }

    /// <summary>
    /// Opens the start modal for a given level directly instead of through the map button. It
    /// returns after checking that every booster has its picture and giving the modal half a second
    /// to settle.
    /// </summary>
    private static void ShowStartModal(Journey journey, string levelUid)
    {
        journey.ClosePopups();
        var start = journey.Resolve<IModalsBuilder>().CreateModalView<StartLevelController>(ModalsType.LevelStart)!;
        start.SetupAsStartLevel(levelUid);
        start.ShowModal();
        journey.WaitFor<StartLevelViewPresenter>();
        Assert.All(Sight.FindAll<BoosterView>(), static booster => Assert.NotNull(booster._boosterImage.Sprite));
        journey.Run(0.5);
    }
}
