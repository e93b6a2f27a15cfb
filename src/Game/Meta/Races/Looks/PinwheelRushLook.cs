/*
 * Assembles the templates that the rush race shows in its intro, standings, start-level panel and
 * HUD. Build files each one under a name that RacePictures or RaceEventHud defines, and callers
 * find it again by that name. The scenes share one recipe: a ground picture with a turning
 * pinwheel on top.
 */
using System.Numerics;
using Tilewind.Meta.Races.Buttons;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Races.Looks;

/// <summary>The look of the rush race: pinwheels on a hill at night.</summary>
[DataAsset(Uid + "_" + RaceEventVisualConfig.AssetName)]
internal static class PinwheelRushLook
{
    public const string Uid = "discorush";

    /// <summary>
    /// Has to equal the end of the stage's uid, since ShowStagePicture builds the name from it: the
    /// intro is filed as "colorbomb_event_picture".
    /// </summary>
    private const string Stage = "colorbomb";
    private const string Pinwheel = "color_bomb";
    private const float SecondsPerTurn = 6;

    public static RaceEventVisualConfig Build()
    {
        var ui = new UiBuilder();
        var look = new RaceEventVisualConfig
        {
            FinishLineColor = LookColors.HardEdge,
            ShowEventIcon = true,
            ViewOverridesByPlaceIndex = { [0] = "chest" },
        };
        look.Add(RacePictures.NameOf(RacePictures.Intro, Stage), BuildScene(ui, "discorush_hill", 340, new(0, 30)));
        look.Add(RacePictures.NameOf(RacePictures.Leaderboard, Stage), BuildScene(ui, "discorush_hills", 210, new(-295, 8)));
        look.Add(RacePictures.NameOf(RacePictures.Mascot, Stage), ui.FillingIcon(Pinwheel));
        // This name takes the uid of the race, not the stage: "discorush_chest_icon".
        look.Add(RacePictures.NameOf(RacePictures.ChestIcon, Uid), ui.FillingIcon("chest"));
        look.Add(RaceEventHud.HudIconAnimTemplateName, Turning(ui.FillingIcon(Pinwheel)));
        return look;
    }

    private static SceneObject BuildScene(UiBuilder ui, string ground, float wheelSize, Vector2 wheelAt)
    {
        SceneObject scene = ui.FillingIcon(ground);
        // The wheel is a child of the ground, so it turns while the ground stays still.
        Turning(ui.Icon(scene, "Pinwheel", Pinwheel, wheelSize, wheelAt).SceneObject);
        return scene;
    }

    /// <summary>
    /// Returns the same object it was given, so the call can wrap a template on its way into the
    /// look.
    /// </summary>
    private static SceneObject Turning(SceneObject wheel) =>
        wheel.Add<TurningWheel>(static turn => turn._secondsPerTurn = SecondsPerTurn).SceneObject;
}
