using Tilewind.Core.Containers;

namespace Tilewind.Benchmarks.Core;

/// <summary>Adds one action to a map of a long move, in which the turns come in order.</summary>
public sealed class TurnMapAdd : IBenchmark
{
    private const int TurnCount = 60;
    private const int ActionsPerTurn = 10;

    public string Name => "turn-map-add-ns";

    public double Measure(bool isShort) =>
        Fastest.Microseconds(FillMap, isShort) * 1000 / (TurnCount * ActionsPerTurn);

    private static void FillMap()
    {
        SortedNumberedMultiMap<object> map = new();
        for (int i = 0; i < TurnCount * ActionsPerTurn; i++)
            map.Add(i / ActionsPerTurn, map);
    }
}
