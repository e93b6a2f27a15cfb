/*
 * Assembles the objects of a badge and hands them to a NotifierWidget. Number and dot badges get
 * the same parts: a ground, a count and two dots. The isDot flag decides whether the ground is
 * active and, through the widget, whether the count or a dot is switched on later.
 */
using System.Numerics;
using Tilewind.Ui.Look;

namespace Tilewind.Services.Notifiers;

/// <summary>Builds badges: red for news, gold for rewards.</summary>
public static class NotifierLook
{
    /// <summary>The width of the badge's picture with its shadow, as a share of its body.</summary>
    private const float PictureShare = 72 / 62f;

    /// <summary>
    /// The width of a dot as a share of the badge: a size of 58 gives about 48.7.
    /// </summary>
    private const float DotShare = 0.84f;

    /// <summary>Adds a badge, which stays hidden until <see cref="NotifierWidget.Init"/> gives it a count.</summary>
    public static NotifierWidget Notifier(
        this UiBuilder ui, SceneObject parent, string name = "Notifier", Vector2? at = null, float size = 58, bool isDot = false)
    {
        SceneObject root = ui.Object(parent, name, new Vector2(size), at);
        SceneObject visual = ui.Object(root, "Visual", new Vector2(size));
        // Sits on the visual, which the widget switches on and off, so the entrance plays whenever
        // the badge appears.
        visual.Add<NotifierEntrance>();
        // Larger than the badge, so that the body without its shadow fills the size: 58 gives a
        // picture of about 67.4.
        UiImage ground = ui.Icon(visual, "Ground", "badge", size * PictureShare);
        ground.SceneObject.SetActive(!isDot);
        TextStyle style = TextStyle.Badge with { Size = size * 0.56f, SmallestShare = 0.55f };
        var room = new Vector2(size * 0.7f, size);
        UiText count = ui.Value(visual, "Count", NotifierWidget.DefaultNumericNotifierText, style, room, new(0, size * 0.02f));
        UiImage dot = ui.Icon(visual, "Dot", "notifier-dot", size * DotShare);
        UiImage rewardDot = ui.Icon(visual, "RewardDot", "notifier-dot-reward", size * DotShare);
        visual.SetActive(false);
        // The widget goes on the root and not on the visual: it follows its notifier only while
        // its own object is active, so hiding itself would cut it off from the change that should
        // show it again.
        return root.Add<NotifierWidget>(widget =>
        {
            widget._visualRoot = visual;
            widget._notificationText = count;
            widget._boolNotifier = isDot;
            widget._image = ground;
            // Kept because the widget swaps the sprite of this same image for the reward look and
            // needs the way back.
            widget._normalSprite = ground.Sprite;
            widget._rewardSprite = LookPictures.Find("notifier-badge-reward");
            widget._normalMaterial = TextInk.Plain;
            widget._rewardMaterial = new TextInk { OutlineWidth = size * 0.05f, OutlineColor = LookColors.GoldEdge };
            widget._normalBoolNotifierImage = dot;
            widget._rewardBoolNotifierImage = rewardDot;
        });
    }
}
