using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

/// <summary>
/// A tuk-tuk collects tiles of its colour and drives off the board once it has enough. Nothing else removes it.
/// </summary>
public sealed class TukTukTile(TileSeed seed) : Tile(seed, TileSpeciality.TukTuk)
{
    public override bool CheckApplicability(BoosterItem boosterItem, Cell cell, Grid grid) => IsUnderChainIceOrSand();

    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        if (GetParam(TileParamEnum.TukTukCount) != 0 || hitContext.HitWaitParams.DamageSource != DamageSource.TukTuk)
            return true;

        MarkAsDead();
        return false;
    }
}
