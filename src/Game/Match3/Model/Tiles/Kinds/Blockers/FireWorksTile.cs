/*
 * Fireworks tile that counts down adjacent hits and launches its rockets on the last one.
 */
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class FireWorksTile(TileSeed seed) : Tile(seed, TileSpeciality.FireWorks)
{
    public override bool ShouldDelaySimulationOnReaction => true;

    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.FireWorks, GetParam(TileParamEnum.AdjacentHp)));

    /// <summary>The last hit sends up the rockets.</summary>
    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        // Read before the hit is counted, so 1 means that this hit is the last. Testing after the
        // count-down would miss that moment.
        if (GetParam(TileParamEnum.AdjacentHp) == 1)
        {
            // The cells the rockets strike are queued here, not damaged on the spot.
            simulationContext.CellsToDamageQueue.Append(
                SpecialTileSystem.RemoveWithFireWorks(simulationContext, hitContext.Cell, hitContext.HitWaitParams));
        }

        return CountDownAdjacentHits(simulationContext, hitContext);
    }
}
