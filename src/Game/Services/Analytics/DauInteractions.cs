/*
 * Supplies the fixed texts from which interaction reports are built, one nested class per feature,
 * each with a category and most with families or items beside it. Two switches turn a banner
 * placement or a passport tab into such a text. TapOnAutoPopups also holds state: a set of awaited
 * families. The code that opens a modal adds families with AwaitLogs, taps go through
 * LogIfExpected, which sends an event only for a family in the set, and ClearAwaitLogs ends the
 * waiting. The constants are compiled into their callers, so a changed value reaches another
 * assembly only when that is rebuilt.
 */
using Tilewind.Meta.Passport;
using Tilewind.Meta.Promotions.Banners;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Services.Analytics;

/// <summary>The categories, families and items of <see cref="DauInteractionsEvent"/>, grouped by feature.</summary>
public static class DauInteractions
{
    public const string Name = "dau_interactions";
    public const string Missing = "missing";

    public static class Poi
    {
        public const string Name = "poi";
        public const string PoiLike = "poi_like";
        public const string PoiShare = "poi_share";
        public const string PoiOpenLink = "poi_open_link";
    }

    /// <summary>
    /// These name the modal itself, while TapOnAutoPopups names the taps on it, and the texts
    /// differ: "passport" here, "passport_clicks" and "passport_close" there. Awaiting a value from
    /// this class therefore doesn't let the matching tap through, since the set compares whole
    /// strings.
    /// </summary>
    public static class AutoPopups
    {
        public const string Name = "auto_popups";
        public const string Promotions = "promotions";
        public const string DailyTrivia = "daily_trivia";
        public const string AdLootBox = "ad_loot_box";
        public const string GameEvent = "game_event";
        public const string Passport = "passport";
        public const string CollectionIntro = "collections";
        public const string Intro = "intro";
        public const string DailyTasks = "daily_tasks";
        public const string SweepstakesDailyCollect = "sweepstakes_daily_collect";
    }

    /// <summary>Taps on modals that opened by themselves. The code that opens one awaits the taps of its family.</summary>
    public static class TapOnAutoPopups
    {
        /// <summary>
        /// Hides the outer Name inside this class, so LogIfExpected reports "tap_on_auto_popups" as
        /// its category. Without this constant the code would still compile, but the category would
        /// become "dau_interactions".
        /// </summary>
        public const string Name = "tap_on_auto_popups";
        public const string AdLootBoxClick = "ad_loot_box_clicks";
        public const string GameEventClick = "game_event_clicks";
        public const string DailyTriviaClicks = "daily_trivia_clicks";
        public const string PassportClick = "passport_clicks";
        public const string CollectionIntroClicks = "collections_clicks";
        public const string DailyTasksClicks = "daily_tasks_clicks";
        /// <summary>
        /// Closing is a family of its own, separate from the clicks. A modal that should report
        /// both needs both awaited, for example AwaitLogs(PassportClick, PassportClose); awaiting
        /// only the first drops the close without an error.
        /// </summary>
        public const string AdLootBoxClose = "ad_loot_box_close";
        public const string GameEventClose = "game_event_close";
        public const string DailyTriviaClose = "daily_trivia_close";
        public const string PassportClose = "passport_close";

        /// <summary>
        /// One set serves all callers, so whoever clears a family clears it for everybody who
        /// awaited it. Strings are compared exactly, including case. The set starts empty, which
        /// means that no tap is logged until some code has called AwaitLogs.
        /// </summary>
        private static readonly ProcessValue<HashSet<string>> s_expectedLogs =
            ProcessValue<HashSet<string>>.MadeBy(static () => []);

        /// <summary>
        /// Adds to what is already awaited instead of replacing it. The set keeps no count:
        /// awaiting a family twice and clearing it once leaves it not awaited. A call without
        /// arguments changes nothing.
        /// </summary>
        public static void AwaitLogs(params string[] families) => s_expectedLogs.Value.UnionWith(families);

        /// <summary>
        /// Removes just the families given and leaves the others awaited. Clearing a family that
        /// isn't in the set does nothing, so this may be called whether or not the modal was ever
        /// awaited.
        /// </summary>
        public static void ClearAwaitLogs(params string[] families) => s_expectedLogs.Value.ExceptWith(families);

        /// <summary>
        /// Only reads the set, so asking doesn't use up the waiting. The answer stays true over
        /// several taps until ClearAwaitLogs removes the family.
        /// </summary>
        public static bool IsAwaitingLog(string family) => s_expectedLogs.Value.Contains(family);

