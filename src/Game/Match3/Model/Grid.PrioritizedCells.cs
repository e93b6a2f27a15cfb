namespace Tilewind.Match3.Model;

public sealed partial class Grid
{
    /// <summary>The cells that meet a condition, in random order.</summary>
    public List<Cell> GetPrioritizedMatchingCells(Func<Cell, bool> predicate)
    {
        List<Cell> cells = [];
        foreach (Cell cell in Cells)
        {
            if (predicate(cell))
                cells.Add(cell);
        }

        cells.DeterministicShuffle();
        return cells;
    }
}
