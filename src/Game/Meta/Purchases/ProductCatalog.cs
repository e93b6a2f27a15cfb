/*
 * Merges the configured market rows with the store's products and keeps the result for lookup. The
 * calls belong in the order LoadCache, Configure, Report: Configure prefers products that
 * LoadCache has read, and Report accepts only those whose store id Configure has entered in
 * RowsByStoreId. Categories exist only after a report, and each report rebuilds them.
 */
using FBConfig;
using Engine.Devices;
using Tilewind.Config;
using Tilewind.Player.Database;
using Tilewind.Player.Database.Records;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Purchases;

/// <summary>The products: first as configured or cached, then as the store reports them.</summary>
internal sealed class ProductCatalog
{
    /// <summary>
    /// Keyed by the product's ID, which is the uid of its row, so Configure can look it up by
    /// row.Uid.
    /// </summary>
    private readonly Dictionary<string, ProductData> _localCachedProduct = [];
    private readonly Dictionary<string, ProductData> _items = [];
    private readonly Dictionary<string, List<ProductData>> _itemsByCategory = [];
    private IDictionary<string, IAPStoreMarketItemConfig>? _iapConfigs;

    public Dictionary<string, IAPStoreMarketItemConfig> RowsByStoreId { get; } = [];

    /// <summary>
    /// Returns the default row for a null or unknown uid and before Configure has run, so callers
    /// must test the result.
    /// </summary>
    public IAPStoreMarketItemConfig FindRow(string? uid) =>
        uid is not null && _iapConfigs is not null && _iapConfigs.TryGetValue(uid, out IAPStoreMarketItemConfig row)
            ? row
            : default;

    public ProductData? FindProduct(string? storeId) => storeId is null ? null : _items.GetValueOrDefault(storeId);

    /// <summary>
    /// Null until a report contains a product of this category. Rows without a category are grouped
    /// under the empty string.
    /// </summary>
    public IReadOnlyList<ProductData>? FindCategory(string category) => _itemsByCategory.GetValueOrDefault(category);

    public void LoadCache()
    {
        _localCachedProduct.Clear();
        foreach (ProductDataModel record in DbManager.LoadAll<ProductDataModel>() ?? [])
        {
            var product = new ProductData(record);
            _localCachedProduct[product.ID] = product;
        }
    }

    /// <summary>Takes over the rows and offers their products to the store.</summary>
    public void Configure(IConfig config, ILocalizationManager localization, IAPImplementation store)
    {
        _iapConfigs = config.Get<IAPStoreMarketItemConfig>();
        foreach (IAPStoreMarketItemConfig row in _iapConfigs?.Values ?? [])
        {
            // A row without an id for this platform is neither offered to the store nor entered in
            // RowsByStoreId.
            if (row.GetPlatformId() is not { Length: > 0 } storeId)
                continue;

            // The local store has no prices or texts of its own, so it must get the row's: cached ones would never change.
            var configured = new ProductData(row, localization);
            store.AddProduct(configured.ID, configured);
            RowsByStoreId[storeId] = row;
            // The cached product wins because it carries the store's own price and texts from an
            // earlier report.
            _items[storeId] = _localCachedProduct.GetValueOrDefault(row.Uid) ?? configured;
        }
    }

    /// <summary>Takes over the store's report and caches it for the next start.</summary>
    public void Report(IReadOnlyList<StoreProduct> products)
    {
        // Only the categories start afresh; products that this report leaves out stay in _items.
        _itemsByCategory.Clear();
        foreach (StoreProduct product in products)
        {
            if (!RowsByStoreId.TryGetValue(product.StoreId, out IAPStoreMarketItemConfig row))
            {
                EngineLog.Exception(new KeyNotFoundException($"The store's product {product.StoreId} has no row"));
                continue;
            }

            string category = row.Category ?? "";
            _itemsByCategory.TryAdd(category, []);
            // The category list and _items share one instance.
            _itemsByCategory[category].Add(_items[product.Id] = new ProductData(product));
        }

        DbManager.SaveAll(products.Select(static product => new ProductDataModel(product)));
        var byOrder = new ComparePurchasableItem(RowsByStoreId);
        // Sorting waits until the lists are complete.
        foreach (List<ProductData> category in _itemsByCategory.Values)
            category.Sort(byOrder);
    }
}
