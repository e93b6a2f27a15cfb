/*
 * Holds lookup ids, not texts to show. A value has to match its entry in the text tables, so
 * changing one here alone breaks the lookup, while renaming a constant does not.
 */
namespace Tilewind.App.Languages;

/// <summary>Ids of texts that several features show.</summary>
public static class LocalizationManagerHelper
{
    public const string AnnouncementRewardTitle = "ANNOUNCEMENT_REWARD_TITLE";
    public const string AnnouncementRewardSubtitle = "ANNOUNCEMENT_REWARD_SUBTITLE";
    public const string OfflineConnectionProblemKey = "OFFLINE_CONNECTION_PROBLEM";
    public const string OfflineEventStartKey = "OFFLINE_EVENT_START";
    public const string LevelReachKey = "LEVEL_REACH";
    public const string LevelUnlockKey = "LEVEL_UNLOCK_BASE";
    public const string WinRound1Key = "WIN_ROUND_1";
    public const string PlatformAlreadyLoggedInKey = "PLATFORM_ALREADY_LOGGED_IN";
    public const string NotLoggedInYetKey = "NOT_LOGGED_IN_YET";
    /// <summary>
    /// The id differs from the constant's name, so search the text tables for the value.
    /// </summary>
    public const string UserIdCopiedToClipboardKey = "COPIED_TO_BUFFER_ANNOUNCEMENT";
    public const string DefaultGiftTitleKey = "INTERNAL_GIFT_SENT_PROMO_TITLE";
    public const string DefaultGiftMessageKey = "INTERNAL_GIFT_SENT_MESSAGE";
}
