using Tilewind.App.Audio;
using Tilewind.Formats.Messages.Save;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.PrizeWheel.Screens;

/// <summary>Presents the prize of a wheel.</summary>
public sealed class GachaClaimModalController
    : QueuedModalsController<IGachaClaimModalViewPresenter, GachaClaimModalController.Claim>
{
    /// <param name="onClose">Runs once, at the claim or when something else hides the modal.</param>
    /// <param name="onDropped">Runs instead if the modal never gets its turn.</param>
    public void SetupAndShow(Prize wonGachaPrize, GachaType gachaType, Action onClose, Action onDropped) =>
        Enqueue(new Claim(wonGachaPrize, gachaType, onClose, onDropped), ShowMode.Delayed, playHaptic: true);

    protected override void PlayOpenningSound() => AudioProxy.PlaySound("ClaimPopupAppearing");

    protected override void PrepareView(Claim showing) => View!.Setup(showing.Prize, showing.GachaType);

    protected override void OnShow()
    {
        View!.ClaimEvent -= Hide;
        View.ClaimEvent += Hide;
        base.OnShow();
    }

    protected override void OnHide()
    {
        View?.ClaimEvent -= Hide;
        Current!.OnClose();
        base.OnHide();
    }

    protected override void OnDropped(Claim showing, ShowMode showMode) => showing.OnDropped();

    public sealed record Claim(Prize Prize, GachaType GachaType, Action OnClose, Action OnDropped);
}
