using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds;

/// <summary>A tile that loses one layer a hit.</summary>
public abstract class LayeredTile(
    int id,
    TileAsset asset,
    TileOrigin origin,
    TileKinds kind,
    List<TileParam>? parameters,
    TileSpeciality speciality)
    : Tile(id, asset, origin, kind, parameters, speciality)
{
    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext) =>
        CountDownAdjacentHits(simulationContext, hitContext);
}
