using Tilewind.DevTools.Bots;

namespace Tilewind.Benchmarks.WholeProgram;

/// <summary>
/// The errors, and the screens that can't be left, that 200,000 frames of random input and short sequences of mishaps run into.
/// </summary>
/// <remarks>
/// Set the variable TILEWIND_SEQUENCES to run only that many sequences. The seed of each follows that of the one before, so that
/// <see cref="BotSeed"/> repeats any of them.
/// </remarks>
public sealed class MonkeyErrors : IBenchmark
{
    private const int Sequences = 200;
    private const int SequencesOfShortRun = 2;

    public string Name => "monkey-errors";

    public bool CountsFaults => true;

    public double Measure(bool isShort)
    {
        var findings = new BotFindings(Console.Out);
        bool isOnlySequences = int.TryParse(Environment.GetEnvironmentVariable("TILEWIND_SEQUENCES"), out int wanted);
        if (!isOnlySequences)
            Monkey.Play(frames: isShort ? 2_000 : 200_000, BotSeed.Value, findings);

        int sequences = isOnlySequences ? wanted : isShort ? SequencesOfShortRun : Sequences;
        return findings.Count
            + Enumerable.Range(BotSeed.Value, sequences).Count(static seed => !MishapSequence.Play(seed, Console.Out));
    }
}
