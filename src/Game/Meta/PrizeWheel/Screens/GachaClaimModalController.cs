using Tilewind.App.Audio;
using Tilewind.Formats.Messages.Save;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.PrizeWheel.Screens;

/// <summary>
/// Presents the prize of a wheel. The close action runs once, at the claim or when something else hides the modal.
/// </summary>
public sealed class GachaClaimModalController : BaseModalsController<IGachaClaimModalViewPresenter>
{
    private Action? _gachaClaimModalCloseEvent;

    public void Setup(Prize wonGachaPrize, Action? onClose, GachaType gachaType)
    {
        _gachaClaimModalCloseEvent = onClose;
        DoWhenReady(() => View!.Setup(wonGachaPrize, gachaType));
    }

    protected override void PlayOpenningSound() => AudioProxy.PlaySound("ClaimPopupAppearing");

    protected override void OnShow()
    {
        View!.ClaimEvent -= Hide;
        View.ClaimEvent += Hide;
        base.OnShow();
    }

    protected override void OnHide()
    {
        View?.ClaimEvent -= Hide;
        (Action? onClose, _gachaClaimModalCloseEvent) = (_gachaClaimModalCloseEvent, null);
        onClose?.Invoke();
        base.OnHide();
    }
}
