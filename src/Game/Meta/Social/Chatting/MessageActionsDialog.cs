/*
 * Keeps the message and callbacks from the last Setup, and passes the message to the matching
 * callback when a button is tapped. OnCreated wires both buttons once, and their handlers read the
 * fields at the time of the tap, so Setup can be called again for another message. Until the first
 * Setup, a tap does nothing.
 */
using System.Numerics;
using Tilewind.Backend.Chat;
using Tilewind.Core.Components;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>Offers to delete a message if it is the player's, and else to report it.</summary>
public sealed class MessageActionsDialog : QzvComponent
{
    [Authored]
    private UiButton _deleteButton = null!;

    [Authored]
    private UiButton _flagButton = null!;

    private ChatMessage _message = null!;
    private Callbacks? _callbacks;

    public void Setup(ChatMessage message, bool isLocal, Callbacks callbacks)
    {
        (_message, _callbacks) = (message, callbacks);
        _deleteButton.SceneObject.SetActive(isLocal);
        _flagButton.SceneObject.SetActive(!isLocal);
    }

    internal static MessageActionsDialog Build(UiBuilder ui, SceneObject parent, Vector2 at)
    {
        var size = new Vector2(340, 104);
        SceneObject root = ui.Object(parent, "MessageActions", size, at);
        return root.Add<MessageActionsDialog>(dialog =>
        {
            // Both buttons take the same place and size, which works because Setup leaves just one
            // of them active.
            dialog._deleteButton = ui.Button(root, "Delete", "TEAM_CHAT_DELETE", size, Vector2.Zero, ButtonKind.Danger);
            dialog._flagButton = ui.Button(root, "Report", "TEAM_CHAT_REPORT", size, Vector2.Zero, ButtonKind.Danger);
        });
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _deleteButton.ReplaceOnClick(DeleteButtonHandler);
        _flagButton.ReplaceOnClick(ReportButtonHandler);
    }

    private void DeleteButtonHandler() => _callbacks?.DeleteMessageCallback(_message);

    private void ReportButtonHandler() => _callbacks?.FlagMessageCallback(_message);

    /// <summary>
    /// Then joins delegates with +, so the added action runs second, and not at all if the first
    /// one throws.
    /// </summary>
    public sealed record Callbacks(Action<ChatMessage> DeleteMessageCallback, Action<ChatMessage> FlagMessageCallback)
    {
        /// <summary>Returns a copy in which each action is followed by another one.</summary>
        public Callbacks Then(Action next) => new(DeleteMessageCallback + (_ => next()), FlagMessageCallback + (_ => next()));
    }
}
