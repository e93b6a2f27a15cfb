/*
 * Assembles two kinds of build button from the same skeleton: a root that carries the button and
 * its animator, and a child named "Body" that holds everything the clips move. Each kind makes its
 * own active and inactive look and a cost text, then hands them to AddButton, which wires them
 * into a BuildButton. The caller then sets what differs, such as the star target and the titles.
 * Roots start at zero scale, so a new button stays unseen until its scale is raised.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Meta.Episodes.Screens;

/// <summary>Builds the pins over a scene and the button that builds several tasks at once.</summary>
internal static class BuildButtonLook
{
    /// <summary>
    /// The clip tracks find their target by this name, so both kinds of button must give it to the
    /// child that should move.
    /// </summary>
    private const string BodyName = "Body";

    private static readonly Vector2 s_pinSize = new(188, 240);
    private static readonly Vector2 s_batchSize = new(500, 140);

    /// <summary>
    /// A name without a clip here would get a stock motion by one of its words, so the quiet states are listed too.
    /// </summary>
    private static readonly ClipSet s_clips = new(
        [BodyName],
        [
            .. Clips(StockMotion.Pop, 0.35f, "HammerIntro", "HammerIntroInactive", "CameraIntro", "CameraIntroInactive"),
            .. Clips(StockMotion.Squash, 0.3f, "HammerTap", "CameraTap", "Pressed", "Impact"),
            .. Clips(StockMotion.Squash, 0.4f, "HammerIntroInfo", "CameraIntroInfo", "Shine"),
            .. Clips(StockMotion.None, 0.05f, "HammerIntroInfoInactive", "CameraIntroInfoInactive", "Normal"),
        ]);

    /// <summary>A pin whose tip stands on a point. Its name is the task's name in the scene's graph.</summary>
    public static BuildButton TaskPin(this UiBuilder ui, SceneObject parent, string name, string icon, Vector2 tip)
    {
        // The pin has no size and sits on the tip, so the offsets below are measured from the
        // point it marks, and scaling it keeps the tip in place.
        SceneObject pin = ui.Object(parent, name, Vector2.Zero, tip);
        SceneObject body = ui.Object(pin, BodyName, Vector2.Zero);
        // The picture's middle lies 240 / 2 - 14 = 106 above the tip, which lets its lower edge
        // reach 14 below the point.
        var middle = new Vector2(0, (s_pinSize.Y / 2) - 14);
        UiImage active = ui.Image(body, "Active", LookPictures.Find("pin"), s_pinSize, middle);
        UiImage inactive = ui.Image(body, "Inactive", LookPictures.Find("pin-off"), s_pinSize, middle);
        active.KeepsRatio = inactive.KeepsRatio = true;
        UiImage picture = ui.Icon(body, "Icon", icon, 84, middle + new Vector2(0, 32));

        // The cost plate hangs on the body beside the two pin pictures, so it stays when they are
        // switched. It lies 70 above the tip, under the icon at 138.
        SceneObject plate =
            ui.Piece(body, "Cost", "tooltip", new Vector2(116, 56), middle + new Vector2(0, -36), 0.5f).SceneObject;
        ui.Icon(plate, "Star", "star", 52, new Vector2(-26, 2));
        UiText cost =
            ui.Value(plate, "Amount", "", TextStyle.Counter with { Size = 38 }, new Vector2(52, 56), new Vector2(26, 0));

        BuildButton button = AddButton(ui, pin, cost, active.SceneObject, inactive.SceneObject);
        button.StarTarget = picture.Transform;
        // The anchor belongs to the pin and not to the body, so the body's clips do not move it.
        // It lies 210 above the tip.
        button._floatingTextHolder = ui.Object(pin, "TextAnchor", Vector2.Zero, new Vector2(0, s_pinSize.Y - 30)).Transform;
        return button;
    }

    public static BuildButton BatchBuildButton(this UiBuilder ui, SceneObject parent, string name, Vector2 at)
    {
        SceneObject root = ui.Object(parent, name, s_batchSize, at);
        SceneObject body = ui.Object(root, BodyName, s_batchSize);
        // Each face has its own title, and both go into the title texts below, so the wording
        // agrees whichever face shows.
        LocalizedTextPro active = AddFace(ui, body, "Active", "button-primary", TextStyle.Green);
        LocalizedTextPro inactive = AddFace(ui, body, "Inactive", "button-disabled", TextStyle.Grey);
        // The star sits near the upper right corner, on the body and not on a face, so the cost
        // remains in view when the faces switch.
        UiImage star = ui.Icon(body, "Star", "star", 92, new Vector2((s_batchSize.X / 2) - 18, 60));
        UiText cost =
            ui.Value(star.SceneObject, "Amount", "", TextStyle.Counter with { Size = 38 }, new Vector2(70), new Vector2(0, -4));

        // AddFace returns the title, so the face that is to be switched on and off is the title's
        // parent.
        BuildButton button =
            AddButton(ui, root, cost, active.Transform.Parent!.SceneObject, inactive.Transform.Parent!.SceneObject);
        button.StarTarget = button._floatingTextHolder = star.Transform;
        button._titleTexts = [active, inactive];
        (button._buildMomentId, button._buildMomentsId, button._buildSceneId) = ("BUILD_MOMENT", "BUILD_MOMENTS", "BUILD_SCENE");
        return button;
    }

    /// <summary>
    /// Makes one clip for each name, all with the same motion and length, each with a single track
    /// on the body.
    /// </summary>
    private static IEnumerable<Clip> Clips(StockMotion motion, float seconds, params string[] names) =>
        names.Select(name => new Clip(name, seconds, Tracks: [new ClipTrack(BodyName, Motion: motion)]));

    private static LocalizedTextPro AddFace(UiBuilder ui, SceneObject body, string name, string picture, TextStyle style)
    {
        SceneObject face = ui.Piece(body, name, picture, s_batchSize, scale: 1).SceneObject;
        ui.Icon(face, "Icon", "hammer", 88, new Vector2(-164, 6));
        // The title spans from -111 to 199, just right of the icon, which ends at -120. Widening
        // either makes them overlap.
        UiText title = ui.Label(face, "Title", "BUILD_MOMENT", style with { Size = 58, SmallestShare = 0.5f },
            new Vector2(310, 100), new Vector2(44, 6));
        return title.SceneObject.Get<LocalizedTextPro>()!;
    }

    private static BuildButton AddButton(UiBuilder ui, SceneObject root, UiText cost, SceneObject active, SceneObject inactive)
    {
        // The zero scale hides the button from the start, while the active look is already chosen
        // and the inactive one switched off.
        root.Transform.LocalScale = Vector3.Zero;
        inactive.SetActive(false);
        return root.Add<BuildButton>(button =>
        {
            // The scene's graph listens to this control. It has no face, so taps reach the build button itself.
            button._button = ui.Object(root, root.Name, Vector2.Zero).Add<UiButton>();
            button._animator = root.Add<Animator>(animator => animator.Clips = s_clips);
            button._amountTexts = [cost];
            (button._unlockStateObjects, button._lockStateObjects) = ([active], [inactive]);
        });
    }
}
