namespace Tilewind.Benchmarks.Match3;

/// <summary>Whether levels that were played to their end leave anything behind.</summary>
public sealed class ManyLevels : IBenchmark
{
    public string Name => "many-levels-growth-percent";

    public double Measure(bool isShort) => MemoryGrowth.Measure(Name, isShort, isEndless: false);
}
