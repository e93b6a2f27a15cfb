using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Content;

namespace Tilewind.Meta.Promotions;

/// <summary>All promotions of one version of the table, filed by category in the order in which they may start.</summary>
internal sealed class PromotionCatalogue
{
    private readonly Dictionary<string, List<Promotion>> _promotionsByCategories = [];
    private readonly Dictionary<string, Promotion> _promotionsByUid = [];

    /// <summary>Logs a row that cannot be built or filed, and goes on with the next.</summary>
    public PromotionCatalogue(IReadOnlyCollection<UnifiedPromotionConfigT> rows, IAssetsManager assetsManager)
    {
        foreach (UnifiedPromotionConfigT row in rows)
        {
            try
            {
                Add(new Promotion(row), assetsManager);
            }
            catch (ArgumentException failure)
            {
                QzvDebug.LogErrorFormat(
                    LogCat.General,
                    "Exception while processing promotions key={0} count={1} message={2}",
                    row.Uid,
                    rows.Count,
                    failure.Message);
            }
        }

        foreach (List<Promotion> category in Categories)
            Order(category);
    }

    /// <summary>Each lists its exclusive promotions by priority, then those that allow others beside them.</summary>
    public IReadOnlyCollection<List<Promotion>> Categories => _promotionsByCategories.Values;

    public Promotion? Find(string uid) => _promotionsByUid.GetValueOrDefault(uid);

    /// <summary>An exchange sort. Tables rely on the order that it gives to equal priorities, which no stable sort has.</summary>
    private static void Order(List<Promotion> category)
    {
        for (int i = 0; i < category.Count - 1; i++)
        {
            for (int j = i + 1; j < category.Count; j++)
            {
                if (GoesFirst(category[j], category[i]))
                    (category[i], category[j]) = (category[j], category[i]);
            }
        }
    }

    private static bool GoesFirst(Promotion one, Promotion other) =>
        one.AllowMultipleWithinCategory == other.AllowMultipleWithinCategory
            ? one.Priority < other.Priority
            : other.AllowMultipleWithinCategory;

    private void Add(Promotion promotion, IAssetsManager assetsManager)
    {
        promotion.Setup(assetsManager);
        _promotionsByUid.Add(promotion.Uid, promotion);
        string category = promotion.Category ?? throw new ArgumentException("The promotion has no category");
        _promotionsByCategories.TryAdd(category, []);
        _promotionsByCategories[category].Add(promotion);
    }
}
