/*
 * Starts the animations of a tile by passing them on to its layer views, and governs how the tile
 * is destroyed and given back to its pool. StartAnimateDestroy may first wait for a tween and then
 * starts the destroy animation, while StartReleaseWhenCan polls ReleaseProcessBlocked until
 * nothing holds the view back. Both keep the executor in _routineExecutor, which StopDestroying
 * and StopReleasing need to stop the routines again.
 */
using System.Collections;
using System.Numerics;
using Engine.Motion;
using Tilewind.App;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Layers.Views.Creatures;

namespace Tilewind.Match3.Render.Tiles;

// Triggers the animations of the tile and its layers.
public sealed partial class TileView
{
    private Routine? _animateDestroyRoutine;
    private Routine? _releaseRoutine;
    private ICoroutineExecutor? _routineExecutor;
    private Tween? _destroyTween;
    /// <summary>
    /// Blocks the release while the tween before the destruction runs, when the animator is not yet
    /// in its Destroy state.
    /// </summary>
    private bool _playingPreDestroyAnimation;

    public void CustomAnimatedAppear() => AnimateLayerViews(TileLayerViewAnims.CustomAppear);

    public void TriggerTapFeedbackAnimation() => AnimateLayerViews(TileLayerViewAnims.TapFeedback);

    public void TriggerPreviewAnimation() => AnimateLayerViews(TileLayerViewAnims.Preview);

    public void TriggerSwapAnimation() => AnimateLayerViews(TileLayerViewAnims.Swap);

    public void TriggerBoltComboAnimation() => AnimateLayerViews(TileLayerViewAnims.BoltCombo);

    public void TriggerFormationIntroAnimation() => AnimateLayerViews(TileLayerViewAnims.FormationIntro);

    /// <summary>
    /// Hands the animation to all layer views; what comes of it is up to the view.
    /// </summary>
    public void AnimateLayerViews(Coords coords, TileLayerViewAnims animation, TileLayerViewAnimParams parameters)
    {
        foreach (ITileLayerView view in _viewsList)
            view.Animate(coords, animation, parameters);
    }

    /// <summary>
    /// Without a skunk layer the result is false and onDone is not called, so the caller has to go
    /// on by itself.
    /// </summary>
    public bool TriggerSkunkHitTileAtPos(Coords target, Action onDone)
    {
        if (First<SkunkLayerView>() is not { } skunk)
            return false;

        skunk.PlayHitTileAtPos(Coords, target, onDone);
        return true;
    }

    public void TriggerShelfItemShake() => First<IShelfLayerView>()?.PlayShake();

    public void TriggerGondolaMovement(
        List<Coords> path,
        List<int> orientations,
        bool isGoalCollected,
        Tile tile,
        bool isFast,
        Coords goalCoords,
        Action onDone)
    {
        if (First<IGondolaLayerView>() is not { } gondola)
        {
            // Unlike the skunk's method, this one calls onDone at once when the layer is missing,
            // so a waiting caller is not held up.
            onDone();
            return;
        }

        UpdatePositionDependentProperties();
        // The cells become local positions with a depth of 0, in the order of the path.
        List<Vector3> positions = [.. path.Select(coords => new Vector3(_gridController!.ToLocalPosition(coords), 0))];
        gondola.UpdateGondolaMovement(Transform, positions, orientations, isGoalCollected, tile, isFast, goalCoords, onDone);
    }

    /// <summary>
    /// Asks just the first layer view, and does nothing if there is none.
    /// </summary>
    public void ShakeWithSiblings() => _viewsList.FirstOrDefault()?.ShakeWithSiblings(onDone: null);

    /// <summary>Plays the tile's end, after another animation if there is one.</summary>
    public void StartAnimateDestroy(
        Coords coords,
        TileLayerViewAnimParams parameters,
        ICoroutineExecutor routineExecutor,
        Tween? preDestroyTween,
        Action? onPreDestroyed)
    {
        _routineExecutor = routineExecutor;
        if (preDestroyTween is null)
        {
            StartDestroy(coords, parameters, routineExecutor);
            return;
        }

        _destroyTween = preDestroyTween;
        // Set before the callback is attached, so a release that is already waiting sees the tile
        // as busy.
        _playingPreDestroyAnimation = true;
        preDestroyTween.WhenStopped(() =>
        {
            _destroyTween = null;
            // Called while the flag is still set, so the view counts as blocked during the
            // callback. StartDestroy follows in the same call, which leaves no frame in between
            // for the release.
            onPreDestroyed?.Invoke();
            _playingPreDestroyAnimation = false;
            // With SkipDestroy the tween was the whole end, and no layer plays Destroy.
            if (!parameters.HasFlag(TileLayerViewAnimParams.SkipDestroy))
                StartDestroy(coords, parameters, routineExecutor);
        });
    }

    /// <summary>Gives the view back to its pool once nothing plays on it.</summary>
    public void StartReleaseWhenCan(ICoroutineExecutor routineExecutor)
    {
        _routineExecutor = routineExecutor;
        // Ends an earlier wait, so that at most one routine is left to release the view.
        routineExecutor.StopCoroutine(_releaseRoutine);
        _releaseRoutine = routineExecutor.StartCoroutine(ReleaseWhenCan());
    }

    /// <summary>
    /// One running animation is enough to block: the tween before the destruction, the bolt
    /// combination, the animator's Destroy state, or that of any layer view.
    /// </summary>
    public bool ReleaseProcessBlocked() =>
        _playingPreDestroyAnimation
        || RunningBoltBoltAnimation
        || Animator.IsAnyPlaying(StateType.Destroy)
        || _viewsList.Exists(static view => view.IsPlayingLayerViewAnimation);

    private void AnimateLayerViews(TileLayerViewAnims animation) =>
        AnimateLayerViews(Coords, animation, TileLayerViewAnimParams.None);

    private void StartDestroy(Coords coords, TileLayerViewAnimParams parameters, ICoroutineExecutor routineExecutor)
    {
        AnimateLayerViews(coords, TileLayerViewAnims.Destroy, parameters);
        _animateDestroyRoutine = routineExecutor.StartCoroutine(Animator.AnimateDestroy());
    }

    private IEnumerator ReleaseWhenCan()
    {
        bool isBlocked;
        do
        {
            // An inactive object counts as free, so a hidden view does not wait for animations.
            isBlocked = SceneObject.ActiveInHierarchy && ReleaseProcessBlocked();
            // Yields after the check, so even a free view is released one frame later and not
            // within the call that asked for it.
            yield return null;
        }
        while (isBlocked);

        // Cleared before ReleaseItem, so that the field no longer names this routine, which is
        // about to end.
        _releaseRoutine = null;
        ReleaseItem();
    }

    private void StopReleasing()
    {
        // Must come first, because it needs the executor that is set to null below.
        StopDestroying();
        _routineExecutor?.StopCoroutine(_releaseRoutine);
        _releaseRoutine = null;
        _routineExecutor = null;
    }

    /// <summary>
    /// Leaves the executor and the release routine alone, so a waiting release goes on and no
    /// longer finds the flag set.
    /// </summary>
    private void StopDestroying()
    {
        _routineExecutor?.StopCoroutine(_animateDestroyRoutine);
        _animateDestroyRoutine = null;
        _playingPreDestroyAnimation = false;
    }
}
