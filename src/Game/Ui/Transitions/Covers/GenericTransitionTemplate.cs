/*
 * Builds the cover from the shared loading picture and gives it an intro and an outro. The clips
 * find their parts by the names in LoadingLook, so picture and tracks must agree on them.
 */
using Engine.Clips;
using Engine.Motion;

namespace Tilewind.Ui.Transitions.Covers;

/// <summary>The cover that most changes of the screen have.</summary>
[Template("Transition_Generic")]
internal static class GenericTransitionTemplate
{
    /// <summary>
    /// The mark falls at 0.25 s, when alpha reaches 1 and the cover hides the screen; the ride and
    /// the logo move on after it. Shift the mark and that key together.
    /// </summary>
    private static readonly Clip s_intro = new("Intro", 0.6f, Tracks:
    [
        new ClipTrack(ClipSet.Root, PartValue.Alpha, [new ClipKey(0, 0), new ClipKey(0.25f, 1)]),
        new ClipTrack(LoadingLook.RideName, PartValue.Y, [new ClipKey(0, -300), new ClipKey(0.6f, 0, Ease.OutBack)]),
        new ClipTrack(LoadingLook.LogoName, PartValue.Y, [new ClipKey(0, 120), new ClipKey(0.5f, 0, Ease.OutBack)]),
    ],
    Marks: [new ClipMark(0.25f, nameof(TransitionPrefab.OnShown))]);

    private static readonly Clip s_outro = new("Outro", 0.3f, Tracks:
    [
        new ClipTrack(ClipSet.Root, PartValue.Alpha, [new ClipKey(0, 1), new ClipKey(0.3f, 0)]),
        new ClipTrack(LoadingLook.RideName, PartValue.Y, [new ClipKey(0, 0), new ClipKey(0.3f, 260, Ease.InQuad)]),
    ]);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject cover = ui.Root();
        cover.Add<TransitionPrefab>();
        cover.Add<UiGroup>();
        cover.Add<Animator>(animator => animator.Clips = LoadingLook.ClipsWith(s_intro, s_outro));
        LoadingLook.AddPicture(ui, cover);
        return cover;
    }
}
