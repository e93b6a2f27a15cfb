using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Reactions;

/// <summary>Collects what mechanics must do in answer to hits and deaths, and does it when the simulation asks.</summary>
public sealed partial class TileHitReactionHandler
{
    private const int UsualReactions = 50;

    private readonly List<TileReactRecord> _adjacentHitReactionsCache = new(UsualReactions);

    public void RegisterTileShouldReactOnAdjacentHit(
        Coords coords,
        HitWaitParams? hitWaitParams,
        int tileId,
        TileSpeciality tileSpeciality,
        TileState tileState,
        Tile tile,
        int? skin,
        Coords? coordsOffset) => _adjacentHitReactionsCache.Add(new TileReactRecord(
            hitWaitParams,
            tileId,
            coords,
            tileSpeciality,
            tileState,
            TileKinds.None,
            skin,
            coordsOffset,
            tile));
}
