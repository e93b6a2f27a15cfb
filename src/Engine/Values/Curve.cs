namespace Engine.Values;

/// <summary>An authored curve. It can't change, so copies of a template share it.</summary>
public sealed class Curve
{
    public static readonly Curve Straight = Lines((0, 0), (1, 1));

    /// <summary>Starts and ends softly.</summary>
    public static readonly Curve Smooth = new(new CurveKey(0, 0, 0), new CurveKey(1, 1, 0));

    private readonly CurveKey[] _keys;

    public Curve(params CurveKey[] keys)
    {
        if (keys.Length == 0)
            throw new ArgumentException("A curve needs a key", nameof(keys));

        _keys = keys;
    }

    public IReadOnlyList<CurveKey> Keys => _keys;

    public float Seconds => _keys[^1].Time;

    /// <summary>Straight lines from point to point.</summary>
    public static Curve Lines(params (float Time, float Value)[] points)
    {
        var keys = new CurveKey[points.Length];
        for (int i = 0; i < points.Length; i++)
        {
            float before = i == 0 ? 0 : Slope(points[i - 1], points[i]);
            float after = i == points.Length - 1 ? 0 : Slope(points[i], points[i + 1]);
            keys[i] = new CurveKey(points[i].Time, points[i].Value, before, after);
        }

        return new Curve(keys);
    }

    /// <summary>The value at a time; before the first and after the last key it stays.</summary>
    public float At(float time)
    {
        if (time <= _keys[0].Time)
            return _keys[0].Value;

        for (int i = 1; i < _keys.Length; i++)
        {
            if (time < _keys[i].Time)
                return Between(_keys[i - 1], _keys[i], time);
        }

        return _keys[^1].Value;
    }

    private static float Slope((float Time, float Value) from, (float Time, float Value) to) =>
        (to.Value - from.Value) / MathF.Max(to.Time - from.Time, 1e-6f);

    private static float Between(CurveKey from, CurveKey to, float time)
    {
        float span = to.Time - from.Time;
        float t = (time - from.Time) / span;
        float square = t * t;
        float cube = square * t;
        return (((2 * cube) - (3 * square) + 1) * from.Value)
            + ((cube - (2 * square) + t) * span * from.SlopeOut)
            + (((3 * square) - (2 * cube)) * to.Value)
            + ((cube - square) * span * to.SlopeIn);
    }
}
