using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Email;

/// <summary>Confirms that the player's e-mail address is stored.</summary>
public sealed class SweepstakesEmailSubmittedModalController : EventBaseModalsController<ISweepstakesEmailSubmittedViewPresenter>
{
    /// <summary>Raised once, when the modal has hidden. Its listeners are then dropped.</summary>
    public event Action? OnHideEvent;

    protected override void OnShow()
    {
        base.OnShow();
        View!.OkButtonClicked -= Hide;
        View.OkButtonClicked += Hide;
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();
        View?.OkButtonClicked -= Hide;
        Action? hidden = OnHideEvent;
        OnHideEvent = null;
        hidden?.Invoke();
    }
}
