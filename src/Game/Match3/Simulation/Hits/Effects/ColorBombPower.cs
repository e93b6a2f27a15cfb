using Tilewind.Match3.Actions.Goals;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.Races;

namespace Tilewind.Match3.Simulation.Hits.Effects;

/// <summary>What the effects of colour bombs have in common.</summary>
internal static class ColorBombPower
{
    /// <summary>Returns the number of colours that one colour bomb takes, or of waves that two of them send out.</summary>
    /// <remarks>An event can raise it.</remarks>
    public static int GetColorBombStrength(SimulationContext context) =>
        Math.Max(1, (int)MathF.Ceiling(context.InputParams.Settings.SuperDiscoBall));

    /// <summary>Keeps all tiles where they are until the hits that are due at once have landed.</summary>
    public static void FreezeUntilHit(SimulationContext context, Queue queue)
    {
        int lockId = EffectIds.Next();
        context.SettleTileSystem.AddFreezeLock(lockId);
        queue.AddPreHitAction(0, new RemoveFreezeLockPreHitAction(lockId));
    }

    /// <summary>Counts what a colour bomb destroys for a race that collects tiles.</summary>
    public static void CollectForRace(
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

    /// <summary>Leaves only the colours that the bomb takes.</summary>
    public static void TrimToStrength(SimulationContext context, List<TileKinds> kinds)
    {
        int count = GetColorBombStrength(context);
        if (kinds.Count > count)
            kinds.RemoveRange(count, kinds.Count - count);
    }

    public static TileKinds ChooseKind(SimulationContext context, List<TileKinds> kinds) =>
        kinds.Count > 0 && kinds[0] != TileKinds.None ? kinds[0] : context.InputParams.UsedKinds.DeterministicRandomInSelf();

    /// <summary>Returns the bolt's duration, which grows with every further colour.</summary>
    public static float GetBoltDuration(
        M3Settings settings,
        BoltBoosterComboAnimSettings timing,
        List<TileKinds> kinds) =>
        timing.MinDuration + (settings.RegularTilesStageDelayWhileUsingSuperDiscoBall * (kinds.Count - 1));

    public static Hit<Cell> HitWithBolt(Cell cell, BoltInfo info, TileKinds sourceKind) =>
        new(cell, DamageSource.RemoveColorTiles)
        {
            HitSourceUid = info.BoltId,
            BoostInfo = info,
            SourceKind = sourceKind,
        };
}
