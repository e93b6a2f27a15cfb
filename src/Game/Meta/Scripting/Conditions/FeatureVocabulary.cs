/*
 * Ties names in expressions to typed lambdas over five feature managers, in the same way as
 * AppVocabulary. Each table is built once and holds no manager; the lambda gets it as the first
 * argument at each call and passes the expression's arguments straight on, with no checks or
 * defaults of its own. What an unknown uid gives is therefore up to the manager. Commands stand
 * beside the questions, so evaluating an expression can change the game's state as well as read
 * it.
 */
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Promotions;
using Tilewind.Meta.Purchases.Treasures;
using Tilewind.Meta.Quests;
using Tilewind.Meta.Scripting.Expressions;
using Tilewind.Meta.Trivia;

namespace Tilewind.Meta.Scripting.Conditions;

/// <summary>Exposes promotions, trivia, treasures, episodes and quests to expressions.</summary>
internal static class FeatureVocabulary
{
    /// <summary>
    /// Three counts are easy to mix up: PromotionShowedCountThisSession is for one uid,
    /// PromotionShowedCountTotal is for one uid without the session limit, and
    /// TotalPromotionsShowedCountThisSession takes no uid. The two purchase questions take the iap
    /// first and the promotion's uid second; both are strings, so swapped arguments still compile.
    /// HasNotPurchasedWithinPromotion is a call of its own on the manager, not a negation made
    /// here. ResetTracking and Refresh are commands that act on the manager.
    /// </summary>
    public static PublishedMembers<PromotionManager> Promotions { get; } = new PublishedMembers<PromotionManager>()
        .Command("ResetTracking", static promotions => promotions.ResetTracking())
        .Command("Refresh", static promotions => promotions.Refresh())
        .Function<string, double>(
            "GetPromotionActivationTime", static (promotions, uid) => promotions.GetPromotionActivationTime(uid))
        .Function<string, bool>("IsSurveyAnswered", static (promotions, uid) => promotions.IsSurveyAnswered(uid))
        .Function<string, bool>(
            "IsPromotionInteracted", static (promotions, parameter) => promotions.IsPromotionInteracted(parameter))
        .Function<string, bool>("WasActive", static (promotions, uid) => promotions.WasActive(uid))
        .Function<string, bool>("IsActive", static (promotions, uid) => promotions.IsActive(uid))
        .Function<string, bool>("WasActiveInCurrentCycle", static (promotions, uid) => promotions.WasActiveInCurrentCycle(uid))
        .Function<string, bool>(
            "WasActiveWithNameStartingFrom", static (promotions, prefix) => promotions.WasActiveWithNameStartingFrom(prefix))
        .Function<string, int>(
            "PromotionShowedCountThisSession", static (promotions, uid) => promotions.PromotionShowedCountThisSession(uid))
        .Function<string, bool>(
            "IsPromotionNotShownThisSession", static (promotions, uid) => promotions.IsPromotionNotShownThisSession(uid))
        .Function<string, int>(
            "PromotionShowedCountTotal", static (promotions, uid) => promotions.PromotionShowedCountTotal(uid))
        .Function<int>(
            "TotalPromotionsShowedCountThisSession", static promotions => promotions.TotalPromotionsShowedCountThisSession())
        .Function<string, int>(
            "GetNumberOfSessionsSinceLastShown", static (promotions, uid) => promotions.GetNumberOfSessionsSinceLastShown(uid))
        .Function<string, int>("TimeSinceLastShown", static (promotions, uid) => promotions.TimeSinceLastShown(uid))
        .Function<int>("TimeSinceAnyShown", static promotions => promotions.TimeSinceAnyShown())
        .Function<string, int>(
            "TimeSinceCategoryShown", static (promotions, category) => promotions.TimeSinceCategoryShown(category))
        .Function<string, bool>("IsCountryTier", static (promotions, tier) => promotions.IsCountryTier(tier))
        .Function<string, string, bool>(
            "HasPurchasedWithinPromotion", static (promotions, iap, uid) => promotions.HasPurchasedWithinPromotion(iap, uid))
        .Function<string, string, bool>(
            "HasNotPurchasedWithinPromotion",
            static (promotions, iap, uid) => promotions.HasNotPurchasedWithinPromotion(iap, uid))
        .Function<bool>("HasIapPromotions", static promotions => promotions.HasIapPromotions());

