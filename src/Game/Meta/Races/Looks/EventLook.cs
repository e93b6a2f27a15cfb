using System.Numerics;
using Engine.Clips;
using Tilewind.Content;
using Tilewind.Meta.Races.Standings;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Races.Looks;

/// <summary>Building blocks for the looks of events and for the templates that show them.</summary>
public static class EventLook
{
    /// <summary>A place that shows one template of an event's <see cref="EventVisualConfig"/> at a time.</summary>
    public static EventPictureRenderer EventPicture(
        this UiBuilder ui, SceneObject parent, string name, Vector2? size = null, Vector2? at = null)
    {
        SceneObject place = ui.Object(parent, name, size, at);
        return place.Add<EventPictureRenderer>(renderer => renderer._pictureHolderTransform = place.Transform);
    }

    /// <summary>A template that shows a sprite as large as its holder allows.</summary>
    public static SceneObject FillingIcon(this UiBuilder ui, string picture)
    {
        SceneObject root = ui.Root("Picture");
        root.Add<UiImage>(
            image => (image.Sprite, image.KeepsRatio, image.CatchesPointer) = (LookPictures.Find(picture), true, false));
        return root;
    }

    /// <summary>Makes an object show a rig, which plays a clip again and again.</summary>
    public static SkeletonView AddFigure(this SceneObject target, string rig, string clip, string skin = "") =>
        target.Add<SkeletonView>(figure =>
        {
            figure.Rig = BuiltInContent.Folder?.ReadRig(rig);
            (figure.StartClip, figure.StartSkin, figure.CatchesPointer) = (clip, skin, false);
        });

    /// <summary>The label for the number on a "race-stage" shield.</summary>
    internal static UiText StageNumber(this UiBuilder ui, SceneObject shield) =>
        ui.Value(shield, "Number", "", TextStyle.Counter with { Size = 60 }, new(70, 80), new(0, 2));

    /// <summary>A template for the bar of a racer's row.</summary>
    /// <param name="addRunner">Adds what rides on the end of the fill to the given object.</param>
    internal static SceneObject RaceBar<TRenderer>(this UiBuilder ui, Action<TRenderer, SceneObject> addRunner)
        where TRenderer : RaceProgressBarRenderer, new()
    {
        SceneObject root = ui.Root("RaceProgress");
        var renderer = root.Add<TRenderer>();
        ProgressBar bar = renderer._progressBar = ui.Bar(root, "Bar", RaceModalLook.BarSize.X, height: RaceModalLook.BarSize.Y);

        // In a victory run the fill grows past the end of the bar.
        bar._selfTransform.SceneObject.Add<UiClip>(clip => clip.Radius = bar._selfTransform.SizeDelta.Y / 2);

        SceneObject course = ui.Object(bar.SceneObject, "Course", new(bar._selfTransform.SizeDelta.X - 24, 0));
        SceneObject runner = ui.Object(course, "Runner", Vector2.Zero);
        bar._progressBarHighlightAnchor = (UiRect)runner.Transform;
        addRunner(renderer, runner);

        renderer._progressText = bar.SceneObject.GetInChildren<UiText>(includeInactive: true)!;
        renderer._progressText.Transform.MoveToFront();
        return root;
    }
}
