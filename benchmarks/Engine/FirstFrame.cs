/*
 * Starts the program as a separate process that is told to run one frame, and takes the time until
 * it has exited, so its shutdown counts too. The fastest run is the result, and a run that hangs
 * or fails ends the benchmark with an exception.
 */
using System.Diagnostics;

namespace Tilewind.Benchmarks.Engine;

/// <summary>Measures the time from the program's start to its first frame, without a display.</summary>
public sealed class FirstFrame : IBenchmark
{
    private const int RunCount = 5;
    private static readonly TimeSpan s_longestRun = TimeSpan.FromMinutes(1);

    public string Name => "first-frame-ms";

    public double Measure(bool isShort)
    {
        // The player's own save stays out of it.
        string data = Directory.CreateTempSubdirectory("first-frame-").FullName;
        try
        {
            // The runs share one data folder, so a later run finds whatever an earlier one left
            // there.
            return Enumerable.Range(0, isShort ? 1 : RunCount).Min(_ => RunProgram(data));
        }
        finally
        {
            Directory.Delete(data, recursive: true);
        }
    }

    private static double RunProgram(string dataFolder)
    {
        // The current process may be the benchmarks' own executable, which can't host another
        // assembly; then dotnet is looked up by name. Without the shell, the environment can be
        // changed below.
        var start = new ProcessStartInfo(Environment.ProcessPath ?? "dotnet") { UseShellExecute = false };
        if (Path.GetFileNameWithoutExtension(start.FileName) != "dotnet")
            start.FileName = "dotnet";

        start.ArgumentList.Add(Path.Combine(AppContext.BaseDirectory, "Tilewind.dll"));
        foreach (string argument in new[] { "--frames", "1", "--data", dataFolder })
            start.ArgumentList.Add(argument);

        start.Environment["SDL_VIDEODRIVER"] = "offscreen";
        start.Environment["ALSOFT_DRIVERS"] = "null";

        long began = Stopwatch.GetTimestamp();
        using Process program = Process.Start(start)!;
        if (!program.WaitForExit(s_longestRun))
        {
            // Child processes are killed too, so that none goes on using the data folder.
            program.Kill(entireProcessTree: true);
            throw new InvalidOperationException("The program does not end");
        }

        if (program.ExitCode != 0)
            throw new InvalidOperationException($"The program ended with {program.ExitCode}");

        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }
}
