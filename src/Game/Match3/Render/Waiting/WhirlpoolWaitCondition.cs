/*
 * Holds an action back while a WhirlpoolTarget marker with this id is active for hitCoords;
 * markers for other cells don't delay it.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.Waiting;

public sealed class WhirlpoolWaitCondition(int whirlpoolId, Coords hitCoords)
    : TargetWaitCondition(new WhirlpoolActiveBoardObjectPredicate(whirlpoolId, hitCoords))
{
    public override string GetTextData(Grid grid, PlaySimulationActionProxy proxy) => $"[ coords={hitCoords} ]";
}
