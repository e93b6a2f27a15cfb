/*
 * Mirrors the unread count of the help desk in a badge, passing the first count and later changes
 * through the same handler.
 */
using Tilewind.App.Contexts;
using Tilewind.Services.HelpDesk;

namespace Tilewind.Services.Notifiers;

/// <summary>Shows the number of unread replies from customer support.</summary>
public sealed class HelpDeskNotifier : BaseNotifier
{
    private IHelpDeskManager? _helpDeskManager;

    public async Task Init(IContext context)
    {
        _helpDeskManager = context.Resolve<IHelpDeskManager?>(allowNull: true);
        if (_helpDeskManager is null)
            return;

        // Set before the await, so that a change during the first request is not missed.
        _helpDeskManager.SetUnreadCountChangedHandler(TicketRespondedStateChangedHandler);
        TicketRespondedStateChangedHandler(await _helpDeskManager.GetUnreadCountAsync(TicketRespondedStateChangedHandler));
    }

    public override void ResetNotifiersActions() => _helpDeskManager?.SetUnreadCountChangedHandler(null);

    private void TicketRespondedStateChangedHandler(int unreadCount)
    {
        // Three unread replies give a count of 3 with NoReward, which keeps the badge in its
        // normal look; 0 clears both counts.
        if (unreadCount > 0)
            SetNotifier(unreadCount, NoReward);
        else
            ResetNotifier();
    }
}
