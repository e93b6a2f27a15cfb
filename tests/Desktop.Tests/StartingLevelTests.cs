/*
 * Taps through the modals that stand between the map and a level, and checks lives, coins and
 * boosters on the way. Each test starts a GameRun of its own, brings it to a modal through
 * OpenStartModal or RunOutOfLives, and goes on with the buttons of the returned view. Modals take
 * several steps to appear, so the tests wait with StepUntil until Shown finds the view, and let
 * the stage run on before they tap it.
 */
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests;

/// <summary>From the harbour to a level, with the pointer.</summary>
public sealed class StartingLevelTests
{
    [Fact]
    public void The_level_button_offers_the_next_level_and_play_asks_for_it()
    {
        using GameRun game = new();
        StartLevelViewPresenter view = OpenStartModal(game);
        Assert.Equal("Level 1", view._levelTitle.Text!.Text);
        Assert.Equal(3, view._boosters._boosterRoot.Children.Count(static child => child.SceneObject.ActiveSelf));
        Assert.Empty(game.Stage.Errors);

        game.Stage.Tap(view._playButton);
        // The controller is fetched through the builder by its modal type, and has to be the one
        // behind the tapped view, or the request would not be seen here.
        StartLevelController controller =
            game.Resolve<IModalsBuilder>().CreateModalView<StartLevelController>(ModalsType.LevelStart)!;
        Assert.True(controller.IsStartLevelRequested);
        Assert.True(game.Screens.IsTransitionInProgress);
    }

    [Fact]
    public void Who_has_no_life_gets_the_level_after_each_refill()
    {
        using GameRun game = new();
        Assert.True(game.WaitForMap());
        // Spending a negative sum adds coins. The new player's 1000 become 2000, which pays for
        // two refills at 900: 1100 are left after the first and 200 after the second.
        Spend(game, -1000);
        foreach (int coinsLeft in new[] { 1100, 200 })
        {
            NoMoreLivesViewPresenter offer = RunOutOfLives(game);
            game.Stage.Tap(offer._buyButton);
            Assert.Equal(5, game.Resolve<ILivesManager>().NumberOfLives);
            Assert.Equal(coinsLeft, game.Resolve<IWalletManager>().Balance.GetCurrencyDelta("regular"));
            Assert.True(game.Stage.StepUntil(() => Shown<StartLevelViewPresenter>(game) is not null));
            Assert.Null(Shown<NoMoreLivesViewPresenter>(game));
            game.Stage.Run(1);
            // The start modal is closed without playing, so that the second round finds the level
            // button free again.
            game.Stage.Tap(Shown<StartLevelViewPresenter>(game)!._eventPanels._bottomCloseButton);
            game.Stage.Run(1);
        }
    }

    [Fact]
    public void A_life_that_comes_back_with_time_leads_on_when_the_modal_closes()
    {
        using GameRun game = new();
        NoMoreLivesViewPresenter offer = RunOutOfLives(game);
        // The next life takes 30 minutes, so 31 bring one back while the offer is still open.
        game.Stage.Clock.Advance(TimeSpan.FromMinutes(31));
        Assert.True(game.Stage.StepUntil(() => offer._hasLivesHolder[0].ActiveSelf));

        game.Stage.Tap(offer.CloseButton!);
        Assert.True(game.Stage.StepUntil(() => Shown<StartLevelViewPresenter>(game) is not null));
    }

    [Fact]
    public void Without_coins_the_store_opens_and_leads_back()
    {
        using GameRun game = new();
        NoMoreLivesViewPresenter offer = RunOutOfLives(game);
        // This takes all the coins of a new player, after the offer has opened and before its
        // button is tapped.
        Spend(game, 1000);

        game.Stage.Tap(offer._buyButton);
        Assert.True(game.Stage.StepUntil(() => game.Resolve<IModalsManager>().IsShowingModal(ModalsType.Store)));
        Assert.Null(Shown<StartLevelViewPresenter>(game));
        game.Stage.Run(1);
        game.Stage.Tap(((ModalsViewPresenter)game.Resolve<IModalsManager>().CurrentActiveModal!.GetView!).CloseButton!);
        Assert.True(game.Stage.StepUntil(() => Shown<NoMoreLivesViewPresenter>(game) is not null));
        // The way through the store and back must not hand out a life.
        Assert.Equal(0, game.Resolve<ILivesManager>().NumberOfLives);
    }

    [Fact]
    public void A_tap_takes_a_booster_along_and_the_next_one_leaves_it()
    {
        using GameRun game = new();
        Assert.True(game.WaitForMap());
        IInventory inventory = game.Resolve<IPlayerManager>().PlayerInventory!;
        // The bombs have to be in the inventory before the modal opens and its view is looked up.
        inventory.AddBooster("bomb", 2);
        StartLevelViewPresenter view = OpenStartModal(game);
        BoosterView bomb = BoosterAt(view, 1);

        game.Stage.Tap(bomb._actionButton);
        Assert.True(inventory.IsEquippedAutoBooster("bomb"));
        Assert.True(bomb._equippedMarker.ActiveSelf);

        game.Stage.Tap(bomb._actionButton);
        Assert.False(inventory.IsEquippedAutoBooster("bomb"));
        // Taking the bomb along and leaving it again uses none up, so both are still counted.
        Assert.Equal("2", bomb._boosterNumber.Text);
    }

