using System.Diagnostics;
using System.Globalization;
using System.Reflection;

namespace Tilewind.Benchmarks.WholeProgram;

/// <summary>
/// Starts the program without a display, built as for players but with the developers' tools, and reads its figures.
/// </summary>
internal static class MeasuredProgram
{
    /// <summary>From here on teams are unlocked, and an event runs on every day of the week.</summary>
    private const string LevelsWonBeforeRound = "35";

    private static readonly TimeSpan s_longestRun = TimeSpan.FromMinutes(15);
    private static readonly Lazy<string> s_published = new(static () => Publish("measured"));
    private static readonly Lazy<Dictionary<string, double>> s_round =
        new(static () => Measure("round", isShort: false, launches: 1, "--levels-won", LevelsWonBeforeRound)[0]);

    /// <summary>The figures of one round through the game, which is played once for all benchmarks.</summary>
    public static IReadOnlyDictionary<string, double> Round => s_round.Value;

    /// <summary>Launches the program once to warm up and then for each measurement, always with the same data folder.</summary>
    /// <param name="what">The value of its switch <c>--measure</c>.</param>
    /// <param name="isShort">Takes the build beside the benchmarks instead of publishing one, and skips the first launch.</param>
    /// <param name="launches">How many launches are measured.</param>
    /// <param name="switches">Further switches for every launch.</param>
    public static List<Dictionary<string, double>> Measure(string what, bool isShort, int launches, params string[] switches)
    {
        string program = Path.Combine(isShort ? AppContext.BaseDirectory : s_published.Value, "Tilewind");
        string data = Directory.CreateTempSubdirectory("tilewind-measure-").FullName;
        try
        {
            if (!isShort)
                Launch("first-tap");

            return [.. Enumerable.Range(0, launches).Select(_ => ReadFigures(Launch(what)))];
        }
        finally
        {
            Directory.Delete(data, recursive: true);
        }

        string Launch(string measured) =>
            Run(program, ["--data", data, "--size", "540x960", "--seed", "1", "--measure", measured, .. switches]);
    }

    private static Dictionary<string, double> ReadFigures(string output) => output
        .Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
        .Select(static line => line.Split(": "))
        .Where(static parts => parts.Length == 2)
        .ToDictionary(static parts => parts[0], static parts => double.Parse(parts[1], CultureInfo.InvariantCulture));

    /// <summary>Publishes the program as for players, but with the developers' tools.</summary>
    /// <param name="name">The folder's name below <c>artifacts</c>.</param>
    /// <param name="switches">Further switches for the build.</param>
    /// <returns>The folder's path.</returns>
    public static string Publish(string name, params string[] switches)
    {
        string repository = typeof(MeasuredProgram).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
            .Single(static metadata => metadata.Key == "Repository").Value!;
        string folder = Path.Combine(repository, "artifacts", name);
        Run("dotnet", ["publish", Path.Combine(repository, "src", "Desktop"), "-p:WithDevTools=true", "-o", folder, .. switches]);
        return folder;
    }

    private static string Run(string program, params string[] arguments)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true };
        start.Environment["SDL_VIDEODRIVER"] = "offscreen";
        start.Environment["ALSOFT_DRIVERS"] = "null";
        start.Environment["MSBUILDDISABLENODEREUSE"] = "1";
        using Process process = Process.Start(start)!;
        Task<string> output = process.StandardOutput.ReadToEndAsync();
        if (!process.WaitForExit(s_longestRun))
        {
            process.Kill(entireProcessTree: true);
            throw new InvalidOperationException($"{program} does not end");
        }

        string text = output.GetAwaiter().GetResult();
        return process.ExitCode == 0 ? text : throw new InvalidOperationException(
            $"{program} ended with {process.ExitCode}: {text}");
    }
}
