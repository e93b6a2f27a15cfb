using Tilewind.DevTools.Bots;

namespace Tilewind.Benchmarks.WholeProgram;

/// <summary>The errors, stalls, wrong balances and floods of popups in a new player's first 30 days.</summary>
public sealed class MonthErrors : IBenchmark
{
    public string Name => "month-errors";

    public bool CountsFaults => true;

    public double Measure(bool isShort)
    {
        var findings = new BotFindings(Console.Out);
        using var month = new MonthOfPlay(BotSeed.Value, findings, isShort ? TextWriter.Null : Console.Out);
        month.Play(days: isShort ? 2 : 30);
        return findings.Count;
    }
}
