using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Backend.Chat;
using Tilewind.Ui;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.Reactions;

/// <summary>A row that offers every reaction for one message. A tap gives the reaction or takes it back.</summary>
public sealed class ReactionsDialog : ContextedUiBehaviour
{
    private const float Step = 124;

    /// <summary>In the order of <see cref="ReactionsConfig.Reactions"/>.</summary>
    [Authored]
    private ReactionsDialogReactionView[] _reactionViews = null!;

    private IChatManager _chatManager = null!;
    private ChatMessage? _message;
    private Action<ChatMessage, string>? _reactionSelectedCallback;

    /// <param name="reactionSelectedCallback">Receives the message and the reaction's uid.</param>
    public void Setup(ChatMessage message, Action<ChatMessage, string> reactionSelectedCallback)
    {
        LazyInit();
        (_message, _reactionSelectedCallback) = (message, reactionSelectedCallback);
        RefreshSelectedReactions(message);
    }

    /// <summary>Ignores any message but the one that the row was set up for.</summary>
    public void UpdateMessage(ChatMessage message)
    {
        if (_message is not null && _message.Id == message.Id)
            RefreshSelectedReactions(_message = message);
    }

    internal static ReactionsDialog Build(UiBuilder ui, SceneObject parent, Vector2 at)
    {
        SceneObject row = ui.Piece(parent, "Reactions", "tooltip", new(800, 140), at).SceneObject;
        float middle = (ReactionsConfig.Reactions.Count - 1) / 2f;
        return row.Add<ReactionsDialog>(dialog => dialog._reactionViews =
        [
            .. ReactionsConfig.Reactions.Select((reaction, index) =>
                ReactionsDialogReactionView.Build(ui, row, reaction, new((index - middle) * Step, 2))),
        ]);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _chatManager = context.Resolve<IChatManager>();
        foreach (var (view, reaction) in _reactionViews.Zip(ReactionsConfig.Reactions))
            view.Setup(() => ReactionSelectedHandler(view, reaction.ReactionUid));
    }

    private void RefreshSelectedReactions(ChatMessage message)
    {
        foreach (var (view, reaction) in _reactionViews.Zip(ReactionsConfig.Reactions))
            view.SetSelected(_chatManager.HasOwnReactionOnMessage(message, reaction.ReactionUid));
    }

    /// <summary>The mark flips at once, before the server has answered.</summary>
    private void ReactionSelectedHandler(ReactionsDialogReactionView view, string reactionUid)
    {
        if (_message is null)
            return;

        view.ToggleSelection();
        _reactionSelectedCallback?.Invoke(_message, reactionUid);
    }
}
