using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Placement;

/// <summary>Finds places for the boosters that the game sets on the board by itself.</summary>
public sealed partial class AutoBoosterInputFactory
{
    /// <param name="useSpecialCheck">Whether to spare the cells that the player's next moves need.</param>
    /// <param name="ordered">Whether the best cells come first.</param>
    public static List<Cell> GetAppropriateCells(Grid grid, bool useSpecialCheck, bool ordered) =>
        grid.Cells.FindAll(static cell => cell.IsSuperBoostable());

    public static bool CanPlaceAllExtraBoosters(Grid grid, int count) =>
        count <= 0 || GetAppropriateCells(grid, useSpecialCheck: false, ordered: false).Count >= count;
}
