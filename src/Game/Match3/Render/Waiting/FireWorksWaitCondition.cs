/*
 * Waits on the fireworks target by effect id alone, so hits with the same id share one condition.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.Waiting;

public sealed class FireWorksWaitCondition(int fireWorksId)
    : TargetWaitCondition(new FireWorksActiveBoardObjectPredicate(fireWorksId))
{
    public override string GetTextData(Grid grid, PlaySimulationActionProxy proxy) => $"[ fireworksId={fireWorksId} ]";
}
