/*
 * Finds the benchmarks by reflection, runs those that were named, one after the other, and prints
 * a line for each; the exit code is 0, or 1 if the names don't fit.
 */
using System.Globalization;

namespace Tilewind.Benchmarks;

/// <summary>Runs the benchmark that is named on the command line, or all.</summary>
public static class BenchmarkRunner
{
    /// <summary>
    /// Each benchmark needs a public constructor without parameters, or this initializer throws.
    /// </summary>
    public static IReadOnlyList<IBenchmark> All { get; } =
    [
        .. typeof(IBenchmark).Assembly.GetTypes()
            .Where(type => type.IsClass && !type.IsAbstract && type.IsAssignableTo(typeof(IBenchmark)))
            .Select(type => (IBenchmark)Activator.CreateInstance(type)!)
            .OrderBy(benchmark => benchmark.Name, StringComparer.Ordinal),
    ];

    public static int Run(string[] names)
    {
        IBenchmark[] chosen = [.. All.Where(benchmark => names.Length == 0 || names.Contains(benchmark.Name))];
        // Fewer matches than names means that some name matched nothing, and then none of the
        // benchmarks runs.
        if (chosen.Length < names.Length || chosen.Length == 0)
        {
            Console.Error.WriteLine($"Known names: {string.Join(", ", All.Select(benchmark => benchmark.Name))}");
            return 1;
        }

        foreach (IBenchmark benchmark in chosen)
        {
            string number = benchmark.Measure(isShort: false).ToString("0.###", CultureInfo.InvariantCulture);
            Console.WriteLine($"{benchmark.Name}: {number}");
        }

        return 0;
    }
}
