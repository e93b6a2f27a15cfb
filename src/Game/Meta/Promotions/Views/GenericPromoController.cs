using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Promotions.Views;

/// <summary>The one modal of all promotions. Those that ask for it at the same time are shown in turn.</summary>
public sealed class GenericPromoController : QueuedModalsController<IGenericPromoViewPresenter, PromotionShowing>
{
    private PromotionShowing? _prepared;

    /// <summary>Prepares the next <see cref="ShowModal"/>.</summary>
    public void Setup(Promotion promotion, Action? onComplete) => _prepared = new PromotionShowing(promotion, onComplete);

    public override void ShowModal(
        ShowMode showMode = ShowMode.Immediate, ModalSetupParamsBase? setupParams = null, bool playHaptic = true)
    {
        if (_prepared is not { } showing)
            return;

        _prepared = null;
        Enqueue(showing, showMode, playHaptic);
    }

    protected override void OnShow()
    {
        base.OnShow();

        // A promotion that ended while its showing waited, as an offer does that is bought, has unloaded its templates.
        if (Current is { Promotion.IsModalNullOrReady: false })
            Hide();
        else
            View!.Setup(Current?.Promotion);
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();
        Current?.OnComplete?.Invoke();
    }

    protected override void OnDropped(PromotionShowing showing, ShowMode showMode) => showing.OnComplete?.Invoke();
}
