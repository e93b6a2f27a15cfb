/*
 * Turns the share of time that has passed into the share of the change to show. In holds only the
 * "in" form of each shape; At mirrors it for "out", and InOut joins two half-size copies. It keeps
 * no state, so a result depends on the arguments alone.
 */
namespace Engine.Motion;

/// <summary>The curves behind the named eases: from 0 to 1, some beyond on the way.</summary>
public static class Easing
{
    /// <summary>The overshoot that makes "back" go a tenth too far.</summary>
    public const float DefaultOvershoot = 1.70158f;

    /// <summary>The period of the elastic eases, as a share of the duration.</summary>
    public const float DefaultPeriod = 0.3f;

    public static float At(Ease ease, float t, float overshoot = DefaultOvershoot, float period = DefaultPeriod)
    {
        if (ease is Ease.Unset)
            ease = Ease.OutQuad;

        if (ease is Ease.Linear)
            return t;

        // The named eases come in threes: in, out, in and out of one shape.
        int place = (int)ease - (int)Ease.InSine;
        // The order of Ease from InSine on must match the cases of In. A place of 4 gives shape 1
        // and remainder 1, which is the out form of t * t.
        int shape = place / 3;
        return (place % 3) switch
        {
            0 => In(shape, t, overshoot, period),
            1 => 1 - In(shape, 1 - t, overshoot, period),
            _ => InOut(shape, t, overshoot, period),
        };
    }

    private static float InOut(int shape, float t, float overshoot, float period)
    {
        const float harderOvershoot = 1.525f;
        const float longerPeriod = 1.5f;
        overshoot *= harderOvershoot;
        period *= longerPeriod;
        // Each half runs the shape at double speed and half height: t * t at 0.75 gives 1 - 0.25 /
        // 2 = 0.875.
        return t < 0.5f
            ? In(shape, t * 2, overshoot, period) / 2
            : 1 - (In(shape, (1 - t) * 2, overshoot, period) / 2);
    }

    private static float In(int shape, float t, float overshoot, float period) => shape switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        6 => 1 - MathF.Sqrt(MathF.Max(0, 1 - (t * t))),
        7 => InElastic(t, overshoot, period),
        8 => t * t * (((overshoot + 1) * t) - overshoot),
        _ => 1 - OutBounce(1 - t),
    };

    private static float InElastic(float t, float amplitude, float period)
    {
        if (t is <= 0 or >= 1)
            return Math.Clamp(t, 0, 1);

        // Below 1, Asin would get an argument above 1 and return NaN. The offset makes the formula
        // tend to 1 at t = 1 for any swing.
        float swing = amplitude < 1 ? 1 : amplitude;
        float offset = period / MathF.Tau * MathF.Asin(1 / swing);
        return -(swing * MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - offset) * MathF.Tau / period));
    }

    private static float OutBounce(float t)
    {
        const float steepness = 7.5625f;
        const float bounce = 2.75f;
        (float start, float height) = t switch
        {
            < 1 / bounce => (0f, 0f),
            < 2 / bounce => (1.5f, 0.75f),
            < 2.5f / bounce => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        // Measured from the middle of the arc: t = 0.5 gives about -0.045, so the result is 0.0156
        // + 0.75 = 0.766.
        float local = t - (start / bounce);
        return (steepness * local * local) + height;
    }
}
