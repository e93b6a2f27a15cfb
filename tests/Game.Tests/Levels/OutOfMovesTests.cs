/*
 * Plays through the modals that follow a lost level: the offer of more moves, the warnings about
 * what would be lost, the offer of a booster and the warning of an event. Each test builds its own
 * OutOfMovesStage, opens a modal, sends taps or the back key and runs the clock so that animations
 * can end. It then compares the coins, the inventory and the recorded messages or callbacks with
 * what the player did. Views are read through their fields, so the tests depend on the order of
 * taps and waiting times.
 */
using Engine.Input;
using Engine.Ui;
using Engine.Ui.Controls;
using Mode = Tilewind.Levels.OutOfMoves.OutOfMovesViewContentMode;
using Tilewind.Levels;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.Stakes;
using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Modals;

namespace Tilewind.Tests.Levels;

public class OutOfMovesTests
{
    /// <summary>
    /// The stage offers 6 moves under key 2 and 8 under key 4. The first and third attempts get 6,
    /// and the ninth, beyond the last key, stays at 8.
    /// </summary>
    [Theory]
    [InlineData(1, 6)]
    [InlineData(3, 6)]
    [InlineData(9, 8)]
    public void Moves_are_bought_once_and_there_are_more_of_them_after_some_attempts(int attempts, int moves)
    {
        using OutOfMovesStage stage = new(price: 400);
        OutOfMovesViewPresenter view = stage.Open(new OutOfMovesContentData(), attempts);
        // The view starts with the plain +5 and changes to the larger number while the clock runs,
        // so the text is read both before and after the wait.
        Assert.Equal("+5", view._offer._movesCount.Text);
        stage.Ui.Stage.Run(1.5);
        Assert.Equal($"+{moves}", view._offer._movesCount.Text);

        stage.Ui.Stage.Tap(view._actionButton);
        // The second tap comes before any time has run, and it must not buy again: one message and
        // one payment of 400 are expected.
        stage.Ui.Stage.Tap(view._actionButton);
        stage.Ui.Stage.Run(1);

        Assert.Equal([(moves, "bomb", true)], stage.Added);
        Assert.Equal((600, false), (stage.Coins, view.IsVisible()));
        Assert.Empty(stage.Ended);
        Assert.Empty(stage.Ui.Stage.Errors);
    }

    [Fact]
    public void An_open_offer_keeps_the_price_that_it_shows()
    {
        using OutOfMovesStage stage = new(price: 400);
        OutOfMovesViewPresenter view = stage.Open(new OutOfMovesContentData());
        // The price drops while the modal is open. The buyer still pays the 400 on show, which
        // leaves 600.
        stage.ChangePrice(100);
        stage.Ui.Stage.Tap(view._actionButton);
        stage.Ui.Stage.Run(1);
        Assert.Equal(600, stage.Coins);

        // A modal opened after the change takes the new price, so 600 less 100 leaves 500.
        stage.Ui.Stage.Tap(stage.Open(new OutOfMovesContentData())._actionButton);
        Assert.Equal(500, stage.Coins);
    }

    [Fact]
    public void An_owned_item_is_used_before_coins()
    {
        using OutOfMovesStage stage = new(price: 400);
        stage.Player.Inventory.AddItem("extra_moves_5", 1);
        // A paid offer at the ninth attempt would bring 8 moves. The owned item brings its own 5,
        // is used up, and is reported as unpaid with the coins untouched.
        OutOfMovesViewPresenter view = stage.Open(new OutOfMovesContentData(), attempts: 9);
        stage.Ui.Stage.Tap(view._actionButton);
        stage.Ui.Stage.Run(1);

        Assert.Equal([(5, "bomb", false)], stage.Added);
        Assert.Equal((1000, 0), (stage.Coins, stage.Player.Inventory.GetItemCount("extra_moves_5")));
    }

    /// <summary>
    /// Each row gives the outcome, the stakes and the pages expected in order. A life or a
    /// competition run adds no page of its own, a royale event adds the second modal and a
    /// competition event the third. A failed shuffle shows a single page, even with a competition
    /// event at stake.
    /// </summary>
    public static TheoryData<LevelOutcome, LevelStakeKind[], Mode[]> Losses => new()
    {
        { LevelOutcome.OutOfMoves, [LevelStakeKind.Life, LevelStakeKind.CompetitionRun], [Mode.Gains] },
        { LevelOutcome.OutOfMoves, [LevelStakeKind.RoyaleEvent], [Mode.Gains, Mode.SecondModal] },
        { LevelOutcome.OutOfMoves, [LevelStakeKind.CompetitionEvent], [Mode.Gains, Mode.ThirdModal] },
        {
            LevelOutcome.OutOfMoves,
            [LevelStakeKind.RoyaleEvent, LevelStakeKind.CompetitionEvent],
            [Mode.Gains, Mode.SecondModal, Mode.ThirdModal]
        },
        { LevelOutcome.ShuffleFailed, [LevelStakeKind.CompetitionEvent], [Mode.ShuffleLost] },
    };

