using System.Numerics;
using Engine.Scene;

namespace Engine.Motion;

/// <summary>Tweens of place, turn and size. Their owner is the transform.</summary>
public static class TransformTweens
{
    public static Tween MoveTo(this Transform what, Vector3 to, double seconds) =>
        Tweens.Change(() => what.Position, value => what.Position = value, to, seconds, what);

    public static Tween LocalMoveTo(this Transform what, Vector3 to, double seconds) =>
        Tweens.Change(() => what.LocalPosition, value => what.LocalPosition = value, to, seconds, what);

    /// <summary>Counts from where the object stands when the tween starts.</summary>
    public static Tween LocalMoveBy(this Transform what, Vector3 way, double seconds) =>
        Tweens.Change(
            () => what.LocalPosition, value => what.LocalPosition = value, way, seconds, Vector3.Lerp, what, static (from, by) => from + by);

    public static Tween MoveXTo(this Transform what, float to, double seconds) =>
        Tweens.Change(() => what.Position.X, value => what.Position = what.Position with { X = value }, to, seconds, what);

    public static Tween MoveYTo(this Transform what, float to, double seconds) =>
        Tweens.Change(() => what.Position.Y, value => what.Position = what.Position with { Y = value }, to, seconds, what);

    public static Tween LocalMoveXTo(this Transform what, float to, double seconds) =>
        Tweens.Change(
            () => what.LocalPosition.X, value => what.LocalPosition = what.LocalPosition with { X = value }, to, seconds, what);

    public static Tween LocalMoveYTo(this Transform what, float to, double seconds) =>
        Tweens.Change(
            () => what.LocalPosition.Y, value => what.LocalPosition = what.LocalPosition with { Y = value }, to, seconds, what);

    public static Tween ScaleTo(this Transform what, Vector3 to, double seconds) =>
        Tweens.Change(() => what.LocalScale, value => what.LocalScale = value, to, seconds, what);

    public static Tween ScaleTo(this Transform what, float to, double seconds) => what.ScaleTo(new Vector3(to), seconds);

    /// <summary>Turns in the plane of the screen to an angle in degrees, which may lie beyond a full turn.</summary>
    public static Tween TurnTo(this Transform what, float angle, double seconds) =>
        Tweens.Change(() => what.LocalAngle, value => what.LocalAngle = value, angle, seconds, what);

    public static Tween TurnBy(this Transform what, float angle, double seconds) =>
        Tweens.Change(
            () => what.LocalAngle, value => what.LocalAngle = value, angle, seconds, float.Lerp, what, static (from, by) => from + by);

    /// <summary>Turns to an angle the shorter way round.</summary>
    public static Tween TurnShortestTo(this Transform what, float angle, double seconds) =>
        Tweens.Change(
            () => what.LocalAngle,
            value => what.LocalAngle = value,
            angle,
            seconds,
            float.Lerp,
            what,
            static (from, to) => from + MathF.IEEERemainder(to - from, 360));

    /// <summary>Follows the points at an even speed; <paramref name="reached"/> hears the number of each point.</summary>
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

    public static Tween ShakePosition(this Transform what, double seconds, Vector3 strength, Shake shake = default) =>
        Swing(what, seconds, (shake with { Strength = strength }).Build(seconds), () => what.LocalPosition, value => what.LocalPosition = value);

    public static Tween ShakeScale(this Transform what, double seconds, Vector3 strength, Shake shake = default) =>
        Swing(what, seconds, (shake with { Strength = strength }).Build(seconds), () => what.LocalScale, value => what.LocalScale = value);

    public static Tween ShakeAngle(this Transform what, double seconds, float degrees, Shake shake = default)
    {
        ShakeTrack track = (shake with { Strength = new Vector3(degrees, 0, 0) }).Build(seconds);
        float start = 0;
        return Tweens.Value(0, 1, seconds, share => what.LocalAngle = start + track.At(share).X, what)
            .WithEase(Ease.Linear)
            .WhenStarted(() => start = what.LocalAngle);
    }

    /// <summary>Pushes the size and lets it swing back; elasticity from 0 to 1 says how far it swings to the other side.</summary>
    public static Tween PunchScale(this Transform what, Vector3 push, double seconds, int vibrato = 10, float elasticity = 1) =>
        Swing(what, seconds, ShakeTrack.Punch(push, seconds, vibrato, elasticity), () => what.LocalScale, value => what.LocalScale = value);

    public static Tween PunchPosition(this Transform what, Vector3 push, double seconds, int vibrato = 10, float elasticity = 1) =>
        Swing(
            what, seconds, ShakeTrack.Punch(push, seconds, vibrato, elasticity), () => what.LocalPosition, value => what.LocalPosition = value);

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
            path ??= new TweenPath(read(), points, kind);
            write(path.At(share));
            while (next < points.Count && share >= path.ShareAt(next) - 1e-4f)
            {
                // Counted apart from the call, which doesn't happen when nobody listens.
                int point = next++;
                reached?.Invoke(point);
            }
        }
    }

    /// <summary>Adds the swing to the value it had at the start, and ends exactly there.</summary>
    private static Tween Swing(Transform what, double seconds, ShakeTrack track, Func<Vector3> read, Action<Vector3> write)
    {
        Vector3 start = default;
        return Tweens.Value(0, 1, seconds, share => write(start + track.At(share)), what)
            .WithEase(Ease.Linear)
            .WhenStarted(() => start = read());
    }
}
