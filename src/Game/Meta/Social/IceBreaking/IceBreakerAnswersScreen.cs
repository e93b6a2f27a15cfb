using Tilewind.App.Contexts;
using Tilewind.Backend.Chat;
using Tilewind.Meta.Social.Chatting;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.IceBreaking;

/// <summary>The team's answers to one question, newest first. It follows the chat while it is shown.</summary>
public sealed class IceBreakerAnswersScreen : TeamSheet
{
    [Authored]
    private LocalizedTextPro _questionText = null!;

    [Authored]
    private MessageList _list = null!;

    [Authored]
    private SceneObject _emptyText = null!;

    private IChatManager _chatManager = null!;
    private ChatHandlers _handlers = null!;
    private string? _questionUid;

    public override void Hide()
    {
        _list.Clear();
        base.Hide();
    }

    internal static IceBreakerAnswersScreen Build(UiBuilder ui, SceneObject root) =>
        ui.Sheet<IceBreakerAnswersScreen>(root, "ICE_BREAKER_TITLE", TeamLook.PanelSize, (screen, panel) =>
        {
            TextStyle question = TeamLook.Title with { Size = 46 };
            screen._questionText = ui.Paragraph(panel, "Question", "", question, new(820, 150), new(0, 596)).Localized();
            ui.Recess(panel, "Recess", new(TeamLook.RecessWidth, 1210), new(0, -103));
            screen._list = MessageList.Build(ui, panel, height: 1196, y: -105);
            screen._emptyText =
                ui.Paragraph(panel, "Empty", "ICE_BREAKER_EMPTY_ANSWER_SCREEN", TextStyle.Label, new(700, 120)).SceneObject;
        });

    internal void Open(IceBreakerQuestion question, ChatHandlers handlers)
    {
        Show();
        LazyInit();
        (_questionUid, _handlers) = (question.Uid, handlers);
        _questionText.SetTextId(question.Question);
        _list.Clear();
        _emptyText.SetActive(true);
        foreach (ChatMessage message in _chatManager.Messages.Values.OrderBy(static message => message.CreatedAt).ToList())
            AddMessage(message);

        _list.ScrollToBottom();
        Context!.Resolve<ISocialManager>().MarkAllIceBreakerAnswersAsRead();
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _chatManager = context.Resolve<IChatManager>();
        _chatManager.ChatMessageAdded += AddMessage;
        _chatManager.ChatMessageUpdated += UpdateMessage;
        _chatManager.ChatMessageDeleted += _list.Remove;
    }

    protected override void UnInitWithContextInternal(IContext? context)
    {
        _chatManager?.ChatMessageAdded -= AddMessage;
        _chatManager?.ChatMessageUpdated -= UpdateMessage;
        _chatManager?.ChatMessageDeleted -= _list.Remove;
    }

    private void AddMessage(ChatMessage message)
    {
        bool isAnswer = message.GetMessageType() == MessageType.IceBreakerAnswer
            && message.Property(ChatProperties.IceBreakerQuestionUid) == _questionUid;
        if (!IsShown || !isAnswer || _list.Find(message) is not null)
            return;

        BaseMessageView view = _list.Add<BaseMessageView>(index: 0);
        view.Handlers = _handlers;
        view.Setup(message, isHeadless: false);
        _emptyText.SetActive(false);
        _list.ArrangeKeepingPosition();
        if (view.IsOwn)
            _list.ScrollToTop();
    }

    private void UpdateMessage(ChatMessage message)
    {
        _list.Find(message)?.Setup(message, isHeadless: false);
        _list.Arrange();
    }
}
