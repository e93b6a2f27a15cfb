/*
 * Combines platform, settings, memory, session count and level progress into one answer, and asks
 * RedordingManager to start when it is yes. The settings and the highest passed level are read
 * from the preferences, so SetRecordingMode also works before InitializeByContext, with the values
 * of an earlier run. ConfigsReady uses the resolved configuration and location manager, so it must
 * come after InitializeByContext. It replaces the stored settings, decides, and then listens for
 * passed levels, each of which stores the progress and decides again.
 */
using Engine.Devices;
using Engine.Storage;
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Platform;
using Tilewind.Backend.BrainCloud;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Levels;
using Tilewind.Player;

namespace Tilewind.Services.Analytics.Recording;

/// <summary>Decides whether this run may be recorded: only the first starts and levels, on devices with enough memory.</summary>
/// <remarks>The settings are kept in the preferences, since the first decision precedes the configuration.</remarks>
/// <param name="sessionCount">How often the app has been started, including this start.</param>
public sealed class ScreenRecorder(int sessionCount) : IContextInitializable, IContextReleasable
{
    public const string RecordingEnabledKey = "recording/enabled";
    public const string RecordingSessionCountLimitKey = "recording/session_count_limit";
    public const string RecordingUsersPercentKey = "recording/users_percent";
    public const string RecordingMaxLevelKey = "recording/max_level";
    public const string HighestPassedLevelKey = "user/highest_passed_level";

    public const bool DefaultRecordingEnabled = false;
    public const int DefaultSessionCountLimit = 3;
    public const float DefaultRecordingUsersPercent = 100;
    public const int DefaultMaxLevelToRecord = 4;
    public const int MinMemSizeMb = 3072;

    /// <summary>
    /// Lies below the range of valid settings, so that a missing entry differs from a stored 0: a
    /// stored session limit of 0 stays 0, while -1 gives the default of 3.
    /// </summary>
    private const int Unknown = -1;

    private IConfig _config = null!;
    private IAccountManager? _accountManager;
    private ILocationManager? _locationManager;
    private BrainCloudManager? _brainCloudManager;

    public static bool RecordingEnabled
    {
        // Of the stored numbers, only 1 means true. A negative one counts as missing and gives the
        // default.
        get => Preferences.GetInt(RecordingEnabledKey, Unknown) is >= 0 and var stored ? stored == 1 : DefaultRecordingEnabled;
        set => Preferences.Set(RecordingEnabledKey, value);
    }

    public static int SessionCountLimit
    {
        get => Preferences.GetInt(RecordingSessionCountLimitKey, Unknown) is >= 0 and var limit
            ? limit
            : DefaultSessionCountLimit;
        set => Preferences.Set(RecordingSessionCountLimitKey, value);
    }

    /// <summary>Only 0 has an effect: players are not sampled.</summary>
    public static float UsersPercent
    {
        get => Preferences.GetFloat(RecordingUsersPercentKey, Unknown) is >= 0 and var share
            ? share
            : DefaultRecordingUsersPercent;
        set => Preferences.Set(RecordingUsersPercentKey, value);
    }

    /// <summary>Once this level is passed, nothing is recorded any more.</summary>
    public static int MaxLevelToRecord
    {
        get => Preferences.GetInt(RecordingMaxLevelKey, Unknown) is >= 0 and var level ? level : DefaultMaxLevelToRecord;
        set => Preferences.Set(RecordingMaxLevelKey, value);
    }

    /// <summary>
    /// The first four conditions must hold in every case; the session and level limits count only
    /// if the device has an id. With a session limit of 3 and a level limit of 4, the third start
    /// with level 3 passed still qualifies, but a fourth start does not, nor does a player who has
    /// passed level 4.
    /// </summary>
    internal bool QualifiesForRecording => !AppDefinesConverter.EngineIos
        && RecordingEnabled
        && UsersPercent > 0
        && Device.Info.MemoryMegabytes >= MinMemSizeMb
        && (!MultiDevice.HasDeviceId() || (sessionCount <= SessionCountLimit && GetHighestPassedLevel() < MaxLevelToRecord));

    public void InitializeByContext(IContext context)
    {
        _config = context.Resolve<IConfig>();
        _accountManager = context.Resolve<IAccountManager>();
        _locationManager = context.Resolve<ILocationManager>();
        _brainCloudManager = context.Resolve<BrainCloudManager>();
    }

    public void ReleaseByContext(IContext context)
    {
        // The field is null if InitializeByContext has not run. If ConfigsReady has not run, there
        // is no subscription, and the removal does nothing.
        if (_locationManager is not null)
            _locationManager.LevelPassed -= OnLevelPassed;
    }

    public void SetRecordingMode()
    {
        // Before InitializeByContext there is no manager to ask, so the profile id is passed as
        // null.
        if (QualifiesForRecording)
            RedordingManager.StartRecording(MultiDevice.GetUserId(), _brainCloudManager?.ProfileId);
    }

    /// <summary>Takes over the configured settings, and decides again after every passed level.</summary>
    public void ConfigsReady()
    {
        UpdateConfigs();
        // Removing the handler first keeps a single subscription when ConfigsReady runs again;
        // otherwise one passed level would be handled twice.
        _locationManager!.LevelPassed -= OnLevelPassed;
        _locationManager.LevelPassed += OnLevelPassed;
    }

    public void UpdateConfigs()
    {
        // Without a system configuration the stored settings stay as they are, but the progress is
        // still saved and the decision still made.
        SystemConfig system = _config.TryGetDefaultFromDictionary<SystemConfig>();
        if (!system.IsNull())
        {
            RecordingEnabled = system.SmartlookEnabled;
            SessionCountLimit = system.SmartlookSessionCountLimit;
            UsersPercent = system.SmartlookUsersPercent;
            MaxLevelToRecord = system.SmartlookMaxLevel;
        }

        SaveAndDecide();
    }

    /// <summary>Before the login, returns the level that the last run stored, or -1.</summary>
    public int GetHighestPassedLevel()
    {
        if (_accountManager is null)
            return Preferences.GetInt(HighestPassedLevelKey, Unknown);

        // From here on the profile is the source, and the stored value is ignored. A missing
        // profile or an empty level id counts as 0, which is below a limit of 4, so a new player
        // passes the level test.
        return _accountManager.Profile?.HighestPassedLevelId is { Length: > 0 } levelUid
            ? (int)LevelHelper.GetLevelSortOrder(_config, levelUid)
            : 0;
    }

    /// <summary>
    /// Before InitializeByContext this writes back the value it has just read, so an unknown level
    /// stays -1.
    /// </summary>
    public void SetHighestPassedLevel() => Preferences.Set(HighestPassedLevelKey, GetHighestPassedLevel());

    /// <summary>
    /// The event's arguments are not needed, since the level is read from the profile again.
    /// </summary>
    private void OnLevelPassed(LevelState? levelState, bool nextStageReached, bool isStartedLevelPlay) => SaveAndDecide();

    private void SaveAndDecide()
    {
        // The level is stored before Save, so that the saved preferences include it for the next
        // run, which reads it before it has an account manager.
        SetHighestPassedLevel();
        Preferences.Save();
        SetRecordingMode();
    }
}
