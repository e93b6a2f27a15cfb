using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Timing;

/// <summary>Holds the playback until all earlier actions are done and all tiles have settled.</summary>
public sealed class ActionEndTurnCheckpoint : Match3ActionBase
{
    public override bool ShouldWaitForAsyncActions() => true;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
    }
}
