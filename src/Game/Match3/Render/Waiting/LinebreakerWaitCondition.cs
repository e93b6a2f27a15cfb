/*
 * Holds an action back until the rocket with this id has reached hitCoords or lies in the trash
 * bin; MoverWaitCondition combines the two predicates.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.Waiting;

public sealed class LinebreakerWaitCondition(int lineBreakerId, Coords hitCoords) : MoverWaitCondition(
    new LineBreakerActiveBoardObjectPredicate(lineBreakerId, hitCoords),
    new LineBreakerTrashBinBoardObjectPredicate(lineBreakerId))
{
    public override string GetTextData(Grid grid, PlaySimulationActionProxy proxy) => $"[ coords={hitCoords} ] ";
}
