/*
 * Assembles the royale's visual config in code: a theme with the moving background, the HUD icon
 * and the two pictures of the intro. Build makes all scenes with one UiBuilder and registers each
 * picture under the key by which it is looked up. The background is a stack of four layers, each
 * with its own start and end height. The near clouds travel 2800 units, about twice as far as any
 * other layer, which gives the climb its depth.
 */
using System.Numerics;
using Tilewind.Meta.Races.Buttons;
using Tilewind.Meta.Races.Looks;
using Tilewind.Meta.Royale.Pages;
using Tilewind.Meta.Royale.Round.Balloon;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Themes;

namespace Tilewind.Meta.Royale.Looks;

/// <summary>The look of the royale: a balloon that climbs from a bay up to the stars.</summary>
[DataAsset(Uid + "_" + RoyaleEventVisualConfig.AssetName)]
internal static class BalloonRoyaleLook
{
    /// <summary>
    /// Forms the start of the asset names of this look and of the balloon template, so both change
    /// with it.
    /// </summary>
    public const string Uid = "balloonroyale";
    public const string Icon = "balloonroyale_icon";

    private const string Cloud = "balloonroyale_cloud";

    /// <summary>Place and size in the layer, whose origin is the middle of the scene at step 0.</summary>
    private static readonly (float X, float Y, float Size)[] s_farClouds =
    [
        (-360, 60, 200), (260, 400, 220), (-330, 620, 170), (220, 860, 200), (-370, 1080, 180), (60, 1020, 150),
    ];

    /// <summary>
    /// The last three clouds lie side by side near the top. The layer ends at -2800, so the cloud
    /// at 2390 finishes at -410, below the middle of the scene.
    /// </summary>
    private static readonly (float X, float Y, float Size)[] s_nearClouds =
    [
        (-380, 440, 300), (280, 640, 380), (-340, 960, 420), (240, 1320, 340), (-360, 1620, 380), (300, 1900, 420),
        (-300, 2380, 520), (40, 2350, 560), (340, 2390, 480),
    ];

    public static RoyaleEventVisualConfig Build()
    {
        var ui = new UiBuilder();
        var look = new RoyaleEventVisualConfig
        {
            Theme = new ThemeDefinition { themeMapping = [new(ThemePlacementId.RoyaleEvent_Main_BG, BuildBackground(ui))] },
        };
        // The intro content asks for its pictures by the same two constants that are used as keys
        // here.
        look.Add(RaceEventHud.HudIconAnimTemplateName, ui.Root("Balloon").AddFigure("RoyaleBalloon", "Idle").SceneObject);
        look.Add(RoyaleEventIntroContent.EventHappyPictureStringFormat, BuildHappyPicture(ui));
        look.Add(RoyaleEventIntroContent.EventSadPictureStringFormat, BuildSadPicture(ui));
        return look;
    }

    private static SceneObject BuildHappyPicture(UiBuilder ui)
    {
        SceneObject stage = ui.InfoStage(raysAt: new(200, 40));
        ui.Icon(stage, "Cloud", Cloud, 260, new(-340, -90));
        ui.Icon(stage, "Cloud", Cloud, 170, new(10, 180));
        ui.Floating(stage, "Balloon", Icon, 440, new(-190, 6));
        return stage;
    }

    private static SceneObject BuildSadPicture(UiBuilder ui)
    {
        SceneObject stage = ui.Root("Jump", InfoPictures.Size);
        // An image without a picture serves as a plain tinted sheet. It is added first, so that it
        // lies behind the rest.
        ui.Image(stage, "Gloom", null).Color = LookColors.HardEdge.WithAlpha(0.3f);
        ui.Icon(stage, "Cloud", Cloud, 300, new(-350, -110)).Color = Tint.Parse("C4CCE0");
        // Much smaller than in the happy picture, 130 against 440, so the balloon seems to have
        // flown off.
        ui.Icon(stage, "Balloon", Icon, 130, new(-10, 170));
        // The mate is a child of the floating parachute and therefore moves along with it.
        SceneObject jumper = ui.Floating(stage, "Parachute", "balloonroyale_parachute", 500, new(-220, -2)).SceneObject;
        ui.Icon(jumper, "Mate", "mate", 210, new(-22, -118));
        return stage;
    }

    /// <summary>
    /// Adds the layers from back to front: sky, far clouds, bay, near clouds. Changing the order
    /// changes what covers what.
    /// </summary>
    private static SceneObject BuildBackground(UiBuilder ui)
    {
        SceneObject root = ui.Root("Background");
        SceneObject sky = ui.Image(root, "Sky", LookPictures.Find("balloonroyale_sky"), new(880, 2400)).SceneObject;
        SceneObject far = AddClouds(ui, root, s_farClouds, alpha: 0.6f);
        SceneObject bay = ui.Image(root, "Bay", LookPictures.Find("balloonroyale_bay"), new(880, 480)).SceneObject;
        SceneObject near = AddClouds(ui, root, s_nearClouds, alpha: 1);
        // The sky is 2400 high and its middle moves from 700 to -700, so the band from -500 to 500
        // stays covered at both ends. The bay starts at -254 and sinks to -1400.
        root.Add<RoyaleEventBackgroundObject>(background => background._balloonMovableObjects =
            [Layer(sky, 700, -700), Layer(far, 0, -1300), Layer(bay, -254, -1400), Layer(near, 0, -2800)]);
        return root;
    }

    /// <summary>
    /// Puts the clouds under one parent and returns it, so that a single mover can shift them all.
    /// </summary>
    private static SceneObject AddClouds(UiBuilder ui, SceneObject root, (float X, float Y, float Size)[] clouds, float alpha)
    {
        SceneObject layer = ui.Object(root, "Clouds", Vector2.Zero);
        foreach ((float x, float y, float size) in clouds)
            ui.Icon(layer, "Cloud", Cloud, size, new(x, y)).Alpha = alpha;

        return layer;
    }

    /// <summary>
    /// Attaches the mover to the layer and returns it for the background's list. The start height
    /// belongs to step 0.
    /// </summary>
    private static RoyaleBalloonMovableObject Layer(SceneObject layer, float startY, float endY) =>
        layer.Add<RoyaleBalloonMovableObject>(movable => (movable._startPosY, movable._endPosY) = (startY, endY));
}
