using Tilewind.App.Messages;
using Tilewind.Meta.Social.Events;

namespace Tilewind.Meta.Social.Inbox;

/// <summary>Keeps what other players have sent. The server sends it again at every request, so repeats are dropped.</summary>
public sealed class InboxManager(IEventDispatcher dispatcher)
{
    private readonly List<InboxItem> _inboxList = [];
    private readonly IEventDispatcher _dispatcher = dispatcher;

    public IReadOnlyList<InboxItem> GetInbox() => _inboxList;

    public void AddInboxItem(GiftReceivedEvent? gift) => AddToInbox(gift, gift?.GiftType switch
    {
        GiftType.Life => UserActionType.AcceptLife,
        GiftType.Gift => UserActionType.AcceptGift,
        _ => UserActionType.SendLife,
    });

    public void AddInboxItem(GiftRequestEvent? request) => AddToInbox(request, UserActionType.SendGift);

    public void AddInboxItem(FriendshipAcceptedEvent? answer) => AddToInbox(answer, UserActionType.FriendRequestAccepted);

    public void AddInboxItem(FriendshipRequestedEvent? request) => AddToInbox(request, UserActionType.AcceptFriendShip);

    public void AddInboxItem(BuddyGiftReceivedEvent? gift) => AddToInbox(gift, UserActionType.AcceptBuddyGift);

    private void AddToInbox(PlayerComEventBase? sent, UserActionType action)
    {
        if (sent is null)
            return;

        if (!_inboxList.Exists(item => item.UserAction == action && item.EventData.FromPlayerId == sent.FromPlayerId))
            _inboxList.Add(new InboxItem(sent, action));

        if (sent.FromPlayerId.Length == 0)
            return;

        NewInboxItemEvent message = _dispatcher.GetMessage<NewInboxItemEvent>();
        message.Set(sent.CreationTimestamp, action);
        _dispatcher.TriggerEvent(message);
    }
}
