/*
 * Lists the chat messages that answer one question and keeps the list in step with the chat. Open
 * stores the question, fills the list from the chat manager's messages and marks the answers as
 * read; after that, AddMessage, UpdateMessage and DeleteMessage apply single changes. IsAnswer
 * filters by message type and question id, so callers may pass any chat message to AddMessage.
 * Hide empties the list and tells the opener through its callback.
 */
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
    /// <summary>
    /// Null until the first Open, so an earlier Hide calls nothing.
    /// </summary>
    private Action? _hideCallback;
    private string? _questionUid;

    public override void Hide()
    {
        // Answers that arrived meanwhile have been read in the open list.
        if (IsShown)
            Context?.Resolve<ISocialManager>().MarkAllIceBreakerAnswersAsRead();

        // Comes after the check of IsShown above, which has to see the state before base.Hide.
        _list.Clear();
        base.Hide();
        _hideCallback?.Invoke();
    }

    /// <summary>Ignores everything but new answers to the question that is shown.</summary>
    public void AddMessage(ChatMessage message)
    {
        // The search by message keeps an answer from being listed twice, for instance when it was
        // already there as the screen opened.
        if (!IsShown || !IsAnswer(message) || _list.Find(message) is not null)
            return;

        BaseMessageView view = _list.Add<BaseMessageView>(index: 0);
        view.SetupClickCallback(tapped => _handlers.MessageClickHandler(tapped, isIceBreakerAnswersScreen: true));
        view.Setup(message, isHeadless: false);
        _emptyText.SetActive(false);
        // New answers go in at the front, so the list keeps its position for a player who is
        // reading further down; only the player's own answer scrolls to the top.
        _list.ArrangeKeepingPosition();
        if (view.IsOwn)
            _list.ScrollToTop();
    }

    public void UpdateMessage(ChatMessage message)
    {
        // A message that isn't listed is skipped. A changed text can change a row's height, so the
        // rows are arranged again.
        _list.Find(message)?.Setup(message, isHeadless: false);
        _list.Arrange();
    }

    public void DeleteMessage(ChatMessage message)
    {
        _list.Remove(message);
        // Counted after the removal, so deleting the last answer brings the empty text back.
        _emptyText.SetActive(_list.Views.Count == 0);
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

    /// <param name="hideCallback">Runs when the screen hides.</param>
    internal void Open(IceBreakerQuestion question, ChatHandlers handlers, Action hideCallback)
    {
        // Show has to come before the loop, because AddMessage ignores everything while the screen
        // isn't shown. The question's id must be set by then too, as IsAnswer compares with it.
        Show();
        LazyInit();
        (_questionUid, _handlers, _hideCallback) = (question.Uid, handlers, hideCallback);
        _questionText.SetTextId(question.Question);
        _list.Clear();
        // Shown first and hidden by the first answer that AddMessage accepts, so it stays only if
        // there is none.
        _emptyText.SetActive(true);
        // Goes from oldest to newest, because each AddMessage inserts at index 0 and so leaves the
        // newest in front.
        foreach (ChatMessage message in _chatManager.Messages.Values.OrderBy(static message => message.CreatedAt).ToList())
            AddMessage(message);

        _list.ScrollToBottom();
        Context!.Resolve<ISocialManager>().MarkAllIceBreakerAnswersAsRead();
    }

    protected override void InitWithContextInternal(IContext context) => _chatManager = context.Resolve<IChatManager>();

    private bool IsAnswer(ChatMessage message) =>
        message.GetMessageType() == MessageType.IceBreakerAnswer
        && message.Property(ChatProperties.IceBreakerQuestionUid) == _questionUid;
}
