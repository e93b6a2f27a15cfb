using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.Waiting;

/// <summary>Waits until something that flies over the board has reached the hit cell or left the board.</summary>
public abstract class MoverWaitCondition(MoverPredicate activeObjectPredicate, IBoardObjectPredicate trashBinObjectPredicate)
    : WaitConditionBase
{
    public override bool WaitForExpectedState(Grid grid, PlaySimulationActionProxy proxy)
    {
        activeObjectPredicate.Proxy = proxy;
        return !proxy.TileTickPlayer.AnyActiveObjectSatisfiesPredicate(activeObjectPredicate)
            && !proxy.TileTickPlayer.AnyTrashBinObjectSatisfiesPredicate(trashBinObjectPredicate);
    }
}
