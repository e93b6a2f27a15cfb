using Engine.Clips;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Transitions.Covers;

/// <summary>Builds the loading scene, in which the guide rides a balloon over the harbour.</summary>
internal static class LoadingLook
{
    public const string RideName = "Ride";
    public const string LogoName = "Logo";

    /// <summary>The vertical position of the progress bar, from the middle of the screen.</summary>
    public const float BarHeight = -711;
    public const float TipHeight = -816;

    /// <summary>The balloon sways in the wind.</summary>
    public static readonly Clip Sway = new("Main", 5, Loops: true,
    [
        new ClipTrack(RideName, PartValue.Angle, [new ClipKey(0, -2), new ClipKey(2.5f, 2), new ClipKey(5, -2)]),
        new ClipTrack(
            RideName, PartValue.Y, [new ClipKey(0, 0), new ClipKey(1.25f, 14), new ClipKey(3.75f, -14), new ClipKey(5, 0)]),
    ]);

    private static readonly string[] s_parts = [RideName, LogoName];

    public static ClipSet ClipsWith(params Clip[] clips) => new(s_parts, [Sway, .. clips]);

    public static void AddPicture(UiBuilder ui, SceneObject screen)
    {
        ui.Image(screen, "Harbour", LookPictures.Find("loading-harbour"), new(1160, 2062));
        ui.Icon(screen, "Rays", "rays", 1800, new(0, 520)).Alpha = 0.25f;
        AddRide(ui, screen);
        ui.Icon(screen, LogoName, "logo", 960, new(0, 660));
    }

    /// <summary>Adds the guide in the balloon.</summary>
    public static SceneObject AddRide(UiBuilder ui, SceneObject screen)
    {
        SceneObject ride = ui.Object(screen, RideName, new(600, 1000), new(28, -8));
        ui.Icon(ride, "Balloon", "ride-balloon", 780, new(0, 66));
        ui.Icon(ride, "Guide", "guide", 300, new(0, -290));
        ui.Icon(ride, "Basket", "ride-basket", 284, new(-10, -404));
        return ride;
    }

    public static ProgressBar AddBar(UiBuilder ui, SceneObject parent, string name)
    {
        ProgressBar bar = ui.Bar(parent, name, 632, new(30, 0));
        ui.Icon(bar.SceneObject, "Wheel", "pinwheel", 124, new(-374, 0)).SceneObject.Add<TurningWheel>();
        return bar;
    }
}
