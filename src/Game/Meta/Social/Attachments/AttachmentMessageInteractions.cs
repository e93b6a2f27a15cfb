/*
 * Stacks a message's reactions above its action buttons and passes calls on to the two dialogs.
 * Setup gives both the message and their callbacks, while UpdateMessage refreshes the reactions
 * alone.
 */
using System.Numerics;
using Tilewind.Backend.Chat;
using Tilewind.Core.Components;
using Tilewind.Meta.Social.Chatting;
using Tilewind.Meta.Social.Reactions;

namespace Tilewind.Meta.Social.Attachments;

/// <summary>The reactions, and the delete or report button, under an attachment at full size.</summary>
public sealed class AttachmentMessageInteractions : QzvComponent
{
    [Authored]
    private ReactionsDialog _reactionsDialog = null!;

    [Authored]
    private MessageActionsDialog _messageActionsDialog = null!;

    public void Setup(
        ChatMessage message, bool isLocal, Action<ChatMessage, string> onReaction, MessageActionsDialog.Callbacks callbacks)
    {
        _reactionsDialog.Setup(message, onReaction);
        _messageActionsDialog.Setup(message, isLocal, callbacks);
    }

    /// <summary>
    /// The actions dialog keeps what Setup gave it, so a change to the callbacks or to whether the
    /// message is local takes another Setup.
    /// </summary>
    public void UpdateMessage(ChatMessage message) => _reactionsDialog.UpdateMessage(message);

    internal static AttachmentMessageInteractions Build(UiBuilder ui, SceneObject parent, Vector2 at)
    {
        SceneObject root = ui.Object(parent, "Interactions", new(800, 270), at);
        return root.Add<AttachmentMessageInteractions>(strip =>
        {
            strip._reactionsDialog = ReactionsDialog.Build(ui, root, new(0, 64));
            strip._messageActionsDialog = MessageActionsDialog.Build(ui, root, new(0, -80));
        });
    }
}
