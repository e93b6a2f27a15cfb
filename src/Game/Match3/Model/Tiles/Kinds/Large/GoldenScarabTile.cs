using Tilewind.Match3.Actions.Goals;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

/// <summary>
/// A scarab block. One that holds a scarab releases it with its last hit; when all are found, the empty ones go too.
/// </summary>
public sealed class GoldenScarabTile(TileSeed seed) : Tile(seed, TileSpeciality.GoldenScarab)
{
    /// <summary>Whether the player sees that it holds nothing: a stone is open once a single hit is left.</summary>
    public bool IsVisiblyEmpty => GetParam(TileParamEnum.AdjacentHp) <= 1 && GetParam(TileParamEnum.GoldenScarabCount) < 1;

    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.GoldenScarab, GetParam(TileParamEnum.AdjacentHp)));

    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        int hitsLeft = GetParam(TileParamEnum.AdjacentHp);
        if (hitsLeft < 1)
            return false;

        if (!HasParam(TileParamEnum.GoldenScarabCount))
            return TakeAdjacentHit(simulationContext, hitContext);

        if (hitsLeft > 1)
            return CountDownAdjacentHits(simulationContext, hitContext);

        if (GetParam(TileParamEnum.GoldenScarabCount) != 1)
            return TakeAdjacentHit(simulationContext, hitContext);

        GiveUpScarab(simulationContext, hitContext);
        return true;
    }

    private void GiveUpScarab(SimulationContext simulationContext, HitContext hitContext)
    {
        SetParam(TileParamEnum.AdjacentHp, 0);
        SetParam(TileParamEnum.GoldenScarabCount, 0);
        simulationContext.GoalSystem.TryReduceGoalIfNeeded(GoalType.GoldenScarab);
        simulationContext.Handler.AddAction(new ActionCollectGoal(
            new GoalTypeTagPair(GoalType.GoldenScarab),
            hitContext.Cell.Coords,
            Id,
            hitContext.Skin,
            hitContext.CoordsOffset,
            hitContext.HitWaitParams,
            TileKinds.None));
        Report(
            simulationContext,
            hitContext.Coords,
            hitContext.HitWaitParams,
            [(TileParamEnum.AdjacentHp, 0), (TileParamEnum.GoldenScarabCount, 0)]);
        simulationContext.ReactionHandler.RemoveAllScarabs(simulationContext);
    }
}