    [Fact]
    public void A_booster_that_the_player_can_not_pay_leads_to_the_store()
    {
        using GameRun game = new();
        WinLevels(game, 10);
        // With no coins and no bomb the tap can't equip anything: it leads to the offer, and the
        // offer's buy button to the store.
        Spend(game, 1000);
        StartLevelViewPresenter view = OpenStartModal(game);

        game.Stage.Tap(BoosterAt(view, 1)._actionButton);
        Assert.True(game.Stage.StepUntil(() => Shown<OutOfMovesBoosterOfferViewPresenter>(game) is not null));
        game.Stage.Run(1);
        game.Stage.Tap(Shown<OutOfMovesBoosterOfferViewPresenter>(game)!._buyButton);
        Assert.True(game.Stage.StepUntil(() => game.Resolve<IModalsManager>().IsShowingModal(ModalsType.Store)));
        Assert.False(game.Resolve<IPlayerManager>().PlayerInventory!.HasBooster("bomb"));
    }

    /// <summary>Every second loss in a row, once, and never when the game has just been started.</summary>
    [Fact]
    public void The_guide_advises_a_booster_after_every_second_loss()
    {
        using GameRun game = new();
        WinLevels(game, 10);
        // After ten wins level11 is the one the start modal offers, so the streak and the last
        // loss are both set on that level.
        LevelState level = game.Resolve<ILocationManager>().MainProgressionLocation.GetLevelState("level11")!;
        PlayerProfileLocal.SetLastLevelPlayedData(
            new LastLevelPlayedData { LevelUid = "level11", LevelOutcome = LevelOutcome.Lose });
        List<bool> advised = [];
        // Traced in order: the first 2 comes right after the start and gives no advice, the second
        // 2 does, the third repeats a streak already advised on, 3 is odd, and 4 advises again.
        foreach (int losses in new[] { 2, 2, 2, 3, 4 })
        {
            // The streak is written straight into the level's state, before the modal opens, in
            // place of playing and losing.
            level.LossStreak = losses;
            StartLevelViewPresenter view = OpenStartModal(game);
            advised.Add(view._deduriAdvicePanelAnimator.SceneObject.ActiveSelf);
            game.Stage.Tap(view._eventPanels._bottomCloseButton);
            game.Stage.Run(1);
        }

        Assert.Equal([false, true, false, false, true], advised);
    }

    /// <summary>
    /// Counts from 0 in the order of the views below the booster root. The tests rely on index 1
    /// being the bomb, so a new order of boosters would break them.
    /// </summary>
    private static BoosterView BoosterAt(StartLevelViewPresenter view, int index) =>
        view._boosters._boosterRoot.SceneObject.GetAllInChildren<BoosterView>().ElementAt(index);

    /// <summary>
    /// Forces level1 up to the given count to stage 1 without playing them. It waits for the map
    /// first, so it can be called on a game that has just been made.
    /// </summary>
    private static void WinLevels(GameRun game, int count)
    {
        Assert.True(game.WaitForMap());
        ILocation location = game.Resolve<ILocationManager>().MainProgressionLocation;
        for (int i = 1; i <= count; i++)
            location.SetLevelStateStage(location.GetLevelState($"level{i}")!, 1, force: true);
    }

    /// <summary>
    /// Takes coins through a hidden transaction; a negative number gives them instead.
    /// </summary>
    private static void Spend(GameRun game, int coins) => game.Resolve<IWalletManager>().TransactionController
        .MakeTransaction(new Transaction().Spend("regular", coins).SetIsHidden(true));

    /// <summary>
    /// Needs a player with at least one life, as the same button leads to the offer of lives
    /// without one. The view is looked up again after the extra run, so the caller gets the one
    /// that is showing then.
    /// </summary>
    private static StartLevelViewPresenter OpenStartModal(GameRun game)
    {
        TapLevelButton(game);
        Assert.True(game.Stage.StepUntil(() => Shown<StartLevelViewPresenter>(game) is not null));
        game.Stage.Run(1);
        return Shown<StartLevelViewPresenter>(game)!;
    }

    /// <summary>
    /// Spends lives until the count is 0, so it works from any number, and only then taps the level
    /// button, which now brings up the offer instead of the level.
    /// </summary>
    private static NoMoreLivesViewPresenter RunOutOfLives(GameRun game)
    {
        Assert.True(game.WaitForMap());
        ILivesManager lives = game.Resolve<ILivesManager>();
        while (lives.NumberOfLives > 0)
            lives.SpendLife(hidden: true);

        TapLevelButton(game);
        Assert.True(game.Stage.StepUntil(() => Shown<NoMoreLivesViewPresenter>(game) is not null));
        game.Stage.Run(1);
        return Shown<NoMoreLivesViewPresenter>(game)!;
    }

    /// <summary>
    /// Single makes the test fail if neither button is there or if both are, so a tap can't go to
    /// the wrong one unnoticed.
    /// </summary>
    private static void TapLevelButton(GameRun game)
    {
        Assert.True(game.WaitForMap());
        game.Stage.Run(1);
        game.Stage.Tap(Sight.Controls().Single(static control => control.Name is "LevelButton" or "EndOfContentButton"));
    }

    /// <summary>
    /// Gives null while no modal is active, while the active one has another kind of view, and
    /// while the right view is not visible yet. That makes it fit both for waiting and for checking
    /// that a modal is absent.
    /// </summary>
    private static T? Shown<T>(GameRun game)
        where T : ModalsViewPresenter =>
        game.Resolve<IModalsManager>().CurrentActiveModal?.GetView as T is { } view && view.IsVisible() ? view : null;
}
