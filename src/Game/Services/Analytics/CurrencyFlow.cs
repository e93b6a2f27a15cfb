/*
 * Supplies the texts that callers put into the category, family and item of a currency flow event.
 * Most are plain constants, but those with {0} or {1} are format strings that the caller must fill
 * before reporting, and a few methods build or choose the text. The same constant name can stand
 * for different texts in different groups, so check the enclosing class when using one.
 */
using FBConfig;

namespace Tilewind.Services.Analytics;

/// <summary>The categories, families and items of <see cref="Events.CurrencyFlowEvent"/>, grouped by feature.</summary>
public static class CurrencyFlow
{
    public const string Name = "currency_flow";
    public const string Missing = "missing";
    public const string IAM = "IAM";

    public static class TravelJournal
    {
        /// <summary>
        /// This group names its texts by the event field they fill, where the other groups call
        /// their top text Name.
        /// </summary>
        public const string Category = "travel_journal";
        public const string Family = "scene_completion";
    }

    public static class Ads
    {
        public const string Name = "ads";
        public const string LootBox = "loot_box";
        public const string LevelBooster = "prelevel_boosters";
        public const string FreeLife = "free_life";
    }

    public static class Social
    {
        public const string Name = "social";
        public const string CreateTeam = "create_team";
        public const string Help = "help";
        public const string ActivityReward = "activity_reward";
        public const string ActivityRewardRegular = "regular";
        public const string ActivityRewardAttachment = "attachment";
        public const string IceBreaker = "ice_breaker";
        public const string SharedIAP = "shared_iap";

        public static class Gifts
        {
            public const string Name = "gifts";
            public const string Ask = "ask";
            public const string Send = "send";
            public const string Accept = "accept";
            public const string DeepLink = "deeplink";
            /// <summary>
            /// The reported text is accept_free, which the constant's name does not show.
            /// </summary>
            public const string FreeGift = "accept_free";
        }
    }

    public static class GameEvents
    {
        public const string Name = "game_events";
        public const string WeeklyLeaderboard = "weekly_leaderboard";
        public const string WeekendTour = "weekend_tour";
        public const string QualificationWon = "qualification_won";
        /// <summary>
        /// Takes two values: weekend_tour and 3 give weekend_tour_top_3.
        /// </summary>
        public const string CompetitivePlaceWin = "{0}_top_{1}";
        /// <summary>
        /// Takes the milestone as its value, so 2 gives milestone_2.
        /// </summary>
        public const string Milestone = "milestone_{0}";
        /// <summary>
        /// A fixed text without a number, so the final milestone can be recognised whatever its
        /// position.
        /// </summary>
        public const string MilestoneFinal = "milestone_final";
        public const string ConsolationPrize = "consolation_prize";
    }

    public static class Quest
    {
        public const string Name = "quest";
        public const string Completed = "compelted";
    }

    public static class VipBasket
    {
        public const string Name = "vip_basket";
        /// <summary>
        /// Takes the day as its value, so 4 gives day_4.
        /// </summary>
        public const string Day = "day_{0}";
    }

    public static class IAP
    {
        public const string Name = "in_app_purchase";
        public const string Pack = "pack";
        /// <summary>
        /// Serves both as the reported family and as the text that GetTypeFromIapConfig looks for
        /// in a bundle's uid, so changing it also changes which bundles match.
        /// </summary>
        public const string Basket = "basket";
        public const string Coins = "coins";
        public const string Gems = "gems";
        /// <summary>
        /// The reported family, with an underscore. It is not the text that is looked for in the
        /// uid.
        /// </summary>
        public const string EndlessTreasure = "endless_treasure";
        /// <summary>
        /// Looked for in the uid of a bundle and not returned: a bundle whose uid contains
        /// endlesstreasure is reported as endless_treasure.
        /// </summary>
        public const string EndlessTreasureConfigString = "endlesstreasure";

        /// <summary>
        /// These three numbers are compared with the Type of the store item. Any other number, such
        /// as 3, is reported as pack.
        /// </summary>
        private const int CoinsType = 0;
        private const int GemsType = 1;
        /// <summary>
        /// Only for this type does the uid matter. The search is case-sensitive and tries basket
        /// first, so a uid with both texts gives basket, while one with neither, such as
        /// starter_bundle, gives pack.
        /// </summary>
        private const int BundleType = 2;

        /// <summary>Returns the family under which the wallet change of a purchase is reported.</summary>
        public static string GetTypeFromIapConfig(IAPStoreMarketItemConfig config) => config.Type switch
        {
            CoinsType => Coins,
            GemsType => Gems,
            BundleType when config.Uid.Contains(Basket, StringComparison.Ordinal) => Basket,
            BundleType when config.Uid.Contains(EndlessTreasureConfigString, StringComparison.Ordinal) => EndlessTreasure,
            _ => Pack,
        };
    }

