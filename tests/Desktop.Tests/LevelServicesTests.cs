using System.Reflection;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Core.Time;
using Tilewind.Levels.Screens;
using Tilewind.Levels.Starting;
using Tilewind.Match3.Model;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Narrative;
using Tilewind.Meta.Races;
using Tilewind.Meta.Social;
using Tilewind.Meta.Store;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Ads;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

public sealed class LevelServicesTests
{
    /// <summary>A screen that asks for one that is missing would not open.</summary>
    [Fact]
    public void ARunningGameHasAllThatALevelAsksFor()
    {
        Type[] services =
        [
            typeof(IWalletManager), typeof(IUIWalletManager), typeof(ILivesManager), typeof(IBoosterManager),
            typeof(SdbManager), typeof(IButlerGiftManager), typeof(ILockManager), typeof(IEpisodeTaskManager),
            typeof(IGameEventManager), typeof(IGameEventResourceManager), typeof(IRaceEventManager),
            typeof(IRoyaleEventManager), typeof(ITeamEventManager), typeof(WeeklyLeaderboardManager),
            typeof(LevelNarrativeController), typeof(ChallengeTriviaManager), typeof(ISocialManager), typeof(GachaManager), typeof(BannerManager),
            typeof(VideoAdManager), typeof(LevelStarter), typeof(SideMapLevelStarter), typeof(FlowController),
            typeof(ILevelByFlowProvider), typeof(ILevelsOrderingManager), typeof(TimeManager), typeof(ICoroutineExecutor),
        ];
        using var game = new GameRun();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));

        MethodInfo resolve = typeof(GameRun).GetMethod(nameof(GameRun.Resolve))!;
        Assert.All(services, service => Assert.NotNull(resolve.MakeGenericMethod(service).Invoke(game, null)));
        Assert.Empty(game.Stage.Errors);
    }
}