        /// <summary>Logs the tap if its family is awaited. The family stays awaited until it is cleared.</summary>
        public static void LogIfExpected(string family, string id)
        {
            // The last argument is the badge state. DauInteractionsEvent reports a badge for
            // values above 0, so the 0 here records these taps as made without one. A family that
            // isn't awaited is skipped silently, which lets shared button code call this however
            // the modal was opened.
            if (IsAwaitingLog(family))
                Analytics.LogEvent(new DauInteractionsEvent(Name, family, id, 0));
        }
    }

    public static class Promotions
    {
        public const string Name = "promotions";
        public const string Survey = "survey";
        public const string Input = "input";
        public const string IceBreaker = "ice_breaker_survey";
    }

    public static class Collection
    {
        public const string Name = "collections";
        public const string Info = "info";
        public const string Set = "set";
        public const string Claim = "claim";
        public const string UseWildCArd = "use_wild_card";
        public const string WildCardTokenInfo = "use_wild_card";
    }

    public static class DailyTasks
    {
        public const string Name = "daily_tasks";
        public const string ClaimTask = "claim_task";
        public const string ClaimStreak = "claim_streak";
        public const string ClaimDailyStreak = "claim_daily_streak";
        public const string CompleteTask = "complete_task";
        public const string RefreshTask = "refresh_task";
        public const string TapOnTask = "tap_on_task";
    }

    /// <summary>
    /// The category comes from Name and the text for the placement from GetAnalyticsName, so a new
    /// placement needs an arm in the switch before it can be told apart in the reports.
    /// </summary>
    public static class TapOnBanner
    {
        public const string Name = "tap_on_hud";

        /// <summary>
        /// Never throws for an unknown placement: OutOfLives gives "out_of_lives", OutOfMoves gives
        /// "out_of_moves", and any other value, even a number that the enum doesn't define, gives
        /// "none".
        /// </summary>
        public static string GetAnalyticsName(BannerPlacement placement) => placement switch
        {
            BannerPlacement.OutOfLives => "out_of_lives",
            BannerPlacement.OutOfMoves => "out_of_moves",
            _ => "none",
        };
    }

    public static class TapOnHud
    {
        public const string Name = "tap_on_hud";
        public const string Passport = "passport";
        public const string LeaderBoards = "leader_boards";
        public const string Menu = "menu";
        public const string Social = "social";
        public const string Globe = "globe";
        public const string Home = "home";
        public const string Story = "story";
        public const string Level = "level";
        public const string Lives = "lives";
        public const string Zoza = "zoza";
        public const string DailyTrivia = "daily_trivia";
        public const string DailyTasks = "daily_tasks";
        public const string DailyLogin = "daily_login";
        /// <summary>
        /// The value is "event", whereas AutoPopups.GameEvent is "game_event". The two constants
        /// share a name but can't stand in for each other, and a query over both categories has to
        /// look for both words.
        /// </summary>
        public const string GameEvent = "event";
        public const string PlusButtonRegular = "plus_button_regular";
        public const string Collection = "collections";
        public const string TravelJournal = "travel_journal";
        /// <summary>
        /// This value and the two after it don't mention the journal. Unlike TravelJournal itself,
        /// they say where a tap was made only together with the other fields of the record.
        /// </summary>
        public const string TravelJournalView = "view";
        public const string TravelJournalPlay = "play";
        public const string TravelJournalBuild = "build";
        public const string EditMode = "edit_mode";
        public const string EditModeHammer = "hammer_button";
        public const string EditModeCamera = "camera_button";
        public const string NotEnoughStars = "not_enough_stars";
        public const string NotReadyTask = "not_ready_task";
        public const string Stars = "stars";
        public const string Profile = "profile";

        /// <summary>
        /// Accepts Info and Achievements only. Any other tab throws ArgumentOutOfRangeException,
        /// unlike the banner switch, which falls back to a text. A tab added to PassportTab needs
        /// its own arm here before a caller passes it in.
        /// </summary>
        public static string GetItemByPassportPage(PassportTab passportTab) => passportTab switch
        {
            PassportTab.Info => "stats_page",
            PassportTab.Achievements => "achievements_page",
            _ => throw new ArgumentOutOfRangeException(nameof(passportTab), passportTab, null),
        };
    }

