/*
 * Runs a fixed list of acts over the tile views of a controller, so that their animations can be
 * watched one after another. OnStarted starts Play as a routine, which applies an act to all views
 * in the same frame, waits, and goes on to the next. The list is walked once, and the show ends
 * after its last wait.
 */
using System.Collections;
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.DevTools.Gallery;

/// <summary>Plays the same animation on all tiles of a sheet in turn, each for a second and a half.</summary>
internal sealed class TileShow : Component
{
    private const float SecondsForEach = 1.5f;

    /// <summary>
    /// The order here is the order on screen. Destroy stands last, so the other acts play before
    /// it. The 13 acts take 19.5 seconds in all.
    /// </summary>
    private static readonly Action<TileView>[] s_acts =
    [
        static view => view.CustomAnimatedAppear(),
        static view => view.TriggerFormationIntroAnimation(),
        static view => Animate(view, TileLayerViewAnims.FormationByBoltIntro),
        static view => view.TriggerBoltComboAnimation(),
        static view => Animate(view, TileLayerViewAnims.Preactivated),
        static view => view.TriggerSwapAnimation(),
        static view => view.TriggerTapFeedbackAnimation(),
        static view => view.Animator.Settle(),
        static view => view.Animator.Hint(Vector3.Zero, 0, 0),
        static view => view.Animator.StartShockwaveEffect(CardinalDirections.E),
        static view => view.ShakeWithSiblings(),
        static view => view.SetGlow(true),
        static view => Animate(view, TileLayerViewAnims.Destroy),
    ];

    /// <summary>
    /// Has to be set before the routine runs its first act. While it is null the acts find no views
    /// and only the waits pass.
    /// </summary>
    public TileController? Tiles { get; set; }

    protected override void OnStarted() => StartRoutine(Play());

    private static void Animate(TileView view, TileLayerViewAnims animation) =>
        view.AnimateLayerViews(view.Coords, animation, TileLayerViewAnimParams.None);

    private IEnumerator Play()
    {
        foreach (Action<TileView> act in s_acts)
        {
            // The views are asked for again at each act, so the loop works with those that the
            // controller holds at that moment.
            foreach (TileView view in Tiles?.GetAllTileViews() ?? [])
                act(view);

            yield return Wait.Seconds(SecondsForEach);
        }
    }
}
