using Tilewind.DevTools.Tours;

namespace Tilewind.Benchmarks.WholeProgram;

/// <summary>The texts that are missing or don't fit in some language, and the screens that the tour does not reach.</summary>
public sealed class LayoutErrors : IBenchmark
{
    public string Name => "layout-errors";

    public bool CountsFaults => true;

    public double Measure(bool isShort)
    {
        var tour = new Tour(folder: null, Console.Out);
        return isShort ? tour.Walk(Tour.Legs.Where(static leg => !leg.Start.PlaysTutorials)) : tour.WalkAll();
    }
}
