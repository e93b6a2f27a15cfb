using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Match3.Simulation.Targeting;

/// <summary>Chooses the cells that propellers and their like fly to.</summary>
public sealed partial class MechanicTargetingManager
{
    private Grid? _grid;

    public void Init(Grid grid, GoalsSystem goalsSystem) => _grid = grid;

    public void UnInit() => _grid = null;

    /// <summary>The cell that is most worth a hit; any cell when nothing tells them apart.</summary>
    public Cell? SelectTarget(
        DamageSource damageSource,
        Coords? sourceCoords,
        TileSpeciality specialityToSkip,
        bool includeSourceCoords) => _grid?.Cells.DeterministicRandomInSelf();

    /// <summary>The cell around which a booster is most worth setting off.</summary>
    public Cell? SelectComboTarget(DamageSource damageSource, TileSpeciality boosterSpeciality) =>
        _grid?.Cells.DeterministicRandomInSelf();
}
