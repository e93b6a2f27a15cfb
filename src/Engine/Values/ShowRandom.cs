using System.Numerics;
using Engine.Loop;

namespace Engine.Values;

/// <summary>Random numbers for visuals and sound. The rules of the game never draw from them, so replays stay equal.</summary>
public static class ShowRandom
{
    private static readonly ProcessValue<Random> s_random = ProcessValue<Random>.MadeBy(static () => new Random(12345));

    /// <summary>The generator behind all draws. A caller that replaces it must restore the old one.</summary>
    internal static Random Source
    {
        get => s_random.Value;
        set => s_random.Value = value;
    }

    public static void Seed(int seed) => s_random.Value = new Random(seed);

    /// <summary>Returns a number from 0 to just below 1.</summary>
    public static float Next() => s_random.Value.NextSingle();

    public static float Between(float from, float to) => from + ((to - from) * Next());

    /// <summary>Returns a number from <paramref name="from"/> to just below <paramref name="below"/>.</summary>
    public static int Between(int from, int below) => from + (int)(Next() * (below - from));

    public static Vector2 Direction()
    {
        (float sine, float cosine) = MathF.SinCos(Next() * MathF.Tau);
        return new Vector2(cosine, sine);
    }
}
