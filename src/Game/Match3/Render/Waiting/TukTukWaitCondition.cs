/*
 * Holds an action back until the TukTuk with this id has reached hitCoords or lies in the trash
 * bin; MoverWaitCondition combines both predicates.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.Waiting;

public sealed class TukTukWaitCondition(int tukTukId, Coords hitCoords) : MoverWaitCondition(
    new TukTukActiveBoardObjectPredicate(tukTukId, hitCoords),
    new TukTukTrashBinBoardObjectPredicate(tukTukId))
{
    public override string GetTextData(Grid grid, PlaySimulationActionProxy proxy) => $"[ coords={hitCoords} ]";
}
