using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Ending;

/// <summary>The menu in a level, and the panel that warns of what leaving costs.</summary>
[Template(Name)]
internal static class LevelExitMenuTemplate
{
    public const string Name = "LevelExitMenu";

    private const float PanelWidth = 948;
    private const float GroupWidth = 832;

    private static readonly Vector2 s_menuSize = new(PanelWidth, 830);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        LevelExitMenuController controller = root.Add<LevelExitMenuController>();
        BuildMenu(ui, root, controller);
        LeaveWarningTemplate.Build(ui, root, controller, PanelWidth, GroupWidth);
        return root;
    }

    private static void BuildMenu(UiBuilder ui, SceneObject root, LevelExitMenuController controller)
    {
        SceneObject holder = ui.Object(root, "ExitMenu");
        UiImage dimmer = ui.Dimmer(holder);
        SceneObject panel = ui.Panel(holder, "Panel", s_menuSize).SceneObject;
        UiGroup group = panel.Add<UiGroup>();
        controller._settingsBar = BuildSettings(ui, panel);
        UiButton stay = ui.MainButton(panel, "Continue", "LEVEL_MENU_CONTINUE", 640, new Vector2(0, -80));
        controller._endGameButton = ui.Button(
            panel, "Leave", "LEVEL_MENU_LEAVE", new Vector2(480, 124), new Vector2(0, -264), ButtonKind.Danger);
        var ribbon = (UiRect)ui.Ribbon(panel, "LEVEL_MENU_TITLE").Transform.Parent!;
        controller._exitMenuCloseButtons = [ui.CloseButton(panel), stay];
        controller._exitMenuHolder = holder;
        controller._exitMenuAnimator = holder.Add<ModalMotion>(motion =>
            (motion._dimmer, motion._panel, motion._ribbon) = (dimmer, group, ribbon));
        holder.SetActive(false);
    }

    private static SettingsBar BuildSettings(UiBuilder ui, SceneObject panel)
    {
        SceneObject ground = ui.Recess(panel, "Settings", new Vector2(GroupWidth, 226), new Vector2(0, 176)).SceneObject;
        SceneObject row = ui.Object(ground, "Row", new Vector2(GroupWidth, 120), new Vector2(0, 26));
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
        const float width = 152;
        LookButton button = ui.RoundButton(row, name, "switch-" + name, 112);
        SceneObject face = button.SceneObject;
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
