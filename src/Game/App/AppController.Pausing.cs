/*
 * Reacts when the application is paused or brought back. OnApplicationPause first passes the new
 * state to services that track it, then either shuts down activity itself or hands over to Resume.
 * The two directions share _pauseStartTime, from which Resume works out how long the player was
 * away. That duration decides between picking the session up where it stopped and asking the
 * server for configuration and login again.
 */
using Tilewind.App.Crashes;
using Tilewind.App.Platform;
using Tilewind.Backend;
using Tilewind.Backend.Rpc;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.Purchases;
using Tilewind.Meta.Races;
using Tilewind.Meta.TeamEvents;
using Tilewind.Player.Database;
using Tilewind.Services.Ads;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Services.DeepLinks;
using Tilewind.Services.Haptics;
using Tilewind.Services.Notifications;

namespace Tilewind.App;

// Pausing and resuming when the window is minimised and restored.
public sealed partial class AppController
{
    /// <summary>
    /// Compared with a strict greater-than, so an absence of exactly 60 seconds does not reconnect.
    /// </summary>
    private const double ReconnectAfterSeconds = 60;

    /// <summary>
    /// Null until the first pause, which is how Resume recognises a foreground report that no pause
    /// came before. Each later pause overwrites it.
    /// </summary>
    private DateTimeOffset? _pauseStartTime;

    private void OnApplicationPause(bool pause)
    {
        CrashLoggerService.Log($"OnApplicationPause {pause}");
        MetricsManagerHelper.OnPauseChanged(pause);
        _appContext?.Resolve<IAdsManager>().OnPauseChanged(pause);
        OfflineSessionTrackingManager.OnPauseChanged(pause);
        ConnectivityStatusManager.OnAppPause(pause);
        _appContext?.Resolve<IRaceEventManager>().OnApplicationPause(pause);
        _appContext?.Resolve<ITeamEventManager>().OnApplicationPause(pause);
        if (!pause)
        {
            Resume();
            return;
        }

        // Sends what is already queued before the steps below add to it. The second SendAll, after
        // LeavingAppCommand, picks up whatever they queued.
        _rpcCommandManager?.SendAll();
        _pauseStartTime = GameLoop.Current.Clock.GetUtcNow();
        // A missing account manager yields null and counts as logged out. Inside the block
        // _appContext is used without a check, so a logged-in account must imply an existing
        // context.
        if (_accountManager?.IsLoggedIn() == true)
        {
            NotificationsFeature.ScheduleReminders(_appContext!);
            _playerManager?.SendAppToBackground();
            _appContext!.Resolve<AnalyticsPropertiesMonitor>().UpdatePlayerAnalyticsProperties();
            _asyncCommandManager?.Pause();
        }

        // Runs whether or not anyone is logged in, so data is written out before the process may
        // be stopped in the background.
        DbManager.Flush();
        RpcCommands.SendAsync<LeavingAppCommand>().Forget();
        _rpcCommandManager?.SendAll();
        Analytics.OnPauseChanged(true);
        ReportFocusToLinks(false);
    }

    private void Resume()
    {
        _globalContext?.Resolve<INotificationManager?>(allowNull: true)?.OnApplicationInForeground(null);
        GetLocalNotificationsScheduler()?.RemoveAllPendingNotifications();
        QZVHapticManager.TryStartHapticEngine();
        _userSettings?.RefreshSettingApplication();
        ReportFocusToLinks(true);
        // Without a recorded pause there is no duration to judge, so the command, reconnect and
        // analytics steps below are skipped.
        if (_pauseStartTime is not { } start)
            return;

        DateTimeOffset now = GameLoop.Current.Clock.GetUtcNow();
        _asyncCommandManager?.Resume();
        TimeSpan away = now - start;
        // An absence of 61 seconds reconnects, one of 60 does not. A clock that was set back gives
        // a negative duration, which does not reconnect either.
        if (away.TotalSeconds > ReconnectAfterSeconds)
            GetBrainCloudManager()?.Reconnect();

        CrashLoggerService.Log(
            $"Unpause: diff:{away} now:{now} _pauseStartTime:{start} MaxSleepTime:{_maxSleptTime} uid:{MultiDevice.GetUserId()}");
        // If _maxSleptTime were 300, 120 seconds away would take the short path and 400 the long
        // one. When purchases are not possible, the short path is taken whatever the duration.
        // Without an app context the comparison with false fails, so the duration alone decides.
        if (away.TotalSeconds < _maxSleptTime || _appContext?.Resolve<IapManager>().CanPurchase(logError: false) == false)
            ResumeAfterShortPause();
        else
            RefreshAfterLongPause();

        Analytics.OnPauseChanged(false);
    }

    private void ReportFocusToLinks(bool hasFocus) =>
        _globalContext?.Resolve<IDeepLinkManager?>(allowNull: true)?.OnApplicationFocus(hasFocus);

    private void ResumeAfterShortPause()
    {
        if (_accountManager?.IsLoggedIn() != true)
            return;

        CrashLoggerService.Log("ResumeAppFromBackground");
        _playerManager?.ResumeAppFromBackground(OnResumed);
        _eventDispatcher!.TriggerEvent(_eventDispatcher.GetMessage<GetAllMessagesTimerResetEvent>());
    }

    private void OnResumed() => CrashLoggerService.Log("ResumeAppFromBackground callback");

    /// <summary>Refreshes server data, which may have changed during the pause.</summary>
    private void RefreshAfterLongPause()
    {
        // Despite the logged text, Restart is not called here. The configuration and the login are
        // requested again while the running game stays in place.
        CrashLoggerService.Log("Restart due to large pause duration");
        _configsLoader?.SendLoadConfigsCommand();
        _accountManager?.SendLoginCommand(applyChangesImmediately: false, callback: null);
    }
}
