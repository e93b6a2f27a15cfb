using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Placement;

/// <summary>Finds places for boosters that the player gets without a tap.</summary>
public interface IAutoBoostInputFactory
{
    /// <summary>Returns one input for each booster that finds a place. Each is computed lazily.</summary>
    /// <param name="shouldCheckNeighbourCellsForBoosters">Whether cells that no move needs are preferred.</param>
    /// <param name="ordered">Whether the boosters take the best places in turn instead of any.</param>
    IEnumerable<AutoBoostPlayerInput> GetInputForAutoBoost(
        IEnumerable<AutoBoostInstance> boostItems,
        Grid grid,
        bool shouldCheckNeighbourCellsForBoosters,
        bool ordered);
}
