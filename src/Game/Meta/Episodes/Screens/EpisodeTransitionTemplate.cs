/*
 * Builds the cover shown while travelling to a new scene, and the clip that moves it. Build
 * creates the sky, the balloon ride, the board with its row of letters and the iris, and connects
 * them to a TransitionPrefabEpisode. MakeClips addresses the moving parts by name, so the names
 * given in Build and AddFlap must agree with its tracks.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Ui.Look;
using Tilewind.Ui.Transitions;
using Tilewind.Ui.Transitions.Covers;

namespace Tilewind.Meta.Episodes.Screens;

/// <summary>
/// The journey to a new scene: the guides' balloon passes a departure board, whose flaps turn to the destination.
/// </summary>
[Template("Transition_Episode")]
internal static class EpisodeTransitionTemplate
{
    private const int FlapCount = 8;
    private const float FlapWidth = 104;
    private const float Seconds = 2.6f;
    private const float FirstFlapAt = 0.6f;
    /// <summary>
    /// A letter takes two intervals to open, so neighbours overlap. The first opens from 0.6 to 0.8
    /// seconds and the eighth from 1.3 to 1.5, well within the clip.
    /// </summary>
    private const float FlapInterval = 0.1f;

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject cover = ui.Root();
        TransitionPrefabEpisode transition = cover.Add<TransitionPrefabEpisode>();
        transition._prefix = transition._postfix = "";
        cover.Add<UiGroup>();
        ui.Image(cover, "Sky", LookPictures.Find("journey-sky"));
        SceneObject ride = LoadingLook.AddRide(ui, cover);
        ride.Transform.LocalScale = new Vector3(0.6f);
        ((UiRect)ride.Transform).AnchoredPosition = new Vector2(6, 400);

        SceneObject board = ui.Panel(cover, "Board", new Vector2(984, 520), new Vector2(0, -380)).SceneObject;
        ui.Ribbon(board, "JOURNEY_TITLE");
        transition._sourceText =
            ui.Value(board, "Source", "", TextStyle.Name with { Size = 56 }, new Vector2(800, 80), new Vector2(0, 104));
        ui.Icon(board, "Arrow", "play", 56, new Vector2(0, 28)).Transform.LocalAngle = -90;
        // Index order is left to right on the board, and the tracks open the letters in the same
        // order.
        transition._targetCharacters = [.. Enumerable.Range(0, FlapCount).Select(index => AddFlap(ui, board, index))];

        transition._irisSkeleton = ui.Iris(cover);
        transition._irisHolder = transition._irisSkeleton.SceneObject;
        transition._transitionAnimator = cover.Add<Animator>(animator => animator.Clips = MakeClips());
        return cover;
    }

    /// <summary>
    /// Names both the text objects and their tracks; the clip would not find a letter named in any
    /// other way.
    /// </summary>
    private static string LetterName(int index) => $"Letter{index}";

    private static UiText AddFlap(UiBuilder ui, SceneObject board, int index)
    {
        var size = new Vector2(FlapWidth - 8, 136);
        // Centres the row on the board: index 0 lies at -3.5 * 104 = -364 and index 7 at 364. The
        // plates are 8 narrower than the step, which leaves a gap between them.
        var at = new Vector2((index - ((FlapCount - 1) / 2f)) * FlapWidth, -96);
        SceneObject flap = ui.Piece(board, "Flap", "tooltip", size, at, scale: 0.5f).SceneObject;
        // The name goes to the text and not to the plate, so the clip stretches the letter while
        // the plate stands still.
        return ui.Value(flap, LetterName(index), "", TextStyle.Gold with { Size = 84 }, size);
    }

    private static ClipSet MakeClips()
    {
        string[] letters = [.. Enumerable.Range(0, FlapCount).Select(LetterName)];
        ClipTrack[] tracks =
        [
            new(ClipSet.Root, PartValue.Alpha, [new(0, 0), new(0.3f, 1)]),
            new(LoadingLook.RideName, PartValue.X, [new(0, -520), new(Seconds, 260, Ease.OutSine)]),
            new(LoadingLook.RideName, PartValue.Y, [new(0, -120), new(Seconds / 2, 30), new(Seconds, 0)]),
            .. letters.Select(static (letter, index) => new ClipTrack(
                letter,
                PartValue.ScaleY,
                [new(FirstFlapAt + (index * FlapInterval), 0),
                new(FirstFlapAt + ((index + 2) * FlapInterval), 1, Ease.OutBack)])),
        ];

        // The iris covers the screen before the clip ends and its parts jump back.
        ClipMark iris = new(Seconds - 0.55f, nameof(TransitionPrefabEpisode.ShownAnimationHandler));
        // The mark falls at 2.6 - 0.55 = 2.05 seconds, about half a second after the last letter
        // has opened, so the destination can be read before the iris.
        return new ClipSet([LoadingLook.RideName, .. letters], [new Clip("Intro", Seconds, Tracks: tracks, Marks: [iris])]);
    }
}
