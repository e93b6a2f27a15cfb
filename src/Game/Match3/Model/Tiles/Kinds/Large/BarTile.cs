/*
 * Shortens a multi-cell tile hit by hit. TryApplyAdjacentDamage leaves the last hit to
 * TakeAdjacentHit; before that GiveUpFarEnd shrinks the size, lowers the hit points and announces
 * the cell at the far end. Subclasses supply the parameter that holds the angle, and their goal.
 */
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

/// <summary>A bar over several cells that loses its far end with every hit.</summary>
public abstract class BarTile(TileSeed seed, TileSpeciality speciality) : Tile(seed, speciality)
{
    /// <summary>The parameter that holds the bar's angle in degrees.</summary>
    protected abstract TileParamEnum BarOrientation { get; }

    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        int hitsLeft = GetParam(TileParamEnum.AdjacentHp);
        if (hitsLeft <= 1)
            return TakeAdjacentHit(simulationContext, hitContext);

        GiveUpFarEnd(simulationContext, hitContext, hitsLeft);
        return true;
    }

    private void GiveUpFarEnd(SimulationContext simulationContext, HitContext hitContext, int hitsLeft)
    {
        // The far end must be found first, since it is computed from the size that is overwritten
        // below. With SizeX 5, AdjacentHp 4, angle 0 and the main cell at (2, 3) it is (6, 3);
        // SizeX then becomes 4 and AdjacentHp 3.
        Coords farEnd = FindFarEnd(hitContext.MainCell.Coords);
        TileParamEnum size = GetParam(TileParamEnum.SizeY) > 1 ? TileParamEnum.SizeY : TileParamEnum.SizeX;

        SetParam(size, hitsLeft);
        SetParam(TileParamEnum.AdjacentHp, hitsLeft - 1);
        // The cached multi-cell layout depends on the size, so it is refreshed after the change.
        simulationContext.Grid.RefrehsAllCellsMultisizeCaches();

        simulationContext.Handler.AddAction(new ActionAddBarTileOccupier(farEnd, Speciality));
        Report(
            simulationContext,
            hitContext.MainCell.Coords,
            hitContext.HitWaitParams,
            [(size, hitsLeft), (TileParamEnum.AdjacentHp, hitsLeft - 1)]);
    }

    private Coords FindFarEnd(Coords main)
    {
        int lengthX = Math.Max(0, GetParam(TileParamEnum.SizeX) - 1);
        int lengthY = Math.Max(0, GetParam(TileParamEnum.SizeY) - 1);
        return GetParam(BarOrientation) switch
        {
            0 => main + new Coords(lengthX, 0),
            180 => main + new Coords(-lengthX, 0),
            90 => main + new Coords(0, lengthY),
            -90 => main + new Coords(0, -lengthY),
            _ => main,
        };
    }
}
