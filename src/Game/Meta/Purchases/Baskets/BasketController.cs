/*
 * Stores the chosen face as a delegate until the modal has a view to apply it to. SetupInfo or
 * SetupReward has to run before the modal shows, because only OnShow applies the face. A second
 * setup replaces the close action along with the face.
 */
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Purchases.Baskets;

/// <summary>Shows a basket with the face that was set up last. The close action runs once, whatever closes the modal.</summary>
public sealed class BasketController : BaseModalsController<IBasketViewPresenter>
{
    private Action<IBasketViewPresenter>? _showFace;
    private Action? _closeCallback;

    public void SetupInfo(IAPBasket basket, string price, Action? iapBuyCallback, Action? closeCallback) =>
        (_showFace, _closeCallback) = (view => view.SetupInfo(basket, price, iapBuyCallback), closeCallback);

    public void SetupReward(IAPBasket basket, KeyValuePair<string, int>? specialReward, Action? closeCallback) =>
        (_showFace, _closeCallback) = (view => view.SetupReward(basket, specialReward), closeCallback);

    protected override void OnShow()
    {
        base.OnShow();
        _showFace?.Invoke(View!);
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();
        // Copied and cleared before the call, so the close action can set up the next basket
        // without losing it.
        Action? closed = _closeCallback;
        (_showFace, _closeCallback) = (null, null);
        closed?.Invoke();
    }
}
