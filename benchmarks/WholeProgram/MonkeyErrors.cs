using Tilewind.DevTools.Bots;

namespace Tilewind.Benchmarks.WholeProgram;

/// <summary>The errors, and the screens that can't be left, that 200,000 frames of random input run into.</summary>
public sealed class MonkeyErrors : IBenchmark
{
    public string Name => "monkey-errors";

    public bool CountsFaults => true;

    public double Measure(bool isShort)
    {
        var findings = new BotFindings(Console.Out);
        Monkey.Play(frames: isShort ? 2_000 : 200_000, BotSeed.Value, findings);
        return findings.Count;
    }
}
