/*
 * Keeps a row of reaction badges in step with a chat message. Each Setup compares the message's
 * reactions with the badges already shown: it reuses or adds badges, destroys the ones no longer
 * needed, then places the rest from left to right. The ordered dictionary holds the badges by
 * reaction uid and decides their places.
 */
using Tilewind.App.Logging;
using Tilewind.Backend.Chat;
using Tilewind.Core.Components;
using Tilewind.Meta.Social.TeamScreen;

namespace Tilewind.Meta.Social.Reactions;

/// <summary>The badges under a message, in the order in which the reactions first reached it.</summary>
public sealed class MessageReactionsView : QzvComponent
{
    private const float Step = MessageReactionView.Width + 6;

    private readonly OrderedDictionary<string, MessageReactionView> _currentReactions = [];

    [Authored]
    private MessageReactionView _reactionViewTemplate = null!;

    /// <summary>Returns the width of the badges; 0 without any. Unknown reactions are left out.</summary>
    /// <param name="isUpdate">New badges are highlighted.</param>
    public float Setup(ChatMessage message, bool isUpdate)
    {
        // Starts with all shown uids; those still given are struck off below, and what remains is
        // removed.
        HashSet<string> stale = [.. _currentReactions.Keys];
        foreach ((string uid, var givers) in message.Reactions ?? [])
        {
            // A reaction whose list of givers is null or empty stays in stale, so its badge goes.
            if (givers is not { Count: > 0 })
                continue;

            stale.Remove(uid);
            ShowBadge(uid, givers.Count, isUpdate);
        }

        foreach (string uid in stale)
        {
            _currentReactions[uid].SceneObject.Destroy();
            _currentReactions.Remove(uid);
        }

        // Places are counted anew after removals, which closes gaps: the third badge stands at 2 *
        // 114 = 228.
        foreach ((int index, MessageReactionView badge) in _currentReactions.Values.Index())
            badge.Transform.PlaceCenteredAt(index * Step, 0, MessageReactionView.Width, MessageReactionView.Height);
        // Includes the gap of 6 after the last badge, so three badges give 342.
        return _currentReactions.Count * Step;
    }

    internal static MessageReactionsView Build(UiBuilder ui, SceneObject parent)
    {
        SceneObject root = ui.Object(parent, "Reactions");
        root.SetActive(false);
        return root.Add<MessageReactionsView>(view => view._reactionViewTemplate = MessageReactionView.Build(ui, parent));
    }

    private void ShowBadge(string uid, int count, bool isUpdate)
    {
        if (!ReactionsConfig.ReactionsDictionary.TryGetValue(uid, out ReactionsConfig.ReactionConfig? reaction))
        {
            QzvDebug.LogWarning(LogCat.Social, "Unsupported reaction type: " + uid);
            return;
        }

        // Must be read before the badge is added, or no badge would count as new. A changed count
        // on an existing badge does not animate.
        bool isNew = !_currentReactions.ContainsKey(uid);
        if (isNew)
            _currentReactions[uid] = Templates.Copy(_reactionViewTemplate, Transform, active: true);
        _currentReactions[uid].Setup(reaction.ReactionIcon, count, animate: isNew && isUpdate);
    }
}
