namespace Tilewind.Benchmarks.Tests;

public sealed class BenchmarkTests
{
    public static TheoryData<string> Names =>
        [.. BenchmarkRunner.All.Where(benchmark => benchmark.HasShortRun).Select(benchmark => benchmark.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Benchmark_still_works(string name)
    {
        IBenchmark benchmark = BenchmarkRunner.All.Single(benchmark => benchmark.Name == name);

        double number = benchmark.Measure(isShort: true);

        Assert.True(benchmark.CountsFaults ? number == 0 : number > 0, $"{name} is {number}; run it to see why");
    }
}