    [Theory]
    [MemberData(nameof(Losses))]
    public void Giving_up_leads_over_what_would_be_lost(LevelOutcome outcome, LevelStakeKind[] losses, Mode[] pages)
    {
        using OutOfMovesStage stage = new(price: 400);
        // The outcome is set on a copy of the content, because the helper fills in only the
        // stakes.
        OutOfMovesViewPresenter view = stage.Open(Content(losses) with { CurrentOutcome = outcome });
        foreach (Mode page in pages)
        {
            // The level must not be reported as ended while a page is still to come. The shuffle
            // page shows neither the offer nor the warnings, so both checks expect false there.
            Assert.Empty(stage.Ended);
            Assert.Equal(page == Mode.Gains, view._offer.SceneObject.ActiveSelf);
            Assert.Equal(page is Mode.SecondModal or Mode.ThirdModal, view._warnings.SceneObject.ActiveSelf);
            // The back key gives up the current page and leads to the next; on the last page it
            // ends the level with the outcome that was passed in.
            stage.Ui.Stage.Press(Key.Escape);
            stage.Ui.Stage.Run(1);
        }

        Assert.Equal([outcome], stage.Ended);
        Assert.False(view.IsVisible());
    }

    /// <summary>
    /// Two losses can have one merged text, whose key holds both kinds in the given order. For a
    /// pair without such a text the message stays empty, but the screen info still lists both
    /// kinds.
    /// </summary>
    [Theory]
    [InlineData(
        new[] { LevelStakeKind.SweepstakesEvent, LevelStakeKind.RoyaleEvent },
        "PNP_OOM_SWEEPSTAKESEVENT_ROYALEEVENT_MERGED_TEXT",
        "[SweepstakesEvent,RoyaleEvent]")]
    [InlineData(new[] { LevelStakeKind.RoyaleEvent, LevelStakeKind.DeduriPerks }, "", "[RoyaleEvent,DeduriPerks]")]
    [InlineData(new[] { LevelStakeKind.DeduriPerks }, "DEDURIS_PERKS_OOM_WARNING_TEXT", "[DeduriPerks]")]
    public void A_page_names_every_loss(LevelStakeKind[] losses, string text, string reported)
    {
        using OutOfMovesStage stage = new(price: 400);
        OutOfMovesViewPresenter view = stage.Open(Content(losses));
        // Closing the offer once leads to the warning page, which is why the reported screen is
        // number 2.
        stage.Ui.Stage.Tap(view.CloseButton!);
        stage.Ui.Stage.Run(1);
        Assert.Equal(text, view._warnings._lossMessageText.Text!.Text);
        Assert.Equal("oom_screen_2 " + reported, view.GetCurrentScreenInfoForDauAnalytics());
    }

    /// <summary>
    /// Looking at the board is a side step: the back key returns to the offer instead of giving up,
    /// and the moves can also be bought from there.
    /// </summary>
    [Fact]
    public void The_board_can_be_seen_and_left_again()
    {
        using OutOfMovesStage stage = new(price: 400);
        OutOfMovesViewPresenter view = stage.Open(new OutOfMovesContentData());
        stage.Ui.Stage.Tap(view._showMatch3BoardButton);
        stage.Ui.Stage.Run(1);
        // The close button is switched off while the board is in view, so the level can't be given
        // up from here by mistake.
        Assert.Equal((true, false), (view._match3Viewer.SceneObject.ActiveSelf, view.CloseButton!.Interactable));

        // The board moves when the window is resized.
        stage.Board.AnchoredPosition = new(0, -200);
        // The covers must follow the board after it has moved, and two steps are enough for that.
        stage.Ui.Stage.Step(2);
        UiRect lowerCover = view._match3Viewer._scrim2;
        // Measures on the screen from the top of the lower cover to the bottom of the board. A
        // value from 1 to 50 means that the cover lies just below the board without touching it.
        float margin = stage.Board.ToScreen(stage.Board.Rect.Min).Y - lowerCover.ToScreen(lowerCover.Rect.Max).Y;
        Assert.InRange(margin, 1, 50);

        stage.Ui.Stage.Press(Key.Escape);
        stage.Ui.Stage.Run(1);
        Assert.Equal((false, true), (view._match3Viewer.SceneObject.ActiveSelf, view._offer.SceneObject.ActiveSelf));
        stage.Ui.Stage.Tap(view._showMatch3BoardButton);
        stage.Ui.Stage.Run(1);
        stage.Ui.Stage.Tap(view._m3ActionButton);
        stage.Ui.Stage.Run(1);
        Assert.Equal((1, false), (stage.Added.Count, view.IsVisible()));
    }

