/*
 * Moves a pooled balloon along a list of cells with two tween chains that run side by side, one
 * for growth and movement and one for tilt. Both use the same step time, which keeps each lean in
 * time with its move.
 */
using System.Numerics;
using Engine.Motion;
using Engine.Particles;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Effects.Waves;

/// <summary>A balloon that floats from cell to cell and leans into each step.</summary>
public sealed class BalloonEffect : ActivePoolItem
{
    [Authored]
    internal ParticleEffect? _particleSystem;

    [Authored]
    internal Ease _movementEase = Ease.InOutCubic;

    [Authored]
    internal Ease _rotationEase = Ease.OutQuad;

    /// <summary>The angle to which the balloon tilts, in degrees.</summary>
    [Authored]
    internal float _rotationAngleTarget = 20;

    /// <summary>
    /// Needs at least one cell; with just one, the balloon grows and shrinks in place.
    /// </summary>
    public void Play(List<Coords> cells, float totalTime, Vector2 cellSize)
    {
        // Growing, moving and shrinking take one step more than there are cells. Four cells in 2
        // seconds give steps of 0.5, and the balloon is gone after 2.5; the particles stop at 2,
        // as it begins to shrink.
        float stepTime = totalTime / cells.Count;
        Transform.LocalPosition = cells[0].GetPositionOfCoordinate(cellSize);
        Transform.LocalScale = Vector3.Zero;

        TweenChain moves = Tweens.Chain(this);
        TweenChain turns = Tweens.Chain(this);
        moves.Then(Transform.ScaleTo(1, stepTime).WithEase(_movementEase));
        // Waits while the balloon grows in the other chain.
        turns.ThenWait(stepTime);
        for (int i = 1; i < cells.Count; i++)
        {
            moves.Then(Transform.LocalMoveTo(cells[i].GetPositionOfCoordinate(cellSize), stepTime).WithEase(_movementEase));
            // With 20 degrees, a step to a larger X gives -20, to a smaller X 20, and a vertical
            // step rights the balloon.
            float angle = _rotationAngleTarget * Math.Sign(cells[i - 1].X - cells[i].X);
            turns.Then(Transform.TurnTo(angle, stepTime).WithEase(_rotationEase));
        }

        moves.Then(Transform.ScaleTo(0, stepTime).WithEase(_movementEase));
        if (_particleSystem is not { } particles)
            return;

        particles.Play();
        Tweens.Delay(totalTime, () => particles.Stop(), owner: this);
    }

    public override void OnRelease()
    {
        // Tweens stop first, or they could overwrite the scale and rotation reset below.
        this.StopTweens();
        base.OnRelease();
        Transform.LocalScale = Vector3.One;
        Transform.LocalRotation = Quaternion.Identity;
    }
}
