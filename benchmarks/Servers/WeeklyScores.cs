/*
 * Picks 500 players from a population with a fixed seed and adds up their wins between two
 * moments. Both the picking and the sum are timed.
 */
using Tilewind.LocalServer.Players;

namespace Tilewind.Benchmarks.Servers;

/// <summary>A week's scores of 500 computer players.</summary>
public sealed class WeeklyScores : IBenchmark
{
    private const int PlayerCount = 500;
    private const double WeekStart = 1_800_000_000;
    /// <summary>
    /// Seven days of 86,400 seconds, so the week ends at 1,800,604,800.
    /// </summary>
    private const double WeekEnd = WeekStart + (7 * 86400);

    public string Name => "weekly-scores-ms";

    public double Measure(bool isShort)
    {
        var population = new Population(seed: 1);
        return Fastest.Microseconds(
            () => _ = population.Pick("week", PlayerCount).Sum(static player => player.Wins(WeekStart, WeekEnd)), isShort) / 1000;
    }
}
