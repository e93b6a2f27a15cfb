/*
 * Holds the keys under which user properties are sent through the SetUserProperty overloads of
 * Analytics, so that callers share one spelling. The services receive the text, not the constant's
 * name: renaming a constant changes nothing for them, while editing its text starts a different
 * property. The constants carry no type; the overload that the caller picks decides it.
 * EventScoreNames maps a game event's resource id to one of these keys; its lookup is
 * case-sensitive, and an id without an entry has no score property.
 */
namespace Tilewind.Services.Analytics;

/// <summary>The names of the analytics user properties.</summary>
public static class AnalyticUserProperties
{
    // The player.
    public const string PlayerSegment = "player_segment";
    /// <summary>
    /// Not the same property as LegacyIsPayer, whose text is "IsPayer"; a value set under one key
    /// does not reach the other.
    /// </summary>
    public const string IsPayer = "is_payer";
    /// <summary>
    /// Separate from LegacyIsWhale in the same way.
    /// </summary>
    public const string IsWhale = "is_whale";
    public const string InGameNotifSettings = "in_game_notif_settings";
    public const string NotifPermissions = "notif_permissions";
    public const string NotificationsEnabled = "notifications_enabled";
    public const string NumberAdsWatched = "number_ads_watched";
    public const string IsBgmOn = "is_bgm_on";
    public const string IsTeamPlayer = "is_team_player";
    public const string CurrentTeamId = "current_team_id";
    public const string CurrentTeamSize = "current_team_size";
    public const string WinAfterIapLevels = "win_after_iap_levels";
    public const string WinRateAfterIapLevels = "win_rate_after_iap_levels";
    public const string AssistSystemUidAfterIapLevels = "assist_system_uid_after_iap_levels";
    public const string LastPurchaseDate = "last_purchase_date";
    public const string Email = "email";

    // What the player owns.
    public const string WalletRegular = "wallet_regular";
    /// <summary>
    /// A separate key from WalletLifeInf, so setting one leaves the other as it was.
    /// </summary>
    public const string WalletLife = "wallet_life";
    /// <summary>
    /// The wallet and powerup keys for the same item, here "wallet_linecrush" and
    /// "powerup_linecrush", are independent properties.
    /// </summary>
    public const string WalletLinecrush = "wallet_linecrush";
    public const string WalletBomb = "wallet_bomb";
    public const string WalletPropeller = "wallet_propeller";
    public const string WalletLightningstrike = "wallet_lightningstrike";
    public const string WalletShovel = "wallet_shovel";
    public const string WalletVertical = "wallet_vertical";
    public const string WalletHorizontal = "wallet_horizontal";
    public const string WalletPlusone = "wallet_plusone";
    public const string WalletExtraMoves5 = "wallet_extra_moves_5";
    public const string WalletCards = "wallet_cards";
    public const string WalletWildCardTokens = "wallet_wild_card_tokens";
    public const string WalletWildCards = "wallet_wild_cards";
    public const string WalletStars = "wallet_stars";
    /// <summary>
    /// Also the value for "sweepstakes" in EventScoreNames, so a change to this text moves that
    /// event's score to the new key as well.
    /// </summary>
    public const string WalletGoldenTicket = "wallet_golden_ticket";

    // Progress.
    public const string LastSceneUnlocked = "last_scene_unlocked";
    public const string LastScenePlayed = "last_scene_played";
    public const string NoOfScenesUnlocked = "no_of_scenes_unlocked";
    public const string NoOfScenesCompleted = "no_of_scenes_completed";
    public const string HighestPassedLevel = "highest_passed_level";
    /// <summary>
    /// Differs from HighestPassedLevel only by its ending, so check which of the two a caller
    /// means; both are plain strings and the compiler will not notice a mix-up.
    /// </summary>
    public const string HighestPassedLevelNum = "highest_passed_level_num";
    public const string Trophies = "trophies";
    public const string LastLevelUid = "last_level_uid";
    public const string LastLevelTier = "last_level_tier";
    public const string LastLevelOutcome = "last_level_outcome";
    public const string LastLevelNum = "last_level_num";
    public const string AssetsDownloadTotalSizeInSession = "assets_download_total_size_in_session";

    // Known to the dashboards; no feature sets them.
    public const string NumberOfFriends = "number_of_friends";
    public const string StarsBronze = "stars_bronze";
    public const string StarsSilver = "stars_silver";
    public const string StarsGold = "stars_gold";
    /// <summary>
    /// The capitals are part of the key. Bringing the text in line with the others would give
    /// "is_payer", which IsPayer already uses, and merge the two properties.
    /// </summary>
    public const string LegacyIsPayer = "IsPayer";
    public const string LegacyIsWhale = "IsWhale";
    /// <summary>
    /// Spelled with a capital ID, unlike the constant's own name, so the text cannot be derived
    /// from the name.
    /// </summary>
    public const string FacebookId = "FacebookID";
    public const string WalletLifeInf = "wallet_life_inf";
    public const string CurrentLevelPlayed = "current_level_played";
    public const string CurrentLevelTier = "current_level_tier";
    public const string CurrentLocationPlayed = "current_location_played";
    public const string PowerupLinecrush = "powerup_linecrush";
    public const string PowerupBomb = "powerup_bomb";
    public const string PowerupLightningstrike = "powerup_lightningstrike";
    public const string EventProperties = "event_properties";
    public const string UserProperties = "user_properties";
    public const string UsedDebug = "used_debug";

    /// <summary>The property that follows the score of a game event, by the event's resource id.</summary>
    public static IReadOnlyDictionary<string, string> EventScoreNames { get; } =
        new Dictionary<string, string> { ["sweepstakes"] = WalletGoldenTicket };
}
