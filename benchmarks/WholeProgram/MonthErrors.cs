using Tilewind.DevTools.Bots;

namespace Tilewind.Benchmarks.WholeProgram;

/// <summary>
/// The errors, stalls, wrong balances, floods of popups and outdated buttons in a new player's first 30 days, and in those of
/// players who have come further.
/// </summary>
/// <remarks>Set the variable TILEWIND_LEVELS_WON to play only the month of the player who has won that many levels.</remarks>
public sealed class MonthErrors : IBenchmark
{
    private static readonly int[] s_levelsWonAtStart = [0, 45, 70];

    public string Name => "month-errors";

    public bool CountsFaults => true;

    public double Measure(bool isShort)
    {
        var findings = new BotFindings(Console.Out);
        int[] starts = int.TryParse(Environment.GetEnvironmentVariable("TILEWIND_LEVELS_WON"), out int only) ? [only]
            : isShort ? [0]
            : s_levelsWonAtStart;
        foreach (int levelsWon in starts)
        {
            using var month = new MonthOfPlay(BotSeed.Value, findings, isShort ? TextWriter.Null : Console.Out, levelsWon);
            month.Play(days: isShort ? 2 : 30);
        }

        return findings.Count;
    }
}
