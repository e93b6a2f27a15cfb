/*
 * Builds the super boost meter as a tree of scene objects and hands its parts to the
 * SuperBoostPanelController on the root. An unlocked holder carries the fill, its thumb and the
 * bomb; a locked holder repeats the ring and bomb in grey with a lock. Build makes both without
 * hiding either and passes them to the controller. MakeClips supplies the bomb's scale clips under
 * the controller's own names, and AddBubble adds a tooltip that starts hidden.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Meta.Tutorials;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Boosters;

/// <summary>A round meter with a colour bomb in the middle.</summary>
[Template(Name)]
internal static class SuperBoostPanelTemplate
{
    public const string Name = "SuperBoostPanel";

    public const float Size = 148;

    /// <summary>
    /// Converts lengths measured on a 172-unit layout to the panel's Size: 148 / 172 is about 0.86,
    /// so the 190-unit ring comes out near 163 and sticks out past the panel's own 148.
    /// </summary>
    private const float Scale = Size / 172;
    private const float FillRadius = 56.5f * Scale;

    private static readonly Vector2 s_size = new(Size);

    /// <summary>
    /// The last key falls at 1.4, the length of the clip that uses it, and has the scale of the
    /// first key, so the loop restarts without a jump.
    /// </summary>
    private static readonly ClipKey[] s_ready = [new(0, 1), new(0.3f, 1.12f), new(0.6f, 1), new(0.9f, 1.06f), new(1.4f, 1)];
    private static readonly ClipKey[] s_hit = [new(0, 1), new(0.12f, 1.2f), new(0.35f, 1)];

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: s_size);
        root.NameForTutorials(Match3Element.SuperBoost);
        UiImage ring = ui.Icon(root, "Ring", "meter", 190 * Scale, new Vector2(0, -3 * Scale));
        ring.CatchesPointer = true;
        ring.SceneObject.Add<UiPressLook>();
        UiButton info = ring.SceneObject.Add<UiButton>();
        SceneObject open = ui.Object(root, "Open", s_size);
        UiImage fill = ui.Icon(open, "Fill", "meter-fill", 136 * Scale);
        (fill.Mode, fill.Fill, fill.FillStart, fill.FillAmount) = (ImageMode.Filled, ImageFill.Clockwise, 0.5f, 0);
        // The thumb has no size of its own and sits FillRadius, about 48.6 units, from the centre
        // of the fill.
        SceneObject thumb = ui.Object(fill.SceneObject, "Thumb", Vector2.Zero, new Vector2(FillRadius, 0));
        UiImage bomb = ui.Icon(open, "Bomb", "color_bomb", 96 * Scale);
        Animator animator = bomb.SceneObject.Add<Animator>(static animator => animator.Clips = MakeClips());
        SceneObject closed = ui.Object(root, "Locked", s_size);
        ui.Icon(closed, "Ring", "meter", 190 * Scale, new Vector2(0, -3 * Scale)).Style = DrawStyle.Grey;
        ui.Icon(closed, "Bomb", "color_bomb", 96 * Scale).Style = DrawStyle.Grey;
        ui.Icon(closed, "Lock", "lock", 70 * Scale, new Vector2(52, -52) * Scale);
        UiButton use = ui.TouchArea(root, s_size).SceneObject.Add<UiButton>();
        SceneObject anchor = ui.Object(root, "LockTextAnchor", Vector2.Zero, new Vector2(0, Size / 2));
        GenericSpeechBubble bubble = AddBubble(ui, root);
        root.Add<SuperBoostPanelController>(panel =>
        {
            panel._progressBarImage = fill;
            panel._fakeThumbTransform = thumb.Transform;
            panel._progressBarAnimator = animator;
            panel._useSuperBoostButton = use;
            panel._infoButton = info;
            panel._genericSpeechBubble = bubble;
            panel._floatingTextTransform = anchor.Transform;
            panel._lockedHolder = closed;
            panel._unlockedHolder = open;
        });
        return root;
    }

    /// <summary>Adds the speech bubble above the meter, which is at the right edge of the screen.</summary>
    private static GenericSpeechBubble AddBubble(UiBuilder ui, SceneObject root)
    {
        var size = new Vector2(480, 84);
        // Lines up the right edges of bubble and meter: (148 - 480) / 2 is -166, and -166 + 240 is
        // 74, half the meter's width. The tail is moved back by the same 166 to point at the
        // meter's centre.
        float aside = (Size - size.X) / 2;
        SceneObject place = ui.Object(root, "Bubble", size, new Vector2(aside, (Size / 2) + (size.Y / 2) + 34));
        UiText text = ui.Tooltip(place, "Tooltip", "SUPER_BOOST_NOT_READY", size, tailAt: -aside);
        // Tooltip returns the text, so its parent is the object to hide. The bubble component sits
        // on the place above it, which stays active.
        SceneObject tooltip = text.Transform.Parent!.SceneObject;
        tooltip.SetActive(false);
        UiButton hide = tooltip.Add<UiButton>();
        return place.Add<GenericSpeechBubble>(bubble =>
        {
            bubble._infoSpeechBubbleObject = place;
            bubble._dependentObjects = [tooltip];
            bubble._infoSpeechBubbleButton = hide;
            bubble._infoSpeechBubbleText = text.SceneObject.Get<LocalizedTextPro>();
            bubble._autoHide = true;
        });
    }

    private static ClipSet MakeClips() => new(
        [],
        [
            Pulse(SuperBoostPanelController.Activate, 1.4f, s_ready, loops: true),
            Pulse(SuperBoostPanelController.Deactivate, 0.01f, [new(0, 1)], loops: false),
            Pulse(SuperBoostPanelController.PlayReceive, 0.35f, s_hit, loops: false),
        ]);

    /// <summary>
    /// Both axes share the same keys, so the picture keeps its proportions while it pulses.
    /// </summary>
    private static Clip Pulse(string name, float seconds, ClipKey[] keys, bool loops) => new(name, seconds, loops,
    [
        new ClipTrack(ClipSet.Root, PartValue.ScaleX, keys),
        new ClipTrack(ClipSet.Root, PartValue.ScaleY, keys),
    ]);
}
