/*
 * Shows one reaction as a small badge with its picture and count. Build makes an inactive badge
 * that serves as a template, and Setup fills a copy each time the count changes. When asked to
 * animate, Setup also pulses the badge and shows turning rays for a moment.
 */
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.Reactions;

/// <summary>A badge with one reaction and the number of players who gave it.</summary>
public sealed class MessageReactionView : QzvComponent
{
    public const float Width = 108;
    public const float Height = 56;

    private const float HighlightScale = 1.35f;
    private const double HighlightSeconds = 0.4;

    [Authored]
    private UiImage _icon = null!;

    [Authored]
    private UiText _scoreText = null!;

    [Authored]
    private SceneObject _highlight = null!;

    /// <param name="animate">The badge swells, in front of a burst of rays.</param>
    public void Setup(string icon, int count, bool animate)
    {
        _icon.Sprite = LookPictures.Find(icon);
        _scoreText.Text = $"{count}";
        if (!animate)
            return;

        // The pulse and the delay share the same 0.4 seconds, so the rays are hidden as the
        // swelling ends.
        _highlight.SetActive(true);
        Transform.Pulse(HighlightScale, HighlightSeconds);
        Tweens.Delay(HighlightSeconds, ClearHighlight, this);
    }

    internal static MessageReactionView Build(UiBuilder ui, SceneObject parent)
    {
        SceneObject root = ui.Object(parent, "Reaction", new(Width, Height));
        // Stays inactive because it is only copied; the copies are switched on when they are made.
        root.SetActive(false);
        return root.Add<MessageReactionView>(view =>
        {
            // Added before the badge, so that the rays lie behind it.
            view._highlight = ui.Icon(root, "Highlight", "rays", 150).SceneObject;
            view._highlight.Add<TurningWheel>();
            view._highlight.SetActive(false);
            ui.Piece(root, "Badge", "tooltip", new(Width, Height), scale: 0.5f);
            view._icon = ui.Icon(root, "Icon", ReactionsConfig.Reactions[0].ReactionIcon, 40, new(-22, 1));
            view._scoreText = ui.Value(root, "Count", "", TextStyle.Plate, new(46, 50), new(24, 0));
        });
    }

    private void ClearHighlight() => _highlight.SetActive(false);
}
