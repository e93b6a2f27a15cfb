/*
 * Listens to the location manager and the user settings and writes what they report into the
 * current profile. MonitorDataUpdated attaches the handlers and Destroy detaches them. A passed
 * level runs through OnLevelPassed, which updates the profile first, then the weekly score, and
 * last sends the resulting profile values to the leaderboards.
 */
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Leaderboards;
using Tilewind.Services.Analytics;
using Tilewind.Services.Settings;

namespace Tilewind.Player.Profiles;

/// <summary>
/// Keeps the profile in step with won levels and the notification setting, and hands trophies to the leaderboards.
/// </summary>
public sealed class ProfileUpdater(IContext context, IAccountManager accountManager)
{
    /// <summary>
    /// These services are resolved once, during construction, so the context must be able to supply
    /// them by then.
    /// </summary>
    private readonly IConfig _config = context.Resolve<IConfig>();
    private readonly ILocationManager _locationManager = context.Resolve<ILocationManager>();
    private readonly ILeaderboardManager _leaderboardManager = context.Resolve<ILeaderboardManager>();
    private readonly WeeklyLeaderboardManager _weeklyLeaderboardManager = context.Resolve<WeeklyLeaderboardManager>();
    private readonly UserSettings _userSettings = context.Resolve<UserSettings>();
    private readonly IAccountManager _accountManager = accountManager;

    /// <summary>
    /// Read from the account manager at each use, so a profile that the manager exchanges is picked
    /// up without subscribing again.
    /// </summary>
    private Profile Profile => _accountManager.Profile;

    public void MonitorDataUpdated()
    {
        Subscribe();
        // The event tells only of later changes, so the present setting is copied once here.
        RefreshNotificationsEnabledSettings();
    }

    public void Destroy() => Unsubscribe();

    public void RefreshHighestPassedLevel()
    {
        ILocation location = _locationManager.MainProgressionLocation;
        string highestLevel = location.GetHighestPassedLevelUid();
        // The level id alone decides whether to write; the location is written along with it.
        if (Profile.HighestPassedLevelId != highestLevel)
            Profile.UpdateLevelAndLocation(location.Uid, highestLevel);
    }

    /// <summary>
    /// True only if the location already counts this pass. Replaying level 3 after level 7 was
    /// passed gives false.
    /// </summary>
    private static bool IsPassedLevelHighest(string levelUid, ILocation currentLocation) =>
        currentLocation.GetHighestPassedLevelUid() == levelUid;

    private void Subscribe()
    {
        // Removing a handler that is not attached does nothing, so this is harmless the first
        // time. Without it, a second MonitorDataUpdated would attach the handlers twice and each
        // win would add two trophies.
        Unsubscribe();
        _locationManager.LevelPassed += OnLevelPassed;
        _locationManager.LocationsDataUpdated += RefreshHighestPassedLevel;
        _userSettings.NotificationsSettingsChanged += RefreshNotificationsEnabledSettings;
    }

    private void Unsubscribe()
    {
        _locationManager.LevelPassed -= OnLevelPassed;
        _locationManager.LocationsDataUpdated -= RefreshHighestPassedLevel;
        _userSettings.NotificationsSettingsChanged -= RefreshNotificationsEnabledSettings;
    }

    private void RefreshNotificationsEnabledSettings() => Profile.NotificationsEnabled = _userSettings.NotificationsON;

    private void OnLevelPassed(LevelState? levelState, bool nextStageReached, bool isStartedLevelPlay)
    {
        if (levelState is null || !nextStageReached || _accountManager.RemoteProgressSelected)
            return;

        // Must precede the snapshot below, which reads the trophies and the highest level back
        // from the profile.
        RecordPassedLevel(levelState.SourceUid ?? "");
        bool isSubmitted = AddWeeklyTrophies(isStartedLevelPlay);
        var progress = new LocalPlayerUpdateData(Profile.LastUnlockedLocationId, Profile.HighestPassedLevelId, Profile.Trophies);
        _leaderboardManager.UpdateLocalPlayerState(progress, silentHandling: isSubmitted);
    }

    private void RecordPassedLevel(string levelUid)
    {
        ILocation location = _locationManager.MainProgressionLocation;
        // The trophy is added before the check, so a passed level that is not the highest still
        // earns one but leaves the location, the highest level and the analytics as they were.
        Profile.AddTrophyAndSetLevelPassed(levelUid);
        if (!IsPassedLevelHighest(levelUid, location))
            return;

        Profile.UpdateLevelAndLocation(location.Uid, levelUid);
        float sortOrder = LevelHelper.GetLevelSortOrder(_config, levelUid);
        Analytics.SetUserProperty("highest_passed_level", levelUid);
        Analytics.SetUserProperty("highest_passed_level_num", sortOrder);
    }

    /// <summary>Returns whether the new score was submitted to the weekly tournament.</summary>
    private bool AddWeeklyTrophies(bool isStartedLevelPlay)
    {
        if (isStartedLevelPlay)
            _weeklyLeaderboardManager.DecrementFailedAttempt();

        int multiplier = _weeklyLeaderboardManager.IsMultiplierScoreStreakActive()
            ? _weeklyLeaderboardManager.GetScoreMultiplier(includeCurrentAttempt: false)
            : 1;
        // Without an active streak the multiplier is 1. If adding the trophy returns 0, nothing is
        // submitted and the result is false, so the leaderboards are then updated without silent
        // handling.
        return _weeklyLeaderboardManager.TryAddWeeklyTrophy(multiplier) >= 1
            && _weeklyLeaderboardManager.TrySubmitToWeeklyLeaderboard();
    }
}
