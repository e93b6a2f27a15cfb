/*
 * Checks the config tables behind the shop, the offers and the prize wheel, and reports broken
 * rows through the shared inspection. Each public method gives inspection.Check a table name and a
 * callback for one row, and returns the resulting steps. Products, tabs and packs are unpacked
 * into objects and go to a private method, while offers and most of the wheel are read straight
 * from the row. Simple field rules go through RowRules, and the rest call the inspection directly.
 * Tabs also refer to the product and pack tables, so the inspection must be able to supply those
 * as well.
 */
using FBConfig;
using Tilewind.Formats.Tables.Values;
using static Tilewind.DevTools.Testers.ConfigInspection;

namespace Tilewind.DevTools.Testers;

/// <summary>The rules for everything that is sold: products, store tabs, packs, offers and wheel spins.</summary>
internal sealed class StoreChecks(ConfigInspection inspection)
{
    public IEnumerable<CheckStep> TestIAPStoreMarketItemConfig() =>
        inspection.Check<IAPStoreMarketItemConfig>(nameof(IAPStoreMarketItemConfig), row => CheckMarketItem(row.UnPack()));

    public IEnumerable<CheckStep> TestIAPStoreCategoryConfig() =>
        inspection.Check<IAPStoreCategoryConfig>(nameof(IAPStoreCategoryConfig), row => CheckCategory(row.UnPack()));

    public IEnumerable<CheckStep> TestIAPStoreVirtualItemPackConfig() =>
        inspection.Check<IAPStoreVirtualItemPackConfig>(nameof(IAPStoreVirtualItemPackConfig), row => CheckPack(row.UnPack()));

    public IEnumerable<CheckStep> TestOffersConfig() => inspection.Check<OfferConfig>(nameof(OfferConfig), offer =>
    {
        var row = new RowRules(inspection, nameof(OfferConfig), offer.Uid);
        row.RequireSet(offer.Category, "Category");
        row.RequireSet(offer.Thumbnail, "Thumbnail");
        // Zero passes here and for Amount, since only values below 0 are forbidden.
        row.RequireNotNegative(offer.Order, "Order");
        inspection.Forbid(offer.PriceFb is null, $"Price is not set for OfferConfig {offer.Uid}");
        // The pattern doesn't match a null price, so a missing price is reported only by the check
        // above, and this one covers a price that exists but lists no currencies.
        inspection.Forbid(
            offer.PriceFb is { CurrenciesLength: 0 }, $"Price Currencies are not set for OfferConfig Price {offer.Uid}");
        row.RequireNotNegative(offer.Amount, "Amount");
    });

    public IEnumerable<CheckStep> TestGachaConfig() => inspection.Check<GachaConfig>(nameof(GachaConfig), wheel =>
    {
        List<GachaPrizeConfigT>? prizes = wheel.UnPack().PrizesConfigFb;
        inspection.Forbid(IsEmpty(prizes), $"PrizesConfig is not set for GachaConfig {wheel.Uid}");
        // A null list is replaced by an empty one, so a wheel without prizes can't fail in the
        // loop. The message carries the uid of the wheel and not of the prize, so several bad
        // prizes in one wheel give the same text.
        foreach (GachaPrizeConfigT prize in prizes ?? [])
            inspection.Forbid(IsEmpty(prize.Slots), $"Slots are not set for GachaConfig Prizes {wheel.Uid}");
        new RowRules(inspection, nameof(GachaConfig), wheel.Uid).RequireNotNegative(wheel.FreeRollTimer, "FreeRollTimer");
    });

    private void CheckMarketItem(IAPStoreMarketItemConfigT item)
    {
        var row = new RowRules(inspection, nameof(IAPStoreMarketItemConfig), item.Uid);
        inspection.LookUp(item.Name);
        inspection.LookUp(item.Description);
        row.RequireNotNegative(item.Order, "Order");
        // The row holds its enums as plain ints, so a number without a matching member gets this
        // far and has to be caught here.
        row.RequireDefined<IapProductType>(item.ProductType, "ProductType");
        row.RequireDefined<IapType>(item.Type, "Type");
        row.RequireNotNegative(item.Amount, "Amount");
        row.RequireNotNegative(item.PriceUsd, "PriceUSD");
        // Only the category spelled exactly "others" has to carry a reward. A filled reward list
        // is enough, and its expression is then not validated. With an empty list, a Lua
        // expression may take its place and is validated, and an item with neither is logged as an
        // error.
        if (item.Category == "others" && IsEmpty(item.RewardOrdered?.Reward))
        {
            if (item.RewardOrdered?.Expression is { } expression)
                inspection.ValidateLua(expression, $"For IAPStoreMarketItemConfig Reward {item.Uid} Expression {expression}");
            else
                inspection.LogError($"Reward is null for IAPStoreMarketItemConfig {item.Uid}");
        }

        // One of the two is enough. Joining strings treats null as empty, so "chest" and null give
        // "chest", which passes, and the rule fails only when both are missing.
        row.RequireSet(item.Icon + item.IconPrefab, "Icon and IconPrefab");
        row.RequireSet(item.AmazonId, "AmazonId");
        row.RequireSet(item.AppleId, "AppleId");
        row.RequireSet(item.GoogleId, "GoogleId");
        row.RequireSet(item.WindowsId, "WindowsId");
    }

