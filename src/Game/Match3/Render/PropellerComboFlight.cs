using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render;

/// <summary>A propeller that carries another booster to a target.</summary>
/// <param name="Propeller">The cell of the propeller after the swap.</param>
/// <param name="Other">The cell of the other booster after the swap.</param>
/// <param name="Target">The cell that both hit.</param>
/// <param name="TargetTileId">The tile to wait for at the target; 0 for none.</param>
/// <param name="Determiner">Keeps the way over the board.</param>
public sealed record PropellerComboFlight(
    Coords Propeller,
    Coords Other,
    Coords Target,
    int TargetTileId,
    TrajectoryMultiplierDeterminer Determiner);
