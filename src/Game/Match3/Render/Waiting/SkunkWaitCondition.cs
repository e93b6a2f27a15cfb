/*
 * Holds an action back while an active SkunkTarget marker with this id exists; TargetWaitCondition
 * runs the check.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.Waiting;

public sealed class SkunkWaitCondition(int skunkId)
    : TargetWaitCondition(new SkunkActiveBoardObjectPredicate(skunkId))
{
    public override string GetTextData(Grid grid, PlaySimulationActionProxy proxy) => $"[ skunkId ={skunkId} ]";
}
