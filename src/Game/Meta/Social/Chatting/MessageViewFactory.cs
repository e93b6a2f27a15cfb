using Tilewind.App.Contexts;
using Tilewind.Backend.Chat;
using Tilewind.Core.Time;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Meta.TeamEvents;
using Tilewind.Player;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>Decides which messages the chat shows, and with which view.</summary>
internal sealed class MessageViewFactory(IContext context, MessageList list, ChatHandlers handlers)
{
    private const double NudgeLifetimeSeconds = 86400;

    private readonly IChatManager _chatManager = context.Resolve<IChatManager>();
    private readonly IAccountManager _accountManager = context.Resolve<IAccountManager>();
    private readonly Announcements _announcements = new(context);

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
        MessageView? view = list.Find(message);
        if (view is GiftMessageView && _chatManager.AlreadyClaimedChatMessage(message))
        {
            list.Remove(message);
        }
        else if (view is not (null or SystemMessageView))
        {
            view.Setup(message, view.IsHeadless);
            ShowClaimers(view);
            list.Arrange();
        }
    }

    private void Append(ChatMessage message)
    {
        bool isHeadless = list.Views is [.., BaseMessageView or AskForLivesView or TeamEventMessageView]
            && list.Views[^1].Message.Sender?.Id == message.Sender?.Id;
        if (MakeView(message) is not { } view)
            return;

        view.Handlers = handlers;
        view.Setup(message, isHeadless);
        ShowClaimers(view);
    }

    private MessageView? MakeView(ChatMessage message)
    {
        bool isSinceJoining = message.CreatedAt >= _accountManager.Profile.CurrentTeam?.JoinedAt;
        switch (message.GetMessageType())
        {
            case MessageType.Regular or MessageType.Attachment or MessageType.IceBreakerAnswer:
                return list.Add<BaseMessageView>();
            case MessageType.AskForLives
                when isSinceJoining && AskForLivesView.GetLivesProgress(message) < AskForLivesView.MaxLivesHelp:
                return list.Add<AskForLivesView>();
            case MessageType.IAPShared or MessageType.CommunityGift
                when isSinceJoining && !_chatManager.AlreadyClaimedChatMessage(message):
                return list.Add<GiftMessageView>();
            case MessageType.NudgeTeamEvent when IsCurrentNudge<TeamCoopEvent>(message):
            case MessageType.NudgeTeamVsTeamEvent
                when IsCurrentNudge<TeamVsTeamEvent>(message) && _chatManager.IsLocalUser(message.Property("receiver_uid")):
                return list.Add<TeamEventMessageView>()
                    .WithPictureOf(context.Resolve<ITeamEventManager>().GetHighestPriorityEvent()!);
            case MessageType.LeaderOnlyMessage when !_accountManager.IsCurrentUserLeaderOrCoLeader:
                return null;
            default:
                return _announcements.TextOf(message) is { } text ? list.Add<SystemMessageView>().WithText(text) : null;
        }
    }

    private bool IsCurrentNudge<TEvent>(ChatMessage message)
        where TEvent : TeamEvent =>
        context.Resolve<TimeManager>().CurrentTimeStamp() <= message.CreatedAt + NudgeLifetimeSeconds
        && context.Resolve<ITeamEventManager>().GetHighestPriorityEvent() is TEvent { Finished: false, Completed: false } running
        && running.ShouldShowIcon;

    /// <summary>Tells the buyer of a shared purchase, in a line below it, who has claimed it.</summary>
    private void ShowClaimers(MessageView view)
    {
        if (view is not GiftMessageView { IsOwn: true } gift
            || _announcements.ClaimersOf(gift.Message, gift.PackageName) is not { } text)
            return;

        int below = list.Views.Index().First(entry => entry.Item == view).Index + 1;
        SystemMessageView line = list.Views.ElementAtOrDefault(below) is SystemMessageView shown
            && shown.Message.Id == gift.Message.Id
            ? shown
            : list.Add<SystemMessageView>(below);
        line.WithText(text).Setup(gift.Message, isHeadless: false);
    }
}
