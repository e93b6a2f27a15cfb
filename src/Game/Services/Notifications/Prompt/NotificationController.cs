using Tilewind.Ui.Modals;

namespace Tilewind.Services.Notifications.Prompt;

/// <summary>Asks the player to enable notifications. Either answer only closes it.</summary>
/// <remarks>It has no <see cref="ModalsType"/>, and no screen opens it.</remarks>
public sealed class NotificationController : BaseModalsController<INotificationViewPresenter>
{
    protected override void OnShow()
    {
        base.OnShow();
        Unsubscribe();
        View!.Accepted += Hide;
        View.Declined += Hide;
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
    }

    private void Unsubscribe()
    {
        View?.Accepted -= Hide;
        View?.Declined -= Hide;
    }
}
