using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

/// <summary>A skunk sprays at every hit and is never removed.</summary>
public sealed class SkunkTile(TileSeed seed) : Tile(seed, TileSpeciality.Skunk)
{
    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        simulationContext.CellsToDamageQueue.Append(SpecialTileSystem.RemoveWithSkunkHit(simulationContext, this, hitContext));
        return true;
    }
}
