/*
 * Restarts the game without ending the process. Restart sends pending work, resets the services,
 * releases both contexts and loads the main scene again. OnSceneUnloaded then finishes the job by
 * resetting the asset and account managers, which have to wait until the old scene objects are
 * gone. The _restarting flag spans both halves and turns away a second request in between.
 */
using Tilewind.App.Audio;
using Tilewind.App.Constants;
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

// Restarting the game within the same process.
public sealed partial class AppController
{
    private static readonly ProcessValue<bool> s_tickPlayerErrorReported = new(false);

    /// <summary>
    /// True from the start of Restart until OnSceneUnloaded has reset the last managers, so it
    /// outlives the Restart call itself.
    /// </summary>
    private bool _restarting;

    public void Restart(bool logout)
    {
        // A nested restart would reset services that are already half torn down, so it is logged
        // and dropped.
        if (_restarting)
        {
            const string message = "Restart Trying to restart game while game is restarting";
            CrashLoggerService.Log(message);
            EngineLog.Error(message, this);
            return;
        }

        LoadingTimeMetricsManager.LoadingStarted(initial: false);
        if (AppDefinesConverter.QzvDebugBuild)
            AppDefinesConverter.CacheLastUsedEnvType();

        CrashLoggerService.Log("Restarting Game");
        _awakeCalled = false;
        _restarting = true;
        // Done before the managers are reset, so that profile changes during the teardown no
        // longer reach handlers that use the contexts.
        UnsubscribeFromAccount();
        _playerManager?.SendAppToBackground();
        _playerManager?.RestartApp();

        // The restart discards the commands that still wait, such as the one that ends the session.
        _rpcCommandManager?.SendAll();
        _asyncCommandManager?.Pause();
        // Whatever is still queued belongs to the old run and would otherwise be carried into the
        // new one.
        _asyncCommandManager?.DropCommands();
        _walletManager?.Restart();
        _modalsManager.Restart();
        _globalContext?.Resolve<DeepLinkExecutionManager?>(allowNull: true)?.Restart();
        _bundlesConfigUpdater?.Restart();
        (_globalContext?.Resolve<IScreensBuilder?>(allowNull: true) as ScreensBuilder)?.Restart();
        MemoryAdviceApi.Restart();
        NetworkMetricsManager.Restart();
        LoadingTimeMetricsManager.Restart();
        _globalContext?.Resolve<GameNotificationManager?>(allowNull: true)?.DeInit();
        (_appContext?.Resolve<IAdsManager>() as AdsManager)?.Restart();
        _globalContext?.Resolve<ISignInManager>().Restart();
        _globalContext?.Resolve<IHelpDeskManager?>(allowNull: true)?.Restart(logout);
        LeaderboardsFeature.Restart(_globalContext);
        // Must follow the Resolve calls above, because they look their services up in these
        // contexts.
        ReleaseContexts();
        // Follows the teardown, so that data changed by the steps above is written too.
        DbManager.Flush();

        _priorityLoader?.Restart();
        AudioProxy.SetInstances(null, null, null);
        StandardAudioPlayer.Restart();
        ContextedUiBehaviour.SetupRootContext(null);
        Analytics.Restart();
        CrashLoggerService.Restart();
        _bundlesBackgroundDownloader?.Restart();
        _localizationManager?.Restart();
        _themeManager?.Restart();
        LoadingProcessTracker.Restart();

        StopRoutines();
        // Removing before adding leaves a single subscription. It is made before LoadScene so that
        // the unload cannot be missed.
        GameLoop.Current.SceneUnloaded -= OnSceneUnloaded;
        GameLoop.Current.SceneUnloaded += OnSceneUnloaded;
        GameLoop.Current.LoadScene(MainScene.Build);
        ResetPlayer.IsPlayerResetInThisSession = false;
        ResetPlayer.ShouldNotRestart = false;
    }

    /// <summary>
    /// Releases the global context first and the app context second. Either may be null if the
    /// restart comes early in the start-up; that is logged and the other is still released.
    /// </summary>
    private void ReleaseContexts()
    {
        if (_globalContext is null)
            CrashLoggerService.Log("GlobalContext null: True release:False");

        _globalContext?.Releaser.ReleaseContext();
        if (_appContext is null)
            CrashLoggerService.Log("AppContext null: True release:False");

        _appContext?.Releaser.ReleaseContext();
    }

    /// <summary>Releases the previous run's resources once its scene objects are destroyed.</summary>
    private void OnSceneUnloaded()
    {
        // The handler serves one restart only, so it detaches itself before doing anything else.
        GameLoop.Current.SceneUnloaded -= OnSceneUnloaded;
        CrashLoggerService.Log($"OnSceneUnloaded restarting:{_restarting} current: {MainScene.Name}");
        // Bundles, assets and generic resources are given up only now, since objects of the old
        // scene could use them until they were destroyed.
        _bundleManager?.Restart();
        _assetsManager?.Restart();
        _accountManager?.Restart();
        _genericResourceProvider?.DisposeResources();
        // From here on a new restart is accepted.
        _restarting = false;
        ProcessValue.EndScene();
    }
}
