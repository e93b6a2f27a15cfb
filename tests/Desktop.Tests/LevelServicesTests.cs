/*
 * Runs a whole game through GameRun and checks what a level needs from it: services that can be
 * resolved, levels that load, and windows that can be opened and closed again. Each test builds
 * its own GameRun and waits for the map before it resolves anything, so no state passes from one
 * test to the next. Time moves only when a test steps or runs game.Stage, and game.Stage.Errors
 * gathers what was logged on the way. The window test leaves the opening and closing by touch to
 * the Close helper.
 */
using System.Reflection;
using Tilewind.App;
using Tilewind.App.Messages;
using Tilewind.Core.Time;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels.Screens;
using Tilewind.Levels.Starting;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Narrative;
using Tilewind.Meta.PrizeWheel;
using Tilewind.Meta.PrizeWheel.Screens;
using Tilewind.Meta.Promotions.Banners;
using Tilewind.Meta.Races;
using Tilewind.Meta.Royale;
using Tilewind.Meta.Social;
using Tilewind.Meta.Store;
using Tilewind.Meta.TeamEvents;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Ads;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Popups;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Desktop.Tests;

public sealed class LevelServicesTests
{
    /// <summary>A screen that asks for one that is missing would not open.</summary>
    [Fact]
    public void A_running_game_has_all_that_a_level_asks_for()
    {
        // Holds the types as values, so that one loop can check them all and a failure names the
        // type that is missing. A service that a level newly asks for needs an entry here to be
        // covered.
        Type[] services =
        [
            typeof(IWalletManager), typeof(IUIWalletManager), typeof(ILivesManager), typeof(IBoosterManager),
            typeof(SdbManager), typeof(IButlerGiftManager), typeof(ILockManager), typeof(IEpisodeTaskManager),
            typeof(IGameEventManager), typeof(IGameEventResourceManager), typeof(IRaceEventManager),
            typeof(IRoyaleEventManager), typeof(ITeamEventManager), typeof(WeeklyLeaderboardManager),
            typeof(LevelNarrativeController), typeof(
                ChallengeTriviaManager), typeof(ISocialManager), typeof(GachaManager), typeof(BannerManager),
            typeof(VideoAdManager), typeof(LevelStarter), typeof(SideMapLevelStarter), typeof(FlowController),
            typeof(ILevelByFlowProvider), typeof(ILevelsOrderingManager), typeof(TimeManager), typeof(ICoroutineExecutor),
            typeof(CurrencyIconsLoader), typeof(PopupManager), typeof(IScreensManager), typeof(IModalsBuilder),
            typeof(IAccountManager), typeof(ILocationManager), typeof(IPlayerManager), typeof(IEventDispatcher),
        ];
        using var game = new GameRun();
        Assert.True(game.WaitForMap());

        // Resolve is generic and the types are known only at run time, so each call is built by
        // reflection. An exception inside Resolve arrives wrapped in a TargetInvocationException.
        MethodInfo resolve = typeof(GameRun).GetMethod(nameof(GameRun.Resolve))!;
        Assert.All(services, service => Assert.NotNull(resolve.MakeGenericMethod(service).Invoke(game, null)));
        Assert.Empty(game.Stage.Errors);
    }

    [Fact]
    public void A_level_is_loaded_once_for_its_window_and_its_start()
    {
        using var game = new GameRun();
        Assert.True(game.WaitForMap());
        var starter = game.Resolve<LevelStarter>();
        var player = game.Resolve<IPlayerManager>();

        // The level doesn't arrive within the call: CurrentLevel has to be awaited over some
        // frames, and its uid tells when it is there.
        starter.PreloadLevel("level1");
        Assert.True(game.Stage.StepUntil(() => player.CurrentLevel?.LevelUid == "level1"));
        ILevel? first = player.CurrentLevel;
        // A second preload of the same uid must keep the loaded object. The 30 frames give a
        // needless load time to finish and replace it, which Assert.Same would then catch.
        starter.PreloadLevel("level1");
        game.Stage.Step(30);
        Assert.Same(first, player.CurrentLevel);

        // After ResetLevel the same uid must be loaded anew. The wait ends as soon as CurrentLevel
        // is another reference than first, and null would count as well.
        starter.ResetLevel();
        starter.PreloadLevel("level1");
        Assert.True(game.Stage.StepUntil(() => player.CurrentLevel != first));
        Assert.Empty(game.Stage.Errors);

        // An unknown uid must end in one logged error and leave the player on the map. The list
        // was empty just before, so the single error belongs to this call.
        starter.StartLevel("nowhere");
        game.Stage.Step(30);
        Assert.Contains("Level config nowhere not found", Assert.Single(game.Stage.Errors));
        Assert.Equal(ScreenType.EpisodeScreen, game.Screens.GetCurrentScreenType());
    }

    /// <summary>A level waits for it behind the window.</summary>
    [Fact]
    public void Who_leaves_a_window_of_the_store_comes_back()
    {
        using var game = new GameRun();
        Assert.True(game.WaitForMap());
        var modals = game.Resolve<IModalsBuilder>();
        // Collects the close callbacks in the order they come, so one comparison at the end proves
        // that both ran, once each and in turn.
        List<string> closed = [];

        var store = modals.CreateModalView<StoreModalController>(ModalsType.Store)!;
        store.SetupOnCloseAction(() => closed.Add("store"), invokeOnPurchaseFlowFinish: true);
        store.Show(StoreCategory.Regular, ShowMode.Immediate);
        Close(game, store);

        var wheel = modals.CreateModalView<OutOfMovesGachaController>(ModalsType.OutOfMovesGacha)!;
        wheel.SetupOnClosePrizeReceivedAction(prize => closed.Add($"wheel {prize}"));
        wheel.ShowModal();
        Close(game, wheel);

        // The wheel is closed without a spin, so its callback receives a prize that prints as
        // nothing and the entry ends after the space.
        Assert.Equal(["store", "wheel "], closed);
        Assert.Empty(game.Stage.Errors);
    }

    /// <summary>
    /// Closes a window as a finger would, and returns only when it is gone, so the next window
    /// can't meet the old one.
    /// </summary>
    private static void Close(GameRun game, IController modal)
    {
        // The view may not exist yet, so a null GetView counts as not visible and the wait goes
        // on. The cast below relies on this wait.
        Assert.True(game.Stage.StepUntil(() => modal.GetView?.IsVisible() == true));
        var view = (ViewPresenter)modal.GetView!;
        // Lets the window settle after it becomes visible, before its button is tapped.
        game.Stage.Run(1);
        game.Stage.Tap(view.CloseButton!);
        Assert.True(game.Stage.StepUntil(() => !view.IsVisible()));
    }
}
