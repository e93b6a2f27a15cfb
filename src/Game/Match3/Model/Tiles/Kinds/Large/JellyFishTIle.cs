using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

/// <summary>A jellyfish takes only hits of its colour, and changes colour at every hit but the last.</summary>
public sealed class JellyFishTIle(TileSeed seed) : Tile(seed, TileSpeciality.JellyFish)
{
    public const int JellyFishMin = 1;
    public const int JellyFishMax = 8;

    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.JellyFish, GetParam(TileParamEnum.AdjacentHp)));

    public override bool CanBeDamagedBy(
        DamageSource damageSource,
        TileKinds damageTileKind,
        DamageSource totalAllowedDamageSource)
    {
        if (IsSameTileKindDamage(damageSource, totalAllowedDamageSource)
            && HasParam(TileParamEnum.JellyFishColor)
            && GetParam(TileParamEnum.JellyFishColor) != (int)damageTileKind)
            return false;

        return base.CanBeDamagedBy(damageSource, damageTileKind, totalAllowedDamageSource);
    }

    /// <summary>Takes two points while more than one is left: one with the new colour, one with the reaction.</summary>
    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        int hitsLeft = GetParam(TileParamEnum.AdjacentHp);
        if (hitsLeft > 1)
        {
            Change(
                simulationContext,
                hitContext.Coords,
                hitContext.Hit.GetHitParams(),
                [
                    (TileParamEnum.AdjacentHp, hitsLeft - 1),
                    (TileParamEnum.JellyFishColor, DrawNewColor(simulationContext.InputParams.UsedKinds)),
                ]);

            // The goal counts points, not hits.
            React(simulationContext, hitContext);
        }

        return TakeAdjacentHit(simulationContext, hitContext);
    }

    // In a level that has no other colour it keeps its own.
    private int DrawNewColor(List<TileKinds> usedKinds)
    {
        int current = GetParam(TileParamEnum.JellyFishColor);
        if (!HasOtherColor(usedKinds, current))
            return current;

        while (true)
        {
            int color = RandomSystem.Next(JellyFishMin, JellyFishMax);
            if (color != current && usedKinds.Contains((TileKinds)color))
                return color;
        }
    }

    private static bool HasOtherColor(List<TileKinds> usedKinds, int current)
    {
        foreach (TileKinds kind in usedKinds)
        {
            if ((int)kind is >= JellyFishMin and < JellyFishMax && (int)kind != current)
                return true;
        }

        return false;
    }
}
