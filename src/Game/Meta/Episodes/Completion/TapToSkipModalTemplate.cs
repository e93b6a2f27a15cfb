/*
 * Builds the skip modal as one touch area with a hint near its lower edge. The button sits on the
 * area itself, so a tap counts there and not just on the hint.
 */
using System.Numerics;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Episodes.Completion;

[Template("TapToSkipModal")]
internal static class TapToSkipModalTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        SceneObject area = ui.TouchArea(root).SceneObject;
        area.Name = "SkipButton";
        SceneObject hint = ui.Anchored(area, "Hint", HudLook.Bottom, new Vector2(800, 90), new Vector2(0, 200));
        ui.Label(hint, "Text", "TAP_TO_SKIP", TextStyle.Tip);
        root.Add<TapToSkipModalViewPresenter>(view => view._button = area.Add<UiButton>());
        return root;
    }
}
