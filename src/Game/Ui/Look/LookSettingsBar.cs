/*
 * Builds a recess with a centred row of six switches and returns the `SettingsBar` that holds
 * them. `Toggle` makes each switch and returns its button with a `MaterialSwapper`, and both go
 * into the matching pair of fields.
 */
using System.Numerics;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Switchers;

namespace Tilewind.Ui.Look;

/// <summary>Builds the bar of switches that the settings and the menu in a level share.</summary>
public static class LookSettingsBar
{
    /// <summary>The switches for sound, music and the like, in a recess that is 226 high.</summary>
    public static SettingsBar SettingsBar(this UiBuilder ui, SceneObject parent, string name, float width, Vector2? at = null)
    {
        SceneObject ground = ui.Recess(parent, name, new Vector2(width, 226), at).SceneObject;
        // The row is raised by 26 to make room for the names, which hang below the buttons. Six
        // buttons of 112 with gaps of 52 take 932, so a narrower bar would overflow.
        SceneObject row = ui.Object(ground, "Row", new Vector2(width, 120), new Vector2(0, 26));
        row.Add<UiRow>(static row => (row.Spacing, row.Alignment) = (52, Alignment.MiddleCenter));
        return ground.Add<SettingsBar>(bar =>
        {
            (bar._soundToggle, bar._soundButtonMaterialSwapper) = Toggle(ui, row, "sound");
            (bar._musicToggle, bar._musicButtonMaterialSwapper) = Toggle(ui, row, "music");
            (bar._voToggle, bar._voButtonMaterialSwapper) = Toggle(ui, row, "voice");
            (bar._vibrationToggle, bar._vibrationButtonMaterialSwapper) = Toggle(ui, row, "vibration");
            (bar._notificationsToggle, bar._notificationButtonMaterialSwapper) = Toggle(ui, row, "notifications");
            (bar._hintsToggle, bar._hintsButtonMaterialSwapper) = Toggle(ui, row, "hints");
        });
    }

    /// <summary>A round button with its name below.</summary>
    private static (UiButton Button, MaterialSwapper Swapper) Toggle(UiBuilder ui, SceneObject row, string name)
    {
        // Buttons repeat every 164, so names of 152 keep 12 between them.
        const float width = 152;
        // One name picks both picture and text: "sound" gives "switch-sound" and "SETTINGS_SOUND".
        LookButton button = ui.RoundButton(row, name, "switch-" + name, 112);
        SceneObject face = button.SceneObject;
        // Relies on `RoundButton` naming its picture "Icon"; another name would fail here.
        UiImage icon = face.Transform.Find("Icon")!.SceneObject.Get<UiImage>()!;
        ui.Label(
            face,
            "Name",
            "SETTINGS_" + name.ToUpperInvariant(),
            TextStyle.Small with { Color = LookColors.Ink },
            new Vector2(width, 40),
            new Vector2(0, -82));
        return (button, new MaterialSwapper { Components = [button.Face!, icon] });
    }
}
