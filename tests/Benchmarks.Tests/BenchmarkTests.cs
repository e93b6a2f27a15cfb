namespace Tilewind.Benchmarks.Tests;

public sealed class BenchmarkTests
{
    public static TheoryData<string> Names =>
        [.. BenchmarkRunner.All.Where(benchmark => benchmark.HasShortRun).Select(benchmark => benchmark.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Benchmark_still_works(string name) =>
        Assert.True(BenchmarkRunner.All.Single(benchmark => benchmark.Name == name).Measure(isShort: true) > 0);
}
