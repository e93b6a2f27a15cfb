using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.Waiting;

/// <summary>Waits as long as a marker shows that something is on its way.</summary>
public abstract class TargetWaitCondition(IBoardObjectPredicate activeObjectPredicate) : WaitConditionBase
{
    public override bool WaitForExpectedState(Grid grid, PlaySimulationActionProxy proxy) =>
        proxy.TileTickPlayer.AnyActiveObjectSatisfiesPredicate(activeObjectPredicate);
}
