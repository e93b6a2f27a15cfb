using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render;

/// <summary>What must be seen on the screen before an action may start.</summary>
public abstract class WaitConditionBase
{
    /// <summary>Whether the action must still wait.</summary>
    public abstract bool WaitForExpectedState(Grid grid, PlaySimulationActionProxy proxy);

    /// <summary>What it waits for, for reports.</summary>
    public abstract string GetTextData(Grid grid, PlaySimulationActionProxy proxy);
}