    /// <summary>
    /// Declining leaves 3 shovels, which the player already had. Buying brings 3 more for 400
    /// coins, so the pack of 3 is sold although the pack of 9 comes first in the table.
    /// </summary>
    [Theory]
    [InlineData(400, "buy", 600, 6, "bought")]
    [InlineData(400, "close", 1000, 3, "declined")]
    [InlineData(400, "back key", 1000, 3, "declined")]
    public void A_booster_is_sold_or_declined(int price, string action, int coins, int shovels, string told)
    {
        using OutOfMovesStage stage = new(price);
        List<string> heard = [];
        var offer = stage.Ui.ModalsBuilder
            .CreateModalView<OutOfMovesBoosterOfferController>(ModalsType.OutOfMovesBoosterOfferModal)!;
        // The two callbacks write to one list, so the later check also shows that only one of them
        // ran, and only once.
        offer.SetupBooster("shovel", () => heard.Add("bought"), () => heard.Add("declined"), Stage.Good, 5, "level_hud");
        offer.ShowModal();
        stage.Ui.Stage.Run(1);
        var view = (OutOfMovesBoosterOfferViewPresenter)offer.GetView!;
        if (action == "back key")
            stage.Ui.Stage.Press(Key.Escape);
        else
            stage.Ui.Stage.Tap(action == "buy" ? view._buyButton : view.CloseButton!);

        stage.Ui.Stage.Run(1);
        Assert.Equal((coins, shovels), (stage.Coins, stage.Player.Inventory.GetBoosterAmount("shovel")));
        Assert.Equal(told, string.Join(',', heard));
        Assert.False(view.IsVisible());
    }

    /// <summary>
    /// Giving up starts a countdown of the score before the callback is called, while going back
    /// calls its own callback and leaves the count out of the test.
    /// </summary>
    [Theory]
    [InlineData(true, "exit")]
    [InlineData(false, "back")]
    public void The_score_of_an_event_drains_before_the_player_leaves(bool givesUp, string told)
    {
        using OutOfMovesStage stage = new(price: 400);
        List<string> heard = [];
        var warning = stage.Ui.ModalsBuilder
            .CreateModalView<GameEventLoseLevelWarningController>(ModalsType.GameEventLoseLevelWarning)!;
        warning.Setup(
            [new LevelStake(LevelStakeKind.CompetitionRun, 120)],
            isOutOfMoves: true,
            () => heard.Add("exit"),
            () => heard.Add("back"));
        warning.ShowModal();
        stage.Ui.Stage.Run(1);
        var view = (GameEventLoseLevelWarningViewPresenter)warning.GetView!;
        UiText count = view._runs.SceneObject.GetInChildren<StakeCard>()!._amount;
        Assert.Equal("120", count.Text);

        UiButton pressed = givesUp ? view._exitButton : view._backButton;
        stage.Ui.Stage.Tap(pressed);
        stage.Ui.Stage.Run(0.5);
        if (givesUp)
        {
            // Half a second after the tap about half of the 120 is left; the range of 50 to 70
            // allows for the easing and the length of a step.
            Assert.InRange(int.Parse(count.Text), 50, 70);
            // Once the score drains the choice is made, so a tap on the other button must not be
            // heard.
            stage.Ui.Stage.Tap(view._backButton);
            Assert.Empty(heard);
        }

        stage.Ui.Stage.Run(1.5);
        Assert.Equal([told], heard);
        Assert.False(view.IsVisible());
    }

    /// <summary>
    /// The stakes are passed as a function that builds a new list on each call, with only the kind
    /// of each stake given.
    /// </summary>
    private static OutOfMovesContentData Content(LevelStakeKind[] losses) =>
        new() { ListStakes = () => [.. losses.Select(static kind => new LevelStake(kind))] };
}
