using Tilewind.Core.Randoms;

namespace Tilewind.Benchmarks.Core;

/// <summary>Draws one number in a range, as every choice of the simulation does.</summary>
public sealed class RandomDraw : IBenchmark
{
    private const int DrawCount = 100_000;

    public string Name => "random-draw-ns";

    public double Measure(bool isShort)
    {
        XorShiftRandom random = new(1);
        return Fastest.Microseconds(() => Draw(random), isShort) * 1000 / DrawCount;
    }

    private static void Draw(XorShiftRandom random)
    {
        for (int i = 0; i < DrawCount; i++)
            random.Next(0, 9);
    }
}
