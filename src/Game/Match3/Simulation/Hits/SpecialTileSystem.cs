using Tilewind.Match3.Actions.Goals;
using Tilewind.Match3.Model.Boards;
using Tilewind.Meta.Races;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>Computes the hits of boosters, alone or combined, and of mechanics that act like them.</summary>
/// <remarks>Each effect records how it looks and gives back its hits, which the caller adds to its own.</remarks>
public static partial class SpecialTileSystem
{
    // The number of colours that a colour bomb takes, or of waves that two of them send out. An event can raise it.
    private static int GetColorBombStrength(SimulationContext context) =>
        Math.Max(1, (int)MathF.Ceiling(context.InputParams.Settings.SuperDiscoBall));

    /// <summary>Keeps all tiles where they are until the hits that are due at once have landed.</summary>
    private static void FreezeUntilHit(SimulationContext context, Queue queue)
    {
        int lockId = EffectIds.Next();
        context.SettleTileSystem.AddFreezeLock(lockId);
        queue.AddPreHitAction(0, new RemoveFreezeLockPreHitAction(lockId));
    }

    /// <summary>Counts what a colour bomb destroys for a race that collects tiles.</summary>
    private static void CollectForRace(
        SimulationContext context,
        int count,
        float totalDuration,
        Coords colorBombCoords,
        Coords? otherCoords = null)
    {
        if (context.GoalSystem.RaceEventMatch3Manager is not { } manager
            || !manager.IsAnyRaceEventOfType(RaceEventType.Collect, out _))
            return;

        count = Math.Max(1, count);
        context.Handler.AddAction(new ActionSpawnDiscoRushCollect(colorBombCoords, totalDuration, count, otherCoords));
        manager.AddScore(count, append: false);
    }
}
