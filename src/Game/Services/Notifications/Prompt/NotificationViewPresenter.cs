/*
 * Turns clicks on the prompt's two buttons into the events that NotificationController listens to.
 */
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Services.Notifications.Prompt;

public sealed class NotificationViewPresenter : ModalsViewPresenter, INotificationViewPresenter
{
    [Authored]
    internal UiButton _acceptButton = null!;

    [Authored]
    internal UiButton _declineButton = null!;

    public event Action? Accepted;

    public event Action? Declined;

    protected override void OnShow()
    {
        base.OnShow();
        // Replacing the handler keeps one click from raising the event twice after a second show.
        _acceptButton.ReplaceOnClick(() => Accepted?.Invoke());
        _declineButton.ReplaceOnClick(() => Declined?.Invoke());
    }
}
