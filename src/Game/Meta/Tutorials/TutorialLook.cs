/*
 * Builds tutorial objects through extensions of UiBuilder. TutorialLayer gives a child its own
 * canvas order, and the touch layers, dialogs and pointers stand on such layers. SpeechOf puts a
 * guide and a bubble under one animated parent, and both kinds of dialog use it. Touch layers,
 * dialogs and pointers are returned inactive, so the caller has to activate them.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Content;
using Tilewind.Meta.Episodes.Scenes;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.Lessons;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Tutorials;

/// <summary>Builds the parts of tutorials: layers, speeches, hands and arrows.</summary>
internal static class TutorialLook
{
    /// <summary>
    /// An element with an order between this and SpeechOrder stays bright over the dimmer and still
    /// lies beneath the speech.
    /// </summary>
    public const int DimmerOrder = 50;
    public const int SpeechOrder = 500;
    public const int LockerOrder = 1100;

    /// <summary>The height of a bubble that fits between a full board and the boosters.</summary>
    private const float LowBubbleHeight = 124;

    private const float BubbleHeight = 200;
    private const float BelowBoard = -560;
    private const float SwipeDistance = 116;

    public static readonly TextStyle Speech = TextStyle.Lead with { Size = 44 };

    /// <summary>
    /// The turned picture points up at 0 and positive angles go counter-clockwise, so Right is -90
    /// and Left is 90.
    /// </summary>
    public static float AngleOf(ArrowDirection arrowDirection) => arrowDirection switch
    {
        ArrowDirection.Up => 0,
        ArrowDirection.Right => -90,
        ArrowDirection.Down => 180,
        ArrowDirection.Left => 90,
        _ => throw new ArgumentOutOfRangeException(nameof(arrowDirection)),
    };

    /// <summary>A child that fills its parent and has its own order above the rest of the game.</summary>
    public static SceneObject TutorialLayer(this UiBuilder ui, SceneObject parent, string name, int order)
    {
        SceneObject layer = ui.Object(parent, name);
        layer.Add<UiCanvas>(canvas => (canvas.OverridesOrder, canvas.Layer, canvas.Order) = (true, OrderLayer.Overlay, order));
        return layer;
    }

    /// <summary>An inactive layer that takes all touches.</summary>
    public static SceneObject TouchLayer(this UiBuilder ui, SceneObject parent, string name, int order)
    {
        SceneObject layer = ui.TutorialLayer(parent, name, order);
        ui.TouchArea(layer);
        // Left active, the layer would take the touches meant for the game from the moment it is
        // built.
        layer.SetActive(false);
        return layer;
    }

    /// <summary>A guide as a figure with the clips "Idle", "Talk", "Cheer" and "Worry".</summary>
    public static SkeletonView Speaker(this UiBuilder ui, SceneObject parent, Character character, float height, Vector2 at)
    {
        (string rig, float ratio) = character == Character.Deduri ? ("GuideSpeaker", 0.933f) : ("MateSpeaker", 1.067f);
        // The width follows the height by the rig's ratio: at a height of 230, GuideSpeaker is
        // about 215 wide and MateSpeaker about 245.
        return ui.Object(parent, "Speaker", new Vector2(height * ratio, height), at).Add<SkeletonView>(figure =>
        {
            // Without a content folder the rig is null, and the figure is still built.
            figure.Rig = BuiltInContent.Folder?.ReadRig(rig);
            (figure.StartClip, figure.CatchesPointer) = ("Talk", false);
        });
    }

    /// <summary>A guide beside a bubble, which pop up together. They take no touches.</summary>
    public static LocalizedTextPro SpeechOf(
        this UiBuilder ui, SceneObject parent, Character character, string textId, float y, float height = BubbleHeight)
    {
        SceneObject speech = ui.Object(parent, "Speech", new Vector2(1040, 260), new Vector2(0, y));
        speech.Add<UiGroup>(static group => group.BlocksPointer = false);
        // The main clip overshoots from 0.7 to 1.04 and settles at 1 after 0.25 seconds. The clips
        // scale the parent, so the guide and the bubble move as one.
        speech.Add<Animator>(static animator => animator.Clips = new ClipSet(
            [],
            [
                Scaling(Animator.MainState, [new(0, 0.7f), new(0.15f, 1.04f), new(0.25f, 1)]),
                Scaling("Idle", [new(0, 1), new(0.01f, 1)]),
                Scaling("Hide", [new(0, 1), new(0.08f, 1.04f), new(0.22f, 0)]),
            ]));
        var size = new Vector2(780, height);
        SceneObject bubble = ui.Piece(speech, "Bubble", "bubble", size, new Vector2(120, 0)).SceneObject;
        // The tail's centre lies 20 beyond the bubble's left edge: -390 - 20 = -410 in the bubble,
        // or -290 in the speech, towards the guide.
        UiImage tail = ui.Icon(bubble, "Tail", "bubble-tail", 62, new Vector2((-size.X / 2) - 20, 0));
        (tail.Rect.SizeDelta, tail.Rect.LocalAngle) = (new Vector2(62, 52), -90);
        // The shift keeps the guide's foot 15 below the bubble's lower edge at any height. A
        // bubble of 200 ends at -100 and the guide at -115; a bubble of 124 ends at -62, and the
        // guide, raised by 38, at -77.
        ui.Speaker(speech, character, 230, new Vector2(-410, (BubbleHeight - height) / 2));
        return ui.Paragraph(bubble, "Text", textId, Speech, size - new Vector2(64, 32)).SceneObject.Get<LocalizedTextPro>()!;
    }

    /// <summary>An inactive speech below a level's board, which leaves the board and the boosters uncovered.</summary>
    public static SceneObject DialogBelowBoard(this UiBuilder ui, SceneObject parent, Character character, string textId)
    {
        SceneObject dialog = ui.TutorialLayer(parent, textId, SpeechOrder);
        // Centred on -560 with a height of 124, the bubble spans -622 to -498.
        ui.SpeechOf(dialog, character, textId, BelowBoard, LowBubbleHeight);
        dialog.SetActive(false);
        return dialog;
    }

    /// <summary>An inactive speech, with or without a dimmer below the highlighted elements.</summary>
    public static SceneObject TutorialDialog(
        this UiBuilder ui, SceneObject parent, Character character, string textId, float y, bool dims = true)
    {
        // One root holds the dimmer and the speech, so a single switch shows or hides both.
        SceneObject dialog = ui.Object(parent, textId);
        if (dims)
        {
            UiImage dimmer = ui.Dimmer(ui.TutorialLayer(dialog, "Scrim", DimmerOrder));
            dimmer.Alpha = 0.85f;
            dimmer.SceneObject.Add<DissolvingChange>();
        }

        ui.SpeechOf(ui.TutorialLayer(dialog, "Front", SpeechOrder), character, textId, y);
        dialog.SetActive(false);
        return dialog;
    }

    /// <summary>An inactive, empty pointer above the speeches.</summary>
    public static TutorialPointer Pointer(this UiBuilder ui, SceneObject parent, string name)
    {
        // The layer stays active and only the inner object is switched off, so activating the
        // pointer is enough to show it.
        SceneObject pointer = ui.Object(ui.TutorialLayer(parent, name + "Layer", SpeechOrder + 1), name, Vector2.Zero);
        pointer.SetActive(false);
        return pointer.Add<TutorialPointer>();
    }

    public static TutorialPointer Arrow(this UiBuilder ui, SceneObject parent, ArrowDirection direction)
    {
        TutorialPointer pointer = ui.Pointer(parent, "Arrow");
        pointer.Transform.LocalAngle = AngleOf(direction);
        // The loop scales this inner body, whose Y axis turns with the pointer, so the arrow
        // stretches along the way it points in each direction.
        SceneObject body = ui.Object(pointer.SceneObject, "Body", Vector2.Zero);
        ui.Icon(body, "Picture", "tutorial-pointer", 130).CatchesPointer = false;
        Loop(body, 0.9f, new ClipTrack(ClipSet.Root, PartValue.ScaleY, [new(0, 1), new(0.45f, 1.18f), new(0.9f, 1)]));
        return pointer;
    }

    /// <summary>A hand whose fingertip starts at the origin of its parent.</summary>
    public static SceneObject Hand(this UiBuilder ui, SceneObject parent, HandMovement movement)
    {
        // RightToLeft gives (-116, 0), for example; a movement not listed gives zero, a hand
        // without a way to go.
        Vector2 way = SwipeDistance * movement switch
        {
            HandMovement.LeftToRight => Vector2.UnitX,
            HandMovement.RightToLeft => -Vector2.UnitX,
            HandMovement.TopToDown => -Vector2.UnitY,
            HandMovement.DownToTop => Vector2.UnitY,
            _ => Vector2.Zero,
        };
        SceneObject hand = ui.Object(parent, $"{movement}Hand", Vector2.Zero);
        // The offset moves the picture so that its fingertip, not its centre, lies on the origin.
        ui.Icon(hand, "Picture", "tutorial-hand", 170, new Vector2(44, -70)).CatchesPointer = false;
        hand.Add<TutorialHand>(motion => motion._way = way);
        return hand;
    }

    /// <summary>
    /// The first and last keys of a looped track need equal values, or the motion jumps at each
    /// restart; the arrow's track has 1 at both 0 and 0.9.
    /// </summary>
    private static void Loop(SceneObject part, float seconds, params ClipTrack[] tracks) =>
        part.Add<Animator>(animator => animator.Clips = new ClipSet([], [new Clip(Animator.MainState, seconds, true, tracks)]));

    /// <summary>
    /// The last key sets the length, so the keys must be in order of time and not empty. "Hide"
    /// lasts 0.22 seconds by this rule.
    /// </summary>
    private static Clip Scaling(string name, ClipKey[] keys) => new(
        name, keys[^1].At, Tracks: [new(ClipSet.Root, PartValue.ScaleX, keys), new(ClipSet.Root, PartValue.ScaleY, keys)]);
}
