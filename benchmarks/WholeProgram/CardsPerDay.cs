using Tilewind.DevTools.Bots;

namespace Tilewind.Benchmarks.WholeProgram;

/// <summary>The cards that a new player earns a day, from the opening of the collection to the end of the first month.</summary>
public sealed class CardsPerDay : IBenchmark
{
    public string Name => "cards-per-day";

    public bool HasShortRun => false;

    public double Measure(bool isShort)
    {
        using var month = new MonthOfPlay(BotSeed.Value, new BotFindings(Console.Out), Console.Out);
        month.Play(days: 30);
        return month.Cards.CardsPerDay;
    }
}