    public static class IGP
    {
        public const string Name = "in_game_purchase";
        public const string HammerPack = "hammer_pack";
        public const string HammerPackWithMoves = "hammer_pack_with_plus5_moves";
        /// <summary>
        /// A suffix, not a whole item: put after hammer_pack it gives hammer_pack_with_plus5_moves,
        /// the same text as HammerPackWithMoves.
        /// </summary>
        public const string ExtraMoves = "_with_plus5_moves";
        public const string Rocket = "rocket";
        public const string Bolt = "bolt";
        public const string Bomb = "bomb";
        public const string Lives = "lives";
        /// <summary>
        /// Written plus_5, while the texts above have plus5, so a search for one form does not find
        /// the other.
        /// </summary>
        public const string Moves = "plus_5_moves";
    }

    public static class Buildings
    {
        public const string Name = "buildings";
        public const string InstantFinish = "instant_finish";
        public const string Reveal = "reveal";
        /// <summary>
        /// Takes one value, so 3 gives wonder_3; MultipleWonders has no place for a number.
        /// </summary>
        public const string WonderLevel = "wonder_{0}";
        public const string MultipleWonders = "multiple_wonders";
    }

    public static class Level
    {
        public const string Name = "level";
    }

    public static class Wheel
    {
        public const string Name = "wheel";
        /// <summary>
        /// Inside this class the plain name IAP means this text, not the IAP class, whose Name is
        /// in_app_purchase.
        /// </summary>
        public const string IAP = "iap";
        public const string OOM_Paid = "oom_paid";
        public const string OOM_Free = "oom_free";
    }

    public static class Share
    {
        public const string Name = "share";

        public static class Poi
        {
            public const string Name = "poi";
            public const string PoiLike = "poi_like";
            public const string PoiShare = "poi_share";
        }

        public static class WinPreview
        {
            public const string Name = "win_preview";
            public const string Debug = "debug";
            public const string TopCarouser = "top_carousel";
            public const string LastMove = "last_move";
            public const string FinalLevel = "final_level";
            public const string LongCombo = "long_combo";
            public const string LossStreak = "loss_streak";
        }

        public static class BuddyGiftCard
        {
            public const string Name = "buddy_gift_card";
            /// <summary>
            /// The text repeats the name of the group, unlike Send in Gifts, which is just send.
            /// </summary>
            public const string Send = "send_buddy_gift_card";
            public const string Receive = "receive_buddy_gift_card";
        }
    }

    public static class Promotions
    {
        public const string Name = "promotions";
        public const string WhatsNew = "whats_new";
        public const string Survey = "survey";
        public const string Input = "input";
    }

    public static class DailyTasks
    {
        public const string Name = "daily_tasks";
        public const string Task = "task";
        /// <summary>
        /// The text is daily, without the word streak; the same holds for CompletionStreak.
        /// </summary>
        public const string DailyStreak = "daily";
        public const string CompletionStreak = "completion";
    }

    public static class AdminGift
    {
        public const string Name = "admin_gift";
    }

    public static class DailyTrivia
    {
        public const string Name = "daily_trivia";

        /// <summary>
        /// Puts the streak before an X, so 5 gives 5X. The text is not checked, so a null or empty
        /// streak gives X alone.
        /// </summary>
        public static string GetFromStreak(string streak) => $"{streak}X";
    }

    public static class DailyLogin
    {
        public const string Name = "daily_ticket_login";
        /// <summary>
        /// A plain text, unlike Day in VipBasket, which has a place for a number.
        /// </summary>
        public const string Day = "day";
    }

    public static class ChallengeTrivia
    {
        public const string Name = "challenge_trivia";

        /// <summary>
        /// Round 2 gives N:2, and a null or empty round gives N: alone.
        /// </summary>
        public static string GetFromRound(string round) => $"N:{round}";
    }

    public static class Zoza
    {
        public const string Name = "zoza";
        public const string MoneyStolen = "money_stolen";
        public const string MoneyEarned = "money_earned";
        public const string Revenge = "revenge";
        public const string NotRevenge = "not_revenge";
    }

    public static class EndlessTreasure
    {
        /// <summary>
        /// The same text as EndlessTreasure in IAP but a separate constant, so a change to one does
        /// not reach the other.
        /// </summary>
        public const string Name = "endless_treasure";
    }

    public static class Passport
    {
        public const string Name = "passport";
        public const string EventFullProgressReward = "event_full_progress_reward";
        public const string LocationCompleted = "location_completed";
    }
}
