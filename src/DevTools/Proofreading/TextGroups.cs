using System.Text.RegularExpressions;

namespace Tilewind.DevTools.Proofreading;

/// <summary>The texts that take turns on one label. Wherever one of a group shows, all of them have to fit.</summary>
internal static class TextGroups
{
    private const string Countdowns = "GENERIC_TIME_(HM|DH)";

    /// <summary>One regular expression for the ids of each group. No id belongs to two groups.</summary>
    public static IReadOnlyList<string> Patterns { get; } =
    [
        Countdowns,
        "TIP_.+",
        ".+_LOGOUT_CONFIRMATION|.+_FAILED_DESCRIPTION|FORCE_SYNC_DESC|UPDATE_.+_MESSAGE|PERMISSION_FORB.+_DESCRIPTION"
            + "|GIFT_.+_MODAL_MESSAGE|IAP_NOT_READY_DESC|PAGE_NOT_SET_DESC|PROMO_THANKS_DESC|NOTIFICATION_PROMPT_TEXT"
            + "|SAVE_(FAILING|LOST)_TEXT|LINK_COPIED_DESCRIPTION|ALL_LEVELS_WON_MESSAGE|DELETE_ACCOUNT_DONE",
        "FB_LOGOUT_TITLE|.+_(LOGIN|LOGOUT)_FAILED_TITLE|FORCE_SYNC_TITLE|GENERIC_UPDATE_TITLE|PERMISSION_FORBIDDEN_TITLE"
            + "|GIFT_.+_MODAL_TITLE|IAP_NOT_READY_TITLE|PAGE_NOT_SET_TITLE|PROMO_THANKS_TITLE|NOTIFICATION_PROMPT_TITLE"
            + "|APP_QUIT_TITLE|SAVE_(FAILING|LOST)_TITLE|LINK_COPIED_TITLE|ALL_LEVELS_WON_TITLE",

        // Levels
        "HELP_.+_NAME",
        "HELP_(?!BOOSTERS|COINS|EVENTS|GIFTS|LEVELS|LIVES|PRETENDED|SAVING|STARS|TEAMS).+_TEXT",
        "HELP_(BOOSTERS|COINS|EVENTS|GIFTS|LEVELS|LIVES|PRETENDED|SAVING|STARS|TEAMS)_TEXT",
        "LEVEL_LEAVE_(LIFE|ENDLESS|EVENTS)",
        "PNP_.+_TEXT|.+_OOM_WARNING_TEXT",
        "AD_MODAL_READY_.+",

        // The map
        @"STORY_\d.+",
        "SCENE_.+_NAME",
        "SCENE_.+_INFO",
        @"PASSPORT_RANK_\d+",
        "DAILY_TASK_(?!DAY|INTRO).+",
        "CARD_.+_NAME",
        "CARD_.+_INFO",
        @"COLLECTION_SET_\d+_NAME",

        // Events
        "GE_DAILYCOLLECT_(REWARD|TARGET)_.+",
        "SWEEPSTAKES_.+_MILESTONE_TEXT",
        @"SWEEPSTAKES_REWARD_\d",
        "(SILVER|GOLDEN|FIRE)_LEAGUE_LOC",
        "GAMEEVENT_(STARCUP|HIGHRUN)_DETAILS",
        "YOUR_LEAD_(FIRE_)?GOAL_LOC",
        "N_PLACE_TO_.+",
        "CGE_(WON|LOST)_FINAL_TEXT_LOC",
        "GE_NEW_POPUP_CITY_.+",
        "KEEP_IN_PROM_ZONE_LOC|IMPROVE_RECORD_LOC|NEW_STREAK_TEXT_LOC|READY_TO_SUBMIT_LOC|SUBMIT_OR_KEEP_GOING_LOC"
            + "|BEAT_TO_ADD_LOC|PROM_ZONE_HINT_LOC|GET_OUT_FROM_DEM_ZONE_LOC|GET_TO_PROM_ZONE_(SHORT_)?LOC",
        "GE_(PROMOTED|DEMOTED|RESTART)_MODAL_TITLE",
        "GE_(PROMOTED|DEMOTED|RESTART)_MODAL_SUBTITLE",
        "GE_(PROMOTED|DEMOTED|RESTARTED)_MODAL_MESSAGE",
        @"RACE_(WON_.+|LOST(_\d)?|(STREAK|REGATTA|RUSH)_MAIN(_\d)?|ALMOST_WON)",
        "RACE_RUSH_(RUNNING|OVER|WON)",
        "(FIRST|SECOND|THIRD)_PLACE_REWARD_TEXT",
        @"RACE_STREAK_INTRO_\d",
        @"RACE_STREAK_STAGE_\d",
        "GameEvent_royal_info_modal_.+",
        "GameEvent_royal_main_modal_.+",
        "ROYALE_TUTORIAL_.+",
        ".+_IN_TEAM_DESC",
        "TEAM_COOP_.+_FINALIZED_LOC",
        "TEAM_COOP_BUTTON_(JOIN|PLAY)",

        // Trivia
        @"TRIVIA_\d+_QUESTION",
        @"TRIVIA_\d+_EXPLANATION",
        "TRIVIA_ANSWER_.+",
        "GREETING_..",
        "COUNTRY_(AR|AU|BR|CA|CN|EG|ES|FJ|FR|IN|IT|JP|KE|MA|MX|NZ|PE|US)",
        "DAILY_TRIVIA_COMEBACK.*",
        "CHALLENGE_TRIVIA_BEAT_.+",
        "SDB_BEAT_.+",
        "CHALLENGE_STATUS_.+",
        "CHALLENGE_(YOUR_TURN|THEIR_TURN|SECTION_.+)",
        "CHALLENGE_TRIVIA_ROUND_(WON|LOST)",

        // Teams
        "TEAM_ACTIVITY_.+",
        "TEAMS_CHAT_(?!ANNOUNCEMENT_EMPTY).+",
        "CREATE_TEAM_TEAM_TYPE_.+",
        "SOCIAL_ACTIVE_STATUS_.+",
        @"(ADMIN|KICK|KICK_BAN)_DIALOG\d_DESCRIPTION|RESIGN_DESCRIPTION",
        @"(ADMIN|KICK)_DIALOG\d_(YES|NO)|RESIGN_DECLINE",
        ".+_TEAMS?_ERROR.*|.+_PLAYER_(ADMIN_)?ERROR|SEND_HELP_.*ERROR|TEAMS_.+_ERROR|ATTACHMENT_FILE_.+",
        @"ICE_BREAKER_QUESTION_\d+",
        @"ICE_BREAKER_ANSWER_\d.+",
    ];

    public static bool IsCountdown(string id) => Regex.IsMatch(id, $"^{Countdowns}$");
}
