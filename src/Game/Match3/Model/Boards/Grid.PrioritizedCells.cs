using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Model.Boards;

// Selects cells in the order of a targeting priority.
public sealed partial class Grid
{
    /// <summary>The cells that meet a condition, in random order, those that no move needs for its match first.</summary>
    public List<Cell> GetPrioritizedMatchingCells(Func<Cell, bool> predicate)
    {
        CoordsSet neededCoords = new();
        foreach (PossibleMove move in SearchMatchesSystem.SearchForAllPossibleMoves(this))
        {
            if (move.Matches is not null)
                neededCoords.UnionWith(move.GetAllInvolvedCoords());
        }

        List<Cell> freeCells = [];
        List<Cell> neededCells = [];
        foreach (Cell cell in Cells)
        {
            if (predicate(cell))
                (neededCoords.Contains(cell.Coords) ? neededCells : freeCells).Add(cell);
        }

        freeCells.DeterministicShuffle();
        neededCells.DeterministicShuffle();
        freeCells.AddRange(neededCells);
        return freeCells;
    }
}
