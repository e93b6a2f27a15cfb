using Tilewind.Match3.Actions.Goals;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Settling;
using Tilewind.Meta.Races;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>Computes the hits of boosters, alone or combined, and of mechanics that act like them.</summary>
/// <remarks>Each effect records how it looks and gives back its hits, which the caller adds to its own.</remarks>
public static partial class SpecialTileSystem
{
    // The number of colours that a colour bomb takes, or of waves that two of them send out. An event can raise it.
    private static int GetColorBombStrength(SimulationInputParams inputParams) =>
        Math.Max(1, (int)MathF.Ceiling(inputParams.Settings.SuperDiscoBall));

    private static void ClearCell(
        Queue queue,
        SimulationInputParams inputParams,
        IRootSimulationHandler handler,
        Grid grid,
        GoalsSystem goalSystem,
        Cell? cell,
        int busyTime) => SpecialTileSystemLogic.ClearAndBusyCell(
            queue,
            inputParams,
            grid,
            goalSystem,
            cell,
            handler,
            hitWaitParams: null,
            busyTime,
            applyCellStateHit: false);

    /// <summary>Keeps all tiles where they are until the hits that are due at once have landed.</summary>
    private static void FreezeUntilHit(Queue queue, SettleTilesSystem settleTilesSystem)
    {
        int lockId = EffectIds.Next();
        settleTilesSystem.AddFreezeLock(lockId);
        queue.AddPreHitAction(0, new RemoveFreezeLockPreHitAction(lockId));
    }

    /// <summary>Creates a hit that chooses its target only when it lands.</summary>
    private static Hit<Cell> HitOnChosenTarget(
        Coords source,
        DamageSource damageSource,
        IBoostInfo boostInfo,
        HashSet<Tile>? immuneTiles = null,
        AdditionalEffect additionalEffect = AdditionalEffect.None,
        int busyWait = 1) => new(
            immuneTiles,
            target: null,
            busyWait,
            damageSource,
            additionalEffect,
            boostInfo,
            coords: source);

    /// <summary>Counts what a colour bomb destroys for a race that collects tiles.</summary>
    private static void CollectForRace(
        IRootSimulationHandler handler,
        GoalsSystem goalSystem,
        int count,
        float totalDuration,
        Coords colorBombCoords,
        Coords? otherCoords = null)
    {
        if (goalSystem.RaceEventMatch3Manager is not { } manager
            || !manager.IsAnyRaceEventOfType(RaceEventType.Collect, out _))
            return;

        count = Math.Max(1, count);
        handler.AddAction(new ActionSpawnDiscoRushCollect(colorBombCoords, totalDuration, count, otherCoords));
        manager.AddScore(count, append: false);
    }
}
