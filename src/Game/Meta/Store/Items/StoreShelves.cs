using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.Purchases;
using Tilewind.Meta.Scripting.Conditions;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.Store.Items;

/// <summary>The store's categories and their entries, built from the tables and the products on offer.</summary>
/// <remarks>
/// The entries are built on demand and kept until <see cref="Invalidate"/>; their predicates decide at that moment.
/// </remarks>
public sealed class StoreShelves(IContext context)
{
    private readonly IapManager _iapManager = context.Resolve<IapManager>();
    private readonly IapPurchaseProcessor _iapPurchaseProcessor = context.Resolve<IapPurchaseProcessor>();
    private readonly LuaManager _luaManager = context.Resolve<LuaManager>();
    private readonly IWalletManager _walletManager = context.Resolve<IWalletManager>();
    private IDictionary<string, IAPStoreCategoryConfig>? _iapStoreCategoryConfigs;
    private OrderedDictionary<string, List<StoreItem>>? _itemsPerCategory;

    /// <summary>The categories whose predicate held when the tables were read, in the order of their tabs.</summary>
    public IReadOnlyList<IAPStoreCategoryConfig> Categories { get; private set; } = [];

    private OrderedDictionary<string, List<StoreItem>> ItemsPerCategory => _itemsPerCategory ??= CacheStoreItems();

    /// <summary>Returns the form in which the uids of scroll targets are compared.</summary>
    public static string Normalize(string uid) => uid.Trim().ToLowerInvariant();

    public void SetupConfigs(IConfig config)
    {
        Invalidate();
        _iapStoreCategoryConfigs = config.Get<IAPStoreCategoryConfig>();
        if (_iapStoreCategoryConfigs is { } rows)
            Categories = [.. rows.Values.Where(row => Holds(row.Predicate)).OrderBy(static row => row.Order)];
    }

    public void Invalidate() => _itemsPerCategory = null;

    public IAPStoreCategoryConfig? FindCategory(string uid) =>
        _iapStoreCategoryConfigs is { } rows && rows.TryGetValue(uid, out IAPStoreCategoryConfig row) ? row : null;

    public bool IsStocked(string categoryUid) => ItemsPerCategory.ContainsKey(categoryUid);

    /// <summary>Returns the uid of the first category that lists the item, or null.</summary>
    public string? FindCategoryOf(string normalizedItemUid) => ItemsPerCategory
        .FirstOrDefault(shelf => shelf.Value.Exists(item => Normalize(item.Uid) == normalizedItemUid))
        .Key;

    /// <summary>Returns the entries of a category, and locks those whose predicate no longer holds.</summary>
    public IReadOnlyList<StoreItem> GetItems(string categoryUid)
    {
        List<StoreItem> items = ItemsPerCategory.GetValueOrDefault(categoryUid) ?? [];
        items.ForEach(item => item.ShouldBeDisabled = !Holds(item.Predicate));
        return items;
    }

    private bool Holds(string? predicate) => string.IsNullOrEmpty(predicate) || _luaManager.CachedEvaluateExpression(predicate);

    private OrderedDictionary<string, List<StoreItem>> CacheStoreItems()
    {
        OrderedDictionary<string, List<StoreItem>> shelves = [];
        foreach (IAPStoreCategoryConfig category in Categories.Where(static row => row is { Visible: true, ItemsLength: > 0 }))
        {
            List<StoreItem> items = shelves[category.Uid] = [];
            for (int i = 0; i < category.ItemsLength; i++)
            {
                if (category.Items(i) is not { } row || !Holds(row.Predicate) || CreateItem(row) is not { } item)
                    continue;

                item.Init(_iapPurchaseProcessor, _walletManager);
                items.Add(item);
            }
        }

        return shelves;
    }

    private StoreItem? CreateItem(IAPStoreItemConfig row) => (StoreItemType)row.Type switch
    {
        StoreItemType.Generic => new GenericStoreItem(row),
        StoreItemType.Market when _iapManager.GetPurchasableItemByConfigId(row.ItemUid) is { Enabled: true } product
            && _iapManager.GetPlatformIapConfigs().TryGetValue(product.StoreSpecificId, out IAPStoreMarketItemConfig market)
            && market is { Visible: true, Enabled: true } => new StoreIapItem(row, market, product),
        _ => null,
    };
}
