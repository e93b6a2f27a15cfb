using System.Diagnostics;

namespace Tilewind.Benchmarks.Engine;

/// <summary>From the start of the program to its first picture, without a display.</summary>
public sealed class FirstFrame : IBenchmark
{
    private const int RunCount = 5;

    public string Name => "first-frame-ms";

    public double Measure(bool isShort)
    {
        double fastest = double.MaxValue;
        for (int run = 0; run < (isShort ? 1 : RunCount); run++)
            fastest = Math.Min(fastest, RunProgram());

        return fastest;
    }

    private static double RunProgram()
    {
        var start = new ProcessStartInfo(Environment.ProcessPath ?? "dotnet") { UseShellExecute = false };
        if (Path.GetFileNameWithoutExtension(start.FileName) != "dotnet")
            start.FileName = "dotnet";

        start.ArgumentList.Add(Path.Combine(AppContext.BaseDirectory, "Tilewind.dll"));
        start.ArgumentList.Add("--frames");
        start.ArgumentList.Add("1");
        start.Environment["SDL_VIDEODRIVER"] = "offscreen";
        start.Environment["ALSOFT_DRIVERS"] = "null";

        long began = Stopwatch.GetTimestamp();
        using Process program = Process.Start(start)!;
        program.WaitForExit();
        if (program.ExitCode != 0)
            throw new InvalidOperationException($"The program ended with {program.ExitCode}");

        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }
}
