/*
 * Ties a hit to the bolt target with the same id and cell, using a predicate that also notifies
 * the bolt.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.Waiting;

public sealed class BoltWaitCondition(int boltId, Coords hitCoords)
    : TargetWaitCondition(new BoltBoardObjectPredicate(boltId, hitCoords))
{
    public override string GetTextData(Grid grid, PlaySimulationActionProxy proxy) => $"[ coords={hitCoords} ]";
}
