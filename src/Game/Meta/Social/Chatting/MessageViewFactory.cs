/*
 * Turns chat messages into rows of the message list, and keeps those rows in step when a message
 * changes, is claimed or is deleted. A new message goes through Append, where MakeView picks a row
 * by message type and puts it into the list, or returns null to leave the message out. Texts and
 * callbacks are handed to a row before its Setup, which fills and measures it. The public methods
 * then arrange the list once. The list itself is the record of what is shown, so messages are
 * looked up there.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Backend.Chat;
using Tilewind.Core.Pools;
using Tilewind.Core.Time;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Meta.TeamEvents;
using Tilewind.Player;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>Decides which messages the chat shows, and with which view.</summary>
internal sealed class MessageViewFactory(IContext context, MessageList list, ChatHandlers handlers)
{
    private const int CommunityGiftViewPoolQuantity = 2;

    /// <summary>In seconds.</summary>
    private const double NudgeTeamCoopLifetime = 86400;

    /// <summary>In seconds.</summary>
    private const double NudgeTeamVsTeamLifetime = 86400;

    private readonly IChatManager _chatManager = context.Resolve<IChatManager>();
    private readonly IAccountManager _accountManager = context.Resolve<IAccountManager>();
    private readonly Announcements _announcements = new(context);

    /// <summary>
    /// The pool is created together with the factory, so the list must already have its community
    /// gift template by then.
    /// </summary>
    private readonly GoPool _communityGiftMessageViewPool =
        new(list.TemplateOf<CommunityGiftMessageView>().SceneObject, list.Root, CommunityGiftViewPoolQuantity);

    /// <summary>
    /// Messages must come in the order of display, since each one is compared with the row added
    /// before it. The list is arranged once at the end, when every height is known.
    /// </summary>
    public void Rebuild(IEnumerable<ChatMessage> messages)
    {
        list.Clear();
        foreach (ChatMessage message in messages)
            Append(message);
        list.Arrange();
    }

    public void AddMessage(ChatMessage message)
    {
        Append(message);
        list.Arrange();
    }

    /// <summary>A message without a view, such as a full request, stays without one.</summary>
    public void UpdateMessage(ChatMessage message)
    {
        // The order of the cases matters: a claimed gift has to be caught before the general case,
        // which would only fill it again. A claimed message without a row matches no case, so
        // nothing happens and nothing is logged.
        switch (list.Find(message))
        {
            case null when !_chatManager.AlreadyClaimedChatMessage(message):
                QzvDebug.Log(LogCat.General, "Can't update message because it was not cached");
                break;
            case GiftMessageView when _chatManager.AlreadyClaimedChatMessage(message):
                DeleteMessage(message);
                break;
            case { } view and not SystemMessageView:
                // The row keeps its place, so its earlier headless state is passed on and not
                // worked out again.
                view.Setup(message, view.IsHeadless);
                ShowIAPClaimedMessage(view);
                list.Arrange();
                break;
        }
    }

    public void DeleteMessage(ChatMessage message) => list.Remove(message);

    public void SetConnectionState(bool isConnected)
    {
        foreach (IMessageView view in list.Views)
            view.SetConnectionState(isConnected);
    }

    private void Append(ChatMessage message)
    {
        // Worked out before MakeView, which adds the new row to the list and would make it the
        // last one. Two bubbles in a row from one sender make the second headless, while an
        // announcement or a gift between them brings the sender back.
        bool isHeadless = list.Views is [.., BaseMessageView or AskForLivesView or TeamEventMessageView]
            && list.Views[^1].Message.Sender?.Id == message.Sender?.Id;
        if (MakeView(message) is not { } view)
            return;

        view.Setup(message, isHeadless);
        ShowIAPClaimedMessage(view);
    }

    /// <summary>Null for a message that is not shown.</summary>
    private MessageView? MakeView(ChatMessage message) => message.GetMessageType() switch
    {
        MessageType.Regular or MessageType.Attachment or MessageType.IceBreakerAnswer => MakeBubble(message),
        MessageType.AskForLives => MakeRequest(message),
        MessageType.IAPShared when IsOpenGift(message) => WithClaimCallback(list.Add<IAPSharedMessageView>()),
        MessageType.CommunityGift when IsOpenGift(message) => SpawnCommunityGift(),
        MessageType.NudgeTeamEvent => MakeNudge<TeamCoopEvent, TeamCoopMessageView>(message, NudgeTeamCoopLifetime),
        MessageType.NudgeTeamVsTeamEvent when _chatManager.IsLocalUser(message.Property("receiver_uid")) =>
            MakeNudge<TeamVsTeamEvent, TeamVsTeamMessageView>(message, NudgeTeamVsTeamLifetime),
        MessageType.LeaderOnlyMessage when !_accountManager.IsCurrentUserLeaderOrCoLeader => null,
        _ => MakeAnnouncement(message),
    };

    /// <summary>
    /// Without a team or a joining time the comparison is with null, which gives false, so the
    /// message counts as older.
    /// </summary>
    private bool IsSinceJoining(ChatMessage message) => message.CreatedAt >= _accountManager.Profile.CurrentTeam?.JoinedAt;

    private bool IsOpenGift(ChatMessage message) => IsSinceJoining(message) && !_chatManager.AlreadyClaimedChatMessage(message);

    private BaseMessageView MakeBubble(ChatMessage message)
    {
        BaseMessageView view = list.Add<BaseMessageView>();
        view.SetupClickCallback(tapped => handlers.MessageClickHandler(tapped, isIceBreakerAnswersScreen: false));
        view.SetupAttachmentClickCallback(handlers.AttachmentClickHandler);
        // An answer whose question can't be found stays a plain bubble.
        if (message.GetMessageType() == MessageType.IceBreakerAnswer
            && context.Resolve<IceBreakerManager>().Find(message.Property(ChatProperties.IceBreakerQuestionUid)) is { } question)
        {
            view.SetupIceBreakerQuestion(question);
        }

        return view;
    }

    private AskForLivesView? MakeRequest(ChatMessage message)
    {
        // Requests from before the player joined, or with all the help they can get, have no row.
        if (!IsSinceJoining(message) || AskForLivesView.GetLivesProgress(message) >= AskForLivesView.MaxLivesHelp)
            return null;

        AskForLivesView view = list.Add<AskForLivesView>();
        view.SetupHelpCallback(handlers.HelpButtonClickedHandler);
        return view;
    }

    private GiftMessageView? SpawnCommunityGift()
    {
        if (_communityGiftMessageViewPool.Spawn<CommunityGiftMessageView>() is { } view)
            return WithClaimCallback(list.Insert(view));

        QzvDebug.LogError(LogCat.General, "Failed to spawn CommunityGiftMessageView from pool");
        return null;
    }

    private GiftMessageView WithClaimCallback(GiftMessageView view)
    {
        view.SetupClaimCallback(IAPGiftClaimButtonHandler);
        return view;
    }

    private void IAPGiftClaimButtonHandler(
        ChatMessage gift, string source, Dictionary<string, int> reward, Action<bool> onDone) =>
        handlers.ClaimIapClickedHandler(gift, source, reward, isClaimed =>
        {
            // The claim is answered through a callback, and the list may be gone by then. The
            // caller hears the result in either case.
            if (isClaimed && list.IsAlive())
                DeleteMessage(gift);
            onDone(isClaimed);
        });

    /// <summary>A nudge shows only while it is fresh and its kind of event is running.</summary>
    private TView? MakeNudge<TEvent, TView>(ChatMessage message, double lifetimeSeconds)
        where TEvent : TeamEvent
        where TView : TeamEventMessageView
    {
        // Only the event of highest priority is looked at, so a nudge for another kind is left out
        // even if that event runs too.
        TeamEvent? running = context.Resolve<ITeamEventManager>().GetHighestPriorityEvent();
        // The last second still counts: a nudge created at 1000 with a lifetime of 86400 is fresh
        // up to and including 87400.
        bool isFresh = context.Resolve<TimeManager>().CurrentTimeStamp() <= message.CreatedAt + lifetimeSeconds;
        if (!isFresh || running is not TEvent { ShouldShowIcon: true, Finished: false, Completed: false })
            return null;

        TView view = list.Add<TView>();
        view.SetupEvent(running, handlers.NudgeTeamCoopClickedHandler);
        return view;
    }

    /// <summary>
    /// Gifts that are no longer open, and versus nudges meant for another player, also end here,
    /// because their guarded cases in MakeView don't match. Without a text there is no row.
    /// </summary>
    private SystemMessageView? MakeAnnouncement(ChatMessage message)
    {
        if (_announcements.TextOf(message) is not { } text)
            return null;

        SystemMessageView view = list.Add<SystemMessageView>();
        view.SetupText(text);
        return view;
    }

    /// <summary>Tells the buyer of a shared purchase, in a line below it, who has claimed it.</summary>
    private void ShowIAPClaimedMessage(MessageView view)
    {
        // Has to run after the purchase's Setup, which sets IsOwn and Message.
        if (view is not IAPSharedMessageView { IsOwn: true } purchase
            || _announcements.ClaimersOf(purchase.Message, purchase.PackageName) is not { } text)
        {
            return;
        }

        // With the purchase at index 4, the line belongs at 5. A row there is reused only if it is
        // an announcement with the purchase's message id; otherwise, or when the purchase is last,
        // a new line is put in at 5.
        int below = list.Views.Index().First(entry => entry.Item == view).Index + 1;
        if (list.Views.ElementAtOrDefault(below) is not SystemMessageView line || line.Message.Id != purchase.Message.Id)
            line = list.Add<SystemMessageView>(below);
        line.SetupText(text);
        // Giving the line the purchase's own message is what lets the next call recognise it, so
        // repeated claims change one line and don't add more. The text is set first because Setup
        // measures it.
        line.Setup(purchase.Message, isHeadless: false);
    }
}
