/*
 * Plays attempts from the first swap to the map or the success screen, by way of the modals a
 * player would meet. PlayedLevel opens the level, swaps, taps and waits, and its Record sums up
 * the player in one line that ends with the last outcome. In that line the first number falls when
 * a life is lost and the second when moves are bought. Every test also expects a stage without
 * errors.
 */
using Engine.Input;
using Tilewind.Levels.Ending;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.Starting;
using Tilewind.Levels.Success;

namespace Tilewind.Desktop.Tests;

public class LevelPlayTests
{
    [Fact]
    public void More_moves_are_bought_and_the_level_is_won()
    {
        using PlayedLevel level = new();
        // The first twelve characters are the five numbers. An outcome that might follow them is
        // left out.
        Assert.Equal("5 1000 0 0 1", level.Record[..12]);
        level.SwapLast();
        level.Tap(level.Wait<OutOfMovesViewPresenter>()._actionButton._button);
        Assert.True(Gestures.YieldsToUi);
        level.WaitForPlay();
        level.Stage.Run(1);
        Assert.False(Gestures.YieldsToUi);
        // Five moves cost 900 coins, 1000 down to 100. The life is already gone at this point, and
        // the win below returns it and adds 10 coins.
        Assert.Equal((5, "4 100 0 0 1 OutOfMoves"), (level.Board.RemainingMoves, level.Record));

        level.Win();
        level.Wait<LevelSuccessBaseViewPresenter>();
        Assert.Equal("5 110 1 1 1 Win", level.Record);
        Assert.Empty(level.Stage.Errors);
    }

    [Fact]
    public void A_lost_level_is_tried_again_and_won()
    {
        using PlayedLevel level = new();
        level.SwapLast();
        level.Tap(level.Wait<OutOfMovesViewPresenter>().CloseButton!);
        StartLevelViewPresenter retry = level.Wait<StartLevelViewPresenter>();
        Assert.Equal("4 1000 0 0 1 OutOfMoves", level.Record);

        level.Inventory.AddBooster("extra_move", 3);
        level.Tap(retry._playButton);
        level.WaitForPlay();
        level.Stage.Run(1);
        // The 3 extra moves come on top of the usual 18. The new attempt does not count as played
        // before its first move.
        Assert.Equal((21, false), (level.Board.RemainingMoves, level.Controller.Attempt.IsStartedLevelPlay));

        level.Win();
        level.Wait<LevelSuccessBaseViewPresenter>();
        // The life of the lost attempt stays lost, 5 down to 4, while that of the won attempt
        // comes back.
        Assert.Equal("4 1010 1 1 2 Win", level.Record);
        Assert.Empty(level.Stage.Errors);
    }

    [Theory]
    [InlineData(false, "5 1000 0 0 0 ExitWithoutPlaying")]
    [InlineData(true, "4 1000 0 0 1 Exit")]
    public void The_menu_leaves_the_level(bool isMoved, string record)
    {
        using PlayedLevel level = new();
        if (isMoved)
        {
            level.Swap();
            // Leaving before the swap has counted would end as ExitWithoutPlaying and cost no
            // life, so the menu has to wait for it.
            level.WaitUntil(() => level.Controller.Attempt.IsStartedLevelPlay, "the move counts");
        }

        level.Tap(level.Controller.MenuButton);
        LevelExitMenuController menu = level.Wait<LevelExitMenuController>();
        level.Tap(menu._endGameButton);
        if (isMoved)
            level.Tap(menu._okayButton);

        level.WaitForMap();
        Assert.Equal(record, level.Record);
        level.Open();
        // A full 18 moves show that nothing of the attempt just left is carried over.
        Assert.Equal(18, level.Board.RemainingMoves);
        Assert.Empty(level.Stage.Errors);
    }

    [Fact]
    public void Without_lives_a_lost_level_is_left()
    {
        using PlayedLevel level = new(lives: 1);
        level.SwapLast();
        level.Tap(level.Wait<OutOfMovesViewPresenter>().CloseButton!);
        // The last life went with the loss, so playing again leads to the modal for missing lives.
        // Closing that one returns to the start modal, whose own close button leads to the map.
        level.Tap(level.Wait<StartLevelViewPresenter>()._playButton);
        level.Tap(level.Wait<NoMoreLivesViewPresenter>().CloseButton!);
        level.Tap(level.Wait<StartLevelViewPresenter>()._eventPanels._bottomCloseButton);
        level.WaitForMap();
        Assert.Equal("0 1000 0 0 1 Exit", level.Record);
        Assert.Empty(level.Stage.Errors);
    }

    /// <summary>Nothing of the board shows or sounds any more, whatever was on its way.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.8f)]
    [InlineData(4.2f)]
    [InlineData(6.6f)]
    public void Two_taps_skip_the_end_of_a_won_level(float seconds)
    {
        using PlayedLevel level = new();
        level.Win();
        level.Stage.Run(seconds);
        level.Stage.Tap(level.Board);
        level.Stage.Step(10);
        level.Stage.Tap(level.Board);
        level.Stage.Step(10);
        LevelSuccessBaseViewPresenter success = level.Wait<LevelSuccessBaseViewPresenter>();
        level.Stage.Tap(success);
        level.Stage.Step(10);
        // The tap on the success screen came too early, within moments of its appearing, and must
        // not close it. The same tap half a second later does.
        Assert.True(success.IsVisible());

        level.Stage.Run(0.5f);
        level.Stage.Tap(success);
        level.WaitForMap();
        // Ten more seconds on the map give effects left over from the board time to cause an
        // error, which the last check would find.
        level.Stage.Run(10);
        Assert.Equal("5 1010 1 1 1 Win", level.Record);
        Assert.Empty(level.Stage.Errors);
    }
}
