using Tilewind.DevTools.Bots;

namespace Tilewind.Benchmarks.WholeProgram;

/// <summary>
/// The errors, stalls, wrong balances, floods of popups and outdated buttons in a new player's first 30 days, and in those of
/// players who have come further.
/// </summary>
public sealed class MonthErrors : IBenchmark
{
    private static readonly int[] s_levelsWonAtStart = [0, 45, 70];

    public string Name => "month-errors";

    public bool CountsFaults => true;

    public double Measure(bool isShort)
    {
        var findings = new BotFindings(Console.Out);
        foreach (int levelsWon in isShort ? [0] : s_levelsWonAtStart)
        {
            using var month = new MonthOfPlay(BotSeed.Value, findings, isShort ? TextWriter.Null : Console.Out, levelsWon);
            month.Play(days: isShort ? 2 : 30);
        }

        return findings.Count;
    }
}
