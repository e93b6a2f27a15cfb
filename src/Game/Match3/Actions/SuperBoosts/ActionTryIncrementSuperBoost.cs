/*
 * Adds progress to the super boost for one or two fired boosters, which the constructor records by
 * tile id, kind and coordinates. InitialExecution does so during playback, after it has ruled out
 * unsuitable damage and boosters that the super boost made itself. VirtualApplyToSuperBoost
 * charges a given system directly, with a simpler check and no grid. Both end in AddProgress.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.SuperBoosts;

/// <summary>Fills the super boost by a booster that was fired, or by two that were combined.</summary>
public sealed class ActionTryIncrementSuperBoost : Match3ActionBase, ISuperBoostChargeAction
{
    private readonly SuperBoostProgress _first;
    private readonly SuperBoostProgress _second;
    private readonly HitWaitParams? _hitWaitParams;

    /// <summary>
    /// Either cell may be null or empty; its record then has id -1 and the coordinates OutOfGrid.
    /// </summary>
    public ActionTryIncrementSuperBoost(Cell? firstCell, Cell? secondCell, HitWaitParams? hitWaitParams)
    {
        _first = new SuperBoostProgress(firstCell);
        _second = new SuperBoostProgress(secondCell);
        _hitWaitParams = hitWaitParams;
        AffectedCoords.Add(_first.Coords);
        AffectedCoords.Add(_second.Coords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        ReleaseAllCoords();
        // Without hit parameters there is no damage source to test, and the charge goes ahead.
        if (_hitWaitParams is not null && !_hitWaitParams.DamageSource.IsAnyOf(DamageSource.AddsToSuperBoost))
            return;

        // Boosters created by the super boost do not charge it again.
        Cell? firstCell = grid.FindCellByTileId(_first.TileId);
        Cell? secondCell = grid.FindCellByTileId(_second.TileId);
        // One such booster is enough to stop the charge for the pair. Both are then unregistered,
        // so their ids no longer count as made by the super boost.
        if (IsCreatedBySuperBoost(firstCell, proxy) || IsCreatedBySuperBoost(secondCell, proxy))
        {
            UnregisterFromSuperBoost(firstCell, proxy);
            UnregisterFromSuperBoost(secondCell, proxy);
            return;
        }

        AddProgress(proxy.SuperBoostSystem, proxy.GameController.IsBonusTime || proxy.GameController.GameEnded);
    }

    public void VirtualApplyToSuperBoost(SuperBoostSystem superBoostSystem)
    {
        // Only damage that equals EndGame is refused here; missing hit parameters pass.
        if (_hitWaitParams is not { DamageSource: DamageSource.EndGame })
            AddProgress(superBoostSystem, isBonusTime: false);
    }

    private static bool IsCreatedBySuperBoost(Cell? cell, PlaySimulationActionProxy proxy) =>
        cell?.Tile is { } tile && proxy.SuperBoostSystem.IsTileCreatedBySuperBoost(tile.Id);

    private static void UnregisterFromSuperBoost(Cell? cell, PlaySimulationActionProxy proxy)
    {
        if (cell?.Tile is { } tile)
            proxy.SuperBoostSystem.UnRegisterSuperBoostTile(tile.Id);
    }

    private void AddProgress(SuperBoostSystem superBoostSystem, bool isBonusTime) => superBoostSystem.AddProgress(
        _first.TileSpeciality,
        _second.TileSpeciality,
        _first.Coords,
        _second.Coords,
        isBonusTime);
}
