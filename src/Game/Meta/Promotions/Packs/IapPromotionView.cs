using Tilewind.App.Contexts;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Meta.Purchases;
using Tilewind.Ui;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions.Packs;

/// <summary>A promotion's tile in the store, which removes it when the promotion ends.</summary>
public sealed class IapPromotionView : ContextedUiBehaviour, IProductSeller
{
    private const string PurchaseSource = "store";

    [Authored]
    internal string _storeItemUid = "";

    [Authored]
    internal int _sortOrder;

    [Authored]
    internal UiButton[] _buttons = [];

    [Authored]
    internal ProductLabels _labels = new();

    [Authored]
    internal TimerPromotionView? _timer;

    [Authored]
    internal UnifiedPackContentView? _unifiedPackContentView;

    private IapManager _iapManager = null!;
    private IapPurchaseProcessor _iapPurchaseProcessor = null!;

    /// <summary>The store lists the lowest first.</summary>
    public int SortOrder => _sortOrder;

    public string StoreItemUid => _storeItemUid;

    /// <param name="promotion">The promotion of the tile.</param>
    /// <param name="buyCallback">Runs at a tap on the price. The store answers with <see cref="Purchase"/>.</param>
    public void Setup(Promotion promotion, Action buyCallback)
    {
        LazyInit();
        if (_iapManager.FindOffered(_storeItemUid, seller: this) is not var (row, product))
            return;

        _labels.Show(row, product);
        _unifiedPackContentView?.Setup(row);
        _timer?.Setup(promotion);
        _buttons.ReplaceOnClick(buyCallback);
    }

    public void Purchase(Action? onSuccess, Action? onFailed) =>
        _iapPurchaseProcessor.Purchase(_storeItemUid, new IapPurchaseParams
        {
            PurchaseSource = PurchaseSource,
            FlowCompletedCallback = onSuccess,
            FlowFailedCallback = onFailed,
            SkipClaim = true,
        });

    protected override void InitWithContextInternal(IContext context)
    {
        _iapManager = context.Resolve<IapManager>();
        _iapPurchaseProcessor = context.Resolve<IapPurchaseProcessor>();
    }
}
