/*
 * Creates the objects of the step column and wires them into StepRectanglesPanel, its two progress
 * bars and one StepRectangleView for each step. StepColumn is the entry point: it adds the track,
 * then the grey and the brass bar, then the steps from 0 to MaxStep. The two clip sets are shared
 * by the steps and use the state and trigger names of StepRectangleView, which is how that view's
 * calls find their clips. Bars and steps share one height, so a bar's fill ends at a step's
 * centre.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Royale.Round.Steps;

/// <summary>Builds the column of steps beside the balloon.</summary>
internal static class StepColumnLook
{
    private const float Pitch = 118;
    /// <summary>
    /// Spans the centres of the first and the last step, so there are MaxStep gaps but MaxStep + 1
    /// steps.
    /// </summary>
    private const float Height = Pitch * RoyaleEvent.MaxStep;
    private const string Pointer = "Pointer";
    private const string GreyPointer = "GreyPointer";

    /// <summary>
    /// The scale swells from 1 to 1.25 in 0.12 seconds and is back at 1 at 0.4 seconds, the length
    /// of the clip that uses it.
    /// </summary>
    private static readonly ClipKey[] s_pop = [new(0, 1), new(0.12f, 1.25f), new(0.4f, 1, Ease.OutBack)];

    private static readonly ClipSet s_plateClips = new(
        [],
        [
            new(StepRectangleView.IdleState, 1, Loops: true),
            new(StepRectangleView.ActivatedState, 1, Loops: true),
            new(
                StepRectangleView.ActivateTrigger,
                0.4f,
                Tracks: [new(ClipSet.Root, PartValue.ScaleX, s_pop), new(ClipSet.Root, PartValue.ScaleY, s_pop)]),
        ]);

    /// <summary>
    /// The parts are found by name, so the two names must match the icons that AddStep creates. The
    /// grey clip hides the coloured pointer, the select clip hides the grey one, and the other two
    /// hide both.
    /// </summary>
    private static readonly ClipSet s_pointerClips = new(
        [Pointer, GreyPointer],
        [
            Looped(Animator.MainState, Hidden(Pointer), Hidden(GreyPointer)),
            Looped(StepRectangleView.DeselectTrigger, Hidden(Pointer), Hidden(GreyPointer)),
            Looped(StepRectangleView.SelectGrayScaleTrigger, Hidden(Pointer)),
            Looped(
                StepRectangleView.SelectTrigger,
                Hidden(GreyPointer),
                new(Pointer, PartValue.X, [new(0, 0), new(0.6f, -10), new(1.2f, 0)])),
        ]);

    public static StepRectanglesPanel StepColumn(this UiBuilder ui, SceneObject parent, Vector2 at)
    {
        SceneObject column = ui.Object(parent, "StepColumn", new(120, Height), at);
        var panel = column.Add<StepRectanglesPanel>();
        UiImage track = ui.Image(column, "Track", null, new(26, Height));
        track.Color = LookColors.FrameEdge;
        panel._verticalProgressBarGrayScale = AddBar(ui, column, Tint.Parse("BCC8C7"), out UiImage greyFill);
        panel._verticalProgressBar = AddBar(ui, column, LookColors.Brass, out UiImage fill);
        // Only the fills fade at the end of a loss. The track is not listed and stays visible.
        panel._graphicsToFade = [fill, greyFill];
        // The index in this array is the step's number, which the panel relies on.
        panel._stepRectangleView = [.. Enumerable.Range(0, RoyaleEvent.MaxStep + 1).Select(step => AddStep(ui, column, step))];
        return panel;
    }

    private static ProgressBar AddBar(UiBuilder ui, SceneObject column, Tint color, out UiImage fill)
    {
        SceneObject bar = ui.Object(column, "Bar", new(14, Height));
        fill = ui.Image(bar, "Fill", null, new(14, 0));
        fill.Color = color;
        UiRect thumb = fill.Rect;
        // Anchors and pivot at the bottom centre make the fill grow upwards from step 0. It starts
        // with no height.
        thumb.AnchorMin = thumb.AnchorMax = thumb.Pivot = new Vector2(0.5f, 0);
        thumb.AnchoredPosition = Vector2.Zero;
        return bar.Add<ProgressBar>(progress =>
        {
            progress._selfTransform = (UiRect)bar.Transform;
            progress._thumbHolderTransform = thumb;
            progress._progressBarAlignment = ProgressBarAlignment.Vertical;
        });
    }

    private static StepRectangleView AddStep(UiBuilder ui, SceneObject column, int step)
    {
        // Step 0 stands at the bottom end and MaxStep at the top. If MaxStep were 5, the height
        // would be 590, step 0 would be at -295 and step 1 at -177, where a fill of one fifth also
        // ends.
        SceneObject root = ui.Object(column, $"Step{step}", new(104), new(0, (step * Pitch) - (Height / 2)));
        SceneObject selection = ui.Object(root, "Selection", new(48), new(-72, 2));
        ui.Icon(selection, Pointer, "balloonroyale_pointer", 48);
        ui.Icon(selection, GreyPointer, "balloonroyale_pointer", 48).Color = Tint.Parse("8FA0B4");

        SceneObject plate = ui.Object(root, "Plate", new(104));
        // Creates one full-size layer on the plate for a state, and the state's name picks the
        // picture. The layers lie in the same place, so the view shows a state through their
        // alpha.
        UiImage Face(string state) => ui.Icon(plate, state, $"balloonroyale_step_{state}", 104);
        var view = root.Add<StepRectangleView>();
        view._deselectedStateGraphics = [Face("ahead")];
        view._selectedStateGraphics = [Face("reached")];
        view._greyScaleStateGraphics = [Face("grey")];
        view._lossStateGraphics = [Face("lost")];
        view._highlightedStateGraphics = [Face("shine")];
        // The last step shows the prize in place of its number.
        view._neutralGraphics =
        [
            step == RoyaleEvent.MaxStep
                ? ui.Icon(plate, "Prize", "coins", 88, new(0, 10))
                : ui.Value(plate, "Number", $"{step}", TextStyle.Counter with { Size = 48 }, new(80, 64), new(0, 5)),
        ];
        // This animator sits on the plate, so the pop scales the plate and leaves the pointer
        // beside it alone.
        view._animator = plate.Add<Animator>(static animator => animator.Clips = s_plateClips);
        view._selectionAnimator = selection.Add<Animator>(static animator => animator.Clips = s_pointerClips);
        return view;
    }

    private static Clip Looped(string name, params ClipTrack[] tracks) => new(name, 1.2f, Loops: true, tracks);

    /// <summary>
    /// A single key holds the alpha at 0 for the whole clip.
    /// </summary>
    private static ClipTrack Hidden(string part) => new(part, PartValue.Alpha, [new(0, 0)]);
}