    private void CheckCategory(IAPStoreCategoryConfigT category)
    {
        var row = new RowRules(inspection, nameof(IAPStoreCategoryConfig), category.Uid);
        inspection.LookUp(category.Title);
        inspection.LookUp(category.TabName);
        inspection.Forbid(IsEmpty(category.Items), $"Items are not set for IAPStoreCategoryConfig {category.Uid}");
        // The list may be null, which the line above reports, and the loop then has nothing to
        // visit.
        foreach (IAPStoreItemConfigT? item in category.Items ?? [])
        {
            // A null entry has no uid of its own, so the message names the category. Handling it
            // first also lets the next branch read the item without a null check. That branch
            // exempts items of type Generic from the lookup, and swaps a null ItemUid for an empty
            // string so that the tables aren't asked for a null key.
            if (item is null)
            {
                inspection.LogError($"One of items in IAPStoreMarketItemConfig '{category.Uid}' is NULL");
            }
            else if (item.Type != (int)StoreItemType.Generic && !IsForSale(item.ItemUid ?? ""))
            {
                // Reached only when the uid is in neither the product table nor the pack table.
                inspection.LogError($"Item {item.ItemUid} can't be found in IAPStoreMarketItemConfig, "
                    + "IAPStoreVirtualItemPackConfig for IAPStoreCategoryConfig");
            }
        }

        row.RequireNotNegative(category.Order, "Order");
        row.RequireSet(category.Icon, "Icon");
        row.RequireSet(category.PromotionUid, "PromotionUid");
        row.RequireNotNegative(category.NumColumns, "NumColumns");
        // A predicate is optional: the pattern skips both null and empty text, and only what
        // remains is validated as Lua.
        if (category.Predicate is { Length: > 0 } predicate)
            inspection.ValidateLua(predicate, $"For IAPStoreCategoryConfig {category.Uid} Predicate {predicate}");
    }

    /// <summary>
    /// A tab may list single products as well as packs, so a uid counts when either table has it.
    /// The pack table is asked only if the product table doesn't have the uid.
    /// </summary>
    private bool IsForSale(string uid) => inspection.Table<IAPStoreMarketItemConfig>().ContainsKey(uid)
        || inspection.Table<IAPStoreVirtualItemPackConfig>().ContainsKey(uid);

    private void CheckPack(IAPStoreVirtualItemPackConfigT pack)
    {
        // Names the table and the row for the messages about nested data, which RowRules doesn't
        // word.
        string place = $"{nameof(IAPStoreVirtualItemPackConfig)} {pack.Uid}";
        var row = new RowRules(inspection, nameof(IAPStoreVirtualItemPackConfig), pack.Uid);
        row.RequireDefined<StorePackType>(pack.Type, "StorePackType");
        row.RequireSet(pack.ItemUid, "ItemUid");
        inspection.LookUp(pack.Name);
        row.RequireSet(pack.Icon, "Icon");
        inspection.LookUp(pack.Description);
        inspection.Forbid(IsEmpty(pack.PacksFb), $"Packs are not set for {place}");
        // The three checks exclude each other: a null size matches only the first, a size without
        // a price only the second, and a size whose price has no currencies only the third. A new
        // check should keep to such patterns, since the size can still be null at that point.
        foreach (IAPStoreVirtualItemPackDescriptionT? size in pack.PacksFb ?? [])
        {
            inspection.Forbid(size is null, $"Pack item is not set for Packs in {place}");
            inspection.Forbid(size is { Price: null }, $"Price is not set for Packs in {place}");
            inspection.Forbid(
                size is { Price: { } price } && IsEmpty(price.Currencies), $"Currencies are not set for Packs Price in {place}");
        }
    }
}
