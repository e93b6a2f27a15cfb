/*
 * GenerateLine stops the running routine and starts DrawArc, which moves the trail's object to one
 * point of the arc per step. The arrow follows to the same point and is turned along the latest
 * stretch. The callback runs after the wait that follows the last step, and not at all if a new
 * line is started first.
 */
using System.Collections;
using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Behaviours;

/// <summary>Draws an arc around the world origin step by step, with an arrow at its end.</summary>
public sealed class TestLineAnimator : QzvComponent
{
    /// <summary>
    /// Used as a vector length in DirectionOf and as an angle in radians in DirectionBetween.
    /// </summary>
    private const float ShortestLength = 0.00001f;

    /// <summary>Draws the arc: its object is moved along the points.</summary>
    [Authored]
    internal WorldTrail _line = null!;

    [Authored]
    internal Transform _arrowTip = null!;

    [Authored]
    internal int _numOfSteps = 20;

    [Authored]
    internal float _delayBetweenSteps = 0.1f;

    /// <summary>The arc lies on the sphere through the start position.</summary>
    public void GenerateLine(Transform start, Transform end, Action? onComplete)
    {
        StopRoutines();
        StartRoutine(DrawArc(start, end, onComplete));
    }

    public void Reset() => _line.Clear();

    private static Vector3 DirectionOf(Vector3 point) =>
        point.Length() < ShortestLength ? Vector3.Zero : Vector3.Normalize(point);

    /// <summary>
    /// Weights both directions by sines to move at an even angle; DirectionOf normalizes the sum,
    /// which replaces the division by the sine of the whole angle.
    /// </summary>
    private static Vector3 DirectionBetween(Vector3 from, Vector3 to, float share)
    {
        // Rounding can push the dot product just past 1, where Acos would give NaN.
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(from, to), -1, 1));
        return angle < ShortestLength
            ? from
            : DirectionOf((from * MathF.Sin((1 - share) * angle)) + (to * MathF.Sin(share * angle)));
    }

    private IEnumerator DrawArc(Transform start, Transform end, Action? onComplete)
    {
        _arrowTip.SceneObject.SetActive(false);
        _line.Seconds = float.MaxValue;
        _line.Clear();
        for (int step = 0; step < _numOfSteps; step++)
        {
            // With 20 steps the share runs 0, 1/19, up to 1; with one step the divisor stays 1 and
            // only the start is drawn.
            float share = (float)step / Math.Max(1, _numOfSteps - 1);
            Vector3 direction = DirectionBetween(DirectionOf(start.Position), DirectionOf(end.Position), share);
            // The end position gives only a direction; the radius comes from the start.
            Vector3 point = direction * start.Position.Length();
            _line.Transform.Position = point;
            // The first step has no earlier point to aim from, and two equal points would give no
            // direction.
            if (step > 0 && point != _arrowTip.Position)
            {
                _arrowTip.SceneObject.SetActive(true);
                // The arrow still stands at the previous point here, so it must be moved after
                // this. CreateWorld lays -Z along the given vector, which leaves +Z facing the way
                // the arc advances.
                Matrix4x4 facing = Matrix4x4.CreateWorld(Vector3.Zero, _arrowTip.Position - point, Vector3.UnitX);
                _arrowTip.Rotation = Quaternion.CreateFromRotationMatrix(facing);
            }

            _arrowTip.Position = point;
            yield return Wait.Seconds(_delayBetweenSteps);
        }

        onComplete?.Invoke();
    }
}
