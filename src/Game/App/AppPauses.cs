/*
 * Carries the services through a pause and back. OnApplicationPause informs the state trackers
 * first, then passes the currently loaded services to Pause or Resume. Pause sends queued
 * commands, stores data and notes the time; Resume measures the absence from that note and chooses
 * between continuing the session and refreshing it from the server. Both accept missing services,
 * because the window can be minimised before loading has finished.
 */
using Tilewind.App.Crashes;
using Tilewind.App.Platform;
using Tilewind.App.Startup;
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

/// <summary>Pauses the services when the window is minimised, and resumes them when it is restored.</summary>
internal sealed class AppPauses(StartupServices startup, GameSetup setup)
{
    /// <summary>
    /// In seconds, and independent of setup.MaxSleptSeconds: a connection can be renewed even
    /// though the absence still counts as short.
    /// </summary>
    private const double ReconnectAfterSeconds = 60;

    /// <summary>
    /// Holds the UTC time of the latest pause, so a change of time zone while away does not distort
    /// the duration.
    /// </summary>
    private DateTimeOffset? _pauseStartTime;

    /// <summary>
    /// Looked up on each use rather than stored, since the game context appears only after this
    /// object has been created.
    /// </summary>
    private AppContext? Game => setup.Services?.Game;

    public void OnApplicationPause(bool pause)
    {
        CrashLoggerService.Log($"OnApplicationPause {pause}");
        MetricsManagerHelper.OnPauseChanged(pause);
        Game?.Resolve<IAdsManager>().OnPauseChanged(pause);
        OfflineSessionTrackingManager.OnPauseChanged(pause);
        ConnectivityStatusManager.OnAppPause(pause);
        Game?.Resolve<IRaceEventManager>().OnApplicationPause(pause);
        Game?.Resolve<ITeamEventManager>().OnApplicationPause(pause);
        if (pause)
            Pause(setup.Services);
        else
            Resume(setup.Services);
    }

    /// <summary>
    /// Commands are sent twice: first what was waiting on entry, then what the steps in between,
    /// such as LeavingAppCommand, have added.
    /// </summary>
    private void Pause(LoadedServices? services)
    {
        services?.RpcCommands.SendAll();
        _pauseStartTime = GameLoop.Current.Clock.GetUtcNow();
        // Missing services count as logged out. The block uses Game without a check, so a
        // logged-in account must come with a game context.
        if (services?.Accounts.IsLoggedIn() == true)
        {
            NotificationsFeature.ScheduleReminders(Game!);
            services.Players.SendAppToBackground();
            Game!.Resolve<AnalyticsPropertiesMonitor>().UpdatePlayerAnalyticsProperties();
            // Stops only for logged-in players, whereas Resume calls the counterpart after any
            // recorded pause. Resuming must therefore tolerate commands that were not paused.
            services.AsyncCommands.Pause();
        }

        // Outside the login check, so that data of a player who is not logged in is stored as
        // well.
        DbManager.Flush();
        RpcCommands.SendAsync<LeavingAppCommand>().Forget();
        services?.RpcCommands.SendAll();
        Analytics.OnPauseChanged(true);
        ReportFocusToLinks(false);
    }

    private void Resume(LoadedServices? services)
    {
        // The steps down to the focus report also run when no pause was recorded, so they must be
        // harmless on a first activation.
        startup.Context.Resolve<INotificationManager?>(allowNull: true)?.OnApplicationInForeground(null);
        AppController.GetLocalNotificationsScheduler()?.RemoveAllPendingNotifications();
        QZVHapticManager.TryStartHapticEngine();
        services?.UserSettings.RefreshSettingApplication();
        ReportFocusToLinks(true);
        // Leaves before the duration is used. Analytics is then not told about a resume, which
        // matches the pause it was not told about.
        if (_pauseStartTime is not { } start)
            return;

        DateTimeOffset now = GameLoop.Current.Clock.GetUtcNow();
        services?.AsyncCommands.Resume();
        TimeSpan away = now - start;
        // Happens before the choice of path below, so both paths start on the renewed connection
        // attempt. 60 seconds exactly is not enough, 60.5 is.
        if (away.TotalSeconds > ReconnectAfterSeconds)
            AppController.GetBrainCloudManager()?.Reconnect();

        CrashLoggerService.Log(
            $"Unpause: diff:{away} now:{now} _pauseStartTime:{start} MaxSleepTime:{setup.MaxSleptSeconds} "
            + $"uid:{MultiDevice.Mark(MultiDevice.GetUserId())}");
        // With a limit of 600, an absence of 90 seconds reconnects above and still resumes as
        // short, while 600 exactly counts as long. If purchasing is unavailable, even a long
        // absence resumes as short. A null game context leaves the decision to the duration.
        if (away.TotalSeconds < setup.MaxSleptSeconds || Game?.Resolve<IapManager>().CanPurchase(logError: false) == false)
            ResumeAfterShortPause(services);
        else
            RefreshAfterLongPause(services);

        Analytics.OnPauseChanged(false);
    }

    /// <summary>
    /// The link manager is optional, and without one the focus change is dropped.
    /// </summary>
    private void ReportFocusToLinks(bool hasFocus) =>
        startup.Context.Resolve<IDeepLinkManager?>(allowNull: true)?.OnApplicationFocus(hasFocus);

    private void ResumeAfterShortPause(LoadedServices? services)
    {
        // After a short absence without a login there is no session to pick up, so nothing is sent
        // and no event is raised.
        if (services?.Accounts.IsLoggedIn() != true)
            return;

        CrashLoggerService.Log("ResumeAppFromBackground");
        services.Players.ResumeAppFromBackground(
            static () => CrashLoggerService.Log("ResumeAppFromBackground callback"));
        // Raised right after the resume call, without waiting for its callback.
        startup.Events.TriggerEvent(startup.Events.GetMessage<GetAllMessagesTimerResetEvent>());
    }

    /// <summary>Refreshes server data, which may have changed during the pause.</summary>
    private void RefreshAfterLongPause(LoadedServices? services)
    {
        CrashLoggerService.Log("Restart due to large pause duration");
        startup.ConfigsLoader.SendLoadConfigsCommand();
        // Sent without a callback, so this method does not learn how the login ends. The
        // configuration request before it goes out even when no services are loaded.
        services?.Accounts.SendLoginCommand(applyChangesImmediately: false, callback: null);
    }
}
