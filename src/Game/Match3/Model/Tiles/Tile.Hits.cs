using Tilewind.App.Logging;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Reactions;

namespace Tilewind.Match3.Model.Tiles;

// Takes adjacent hits and reports the resulting changes.
public partial class Tile
{
    /// <summary>Lets the tile handle a hit itself. Returns true if the hit needs no further processing.</summary>
    public virtual bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext) =>
        TakeAdjacentHit(simulationContext, hitContext);

    /// <summary>Creates one of the tiles that this one releases when it reacts; the tile is null when it releases none.</summary>
    public virtual (Tile? Tile, TileAsset Asset, GoalType Goal) CreateTileFromReaction(int id, Cell cell, int index)
    {
        if (!HasParam(TileParamEnum.TileToSpawnFromReaction))
        {
            QzvDebug.LogError(
                LogCat.Match3,
                $"Tile {this} has no TileToSpawnFromReaction param, can't create tile from reaction.");
            return (null, TileAsset.Undefined, GoalType.None);
        }

        TileAsset asset = (TileAsset)GetParam(TileParamEnum.TileToSpawnFromReaction);
        Tile tile = TileFactory.CreateTile(id, asset, new TileOrigin(Creator.Item, cell), TileKinds.None, null);
        return (tile, asset, GoalType.None);
    }

    /// <summary>Consumes one hit and makes the tile react. Returns false if none was left or this was the last.</summary>
    protected bool TakeAdjacentHit(SimulationContext simulationContext, HitContext hitContext)
    {
        int hitsLeft = GetParam(TileParamEnum.AdjacentHp);
        if (hitsLeft < 1)
            return false;

        Change(
            simulationContext,
            hitContext.Coords,
            hitContext.HitWaitParams,
            [(TileParamEnum.AdjacentHp, hitsLeft - 1)]);
        React(simulationContext, hitContext);
        return hitsLeft != 1;
    }

    /// <summary>Makes the tile react to a hit, which counts towards its goal.</summary>
    protected void React(SimulationContext simulationContext, HitContext hitContext) =>
        simulationContext.ReactionHandler.RegisterTileShouldReactOnAdjacentHit(new TileReactRecord(this, hitContext.Coords)
        {
            Kind = TileKinds.None,
            HitWaitParams = hitContext.HitWaitParams,
            Skin = hitContext.Skin,
            CoordsOffset = hitContext.CoordsOffset,
        });

    /// <summary>Consumes one hit of a tile that reacts only to its last one.</summary>
    protected bool CountDownAdjacentHits(SimulationContext simulationContext, HitContext hitContext)
    {
        int hitsLeft = GetParam(TileParamEnum.AdjacentHp);
        if (hitsLeft <= 1)
            return TakeAdjacentHit(simulationContext, hitContext);

        Change(
            simulationContext,
            hitContext.Coords,
            hitContext.Hit.GetHitParams(),
            [(TileParamEnum.AdjacentHp, hitsLeft - 1)]);
        return true;
    }

    /// <summary>Sets numbers of the tile and records that, for the board that the player sees.</summary>
    protected void Change(
        SimulationContext simulationContext,
        Coords coords,
        HitWaitParams hitWaitParams,
        List<(TileParamEnum Param, int Value)> changes)
    {
        foreach ((TileParamEnum param, int value) in changes)
            SetParam(param, value);

        Report(simulationContext, coords, hitWaitParams, changes);
    }

    /// <summary>Records changed parameters for the visible board, without changing the simulated tile.</summary>
    protected void Report(
        SimulationContext simulationContext,
        Coords coords,
        HitWaitParams hitWaitParams,
        List<(TileParamEnum Param, int Value)> changes) =>
        simulationContext.Handler.AddAction(new ActionChangeTileParam(Id, coords, changes, hitWaitParams));
}
