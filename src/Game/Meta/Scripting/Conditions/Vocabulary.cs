using Tilewind.Meta.Scripting.Expressions;

namespace Tilewind.Meta.Scripting.Conditions;

/// <summary>The names of the expression language. Tables on servers are written against them, so none may change.</summary>
/// <remarks>Members with a result of type long or double are known, but an expression that uses one does not compile.</remarks>
internal static class Vocabulary
{
    /// <summary>Registers every name. Without objects, expressions can be compiled but must not be run.</summary>
    public static void Register(
        InfixExpressionEvaluator evaluator, NamedObjects? objects, UtilsClass? utils, Match3Predicates? levels)
    {
        Add("player", objects?.Player, PlayerVocabulary.Player);
        Add("locs", objects?.LocationManager, PlayerVocabulary.Locations);
        Add("lives", objects?.LivesLuaBindings, PlayerVocabulary.Lives);
        Add("promotion", objects?.PromotionManager, FeatureVocabulary.Promotions);
        Add("account", objects?.AccountManager, PlayerVocabulary.Account);
        Add("utils", utils, AppVocabulary.Utils);
        Add("levels", levels, AppVocabulary.Levels);
        Add("un_promo", objects?.PromotionManager, FeatureVocabulary.Promotions);
        Add("bundles", objects?.BundleManager, AppVocabulary.Bundles);
        Add("time", objects?.TimeManager, AppVocabulary.Time);
        Add("daily_trivia", objects?.DailyTriviaManager, FeatureVocabulary.DailyTrivia);
        if (objects is not { EndlessTreasureManager: null })
            Add("endless_treasure", objects?.EndlessTreasureManager, FeatureVocabulary.Treasures);
        Add("episodes", objects?.EpisodeTaskManager, FeatureVocabulary.Episodes);

        void Add<T>(string name, T? instance, PublishedMembers<T> members) =>
            evaluator.RegisterObject(name, instance!, members, logErrorOnOverride: true);
    }
}
