/*
 * Holds the top-level names that events pass to Initialize, as ErrorMessage, DeepLinkReceivedEvent
 * and FunnelStuckEvent do. Stored records are found by these texts, so a changed value starts a
 * separate series.
 */
namespace Tilewind.Services.Analytics;

/// <summary>The names under which the analytics services record events.</summary>
public static class EventNames
{
    public const string Login = "login";
    public const string Iap = "iap";
    public const string IapClicked = "iap_clicked";
    public const string IapNativeDialogCallback = "iap_native_dialog_callback";
    public const string IapVerification = "iap_verification";
    public const string IapResult = "iap_result";
    public const string PoiInstall = "poi_install";
    public const string ReplayInstall = "replay_install";
    public const string Resume = "resume";
    public const string Notification = "notification";
    public const string ErrorMessage = "error_msg";
    public const string DeepLinkReceived = "deep_link_received";
    public const string Level = "level";
    public const string LevelExtra = "level_extra";
    /// <summary>
    /// The word order is turned round: the constant is LevelStarted, the recorded name
    /// "start_level".
    /// </summary>
    public const string LevelStarted = "start_level";
    public const string LevelStuck = "level_stuck";
    public const string SaveGameSelected = "save_game_selected";
    public const string SaveGameApplied = "save_game_applied";
    public const string SaveGameMissing = "save_game_missing";
    public const string FunnelStuck = "funnel_stuck";
    public const string Survey = "survey";
    public const string Screen = "screen";
    /// <summary>
    /// This and the next constant are parameter keys, not event names; they sit here beside Screen,
    /// whose details they label.
    /// </summary>
    public const string ScreenNameParameter = "screen_name";
    public const string ScreenLoadDurationParameter = "screen_load_duration";
    public const string LostLevelStreak = "lost_level_streak";
}
