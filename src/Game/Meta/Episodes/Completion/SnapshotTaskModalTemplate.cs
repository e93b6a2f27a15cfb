/*
 * Assembles the snapshot modal: a dimmer, a framed photograph with a caption on its foot, a white
 * overlay for the flash and the impact particles. The view presenter gets references to these
 * parts and runs the sequence.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Particles;
using Tilewind.Meta.Episodes.Journal;
using Tilewind.Meta.Episodes.Screens;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Episodes.Completion;

[Template("SnapshotTaskModal")]
internal static class SnapshotTaskModalTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        SnapshotTaskModalViewPresenter view = root.Add<SnapshotTaskModalViewPresenter>();
        view._animator = root.Add<Animator>();
        view._scrimView = ui.Dimmer(root);
        view._snapshot = ui.Photograph(root, "Snapshot", 780, footHeight: 120);
        // Photograph returns the picture; its parent is the frame, which is what moves, turns and
        // scales.
        view._snapshotRoot = (UiRect)view._snapshot.Transform.Parent!;
        TextStyle ink = TextStyle.Amount with { Color = LookColors.Name };
        // Puts the caption 78 units above the frame's lower edge: a frame 1000 high gives 78 - 500
        // = -422.
        var foot = new Vector2(0, 78 - (view._snapshotRoot.SizeDelta.Y / 2));
        view._caption = ui.Label(view._snapshotRoot.SceneObject, "Caption", "", ink, new(740, 90), foot).Localized();
        view._whiteOverlay = ui.Image(root, "Flash", null);
        // Clear until the flash fades it in.
        view._whiteOverlay.Alpha = 0;
        view._impactFX = ui.Object(root, "Impact", Vector2.Zero).Add<ParticleEffect>(EpisodeEffects.SetUpImpact);
        return root;
    }
}
