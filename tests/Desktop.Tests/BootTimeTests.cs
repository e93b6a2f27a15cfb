using System.Diagnostics;
using Engine.Desktop.Host;

namespace Tilewind.Desktop.Tests;

public class BootTimeTests
{
    [Fact]
    public void Is_ahead_of_the_stopwatch_by_the_time_asleep()
    {
        Func<long> read = BootTime.FindReader()!;

        long stopwatch = Stopwatch.GetTimestamp();
        long first = read();

        Assert.InRange(first, stopwatch, read());
    }
}
