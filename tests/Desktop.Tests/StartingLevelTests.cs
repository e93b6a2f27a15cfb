using Engine.Ui;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Episodes.Screens;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

/// <summary>From the harbour to a level, with the pointer.</summary>
public sealed class StartingLevelTests
{
    [Fact]
    public void TheLevelButtonOffersTheNextLevelAndPlayAsksForIt()
    {
        using GameRun game = new();
        StartLevelViewPresenter view = OpenStartModal(game);
        Assert.Equal("Level 1", view._levelTitle.Text!.Text);
        Assert.Equal(3, view._boosterRoot.Children.Count(static child => child.SceneObject.ActiveSelf));
        Assert.Empty(game.Stage.Errors);

        game.Stage.Tap(view._playButton);
        StartLevelController controller = game.Resolve<IModalsBuilder>().CreateModalView<StartLevelController>(ModalsType.LevelStart)!;
        Assert.True(controller.IsStartLevelRequested);
        Assert.True(game.Screens.IsTransitionInProgress);
    }

    [Fact]
    public void WhoHasNoLifeGetsTheLevelAfterARefill()
    {
        using GameRun game = new();
        NoMoreLivesViewPresenter offer = RunOutOfLives(game);
        long coins = game.Resolve<IWalletManager>().Balance.GetCurrencyDelta("regular");

        game.Stage.Tap(offer._buyButton);
        Assert.Equal(5, game.Resolve<ILivesManager>().NumberOfLives);
        Assert.Equal(coins - 900, game.Resolve<IWalletManager>().Balance.GetCurrencyDelta("regular"));
        Assert.True(game.Stage.StepUntil(() => Shown<StartLevelViewPresenter>(game) is not null));
        Assert.Null(Shown<NoMoreLivesViewPresenter>(game));
    }

    [Fact]
    public void ALifeThatComesBackWithTimeLeadsOnWhenTheModalCloses()
    {
        using GameRun game = new();
        NoMoreLivesViewPresenter offer = RunOutOfLives(game);
        game.Stage.Clock.Advance(TimeSpan.FromMinutes(31));
        Assert.True(game.Stage.StepUntil(() => offer._hasLivesHolder[0].ActiveSelf));

        game.Stage.Tap(offer.CloseButton!);
        Assert.True(game.Stage.StepUntil(() => Shown<StartLevelViewPresenter>(game) is not null));
    }

    [Fact]
    public void WithoutCoinsTheStoreOpensAndLeadsBack()
    {
        using GameRun game = new();
        NoMoreLivesViewPresenter offer = RunOutOfLives(game);
        game.Resolve<IWalletManager>().TransactionController.MakeTransaction(new Transaction().Spend("regular", 1000).SetIsHidden(true));

        game.Stage.Tap(offer._buyButton);
        Assert.True(game.Stage.StepUntil(() => game.Resolve<IModalsManager>().IsShowingModal(ModalsType.Store)));
        Assert.Null(Shown<StartLevelViewPresenter>(game));
        game.Stage.Run(1);
        game.Stage.Tap(((ModalsViewPresenter)game.Resolve<IModalsManager>().CurrentActiveModal!.GetView!).CloseButton!);
        Assert.True(game.Stage.StepUntil(() => Shown<NoMoreLivesViewPresenter>(game) is not null));
        Assert.Equal(0, game.Resolve<ILivesManager>().NumberOfLives);
    }

    [Fact]
    public void ATapTakesABoosterAlongAndTheNextOneLeavesIt()
    {
        using GameRun game = new();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        IInventory inventory = game.Resolve<IPlayerManager>().PlayerInventory!;
        inventory.AddBooster("bomb", 2);
        StartLevelViewPresenter view = OpenStartModal(game);
        BoosterView bomb = view._boosterRoot.SceneObject.GetAllInChildren<BoosterView>().ElementAt(1);

        game.Stage.Tap(bomb._actionButton);
        Assert.True(inventory.IsEquippedAutoBooster("bomb"));
        Assert.True(bomb._equippedMarker.ActiveSelf);

        game.Stage.Tap(bomb._actionButton);
        Assert.False(inventory.IsEquippedAutoBooster("bomb"));
        Assert.Equal("2", bomb._boosterNumber.Text);
    }

    private static StartLevelViewPresenter OpenStartModal(GameRun game)
    {
        TapLevelButton(game);
        Assert.True(game.Stage.StepUntil(() => Shown<StartLevelViewPresenter>(game) is not null));
        game.Stage.Run(1);
        return Shown<StartLevelViewPresenter>(game)!;
    }

    private static NoMoreLivesViewPresenter RunOutOfLives(GameRun game)
    {
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        ILivesManager lives = game.Resolve<ILivesManager>();
        while (lives.NumberOfLives > 0)
            lives.SpendLife(hidden: true);

        TapLevelButton(game);
        Assert.True(game.Stage.StepUntil(() => Shown<NoMoreLivesViewPresenter>(game) is not null));
        game.Stage.Run(1);
        return Shown<NoMoreLivesViewPresenter>(game)!;
    }

    private static void TapLevelButton(GameRun game)
    {
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        game.Stage.Run(1);
        var harbour = (EpisodeScreenController)game.Screens.GetCurrentController()!;
        game.Stage.Tap(((EpisodeScreenViewPresenter)harbour.GetView!)._levelButton);
    }

    private static T? Shown<T>(GameRun game)
        where T : ModalsViewPresenter =>
        game.Resolve<IModalsManager>().CurrentActiveModal?.GetView as T is { } view && view.IsVisible() ? view : null;
}
