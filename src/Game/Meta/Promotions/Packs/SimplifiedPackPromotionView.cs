/*
 * Takes the product's uid and an optional content view from the template's authored fields;
 * without that view the pack still sells but lists no contents.
 */
using FBConfig;

namespace Tilewind.Meta.Promotions.Packs;

/// <summary>A pack whose picture is part of the template.</summary>
public sealed class SimplifiedPackPromotionView : ProductPromotionView
{
    [Authored]
    internal string _storeItemUid = "";

    [Authored]
    internal UnifiedPackContentView? _unifiedPackContentView;

    public override string StoreItemUid => _storeItemUid;

    protected override void ShowContent(IAPStoreMarketItemConfig row) => _unifiedPackContentView?.Setup(row);
}
