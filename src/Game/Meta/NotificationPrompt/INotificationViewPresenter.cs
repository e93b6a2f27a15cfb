/*
 * Reports the player's answer to a notification prompt as one of two events.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Meta.NotificationPrompt;

public interface INotificationViewPresenter : IViewPresenter
{
    event Action? Accepted;

    event Action? Declined;
}
