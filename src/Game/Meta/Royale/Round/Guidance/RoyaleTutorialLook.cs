using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Royale.Round.Guidance;

/// <summary>Builds the overlay that walks the player through the royale's main modal.</summary>
internal static class RoyaleTutorialLook
{
    /// <summary>How far the overlay reaches beyond the panel, to cover any screen.</summary>
    private const float Reach = 1200;

    private static readonly Vector2 s_bubbleSize = new(700, 220);

    private static readonly ClipSet s_bubbleClips = new(
        [],
        [
            new(RoyaleEventSpeechBubble.ShowTrigger, 0.3f, Tracks: Scaled(new(0, 0.6f), new(0.3f, 1, Ease.OutBack))),
            new(
                RoyaleEventSpeechBubble.HideTrigger,
                0.4f,
                Tracks: Scaled(new(0, 1), new(RoyaleEventSpeechBubble.HideSeconds, 0))),
        ]);

    /// <param name="steps">
    /// Each bubble's text and place. Its tail is on top at that X if <c>Tail.Y</c> is 1, and else on its right side.
    /// </param>
    public static RoyaleEventTutorialView RoyaleTutorial(
        this UiBuilder ui, SceneObject panel, params (string TextId, Vector2 At, Vector2 Tail)[] steps)
    {
        SceneObject root = ui.Object(panel, "Tutorial");
        var view = root.Add<RoyaleEventTutorialView>();
        SceneObject canvas = view._tutorialCanvas = ui.Object(root, "Overlay");
        view._nextStepButton = AddCover(ui, canvas, "Next", alpha: 0.78f).SceneObject.Add<UiButton>();
        ui.Icon(canvas, "Guide", "guide", 420, new(-200, -290));
        ui.Label(canvas, "Hint", "REWARD_TAP_TO_CONTINUE", TextStyle.Tip with { Size = 46 }, new(700, 80), new(0, -556));
        view._tutorialSteps = [.. steps.Select(step => AddStep(ui, canvas, step.TextId, step.At, step.Tail))];
        view._overlayGraphic = AddCover(ui, canvas, "Pause", alpha: 0);
        canvas.SetActive(false);
        return view;
    }

    private static UiImage AddCover(UiBuilder ui, SceneObject canvas, string name, float alpha)
    {
        UiImage cover = ui.Image(canvas, name, null);
        cover.Rect.Fill(-Reach, -Reach, -Reach, -Reach);
        (cover.Color, cover.CatchesPointer) = (LookColors.FrameEdge.WithAlpha(alpha), true);
        return cover;
    }

    private static RoyaleEventTutorialStep AddStep(UiBuilder ui, SceneObject canvas, string textId, Vector2 at, Vector2 tailAt)
    {
        // Neither the bubble nor the lifted element may keep a tap from the button below.
        SceneObject step = ui.Object(canvas, "Step");
        step.Add<UiGroup>(static group => group.BlocksPointer = false);

        SceneObject bubble = ui.Bubble(step, "Bubble", textId, s_bubbleSize, at).Transform.Parent!.SceneObject;
        var tail = (UiRect)bubble.Transform.Find("Tail")!;
        Vector2 edge = (s_bubbleSize / 2) + new Vector2(20);
        (tail.AnchoredPosition, tail.LocalAngle) = tailAt.Y > 0 ? (new Vector2(tailAt.X, edge.Y), 180) : (new(edge.X, 0), 90);
        Animator animator = bubble.Add<Animator>(static added => added.Clips = s_bubbleClips);
        var speech = bubble.Add<RoyaleEventSpeechBubble>(added => added._bubbleAnimator = animator);
        return step.Add<RoyaleEventTutorialStep>(added => added._royaleEventSpeechBubble = speech);
    }

    private static ClipTrack[] Scaled(params ClipKey[] keys) =>
        [new(ClipSet.Root, PartValue.ScaleX, keys), new(ClipSet.Root, PartValue.ScaleY, keys)];
}
