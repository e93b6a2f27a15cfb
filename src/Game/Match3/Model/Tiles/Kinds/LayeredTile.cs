using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds;

/// <summary>A tile that loses one layer a hit.</summary>
public abstract class LayeredTile(TileSeed seed, TileSpeciality speciality) : Tile(seed, speciality)
{
    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext) =>
        CountDownAdjacentHits(simulationContext, hitContext);
}
