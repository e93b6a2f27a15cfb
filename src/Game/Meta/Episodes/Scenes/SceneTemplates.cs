/*
 * Turns a name such as "paris_scene" into a tree of scene objects, with the part after the
 * underscore choosing between a character, a level background and an episode scene. For a scene,
 * the layout read from the content folder drives one pass from back to front: pictures and task
 * parts, then the gloom, the guides, the pins, and last the graph that ties each pin to its part.
 * The tasks' order in the layout is the shared key, since pins, buttons and graph entries are
 * matched by index. Sheet points pass through PlaceOf before they are used as positions.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Content;
using Engine.Motion;
using Tilewind.Content;
using Tilewind.Content.Settings;
using Tilewind.Levels.Characters;
using Tilewind.Levels.Screens;
using Tilewind.Meta.Episodes.Screens;
using Tilewind.Meta.Scripting.Scenes;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Texts;

namespace Tilewind.Meta.Episodes.Scenes;

/// <summary>
/// Makes the templates that <c>EpisodeResourceManager</c> loads for each scene, from the scene's layout.
/// </summary>
[TemplateFamily]
internal static class SceneTemplates
{
    private const string SceneAsset = "scene";
    private const string CharacterAsset = LevelCharacterTemplate.Name;
    private const string BackgroundAsset = LevelBackgroundTemplate.Name;
    private const float BubbleMargin = 24;

    /// <summary>How far the body of a bubble lies above the tip of its tail.</summary>
    private const float BubbleRise = 46;

    /// <summary>How far a guide reaches to the side of its foot.</summary>
    private const float GuideReach = 90;

    /// <summary>
    /// A uid must not contain an underscore, because Build splits the name there and reads the
    /// asset from the second piece.
    /// </summary>
    private static readonly string[] s_scenes = [EpisodicScenesManager.DefaultEpisodicScene, "paris", "oasis", "aurora"];
    private static readonly Vector2 s_sheet = new(1080, 1920);
    private static readonly Vector2 s_bubbleSize = new(460, 164);

    /// <summary>The bubble of a guide beside whose head the other one stands.</summary>
    private static readonly Vector2 s_narrowBubbleSize = new(332, 212);

    /// <summary>
    /// The scale falls from 1.25 to 1 over the whole 1.2 seconds of the clip. Both axes share these
    /// keys, so the scene keeps its proportions.
    /// </summary>
    private static readonly ClipKey[] s_zoomKeys = [new(0, 1.25f), new(1.2f, 1, Ease.OutCubic)];
    private static readonly Clip s_zoomOut = new(
        nameof(EpisodeSceneView.ZoomOut),
        1.2f,
        Tracks: [new(ClipSet.Root, PartValue.ScaleX, s_zoomKeys), new(ClipSet.Root, PartValue.ScaleY, s_zoomKeys)]);

    /// <summary>
    /// Pairs each scene with each of the three assets, so four scenes give twelve names, from the
    /// default scene's to those of "aurora".
    /// </summary>
    public static IEnumerable<string> Names =>
        s_scenes.SelectMany(
            static uid => new[] { SceneAsset, CharacterAsset, BackgroundAsset }.Select(asset => $"{uid}_{asset}"));

    /// <summary>
    /// An asset that is neither a character nor a background is built as a scene. A name without an
    /// underscore fails at the second piece.
    /// </summary>
    public static SceneObject Build(UiBuilder ui, string name)
    {
        string[] parts = name.Split('_');
        return parts[1] switch
        {
            CharacterAsset => LevelCharacterTemplate.Build(ui),
            BackgroundAsset => LevelBackgroundTemplate.Build(ui, $"{parts[0]}_LevelBackground"),
            _ => BuildScene(ui, parts[0]),
        };
    }

    private static SceneObject BuildScene(UiBuilder ui, string sceneUid)
    {
        SceneObject scene = ui.Root(size: s_sheet);
        EpisodeSceneView view = scene.Add<EpisodeSceneView>();
        // Without a content folder the scene keeps its bare view, with no atlas, buttons or
        // guides, so the code below may count on the folder.
        if (BuiltInContent.Folder is not { } content)
            return scene;

        var layout = SettingsReader.Read<SceneLayout>(content, SceneLayout.SettingsNameOf(sceneUid));
        // The atlas is found through the gloom picture, and every other picture is then looked up
        // in it, so they must lie together.
        Atlas atlas = view.Atlas = content.FindAtlasOf(layout.Gloom)!;
        view._rootAnimator = scene.Add<Animator>(animator => animator.Clips = new ClipSet([], [s_zoomOut]));

        // Keyed by task name for the pins and the graph below. Each name in the layout's tasks
        // needs a layer here, or the lookup throws.
        var parts = new Dictionary<string, (SceneLayout.Layer Layer, SceneTaskPart Part)>();
        foreach (SceneLayout.Layer layer in layout.Layers)
        {
            if (layer.Task is { } task)
                parts[task] = (layer, AddPart(ui, scene, atlas, layer));
            else
                AddPicture(ui, scene, atlas, layer.Picture!, MiddleOf(atlas.Pictures[layer.Picture!]));
        }

        // Added after the layers and before the guides and pins, so that it dims the art but not
        // what the player should notice.
        UiImage gloom = AddPicture(ui, scene, atlas, layout.Gloom, Vector2.Zero);
        // Parts that are only added have no worn picture and must not count. With three worn
        // parts, each one restored lifts a third of the gloom.
        SceneObject[] worn =
            [.. parts.Values.Where(static part => part.Layer.Worn is not null).Select(static part => part.Part.Worn)];
        scene.Add<SceneGloom>(added => (added._image, added._wornParts) = (gloom, worn));
        SceneObject guides = AddGuides(ui, scene, view, layout);

        SceneObject pins = ui.Object(scene, "Pins");
        foreach ((int index, string task) in layout.Tasks.Index())
        {
            // The last task gets the camera, the same rule by which ConstructionButtons.IsCamera
            // picks its animations. Change both together.
            string icon = index == layout.Tasks.Count - 1 ? "camera" : "hammer";
            view.BuildButtons.Add(ui.TaskPin(pins, $"task_{index + 1}", icon, PlaceOf(parts[task].Layer.Pin!)));
        }

        // Zip pairs by index, which holds because the loop above added one button per task in the
        // same order.
        StandardSceneGraph.AddTo(
            scene, [.. view.BuildButtons.Zip(layout.Tasks, (pin, task) => (pin._button, parts[task].Part))], guides);
        return scene;
    }

    /// <summary>
    /// Moves the origin from the upper left corner to the middle and turns y upwards: (540, 960)
    /// becomes (0, 0), and (0, 0) becomes (-540, 960).
    /// </summary>
    private static Vector2 PlaceOf(float[] point) => new(point[0] - (s_sheet.X / 2), (s_sheet.Y / 2) - point[1]);

    /// <summary>A picture's view box is its place in the scene.</summary>
    private static Vector2 MiddleOf(PictureInfo picture) =>
        PlaceOf([picture.Place.X + (picture.Size.X / 2), picture.Place.Y + (picture.Size.Y / 2)]);

    private static UiImage AddPicture(UiBuilder ui, SceneObject parent, Atlas atlas, string name, Vector2 at)
    {
        // The picture keeps its own size from the atlas, and lets the pointer through so that art
        // does not take taps meant for guides or pins.
        UiImage image = ui.Image(parent, name, atlas.FindSprite(name), atlas.Pictures[name].Size, at);
        image.CatchesPointer = false;
        return image;
    }

    /// <summary>
    /// The part stands at the middle of its restored picture, so that picture sits at zero. The
    /// worn one is shifted by the difference of the middles: with middles at (110, 40) and (100,
    /// 50) it lies at (10, -10).
    /// </summary>
    private static SceneTaskPart AddPart(UiBuilder ui, SceneObject scene, Atlas atlas, SceneLayout.Layer layer)
    {
        PictureInfo restored = atlas.Pictures[layer.Restored!];
        SceneTaskPart part = SceneTaskPart.Add(ui, scene, layer.Task!, restored.Size, MiddleOf(restored));
        AddPicture(ui, part.Restored, atlas, restored.Name, Vector2.Zero);
        if (layer.Worn is { } worn)
            AddPicture(ui, part.Worn, atlas, worn, MiddleOf(atlas.Pictures[worn]) - MiddleOf(restored));

        return part;
    }

    /// <summary>
    /// The bubbles get a container apart from the figures, since it can be moved out of the scene.
    /// One holder serves both guides, and each is told where the other stands so that its bubble
    /// can avoid it.
    /// </summary>
    private static SceneObject AddGuides(UiBuilder ui, SceneObject scene, EpisodeSceneView view, SceneLayout layout)
    {
        SceneObject guides = ui.Object(scene, "Guides");
        SceneObject bubbles = ui.Object(scene, "SpeechBubbles");
        view.SpeechBubblesContainer = bubbles.Transform;
        var mate = new Standing(PlaceOf(layout.Mate), 190);
        var guide = new Standing(PlaceOf(layout.Guide), 250);
        view._charactersHolders.Add(guides.Add<CharacterWithBubblesHolder>(holder =>
        {
            (holder._character, holder._bubbleScale) = (guides, Vector3.One);
            holder._charactersWithBubbles =
            [
                AddGuide(ui, guides, bubbles, Character.Zazaz, "Mate", mate, guide),
                AddGuide(ui, guides, bubbles, Character.Deduri, "Guide", guide, mate),
            ];
        }));
        return guides;
    }

    private static CharacterWithBubble AddGuide(
        UiBuilder ui, SceneObject guides, SceneObject bubbles, Character character, string rig, Standing own, Standing other)
    {
        (Vector2 foot, float size) = own;
        // The figure's lower edge falls 8 below the foot point. For a size of 250 the middle is
        // 117 above the foot and the upper edge 242, which puts the bubble's tip, at 238, just
        // inside the figure.
        SceneObject figure = ui.Object(guides, rig, new Vector2(size), foot + new Vector2(0, (size / 2) - 8));
        figure.Add<SkeletonView>(added => (added.Rig, added.StartClip) = (BuiltInContent.Folder!.ReadRig(rig), "idle"));
        SceneObject touch = ui.TouchArea(guides, new Vector2(size * 0.8f)).SceneObject;
        touch.Name = character.ToString();
        ((UiRect)touch.Transform).AnchoredPosition = foot + new Vector2(0, size / 2);

        // The bubble grows out of the tip of its tail.
        Vector2 tip = foot + new Vector2(0, size - 12);
        (Vector2 bodySize, Vector2 middle) = PlaceBubble(tip, other);
        // This object has no size and sits on the tip, so scaling it grows the bubble from there.
        // The body is offset from it, and the tail is given relative to the body's middle, so it
        // still points at the guide when the body was pushed sideways.
        SceneObject bubble = ui.Object(bubbles, $"{rig}Bubble", Vector2.Zero, tip);
        UiText text = ui.Bubble(bubble, "Body", "", bodySize, middle - tip, tailAt: tip.X - middle.X);
        text.Transform.Parent!.SceneObject.Get<UiImage>()!.CatchesPointer = false;
        return new CharacterWithBubble
        {
            Character = character,
            Button = touch.Add<UiButton>(),
            Bubble = bubble.Add<EpisodeSpeechBubble>(added => added._text = text.SceneObject.Add<LocalizedTextPro>()),
        };
    }

    /// <summary>Returns the size and middle of a bubble that keeps clear of the screen's edges and the other guide.</summary>
    private static (Vector2 Size, Vector2 Middle) PlaceBubble(Vector2 tip, Standing other)
    {
        // Here the foot is the lower edge of the bubble's body. Without a neighbour in the way the
        // body may span from -516 to 516.
        float foot = tip.Y + BubbleRise;
        float left = BubbleMargin - (s_sheet.X / 2);
        float right = -left;
        // The other guide matters only if its height overlaps the body's. Then the limit on its
        // side moves to 90 before its foot.
        if (other.Foot.Y < foot + s_bubbleSize.Y && other.Foot.Y + other.Size > foot)
        {
            if (other.Foot.X > tip.X)
                right = other.Foot.X - GuideReach;
            else
                left = other.Foot.X + GuideReach;
        }

        // With the tip at -300 and the other foot at 100, the room runs from -516 to 10. That is
        // 526, enough for the wide bubble, whose middle is clamped to -286. With the other foot at
        // 0 only 426 remain, so the narrow one is used.
        Vector2 size = right - left < s_bubbleSize.X ? s_narrowBubbleSize : s_bubbleSize;
        // Math.Clamp throws if its lower bound exceeds the upper, so the layout must leave at
        // least the narrow width of 332.
        float middle = Math.Clamp(tip.X, left + (size.X / 2), right - (size.X / 2));
        return (size, new Vector2(middle, foot + (size.Y / 2)));
    }

    /// <summary>Where a guide stands, and how high and wide its picture is.</summary>
    private readonly record struct Standing(Vector2 Foot, float Size);
}
