/*
 * Puts an accepted friendship into the inbox; any other event becomes null in the cast, which
 * InboxManager ignores.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Social.Events;

namespace Tilewind.Meta.Social.Inbox;

public sealed class FriendshipAcceptedEventHandler(IContext context) : IPlayerComEventHandler
{
    private readonly InboxManager _inboxManager = context.Resolve<InboxManager>();

    public void HandleEvent(PlayerComEventBase playerComEvent) =>
        _inboxManager.AddInboxItem(playerComEvent as FriendshipAcceptedEvent);
}
