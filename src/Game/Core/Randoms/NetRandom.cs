namespace Tilewind.Core.Randoms;

/// <summary>Integers and fractions derived from a source of 32 random bits.</summary>
/// <remarks>Recorded levels are played again from these draws, so no formula here may change.</remarks>
public abstract class NetRandom
{
    private const double RealUnit = 1.0 / (1u << 31);

    public abstract uint NextUInt32();

    public int NextInt32() => (int)(NextUInt32() & int.MaxValue);

    public int Next()
    {
        int drawn = NextInt32();
        return drawn == int.MaxValue ? NextInt32() : drawn;
    }

    /// <summary>An integer in [0, maxValue).</summary>
    public int Next(int maxValue) => (int)(NextDouble() * maxValue);

    /// <summary>An integer in [minValue, maxValue); takes one draw even when both are equal.</summary>
    public int Next(int minValue, int maxValue)
    {
        unchecked
        {
            int range = maxValue - minValue;
            return minValue + (int)(NextDouble() * range);
        }
    }

    public double NextDouble() => NextInt32() * RealUnit;

    public float NextSingle()
    {
        float drawn;

        // The largest doubles below 1 round up to 1 as a float.
        do
            drawn = (float)NextDouble();
        while (drawn == 1f);

        return drawn;
    }
}
