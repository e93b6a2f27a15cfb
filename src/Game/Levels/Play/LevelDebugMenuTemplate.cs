/*
 * Builds a root that holds a panel and, beside it, the button that opens it. The panel carries the
 * LevelControllerDebugMenu, and Build fills that component's fields with the widgets it creates. A
 * table pairs each action button's text with the menu method it calls, and the layout follows from
 * the table's length.
 */
using System.Numerics;
using Tilewind.Ui.Look;

namespace Tilewind.Levels.Play;

/// <summary>Builds the developers' level menu. Its texts are not translated.</summary>
[Template(Name)]
internal static class LevelDebugMenuTemplate
{
    public const string Name = "LevelDebugMenu";

    private static readonly Vector2 s_buttonSize = new(460, 96);

    /// <summary>
    /// The menu is a parameter of each call because this static table exists before any menu does.
    /// </summary>
    private static readonly (string Text, Action<LevelControllerDebugMenu> Call)[] s_buttons =
    [
        ("Win", static menu => menu.OnForceWinButton()),
        ("Lose", static menu => menu.OnForceLoseButton()),
        ("Collect goals", static menu => menu.OnCollectGoalsButton()),
        ("Out of moves", static menu => menu.OnOutOfMovesButton()),
        ("One move left", static menu => menu.OnSetOneMoveButton()),
        ("Copy replay", static menu => menu.OnGetReplayButton()),
        ("Assist values", static menu => menu.OnAssistLogToggleButton()),
    ];

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        SceneObject panel = ui.Panel(root, "Panel", new Vector2(620, 1180)).SceneObject;
        LevelControllerDebugMenu menu = panel.Add<LevelControllerDebugMenu>();
        // Seven buttons step down from 480 to -192, which leaves -304 for the seed field and -416
        // for the moves field. Another entry pushes both down by 112.
        float height = 480;
        foreach ((string text, Action<LevelControllerDebugMenu> call) in s_buttons)
        {
            ui.PlainButton(panel, text, text, s_buttonSize, new Vector2(0, height)).Calling(menu, call);
            height -= 112;
        }

        menu._randomSeedInput = ui.PlainInputField(panel, "Seed", "Seed", s_buttonSize, new Vector2(0, height));
        menu._customMovesInput = ui.PlainInputField(panel, "Moves", "Moves", s_buttonSize, new Vector2(0, height - 112));
        // Its parent is the root, so hiding the panel does not hide this button.
        menu._debugMenuButton = ui.PlainButton(root, "Open", "Debug", new Vector2(160, 72), new Vector2(-430, 900))
            .Calling(menu, static menu => menu.OnDebugMenuButton());
        return root;
    }
}
