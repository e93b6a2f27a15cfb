/*
 * Tears the running game down in two stages around a scene change. Run settles the player's
 * outgoing work, resets managers and static services, releases both contexts and then asks for the
 * main scene. OnSceneUnloaded is the second stage and releases what had to wait until the old
 * scene's objects were gone, such as bundles and assets. IsRunning spans both stages and bars a
 * second run. The services are read from the shared GameSetup and may be null, in which case their
 * steps are skipped.
 */
using Tilewind.App.Audio;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Startup;
using Tilewind.Core.Culling;
using Tilewind.Meta.Leaderboards;
using Tilewind.Player;
using Tilewind.Player.Database;
using Tilewind.Player.Login;
using Tilewind.Services.Ads;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Services.DeepLinks;
using Tilewind.Services.HelpDesk;
using Tilewind.Services.Notifiers;
using Tilewind.Ui;
using Tilewind.Ui.Screens;

namespace Tilewind.App;

/// <summary>Restarts the game within the same process: it releases everything and builds the scene again.</summary>
internal sealed class GameRestart(AppController root, StartupServices startup, GameSetup setup)
{
    /// <summary>True until the old scene is gone.</summary>
    public bool IsRunning { get; private set; }

    public void Run(bool logout)
    {
        // A call during a restart is reported and dropped, its logout flag with it; nothing is
        // queued for later.
        if (IsRunning)
        {
            const string message = "Restart Trying to restart game while game is restarting";
            CrashLoggerService.Log(message);
            EngineLog.Error(message, root);
            return;
        }

        LoadingTimeMetricsManager.LoadingStarted(initial: false);
        if (AppDefinesConverter.QzvDebugBuild)
            AppDefinesConverter.CacheLastUsedEnvType();

        CrashLoggerService.Log("Restarting Game");
        IsRunning = true;
        LoadedServices? services = setup.Services;
        setup.Player?.Unsubscribe();
        services?.Players.SendAppToBackground();
        services?.Players.RestartApp();

        // The restart discards the commands that still wait, such as the one that ends the session.
        services?.RpcCommands.SendAll();
        services?.AsyncCommands.Pause();
        services?.AsyncCommands.DropCommands();
        setup.Player?.Wallet.Restart();
        root._modalsManager.Restart();
        // What the contexts hold has to be resolved and restarted before ReleaseContexts below.
        // Services asked for with allowNull may be missing, while ISignInManager is expected to be
        // there.
        IncrementalContext context = startup.Context;
        context.Resolve<DeepLinkExecutionManager?>(allowNull: true)?.Restart();
        startup.BundlesConfigUpdater.Restart();
        (context.Resolve<IScreensBuilder?>(allowNull: true) as ScreensBuilder)?.Restart();
        MemoryAdviceApi.Restart();
        NetworkMetricsManager.Restart();
        LoadingTimeMetricsManager.Restart();
        context.Resolve<GameNotificationManager?>(allowNull: true)?.DeInit();
        (services?.Game?.Resolve<IAdsManager>() as AdsManager)?.Restart();
        context.Resolve<ISignInManager>().Restart();
        context.Resolve<IHelpDeskManager?>(allowNull: true)?.Restart(logout);
        LeaderboardsFeature.Restart(context);
        ReleaseContexts();
        DbManager.Flush();

        services?.PriorityLoader.Restart();
        AudioProxy.SetInstances(null, null, null);
        StandardAudioPlayer.Restart();
        ContextedUiBehaviour.SetupRootContext(null);
        Analytics.Restart();
        CrashLoggerService.Restart();
        startup.BundlesDownloader.Restart();
        services?.Localization.Restart();
        startup.Themes.Restart();
        LoadingProcessTracker.Restart();

        root.StopRoutines();
        // Removing the handler before adding it keeps it subscribed just once. It must be in place
        // before LoadScene, since the unloading of the old scene starts the second stage.
        GameLoop.Current.SceneUnloaded -= OnSceneUnloaded;
        GameLoop.Current.SceneUnloaded += OnSceneUnloaded;
        GameLoop.Current.LoadScene(MainScene.Build);
        ResetPlayer.IsPlayerResetInThisSession = false;
        ResetPlayer.ShouldNotRestart = false;
    }

    private void ReleaseContexts()
    {
        // The startup context goes first, then the game's. The latter is null if the game's
        // services were not made yet, and then only a log line marks it.
        startup.Context.Releaser.ReleaseContext();
        if (setup.Services?.Game is null)
            CrashLoggerService.Log("AppContext null: True release:False");

        setup.Services?.Game?.Releaser.ReleaseContext();
    }

    /// <summary>Releases the previous run's resources once its scene objects are destroyed.</summary>
    private void OnSceneUnloaded()
    {
        // Unsubscribes at once, so that a scene change outside a restart doesn't release resources
        // in use.
        GameLoop.Current.SceneUnloaded -= OnSceneUnloaded;
        CrashLoggerService.Log($"OnSceneUnloaded restarting:{IsRunning} current: {MainScene.Name}");
        setup.Services?.Bundles.Restart();
        startup.Assets?.Restart();
        setup.Services?.Accounts.Restart();
        setup.Services?.Resources.DisposeResources();
        // Cleared only after the releases above, so Run refuses calls until they are done.
        IsRunning = false;
        ProcessValue.EndScene();
    }
}
