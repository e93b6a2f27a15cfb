/*
 * Publishes the game for Windows, lets it walk its own tour and returns how many legs failed.
 * Measure gets the published folder, Walk runs the program and returns its whole standard output,
 * and the count is read from the summary in that text. On a system other than Windows, Walk starts
 * the program in Wine on a virtual screen.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Tilewind.Benchmarks.WholeProgram;

/// <summary>The legs of the tour that fail in the build for Windows.</summary>
/// <remarks>Elsewhere it runs under Wine, and needs Debian's packages wine64, xvfb and xauth.</remarks>
public sealed partial class WindowsErrors : IBenchmark
{
    private const string Wine = "/usr/lib/wine/wine64";

    private static readonly TimeSpan s_longestTour = TimeSpan.FromMinutes(60);

    public string Name => "windows-errors";

    public bool HasShortRun => false;

    public bool CountsFaults => true;

    [GeneratedRegex(@"(\d+) failed legs")]
    private static partial Regex FailedLegs { get; }

    public double Measure(bool isShort)
    {
        string folder = MeasuredProgram.Publish("windows-tour", "-r", "win-x64");
        string output = Walk(Path.Combine(folder, "Tilewind.exe"), Path.Combine(folder, "..", "windows-pictures"));
        Console.Write(output);
        Match summary = FailedLegs.Match(output);
        // A tour that ends before its summary must not pass for one without failures, so a missing
        // summary throws. "3 failed legs" gives 3.
        return summary.Success
            ? int.Parse(summary.Groups[1].ValueSpan)
            : throw new InvalidOperationException("The tour did not reach its end");
    }

    private static string Walk(string program, string pictures)
    {
        string prefix = Directory.CreateTempSubdirectory("tilewind-wine-").FullName;
        ProcessStartInfo start = OperatingSystem.IsWindows()
            ? new(program)
            : new("xvfb-run", ["--auto-servernum", "--server-args=-screen 0 1280x1440x24", Wine, program]);
        start.ArgumentList.Add("--tour");
        start.ArgumentList.Add(pictures);
        start.RedirectStandardOutput = true;
        start.Environment["WINEPREFIX"] = prefix;
        start.Environment["WINEDEBUG"] = "-all";
        start.Environment["ALSOFT_DRIVERS"] = "null";
        try
        {
            using Process tour = Process.Start(start)!;
            // Reading starts before the wait, since a full pipe would block the tour until the
            // time limit.
            Task<string> output = tour.StandardOutput.ReadToEndAsync();
            // Outside Windows the process started here is xvfb-run, with Wine and the game below
            // it, so the whole tree has to end.
            if (!tour.WaitForExit(s_longestTour))
                tour.Kill(entireProcessTree: true);

            return output.GetAwaiter().GetResult();
        }
        finally
        {
            Directory.Delete(prefix, recursive: true);
        }
    }
}
