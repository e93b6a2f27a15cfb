/*
 * Moves a transform along a TweenPath by tweening a share from 0 to 1 and writing the point found
 * at that share. Both public methods only choose between world and local position; Follow does the
 * work. Its local function keeps the path and the next point to report, so each tween has its own.
 */
using System.Numerics;
using Engine.Scene;

namespace Engine.Motion;

/// <summary>Tweens along waypoints, eased over the whole length. A callback receives the index of each point reached.</summary>
public static class PathTweens
{
    public static Tween MoveAlong(
        this Transform what,
        IReadOnlyList<Vector3> points,
        double seconds,
        PathKind kind = PathKind.Smooth,
        Action<int>? reached = null) =>
        Follow(what, points, seconds, kind, reached, () => what.Position, value => what.Position = value);

    public static Tween LocalMoveAlong(
        this Transform what,
        IReadOnlyList<Vector3> points,
        double seconds,
        PathKind kind = PathKind.Smooth,
        Action<int>? reached = null) =>
        Follow(what, points, seconds, kind, reached, () => what.LocalPosition, value => what.LocalPosition = value);

    private static Tween Follow(
        Transform what,
        IReadOnlyList<Vector3> points,
        double seconds,
        PathKind kind,
        Action<int>? reached,
        Func<Vector3> read,
        Action<Vector3> write)
    {
        TweenPath? path = null;
        int next = 0;
        return Tweens.Value(0, 1, seconds, Move, what);

        void Move(float share)
        {
            // Built on the first move, not when the tween is made, so the path begins where the
            // object is after any delay.
            path ??= new TweenPath(read(), points, kind);
            write(path.At(share));
            // A long frame can pass several points, hence a loop. The tolerance reports a point at
            // share 0.5 from 0.4999 on, so rounding can't lose the last one.
            while (next < points.Count && share >= path.ShareAt(next) - 1e-4f)
            {
                // Increment separately, because the call is skipped when there is no listener.
                int point = next++;
                reached?.Invoke(point);
            }
        }
    }
}
