using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

/// <summary>A skunk sprays at every hit and is never removed.</summary>
public sealed class SkunkTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.Skunk)
{
    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        simulationContext.CellsToDamageQueue.Append(SpecialTileSystem.RemoveWithSkunkHit(simulationContext, this, hitContext));
        return true;
    }
}
