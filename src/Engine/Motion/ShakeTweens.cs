/*
 * Builds a ShakeTrack up front and plays it as offsets added to the value that the transform had
 * when the tween started. All methods end in Swing, which gets the property as a read and a write
 * delegate. The chance in a shake is drawn once per call, so repeated loops show the same swings.
 */
using System.Numerics;
using Engine.Scene;

namespace Engine.Motion;

/// <summary>Tweens that swing about a value and end exactly where they began.</summary>
public static class ShakeTweens
{
    public static Tween ShakePosition(this Transform what, double seconds, Vector3 strength, Shake shake = default) =>
        SwingPosition(what, seconds, (shake with { Strength = strength }).Build(seconds));

    public static Tween ShakeAngle(this Transform what, double seconds, float degrees, Shake shake = default)
    {
        // Strength on X alone selects the flat form of the track, which swings to either side by
        // the full degrees, less any fading. Only X is written back.
        ShakeTrack track = (shake with { Strength = new Vector3(degrees, 0, 0) }).Build(seconds);
        return Swing(what, seconds, track, () => new Vector3(what.LocalAngle), value => what.LocalAngle = value.X);
    }

    /// <summary>Pushes the size and lets it swing back; elasticity, 0 to 1, says how far to the other side.</summary>
    public static Tween PunchScale(
        this Transform what, Vector3 push, double seconds, int vibrato = 10, float elasticity = 1) =>
        SwingScale(what, seconds, ShakeTrack.Punch(push, seconds, vibrato, elasticity));

    private static Tween SwingPosition(Transform what, double seconds, ShakeTrack track) =>
        Swing(what, seconds, track, () => what.LocalPosition, value => what.LocalPosition = value);

    private static Tween SwingScale(Transform what, double seconds, ShakeTrack track) =>
        Swing(what, seconds, track, () => what.LocalScale, value => what.LocalScale = value);

    private static Tween Swing(Transform what, double seconds, ShakeTrack track, Func<Vector3> read, Action<Vector3> write)
    {
        Vector3 start = default;
        // Linear, because the track eases each swing itself; another ease would shift the times of
        // the swings. Adding to a fixed start keeps offsets from piling up.
        return Tweens.Value(0, 1, seconds, share => write(start + track.At(share)), what)
            .WithEase(Ease.Linear)
            .WhenStarted(() => start = read());
    }
}
