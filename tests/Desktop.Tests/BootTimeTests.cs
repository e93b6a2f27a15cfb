/*
 * Checks that the boot time reader counts in the same units and at the same speed as Stopwatch.
 * Where no reader is found, the test passes without checking anything.
 */
using System.Diagnostics;
using Engine.Desktop.Host;

namespace Tilewind.Desktop.Tests;

public class BootTimeTests
{
    [Fact]
    public void Runs_at_the_pace_of_the_stopwatch()
    {
        if (BootTime.FindReader() is not { } read)
            return;

        long beforeStart = Stopwatch.GetTimestamp();
        long start = read();
        long afterStart = Stopwatch.GetTimestamp();
        Thread.Sleep(5);
        long beforeEnd = Stopwatch.GetTimestamp();
        long end = read();
        long afterEnd = Stopwatch.GetTimestamp();

        // Each reading lies between two stopwatch readings, which bound the true span. With
        // readings at 100 and 110, then 200 and 215, the difference must be from 90 to 115.
        Assert.InRange(end - start, beforeEnd - afterStart, afterEnd - beforeStart);
    }
}
