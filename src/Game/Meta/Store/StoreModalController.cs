using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Meta.Store;

/// <summary>The store, which still says that it opens later.</summary>
public sealed class StoreModalController : BaseModalsController<IComingSoonModalViewPresenter>
{
    private Action? _closeAction;

    /// <param name="closeAction">Runs once, when the player leaves the store.</param>
    /// <param name="invokeOnPurchaseFlowFinish">Also after something was bought.</param>
    public void SetupOnCloseAction(Action? closeAction, bool invokeOnPurchaseFlowFinish) => _closeAction = closeAction;

    public void Show(StoreCategory categoryToOpen, ShowMode showMode) => ShowModal(showMode, playHaptic: false);

    public void Show(string itemUid, bool focusInstantly, ShowMode showMode) => Show(StoreCategory.Regular, showMode);

    protected override void OnPostHide()
    {
        base.OnPostHide();
        Action? closeAction = _closeAction;
        _closeAction = null;
        closeAction?.Invoke();
    }
}
