using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Backend.Chat;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>Offers the reactions for one message, and to delete it if it is the player's, or else to report it.</summary>
public sealed class MessageActionsDialog : ContextedUiBehaviour
{
    public const float Height = 270;

    private const float Step = 124;

    [Authored]
    private UiButton[] _reactionButtons = null!;

    [Authored]
    private SceneObject[] _selectedMarks = null!;

    [Authored]
    private UiButton _deleteButton = null!;

    [Authored]
    private UiButton _flagButton = null!;

    private IChatManager _chatManager = null!;
    private string? _messageId;

    internal static MessageActionsDialog Build(UiBuilder ui, SceneObject parent, Vector2? at = null)
    {
        SceneObject root = ui.Object(parent, "MessageActions", new(800, Height), at);
        SceneObject row = ui.Piece(root, "Reactions", "tooltip", new(800, 140), new(0, 64)).SceneObject;
        return root.Add<MessageActionsDialog>(dialog =>
        {
            IReadOnlyList<string> uids = ReactionsConfig.Reactions;
            dialog._selectedMarks =
                [.. uids.Select((_, index) => ui.Piece(row, "Given", "row-own", new(116), PlaceOf(index)).SceneObject)];
            dialog._reactionButtons =
                [.. uids.Select((uid, index) => ui.IconButton(row, uid, ReactionsConfig.PictureOf(uid), 88, PlaceOf(index)))];
            dialog._deleteButton = ui.Button(root, "Delete", "TEAM_CHAT_DELETE", new(340, 104), new(0, -80), ButtonKind.Danger);
            dialog._flagButton = ui.Button(root, "Report", "TEAM_CHAT_REPORT", new(340, 104), new(0, -80), ButtonKind.Danger);
        });

        static Vector2 PlaceOf(int index) => new((index - 2.5f) * Step, 2);
    }

    /// <param name="close">Closes the owner: before deleting or reporting, and when a reaction fails.</param>
    internal void Setup(ChatMessage message, ChatHandlers handlers, Action close)
    {
        LazyInit();
        _messageId = message.Id;
        UpdateMessage(message);
        bool isOwn = _chatManager.IsLocalUser(message.Sender?.Id);
        _deleteButton.SceneObject.SetActive(isOwn);
        _flagButton.SceneObject.SetActive(!isOwn);
        _deleteButton.ReplaceOnClick(close + (() => handlers.Delete(message)));
        _flagButton.ReplaceOnClick(close + (() => handlers.Flag(message)));
        foreach ((UiButton button, SceneObject mark, string uid) in _reactionButtons.Zip(
            _selectedMarks, ReactionsConfig.Reactions))
        {
            button.ReplaceOnClick(() =>
            {
                mark.SetActive(!mark.ActiveSelf);
                handlers.React(message, uid, close);
            });
        }
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _chatManager = context.Resolve<IChatManager>();
        _chatManager.ChatMessageUpdated += UpdateMessage;
    }

    protected override void UnInitWithContextInternal(IContext? context) => _chatManager?.ChatMessageUpdated -= UpdateMessage;

    private void UpdateMessage(ChatMessage message)
    {
        if (message.Id != _messageId)
            return;

        foreach ((SceneObject mark, string uid) in _selectedMarks.Zip(ReactionsConfig.Reactions))
            mark.SetActive(_chatManager.HasOwnReactionOnMessage(message, uid));
    }
}
