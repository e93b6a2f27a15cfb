using Tilewind.Core.Randoms;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation;

/// <summary>The one random source of the simulation: the same seed and state repeat a move.</summary>
public static class RandomSystem
{
    private const int LargestDrawnSeed = 999999999;

    private static readonly ProcessValue<XorShiftRandom> s_random =
        ProcessValue<XorShiftRandom>.MadeBy(() => new XorShiftRandom());

    private static readonly ProcessValue<uint> s_seed = new(0);

    public static uint Seed => s_seed.Value;

    /// <summary>Restarts the generator; seed 0 picks a random seed.</summary>
    public static void Reset(uint seed)
    {
        if (seed == 0)
            seed = (uint)RandomSeeds.Next(LargestDrawnSeed);

        s_seed.Value = seed;
        s_random.Value = new XorShiftRandom((ulong)seed);
    }

    /// <summary>Returns a number from <paramref name="from"/> inclusive to <paramref name="to"/> exclusive.</summary>
    public static int Next(int from, int to) => s_random.Value.Next(from, to);

    public static int Next(int to) => Next(0, to);

    public static float Next(float to) => s_random.Value.NextSingle() * to;

    /// <summary>Returns a number from 0 to 1 inclusive, in steps of 0.01.</summary>
    public static float Next() => Next(0, 101) / 100f;

    public static float Range(float from, float to) => ((to - from) * s_random.Value.NextSingle()) + from;

    /// <summary>Returns a step of one cell. South and north take a second draw and are half as likely as west and east.</summary>
    public static Coords NextStep()
    {
        int x = Next(3) - 1;
        int y = x == 0 ? (2 * Next(2)) - 1 : 0;
        return new Coords(x, y);
    }

    public static NetRandomGenerationValues GetRandomGenerationValues() => s_random.Value.GetRandomGenerationValues();

    public static void SetRandomGenerationValues(NetRandomGenerationValues values) =>
        s_random.Value.SetRandomGenerationValues(values);

    public static string SeedToString() => $"Seed: {Seed}\nSeed values: {GetRandomGenerationValues()}";

    /// <summary>Swaps every item with any of the list, one draw each: the order of draws is part of a replay.</summary>
    public static void ShuffleRandomSystem<T>(this IList<T> list)
    {
        for (int i = 0; i < list.Count; i++)
        {
            int j = Next(list.Count);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }
}