    public static class TapOnSettings
    {
        public const string Name = "tap_on_settings";
        public const string Bgm = "bgm";
        public const string Sfx = "sfx";
        public const string Vo = "vo";
        public const string Vibration = "vibration";
        public const string Notifications = "notifs";
        public const string Hints = "hints";
        public const string Privacy = "privacy";
        public const string Faq = "faq";
        public const string Fb = "fb";
        public const string FbGroup = "fb_group";
        public const string Community = "community";
        public const string Insta = "insta";
        public const string Restore = "restore";
        public const string Pondlings = "pondlings";
        public const string Terms = "terms";
    }

    public static class BuddyGiftCard
    {
        public const string Name = "buddy_gift_card";
        public const string Rolled = "rolled";
        public const string Accepted = "accepted";
        public const string Sent = "sent";
        /// <summary>
        /// Differs by one word form from Zoza.Reject, which is "reject_to_send". The two belong to
        /// different categories, so keep each spelling when searching the records or moving code
        /// between the features.
        /// </summary>
        public const string RejectedToSend = "rejected_to_send";
        public const string RejectedToReceive = "rejected_to_receive";
    }

    public static class Sweepstakes
    {
        public const string Name = "sweepstakes";
        /// <summary>
        /// A value that ends in an underscore is the beginning of an item and leaves room for a
        /// suffix: "progress_bar_reward_" followed by 3 reads "progress_bar_reward_3". ProgressBar
        /// and Carousel, without the underscore, are complete words.
        /// </summary>
        public const string ProgressBarReward = "progress_bar_reward_";
        public const string CarouselReward = "carousel_reward_";
        public const string SignUp = "sign_up";
        public const string KeepPlaying = "keep_playing";
        public const string Info = "info";
        public const string Video = "video_";
        public const string SweepstakesScreen = "sweepstakes_screen_";
        public const string SweepstakesRewardScreen = "sweepstakes_reward_screen_";
        public const string SweepstakesReward = "sweepstakes_reward_";
        public const string SweepstakesEventScreen = "sweepstakes_event_screen_";
        public const string Terms = "terms";
        public const string Carousel = "carousel";
        public const string ProgressBar = "progress_bar";
        public const string SweepstakesDailyCollect = "sweepstakes_daily_collect";
        public const string EmailInputSuccess = "email_input_success";
        public const string EmailInputFailure = "email_input_failure";
    }

    public static class Invite
    {
        public const string Name = "invite";
        public const string InviteFriends = "invite_friends";
        public const string WA = "whatsapp";
        public const string FB = "fb";
        public const string SMS = "sms";
    }

    public static class Replay
    {
        public const string Name = "replay";
        public const string ReplayHappened = "replay_interaction_happened";
        public const string ReplayShared = "replay_shared";
    }

    public static class Zoza
    {
        public const string Name = "zoza";
        public const string Reject = "reject_to_send";
        public const string Steal = "steal";
        public const string Revenge = "revenge";
        public const string NotRevenge = "not_revenge";
        public const string InfoScreen = "info_screen";
        public const string Info = "info";
        public const string EventFavorites = "event_favorites";
        public const string Add = "add";
        public const string Remove = "remove";
        public const string EventScreen = "event_screen";
        public const string Claim = "claim";
        public const string Play = "play";
        public const string Nudge = "nudge";
        public const string ChallengeScreen = "challenge_screen";
        public const string Challenge = "challenge";
        public const string SendScreen = "send_screen";
        public const string Send = "send";
        public const string OtherPlayers = "other_players";
    }

    public static class OutOfMoves
    {
        /// <summary>
        /// Here, in Banners and in EditProfile the category constant is called CategoryName, not
        /// Name as in the other groups. The value is the short "oom", while the banner switch and
        /// Engagement.Ad.Oom spell the same situation "out_of_moves".
        /// </summary>
        public const string CategoryName = "oom";
        public const string Screen1 = "oom_screen_1";
        public const string Screen2 = "oom_screen_2";
        public const string Screen3 = "oom_screen_3";
        public const string Close = "close";
        public const string ExtraMovesInventory = "extra_moves_inventory";
        public const string ExtraMovesCoins = "extra_moves_coins";
        public const string Store = "store";
    }

    public static class Banners
    {
        public const string CategoryName = "carousel";
        /// <summary>
        /// Begins with an underscore because it is an ending, as is Clicked: put after a banner's
        /// text it gives, for example, "out_of_lives_shown". The underscore is already included, so
        /// callers shouldn't add a second one.
        /// </summary>
        public const string Shown = "_shown";
        public const string Clicked = "_clicked";
    }

    public static class EditProfile
    {
        public const string CategoryName = "edit_profile";
        public const string Login = "login";
    }
}
