using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Placement;

namespace Tilewind.Levels.Boosters;

/// <summary>Puts boosters on the board that the player did not make there.</summary>
public interface IExtraBoostersHelper
{
    /// <summary>Whether a board exists and no move is playing on it.</summary>
    bool CanPlaceBoosterToRandomCell { get; }

    /// <summary>Whether there is room for all the boosters and no tutorial that they would disturb.</summary>
    bool CanPlaceAllBoosters(IReadOnlyCollection<AutoBoostInstance> boosters);

    /// <summary>Places a booster at once and adds where it went to the list.</summary>
    void PlaceBoosterToRandomCell(AutoBoostInstance booster, int remainingMoves, List<AutoBoostInstance>? placed);

    /// <summary>A cell where the booster could be placed now, or null.</summary>
    Coords? GetCellPosForBooster(AutoBoostInstance booster, int remainingMoves);
}
