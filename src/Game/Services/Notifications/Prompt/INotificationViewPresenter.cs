/*
 * Carries the player's answer from the prompt's buttons to NotificationController.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Services.Notifications.Prompt;

public interface INotificationViewPresenter : IViewPresenter
{
    event Action? Accepted;

    event Action? Declined;
}
