using Engine.Loop;

namespace Engine.Values;

/// <summary>The source of every random generator's seed. Fixing it makes a whole run of the game repeatable.</summary>
public static class RandomSeeds
{
    private static readonly ProcessValue<Random> s_source = ProcessValue<Random>.MadeBy(static () => new Random());

    public static void Fix(int seed) => s_source.Value = new Random(seed);

    /// <summary>Returns a seed from 0 to just below <paramref name="below"/>. Safe on any thread.</summary>
    public static int Next(int below = int.MaxValue)
    {
        Random source = s_source.Value;
        lock (source)
            return source.Next(below);
    }
}
