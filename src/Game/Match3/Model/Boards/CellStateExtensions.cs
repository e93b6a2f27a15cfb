/*
 * Turns the layer flags of a cell into removal effects. Each flag is tested on its own, so a
 * combined state yields several effects in a fixed order, and None yields nothing.
 */
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Match3.Model.Boards;

public static class CellStateExtensions
{
    /// <summary>Returns the effects for removing a cell's layers.</summary>
    public static IEnumerable<FxType> ToFxTypes(this CellState state)
    {
        if ((state & CellState.BackOne) != 0)
            yield return FxType.BackgroundRemove;

        if ((state & CellState.BackDouble) != 0)
        {
            // BackDouble alone gives two effects, BackgroundRemove first.
            yield return FxType.BackgroundRemove;
            yield return FxType.BackgroundDoubleRemove;
        }

        if ((state & CellState.Petal) != 0)
            yield return FxType.PetalRemove;

        if ((state & CellState.Ivy) != 0)
            yield return FxType.IvyDestroy;

        if ((state & CellState.Tnt) != 0)
            yield return FxType.TntDestroy;
    }
}
