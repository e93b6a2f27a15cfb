using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.Waiting;

/// <summary>A condition that must hold on the screen before an action may start.</summary>
public abstract class WaitConditionBase
{
    /// <summary>Whether the action must still wait.</summary>
    public abstract bool WaitForExpectedState(Grid grid, PlaySimulationActionProxy proxy);

    /// <summary>Describes what the condition waits for, for error reports.</summary>
    public abstract string GetTextData(Grid grid, PlaySimulationActionProxy proxy);
}