    /// <summary>
    /// GetLocalNotificationTimeOffsetInSeconds is a property in spite of its "Get", while
    /// HasDailyTrivia is a function. IsLocked and IsInitialized are the values OpenDailyTriviaModal
    /// tests, but that action calls CloseOutdated first and an expression reads them as they stand.
    /// Show takes showStoreOnHide before autoPopup; both are bools, so a swap compiles, and Show
    /// with false and false equals what the action does.
    /// </summary>
    public static PublishedMembers<DailyTriviaManager> DailyTrivia { get; } = new PublishedMembers<DailyTriviaManager>()
        .Function<int>("GetTotalDaysSinceTriviaStart", static trivia => trivia.GetTotalDaysSinceTriviaStart())
        .Command<int>("SetTriviaDay", static (trivia, day) => trivia.SetTriviaDay(day))
        .Command<bool, bool>("Show", static (trivia, showStoreOnHide, autoPopup) => trivia.Show(showStoreOnHide, autoPopup))
        .Function<bool>("HasDailyTrivia", static trivia => trivia.HasDailyTrivia())
        .Command("SkipToNextTrivia", static trivia => trivia.SkipToNextTrivia())
        .Property<int>("Streak", static trivia => trivia.Streak)
        .Property<int>("MaxStreak", static trivia => trivia.MaxStreak)
        .Property<double>("CycleStartDate", static trivia => trivia.CycleStartDate)
        .Property<bool>("IsLocallyScheduled", static trivia => trivia.IsLocallyScheduled)
        .Property<bool>("IsLocked", static trivia => trivia.IsLocked)
        .Property<bool>("IsAnswered", static trivia => trivia.IsAnswered)
        .Property<bool>("IsAnsweredCorrectly", static trivia => trivia.IsAnsweredCorrectly)
        .Property<int>("AnswerIndex", static trivia => trivia.AnswerIndex)
        .Property<bool>("IsInitialized", static trivia => trivia.IsInitialized)
        .Property<int>("GetLocalNotificationTimeOffsetInSeconds", static trivia => trivia.GetLocalNotificationTimeOffsetInSeconds)
        .Property<bool>("IsDebugEnabled", static trivia => trivia.IsDebugEnabled);

    /// <summary>
    /// ShowModal makes the same call as OpenEndlessTreasureModal, but does not append to the
    /// purchase path and has no "default" to fall back on, so the expression has to name the
    /// treasure. Reset also acts on the one treasure named.
    /// </summary>
    public static PublishedMembers<EndlessTreasureManager> Treasures { get; } = new PublishedMembers<EndlessTreasureManager>()
        .Function<string, bool>("CanBeShown", static (treasures, uid) => treasures.CanBeShown(uid))
        .Command<string>("Reset", static (treasures, uid) => treasures.Reset(uid))
        .Function<string, bool>("IsCompleted", static (treasures, uid) => treasures.IsCompleted(uid))
        .Command<string>("ShowModal", static (treasures, uid) => treasures.ShowModal(uid))
        .Function<string, string>("GetLastClaimed", static (treasures, uid) => treasures.GetLastClaimed(uid));

    /// <summary>
    /// Typed to the interface, so the table works with any implementation of it. UpdateProgressOf
    /// takes the scene first and the task second; both are strings, and a swap would compile. The
    /// remaining cost and the number of remaining tasks are both ints for one scene but measure
    /// different things, whereas GetCompletedScenesCount takes no scene.
    /// </summary>
    public static PublishedMembers<IEpisodeTaskManager> Episodes { get; } = new PublishedMembers<IEpisodeTaskManager>()
        .Command<string, string>("UpdateProgressOf", static (episodes, scene, task) => episodes.UpdateProgressOf(scene, task))
        .Command<string>(
            "CacheGroupsOfSameDependencies", static (episodes, scene) => episodes.CacheGroupsOfSameDependencies(scene))
        .Function<string, bool>("IsSceneCompleted", static (episodes, scene) => episodes.IsSceneCompleted(scene))
        .Function<int>("GetCompletedScenesCount", static episodes => episodes.GetCompletedScenesCount())
        .Function<string, int>("GetRemainingSceneCost", static (episodes, scene) => episodes.GetRemainingSceneCost(scene))
        .Function<string, int>(
            "GetNumberOfRemainingTasks", static (episodes, scene) => episodes.GetNumberOfRemainingTasks(scene));

    /// <summary>
    /// Completed and expired are asked separately, and neither is derived from the other here.
    /// QuestsConditionsRefresh and Restart take no uid, so an expression cannot limit them to one
    /// quest.
    /// </summary>
    public static PublishedMembers<QuestManager> Quests { get; } = new PublishedMembers<QuestManager>()
        .Command("QuestsConditionsRefresh", static quests => quests.QuestsConditionsRefresh())
        .Function<string, bool>("IsQuestCompleted", static (quests, uid) => quests.IsQuestCompleted(uid))
        .Function<string, bool>("IsQuestExpired", static (quests, uid) => quests.IsQuestExpired(uid))
        .Command("Restart", static quests => quests.Restart());
}
