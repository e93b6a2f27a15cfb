/*
 * Pairs two predicates for one booster id, the first tied to the hit cell and the second to no
 * cell, and leaves the waiting to MoverWaitCondition.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.Waiting;

public sealed class DirectionalBoostersWaitCondition(int boosterId, Coords hitCoords) : MoverWaitCondition(
    new DirectionalBoosterActiveBoardObjectPredicate(boosterId, hitCoords),
    new DirectionalBoosterTrashBinBoardObjectPredicate(boosterId))
{
    public override string GetTextData(Grid grid, PlaySimulationActionProxy proxy) => $"[ coords={hitCoords} ]";
}
