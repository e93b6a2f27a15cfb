/*
 * Builds a level's exit menu and wires its parts into one LevelExitMenuController. Build creates
 * the root and the controller, then passes both to BuildMenu and LeaveWarningTemplate, so the menu
 * and the warning share a controller and the same widths. The menu's holder is switched off as the
 * last step, so the menu stays hidden until its holder is activated.
 */
using System.Numerics;
using Tilewind.Ui.Look;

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
        controller._settingsBar = ui.SettingsBar(panel, "Settings", GroupWidth, new Vector2(0, 176));
        // Needs the settings bar from the line before, because the button is stored in the bar and
        // not in the controller.
        controller._settingsBar._faqButton = ui.RoundButton(panel, "HelpButton", "quiz", 112, new Vector2(352, -264));
        UiButton stay = ui.MainButton(panel, "Continue", "LEVEL_MENU_CONTINUE", 640, new Vector2(0, -80));
        controller._endGameButton = ui.Button(
            panel, "Leave", "LEVEL_MENU_LEAVE", new Vector2(480, 124), new Vector2(0, -264), ButtonKind.Danger);
        // Ribbon returns a child of the ribbon; the motion needs the parent, so that the whole
        // ribbon moves.
        var ribbon = (UiRect)ui.Ribbon(panel, "LEVEL_MENU_TITLE").Transform.Parent!;
        // The close button and the continue button are handled alike.
        controller._exitMenuCloseButtons = [ui.CloseButton(panel), stay];
        controller._exitMenuHolder = holder;
        controller._exitMenuAnimator = holder.Add<ModalMotion>(motion =>
            (motion._dimmer, motion._panel, motion._ribbon) = (dimmer, group, ribbon));
        holder.SetActive(false);
    }
}
