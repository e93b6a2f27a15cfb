using Engine.Motion;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Timing;

/// <summary>Holds up the whole playback for a time in seconds.</summary>
public sealed class ActionRealtimePause(float pause) : Match3ActionBase
{
    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        WaitingForCompletion = true;
        Tweens.Delay(pause, () => WaitingForCompletion = false);
    }
}
