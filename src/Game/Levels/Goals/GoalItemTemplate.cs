/*
 * Builds the slot that shows a goal above the board and hands its parts to GoalResourceItem, which
 * fills in picture and count at run time. The picture, number and check sit under one pulsing
 * object, while the ground and the sparks stay outside it. Parts are placed by shares of their
 * parent, so they shrink along with the slot.
 */
using System.Numerics;
using Engine.Particles;
using Tilewind.Levels.Screens;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.Goals;

/// <summary>The slot for one goal's icon and count. It gets smaller when several goals share the panel.</summary>
[Template(Name)]
internal static class GoalItemTemplate
{
    public const string Name = "GoalResourceItem";

    private static readonly Vector2 s_size = new(300, 150);
    private static readonly Vector2 s_smallestSize = new(78, 92);

    // The picture stands in the left part of the hollow and the number in the right one.
    private static readonly (Vector2 Min, Vector2 Max) s_iconPart = (new(0.06f, 0.08f), new(0.49f, 0.92f));
    /// <summary>
    /// On a parent 300 wide, the picture spans 18 to 147 and the number 141 to 285, so their areas
    /// overlap by 6.
    /// </summary>
    private static readonly (Vector2 Min, Vector2 Max) s_numberPart = (new(0.47f, 0.16f), new(0.95f, 0.84f));

    private static readonly TextStyle s_amount = TextStyle.Counter with
    {
        Size = 70,
        SmallestShare = 0.5f,
        EdgeWidth = 6,
        Drop = 3,
        Foot = null,
    };

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: s_size);
        root.Add<UiLayoutItem>(static item =>
        {
            (item.MinWidth, item.PreferredWidth) = (s_smallestSize.X, s_size.X);
            (item.MinHeight, item.PreferredHeight) = (s_smallestSize.Y, s_size.Y);
        });
        SceneObject content = ui.Object(root, "Content");
        ui.Recess(content, "Ground", s_size).Rect.Fill();
        SceneObject pulse = ui.Object(content, "Pulse");
        UiImage icon = ui.Icon(pulse, "Icon", "");
        PlaceIn(icon.Rect, s_iconPart);
        UiText amount = ui.Value(pulse, "Amount", "", s_amount);
        PlaceIn(amount.Rect, s_numberPart);
        UiImage check = ui.Icon(pulse, "Check", "check");
        // Shares the number's place, because GoalResourceItem shows either the count or the check.
        PlaceIn(check.Rect, s_numberPart);
        // A sibling of the pulse, so the squash doesn't distort the sparks.
        SceneObject hitPlace = ui.Object(content, "Hit");
        PlaceIn((UiRect)hitPlace.Transform, s_iconPart);
        ParticleEffect hit = CounterSparks.Add(hitPlace, count: 8, life: (0.3f, 0.5f), size: (12, 26), speed: (180, 330));
        root.Add<GoalResourceItem>(item =>
        {
            item._icon = icon;
            item._amount = amount;
            item._checkItem = check.SceneObject;
            item._face = pulse.Add<UiGroup>();
            item._hitParticleSystem = hit;
            item._highlightHolder = icon.Transform;
            item._shineTime = 1.6f;
            item._collectFeedbackAnchor = pulse.Transform;
            // Both curves start and end at 1, so the slot returns to its normal scale. At a share
            // of 0.2 it is 1.16 wide and 0.84 high, then it swings back the other way.
            item._collectFeedbackScaleX = Curve.Lines((0, 1), (0.2f, 1.16f), (0.5f, 0.95f), (0.75f, 1.03f), (1, 1));
            item._collectFeedbackScaleY = Curve.Lines((0, 1), (0.2f, 0.84f), (0.5f, 1.1f), (0.75f, 0.98f), (1, 1));
        });
        return root;
    }

    /// <summary>
    /// With no size of its own beyond the anchors, the rect covers exactly the given part and
    /// follows its parent's size.
    /// </summary>
    private static void PlaceIn(UiRect rect, (Vector2 Min, Vector2 Max) part)
    {
        (rect.AnchorMin, rect.AnchorMax) = part;
        (rect.SizeDelta, rect.AnchoredPosition) = (Vector2.Zero, Vector2.Zero);
    }
}
