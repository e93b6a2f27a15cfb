using Tilewind.DevTools.Bots;
using Tilewind.DevTools.Interruptions;

namespace Tilewind.Benchmarks.WholeProgram;

/// <summary>What a player loses or is paid twice when errands are cut short, refused or left unanswered.</summary>
/// <remarks>Set the variable TILEWIND_ERRAND to run one errand.</remarks>
public sealed class InterruptedErrors : IBenchmark
{
    private const int MostOfEachKind = 4;

    public string Name => "interrupted-errors";

    public bool CountsFaults => true;

    public double Measure(bool isShort)
    {
        var findings = new BotFindings(Console.Out);
        var check = new InterruptionCheck(new Random(BotSeed.Value), isShort ? 3 : MostOfEachKind, findings);
        string? only = isShort ? Errands.Short : Environment.GetEnvironmentVariable("TILEWIND_ERRAND");
        foreach (Errand errand in Errands.All.Where(errand => only is null || errand.Name == only))
        {
            int before = findings.Count;
            check.Run(errand with { Start = errand.Start with { Seed = BotSeed.Value } });
            Console.WriteLine($"{errand.Name}: {findings.Count - before}");
        }

        return findings.Count;
    }
}
