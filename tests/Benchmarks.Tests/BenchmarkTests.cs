/*
 * Runs every benchmark that offers a short run once in that form, and holds the number it yields
 * against zero; the printed text is caught to be shown on failure.
 */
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

        (double number, string printed) = Measure(benchmark);

        // A count of faults has to be exactly 0, any other measure above 0.
        Assert.True(benchmark.CountsFaults ? number == 0 : number > 0, $"{name} is {number}:\n{printed}");
    }

    private static (double Number, string Printed) Measure(IBenchmark benchmark)
    {
        TextWriter console = Console.Out;
        var printed = new StringWriter();
        Console.SetOut(printed);
        try
        {
            // The tuple is evaluated from left to right, so the text is read after the run has
            // printed.
            return (benchmark.Measure(isShort: true), $"{printed}");
        }
        finally
        {
            Console.SetOut(console);
        }
    }
}
