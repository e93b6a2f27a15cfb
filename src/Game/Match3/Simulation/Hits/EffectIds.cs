using System.Runtime.CompilerServices;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>Numbers the effects of boosters, by which the playback ties hits to what it shows.</summary>
/// <remarks>
/// All kinds share one row of numbers: a cell remembers the number of what emptied it, and spares it the same again.
/// </remarks>
internal static class EffectIds
{
    private static readonly ProcessValue<StrongBox<int>> s_next =
        ProcessValue<StrongBox<int>>.MadeBy(static () => new StrongBox<int>());

    public static int Next() => Interlocked.Increment(ref s_next.Value.Value) - 1;
}
