using System.Numerics;
using FBConfig;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Hud;

/// <summary>Builds the template of a side button.</summary>
public static class HudButtonLook
{
    public static readonly Vector2 Size = new(160, 176);

    private const float PlateWidth = 148;

    private static readonly Vector2 s_facePlace = new(0, 16);
    private static readonly Vector2 s_platePlace = new(0, -52);

    /// <summary>A round button with a picture, a badge, and a plate for its countdown or text.</summary>
    /// <param name="ui">The builder of the template.</param>
    /// <param name="slotUid">The button's name in the priority lists of <see cref="HudConfig"/>.</param>
    /// <param name="icon">The picture on the face.</param>
    /// <param name="textId">What the plate says while it shows no countdown.</param>
    /// <param name="build">Adds the feature's own parts to the face, whose picture is its child "Icon".</param>
    public static SceneObject HudButton<TButton>(
        this UiBuilder ui, string slotUid, string icon, string textId = "", Action<TButton, SceneObject>? build = null)
        where TButton : GenericHudComponent, new()
    {
        SceneObject root = ui.Root(size: Size);
        root.KeepSize(Size.X, Size.Y);
        TButton button = root.Add<TButton>();
        button.SlotUid = slotUid;
        button._graphicRaycaster = root.Add<UiGroup>();
        button._motion = ui.MovingBody(root, new Vector2(Size.X * 1.2f, 0));
        SceneObject body = button._motion.SceneObject;

        button._actionButton = ui.RoundButton(body, "Face", icon, 132, s_facePlace);
        SceneObject face = button._actionButton.SceneObject;
        button._fxAnimator = face.Transform.Find("Icon")!.SceneObject.AddBump("Highlight");
        build?.Invoke(button, face);

        AddPlates(ui, button, body, textId);
        button._notifierHolder = ui.Object(body, "NotifierHolder");
        button._notifierWidget = ui.Notifier(button._notifierHolder, "Notifier", size: 54, at: new Vector2(50, 70));
        AddDelta(ui, button, root);
        button.FloatingTextAnchor = ui.Object(root, "FloatingTextAnchor", Vector2.Zero, s_facePlace).Transform;
        button._currencyWaypointsRoot = ui.Object(root, "Waypoints", Vector2.Zero, s_facePlace).Transform;
        return root;
    }

    private static void AddPlates(UiBuilder ui, GenericHudComponent button, SceneObject body, string textId)
    {
        UiText text = ui.Plate(body, "Text", textId, PlateWidth, s_platePlace);
        button._text = text.SceneObject.GetOrAdd<LocalizedTextPro>();
        button._textHolder = text.Transform.Parent!.SceneObject;

        UiText time = ui.Plate(body, "Countdown", "", PlateWidth, s_platePlace);
        button._clockCountdown = time.SceneObject.Add<ClockCountdownText>(clock => clock._clockText = time);
        button._clockCountdownHolder = time.Transform.Parent!.SceneObject;
    }

    private static void AddDelta(UiBuilder ui, GenericHudComponent button, SceneObject root)
    {
        // On the face, because the counter of the collection event stands right beside the top buttons.
        Vector2 onFace = s_facePlace + new Vector2(0, 14);
        button._leftSideDeltaTextAnchor = button._rightSideDeltaTextAnchor =
            ui.Object(root, "DeltaAnchor", Vector2.Zero, onFace).Transform;
        SceneObject delta = ui.Object(root, "Delta", new Vector2(140, 80), onFace);
        button._deltaTextRoot = delta.Transform;
        button._deltaMotion = ui.MovingBody(delta, new Vector2(0, -30), hiddenScale: 0.6f);
        button._deltaText = ui.Value(button._deltaMotion.SceneObject, "Amount", "", TextStyle.Gold, new Vector2(140, 80));
    }
}
