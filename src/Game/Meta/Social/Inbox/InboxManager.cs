/*
 * Sorts received events into an inbox and announces them. Each AddInboxItem overload picks the
 * action that answers its kind of event, and AddToInbox wraps the event in one InboxItem, which
 * goes into the full list and into either the friendship or the gift list. It then triggers a
 * NewInboxItemEvent through the dispatcher.
 */
using Tilewind.App.Messages;
using Tilewind.Meta.Social.Events;

namespace Tilewind.Meta.Social.Inbox;

/// <summary>Keeps what other players have sent. The server sends it again at every request, so repeats are dropped.</summary>
public sealed class InboxManager(IEventDispatcher dispatcher)
{
    private readonly List<IInboxProfile> _inboxList = [];
    private readonly List<IInboxProfile> _friendshipList = [];
    private readonly List<IInboxProfile> _giftLivesList = [];
    private readonly IEventDispatcher _dispatcher = dispatcher;

    /// <summary>The invitations, and the answers to the player's own.</summary>
    public IReadOnlyList<IInboxProfile> Friendships => _friendshipList;

    /// <summary>The lives and gifts, and the requests for them.</summary>
    public IReadOnlyList<IInboxProfile> Gifts => _giftLivesList;

    public IReadOnlyList<IInboxProfile> GetInbox() => _inboxList;

    public void Remove(IInboxProfile item) => _inboxList.Remove(item);

    /// <summary>
    /// A null gift falls to the last case, but AddToInbox drops it before the action is used.
    /// </summary>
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

    private static void AddOnce(List<IInboxProfile> list, IInboxProfile item)
    {
        // A repeat is the same action from the same sender; time and content don't count. Two
        // lives from one player thus make one entry, while a life and a gift make two.
        if (!list.Exists(listed => listed.UserAction == item.UserAction && listed.Uid == item.Uid))
            list.Add(item);
    }

    private void AddToInbox(PlayerComEventBase? sent, UserActionType action)
    {
        if (sent is null)
            return;

        var item = new InboxItem(sent, action);
        bool isFriendship = action is UserActionType.AcceptFriendShip or UserActionType.FriendRequestAccepted;
        AddOnce(_inboxList, item);
        AddOnce(isFriendship ? _friendshipList : _giftLivesList, item);
        // An item without a sender's id is listed but not announced.
        if (item.Uid.Length == 0)
            return;

        NewInboxItemEvent message = _dispatcher.GetMessage<NewInboxItemEvent>();
        // The message has to be filled before it is triggered, as listeners read the time and the
        // action from it.
        message.Set(sent.CreationTimestamp, action);
        _dispatcher.TriggerEvent(message);
    }
}
