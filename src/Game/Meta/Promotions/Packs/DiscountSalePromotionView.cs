/*
 * Shows a sale whose button leads to the store instead of starting a purchase. OnSetup binds the
 * button to BuyButtonHandler, which logs the tap, asks for the store and closes this modal last.
 */
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Meta.Store;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions.Packs;

/// <summary>Announces a sale, and opens the store at its product.</summary>
public sealed class DiscountSalePromotionView : PromotionView, IProductSeller
{
    [Authored]
    internal UiButton _button = null!;

    [Authored]
    internal string _storeUidToFocus = "";

    private IModalsBuilder _modalsBuilder = null!;

    /// <summary>
    /// The same uid names the product and the store's focus, so it has to be a market item's uid.
    /// </summary>
    public string StoreItemUid => _storeUidToFocus;

    protected override void OnInitWithContextInternal(IContext context) => _modalsBuilder = context.Resolve<IModalsBuilder>();

    protected override void OnSetup() => _button.ReplaceOnClick(BuyButtonHandler);

    private void BuyButtonHandler()
    {
        LogTapEvent();
        _modalsBuilder.CreateModalView<StoreModalController>(ModalsType.Store)!
            .Show(_storeUidToFocus, focusInstantly: true, ShowMode.Delayed);
        AudioProxy.PlaySound("GenericButtonTap");
        CloseButtonHandler();
    }
}
