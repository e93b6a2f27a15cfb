using System.Numerics;
using Engine.Motion;
using Tilewind.Backend.Chat;
using Tilewind.Core.Components;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>The badges under a message: one for each reaction, with the number of players who gave it.</summary>
public sealed class MessageReactionsView : QzvComponent
{
    private const float BadgeWidth = 108;
    private const float BadgeHeight = 56;
    private const float Gap = 6;
    private const double HighlightSeconds = 0.35;

    /// <summary>In the order of <see cref="ReactionsConfig.Reactions"/>; each lies on its badge.</summary>
    [Authored]
    private UiText[] _counts = null!;

    /// <summary>Returns the width of the badges; 0 without any. Unknown reactions are left out.</summary>
    /// <param name="isUpdate">New badges pop up.</param>
    public float Setup(ChatMessage message, bool isUpdate)
    {
        float left = 0;
        foreach ((UiText count, string uid) in _counts.Zip(ReactionsConfig.Reactions))
        {
            int givers = message.Reactions?.GetValueOrDefault(uid)?.Count ?? 0;
            Transform badge = count.Transform.Parent!;
            if (isUpdate && givers > 0 && !badge.SceneObject.ActiveSelf)
                Tweens.Value(
                    0.3f, 1, HighlightSeconds, scale => badge.LocalScale = new Vector3(scale), count).WithEase(Ease.OutBack);

            badge.SceneObject.SetActive(givers > 0);
            badge.PlaceAt(left, 0, BadgeWidth, BadgeHeight);
            count.Text = $"{givers}";
            left += givers > 0 ? BadgeWidth + Gap : 0;
        }

        return left;
    }

    internal static MessageReactionsView Build(UiBuilder ui, SceneObject parent)
    {
        SceneObject root = ui.Object(parent, "Reactions");
        root.SetActive(false);
        return root.Add<MessageReactionsView>(view => view._counts = [.. ReactionsConfig.Reactions.Select(Badge)]);

        UiText Badge(string uid)
        {
            SceneObject badge = ui.Piece(root, uid, "tooltip", new(BadgeWidth, BadgeHeight), scale: 0.5f).SceneObject;
            badge.SetActive(false);
            ui.Icon(badge, "Icon", ReactionsConfig.PictureOf(uid), 40, new(-22, 1));
            return ui.Value(badge, "Count", "", TextStyle.Plate, new(46, 50), new(24, 0));
        }
    }
}
