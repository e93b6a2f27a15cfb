/*
 * Checks how the animations of a single tile start, shut each other out and end. Each test takes
 * the animator of the tile at (0, 0) from a TileStage, requests an animation and asks IsAnyPlaying
 * or reads the anchor, at once and again after some time.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Tests.Match3.Render;

public class TileAnimatorTests
{
    [Fact]
    public void Animations_that_others_wait_for_end_by_themselves()
    {
        using var board = new TileStage(Boards.Of("1"));
        TileAnimator animator = board.ViewAt(0, 0).Animator;

        // All four run one after the other on the same animator, so each must have ended within
        // 1.2 seconds before the next begins.
        foreach (Action start in new Action[]
        {
            animator.Settle,
            animator.StartSubtleShockwaveEffect,
            () => animator.StartShockwaveEffect(CardinalDirections.NE),
            () => animator.Hint(Vector3.Zero, 0, 0),
        })
        {
            start();
            Assert.True(animator.IsAnyPlaying(StateType.All));
            board.Stage.Run(1.2f);
            Assert.False(animator.IsAnyPlaying(StateType.All));
        }
    }

    [Fact]
    public void A_falling_tile_ignores_shock_waves_until_it_has_settled()
    {
        using var board = new TileStage(Boards.Of("1"));
        TileAnimator animator = board.ViewAt(0, 0).Animator;

        animator.Fall();
        animator.StartShockwaveEffect(CardinalDirections.E);
        Assert.False(animator.IsAnyPlaying(StateType.Shockwave));

        // Settle ends the fall at once, but the second wave is sent only after a second, when
        // settling is over too.
        animator.Settle();
        Assert.False(animator.IsAnyPlaying(StateType.Fall));
        board.Stage.Run(1);
        animator.StartShockwaveEffect(CardinalDirections.E);
        Assert.True(animator.IsAnyPlaying(StateType.Shockwave));
    }

    [Fact]
    public void A_nudged_or_pulsing_tile_ends_where_it_was()
    {
        using var board = new TileStage(Boards.Of("1"));
        TileView view = board.ViewAt(0, 0);

        view.Animator.StartYoyo(1.3f, 0.5f, 3);
        board.Stage.Step(7);
        view.Animator.Hint(Vector3.UnitX, 20, 2);
        // Taken right after Hint, in the middle of the pulse, so Hint itself must have put the
        // scale back to one.
        Vector3 scaleOfNudged = view.LocalAnchor.LocalScale;
        board.Stage.Step(10);
        // Ten frames into the nudge the anchor must be visibly off its place, or its return to
        // zero would prove nothing.
        bool isNudged = view.LocalAnchor.AnchoredPosition.X > 1;
        board.Stage.Run(2);

        Assert.True(isNudged);
        Assert.Equal(Vector3.One, scaleOfNudged);
        Assert.Equal(Vector2.Zero, view.LocalAnchor.AnchoredPosition);
    }
}
