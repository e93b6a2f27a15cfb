using System.Diagnostics;

namespace Tilewind.Benchmarks;

/// <summary>The time of the fastest of many runs, which other work on the machine disturbs least.</summary>
public static class Fastest
{
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(2);

    public static double Microseconds(Action run, bool isShort)
    {
        long start = Stopwatch.GetTimestamp();
        TimeSpan fastest = TimeSpan.MaxValue;
        do
        {
            long runStart = Stopwatch.GetTimestamp();
            run();
            TimeSpan time = Stopwatch.GetElapsedTime(runStart);
            fastest = time < fastest ? time : fastest;
        }
        while (!isShort && Stopwatch.GetElapsedTime(start) < s_patience);

        return fastest.TotalMicroseconds;
    }
}
