/*
 * Builds the globe's scene objects and the clips that animate them, and wires both into the
 * ButlerGiftGlobeController. The body holds the rays, a stand per streak step, the booster slots
 * and the glass. Clips finds its parts by the names Body and Glass and its triggers by the
 * controller's constants, so these have to agree. The body starts inactive and the animator
 * disabled, until the controller's Play switches both on.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.ButlerGift;

/// <summary>The globe over the board. It springs up, is shaken, and its glass lifts off.</summary>
[Template(Name)]
internal static class ButlerGiftGlobeTemplate
{
    public const string Name = "ButlerGifts";

    private const string Body = "Body";
    private const string Glass = "Glass";
    private const float Size = 520;

    /// <summary>
    /// The order is the booster's index in the controller, so booster 0 sits at (0, -6). The
    /// controller accepts up to MaxTransformValue boosters, 5, and indexes the slots directly, so a
    /// shorter list would fail on the last one.
    /// </summary>
    private static readonly Vector2[] s_slots = [new(0, -6), new(-104, 56), new(104, 56), new(0, 140), new(0, 66)];

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        SceneObject body = ui.Object(root, Body, new(Size));
        ui.Rays(body, Size * 2.2f, new(0, 50));
        // Step 1 lands at index 0, matching the controller, which picks the globe at CurrentStreak
        // - 1.
        UiImage[] stands =
        [
            .. Enumerable.Range(1, ButlerGiftPictures.StepCount)
                .Select(step => ui.Icon(body, "Stand", ButlerGiftPictures.GetEmptyGlobeName(step), Size)),
        ];
        List<ButlerBoostersSpawnSettings> slots = [.. s_slots.Select(place => AddSlot(ui, body, place))];
        SceneObject glass = ui.Object(body, Glass, new(Size));
        glass.Add<UiGroup>();
        body.SetActive(false);
        root.Add<ButlerGiftGlobeController>(globe =>
        {
            globe._body = body;
            globe._globeAnimator = root.Add<Animator>(static animator => (animator.Clips, animator.Enabled) = (Clips(), false));
            globe._globeCollection = Array.ConvertAll(stands, stand => new GlobeItemSpriteRendersCollection
            {
                BottomPart = stand,
                TopPart = ui.Icon(glass, "Shine", "gift-globe-glass", Size),
            });
            globe._boostersSpawnSettingsList = slots;
            // Paths follow the order of the slots, because the controller looks them up by slot
            // index. Slots left of the centre bend by -0.35; the others, including those at X 0,
            // by 0.35.
            globe._boneDrivenPathHolders = [.. s_slots.Select(place => ui.BonePath(root, "Path", place.X < 0 ? -0.35f : 0.35f))];
        });
        return root;
    }

    private static ButlerBoostersSpawnSettings AddSlot(UiBuilder ui, SceneObject body, Vector2 place)
    {
        UiImage image = ui.Icon(body, "Slot", "bomb", 120, place);
        image.Enabled = false;
        AsyncLoadableImage loadable = image.SceneObject.Add<AsyncLoadableImage>();
        return image.SceneObject.Add<ButlerBoostersSpawnSettings>(slot => slot._asyncLoadableImage = loadable);
    }

    private static ClipSet Clips()
    {
        ClipKey[] grow = [new(0, 0), new(0.35f, 1, Ease.OutBack)];
        ClipKey[] shrink = [new(0, 1), new(0.28f, 0, Ease.InBack)];
        // Holds the glass at the alpha of 0 that the intro ends on; the main clip and the outro
        // both use it, so the glass stays invisible.
        ClipTrack glassOff = new(Glass, PartValue.Alpha, [new(0, 0)]);
        // The body grows until 0.35, is shaken until 0.85, and the glass begins to lift at 0.8,
        // just before the shaking ends. Lift and fade both finish at 1, the length of the clip.
        var intro = new Clip(ButlerGiftGlobeController.Intro, 1)
        {
            Tracks =
            [
                new(Body, PartValue.ScaleX, grow),
                new(Body, PartValue.ScaleY, grow),
                new(Body, PartValue.Angle, [new(0.35f, 0), new(0.47f, 9), new(0.61f, -9), new(0.73f, 5), new(0.85f, 0)]),
                new(Glass, PartValue.Y, [new(0.8f, 0), new(1, 120, Ease.OutQuad)]),
                new(Glass, PartValue.Alpha, [new(0.8f, 1), new(1, 0)]),
            ],
        };
        // Each loop calls the controller once. With three boosters the first three calls count and
        // the fourth triggers the outro, about 3 * 0.17 + 0.15 = 0.66 after the clip starts. The
        // mark has to lie within the loop's length.
        var main = new Clip(Animator.MainState, 0.17f, Loops: true, [glassOff])
        {
            Marks = [new(0.15f, nameof(ButlerGiftGlobeController.CheckAllBoosterSpawned))],
        };
        // The shrinking ends at 0.28, inside the clip's 0.3, so the body has reached scale 0
        // before the controller deactivates it.
        var outro = new Clip(ButlerGiftGlobeController.Outro, 0.3f)
        {
            Tracks = [new(Body, PartValue.ScaleX, shrink), new(Body, PartValue.ScaleY, shrink), glassOff],
        };
        return new ClipSet([Body, Glass], [intro, main, outro]);
    }
}
