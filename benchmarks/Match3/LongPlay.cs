namespace Tilewind.Benchmarks.Match3;

/// <summary>Whether pools and memory stop growing on a board that is played for hours.</summary>
public sealed class LongPlay : IBenchmark
{
    public string Name => "long-play-growth-percent";

    public double Measure(bool isShort) => MemoryGrowth.Measure(Name, isShort, isEndless: true);
}
