/*
 * Keeps the words of the engagement and ad events in one place, so that the code that fills an
 * event and the code that names it agree on spelling. Each nested class serves one subject and
 * mixes event names, parameter keys and values. DailyTriviaEngagementEvent shows the pattern: it
 * takes its event name and its three keys from DailyTrivia and supplies the values itself.
 */
namespace Tilewind.Services.Analytics;

/// <summary>The names, parameter keys and values of the engagement and ad events.</summary>
public static class Engagement
{
    public const string PositiveRate = "positive_rate";
    public const string Story = "story_engagement";
    public const string WeekendTour = "weekend_tour_engagement";

    /// <summary>
    /// The constants whose own names begin with Name are event names. Source, Reason, AdNetwork and
    /// AdRevenue are keys, and the texts beginning with AdNotAvailableReason are values that tell
    /// why no ad could be offered.
    /// </summary>
    public static class Ad
    {
        public const string NameAdWatchStartSuccess = "ad_watch_start_success";
        public const string NameNoAdsAvailable = "no_ads_available";
        public const string NameAdWatchSuccess = "ad_watch_success";
        public const string NameAdWatchFail = "ad_watch_fail";
        public const string Source = "source";
        public const string LootBox = "lootbox";
        public const string Booster = "booster";
        /// <summary>
        /// A format pattern, not a finished value: string.Format with 12 gives "level_success_12".
        /// Used unformatted, it would put the literal "{0}" in the report.
        /// </summary>
        public const string LevelSuccess = "level_success_{0}";
        public const string Oom = "out_of_moves";
        public const string Reason = "reason";
        public const string AdNetwork = "network";
        public const string AdRevenue = "revenue";
        public const string AdNotAvailableReasonVideoAdPlayerNotReady = "player_not_ready";
        public const string AdNotAvailableReasonPlacementIsNullOrEmpty = "placement_null_empty";
        public const string AdNotAvailableReasonAdPlacementConfigIsNull = "placement_config_null";
        public const string AdNotAvailableReasonNoPlacementUidInConfig = "no_placement_in_config";
        public const string AdNotAvailableReasonWatchCapReached = "watch_cap_reached";
        public const string AdNotAvailableReasonLevelNotReached = "level_not_reached";
    }

    public static class DailyTrivia
    {
        public const string Name = "daily_trivia_engagement";
        public const string Uid = "uid";
        /// <summary>
        /// DailyTriviaEngagementEvent writes the streak as culture-independent text and the answer
        /// as "True" or "False", so a streak of 3 arrives as "3", not as a number.
        /// </summary>
        public const string Streak = "streak";
        public const string AnsweredCorrectly = "answered_correctly";
    }

    public static class NegativeRate
    {
        public const string Name = "negative_rate";
        public const string Rate = "rate";
        public const string Confused = "confused";
        public const string NotHappy = "not_happy";
    }

    public static class Sale
    {
        public const string Name = "sale_engagement";
        public const string ProductId = "product_id";
        public const string Discount = "discount";
    }

    public static class Social
    {
        public const string Name = "social_engagement";
        public const string Source = "source";
        public const string Gift = "gift";
        public const string Poi = "poi";
        public const string Replay = "replay";
        public const string Action = "action";
        public const string Ask = "ask";
        public const string Help = "help";
        public const string Share = "share";
        public const string Accept = "accept";
        public const string Nudge = "nudge";
        public const string FreeGift = "accept_free";
    }

    public static class Zazevovoziz
    {
        public const string Name = "zazevovoziz_engagement";
        public const string Entity = "entity";
    }

    /// <summary>
    /// Has the same three keys as DailyTrivia. Only the event name separates the two kinds of
    /// record.
    /// </summary>
    public static class ZozaTrivia
    {
        public const string Name = "zoza_trivia_engagement";
        public const string Uid = "uid";
        public const string Streak = "streak";
        public const string AnsweredCorrectly = "answered_correctly";
    }
}
