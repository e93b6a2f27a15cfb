/*
 * Precomputes a row of offsets and the share of time at which each is reached; At then blends
 * between neighbours. Random and Punch fill the offsets between the first and the last, which stay
 * zero, so a swing starts and ends at rest. The arrays don't change after construction, so At can
 * be asked for shares in any order.
 */
using System.Numerics;
using Engine.Values;

namespace Engine.Motion;

/// <summary>The offsets of a shake over its time; it begins and ends at zero.</summary>
internal sealed class ShakeTrack
{
    private readonly Vector3[] _offsets;
    private readonly float[] _shares;

    private ShakeTrack(Vector3[] offsets, float[] shares)
    {
        _offsets = offsets;
        _shares = shares;
    }

    /// <summary>Swings to alternating sides, turned by up to the given degrees of chance.</summary>
    public static ShakeTrack Random(Shake shake, double seconds)
    {
        int count = Count(shake.Vibrato, seconds);
        var offsets = new Vector3[count + 1];
        float angle = ShowRandom.Between(0f, 360f);
        // With strength on X alone, the cosine would make some swings tiny. Such a shake flips
        // between -1 and 1 instead, and the random angle has no effect.
        bool flat = shake.Strength.Y == 0 && shake.Strength.Z == 0;
        for (int i = 1; i < count; i++)
        {
            angle += 180 + ShowRandom.Between(-shake.Randomness, shake.Randomness);
            // With a count of 5 the four swings have power 1, 0.75, 0.5 and 0.25.
            float power = shake.FadeOut ? 1 - ((i - 1) / (float)(count - 1)) : 1;
            (float sine, float cosine) = MathF.SinCos(angle * MathF.PI / 180);
            Vector3 side = flat ? new Vector3(i % 2 == 0 ? 1 : -1, 0, 0) : new Vector3(cosine, sine, cosine);
            Vector3 offset = side * shake.Strength * power;
            offsets[i] = shake.Snap ? new Vector3(MathF.Round(offset.X), MathF.Round(offset.Y), MathF.Round(offset.Z)) : offset;
        }

        return new ShakeTrack(offsets, Spread(count, slowing: false));
    }

    /// <summary>A push in one direction that swings out.</summary>
    public static ShakeTrack Punch(Vector3 push, double seconds, int vibrato, float elasticity)
    {
        int count = Count(vibrato, seconds);
        var offsets = new Vector3[count + 1];
        for (int i = 1; i < count; i++)
        {
            float power = 1 - ((i - 1) / (float)(count - 1));
            // Odd swings follow the push, even ones go against it. With a count of 5 and
            // elasticity 0.5 the factors are 1, -0.375, 0.5 and -0.125.
            offsets[i] = push * (i % 2 == 1 ? power : -power * Math.Clamp(elasticity, 0, 1));
        }

        return new ShakeTrack(offsets, Spread(count, slowing: true));
    }

    public Vector3 At(float share)
    {
        for (int i = 1; i < _shares.Length; i++)
        {
            if (share >= _shares[i])
                continue;

            float t = (share - _shares[i - 1]) / (_shares[i] - _shares[i - 1]);
            return Vector3.Lerp(_offsets[i - 1], _offsets[i], Easing.At(Ease.OutQuad, t));
        }

        return _offsets[^1];
    }

    /// <summary>
    /// At least 2, so that there is one swing between the zero ends and count - 1 is never a zero
    /// divisor.
    /// </summary>
    private static int Count(int vibrato, double seconds) => Math.Max(2, (int)(vibrato * seconds));

    /// <summary>Returns the share of the duration at which each offset is reached. A punch swings more and more slowly.</summary>
    private static float[] Spread(int count, bool slowing)
    {
        var shares = new float[count + 1];
        float sum = 0;
        for (int i = 1; i <= count; i++)
        {
            sum += slowing ? i : 1;
            shares[i] = sum;
        }

        // Dividing by the sum makes the last share exactly 1. A slowing track with a count of 4
        // has 0.1, 0.3, 0.6 and 1.
        for (int i = 1; i <= count; i++)
            shares[i] /= sum;

        return shares;
    }
}
