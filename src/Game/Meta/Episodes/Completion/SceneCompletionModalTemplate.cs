/*
 * Assembles the scene-completion modal: a title ribbon at the top, and a button over turning rays
 * at the bottom. It fills the fields through which the view presenter shows and hides these parts.
 */
using System.Numerics;
using Tilewind.Meta.Episodes.Screens;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Episodes.Completion;

[Template("SceneCompletionModal")]
internal static class SceneCompletionModalTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        SceneCompletionModalViewPresenter view = root.Add<SceneCompletionModalViewPresenter>();
        SceneObject title = ui.Anchored(root, "Title", HudLook.Top, new Vector2(720, 130), new Vector2(0, -150));
        // The ribbon hangs on the moving body, not on the anchored title, so that it travels with
        // the motion.
        view._title = ui.MovingBody(title, new Vector2(0, 120));
        ui.Ribbon(view._title.SceneObject, "SCENE_COMPLETE_TITLE", 720);

        SceneObject holder = ui.Anchored(root, "NextEpisode", HudLook.Bottom, new Vector2(560, 162), new Vector2(0, 140));
        view.NextEpisodeHighlight = ui.Icon(holder, "Highlight", "rays", 720).SceneObject;
        view.NextEpisodeHighlight.Add<TurningWheel>(wheel => wheel._secondsPerTurn = 12);
        view.CloseButton = ui.MainButton(holder, "NextEpisodeButton", "SCENE_COMPLETE_CONTINUE", 560);
        // PopButton controls the same button that serves as CloseButton.
        view._button = holder.Add<PopButton>(button => button.Button = view.CloseButton);
        return root;
    }
}
