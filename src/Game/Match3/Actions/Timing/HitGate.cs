using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Timing;

/// <summary>Delays steps of a running action until its hit has visibly landed.</summary>
internal static class HitGate
{
    /// <summary>Runs a step once the cause of the hit has arrived; at once without a hit.</summary>
    public static void WhenLanded(
        Match3ActionBase action,
        HitWaitParams? hitWaitParams,
        Grid grid,
        PlaySimulationActionProxy proxy,
        Action step)
    {
        WaitConditionBase? condition = hitWaitParams is null ? null : ActionWaitConditionFactory.Create(hitWaitParams);
        if (condition is null || !condition.WaitForExpectedState(grid, proxy))
            step();
        else
            RunLater(action, () => !condition.WaitForExpectedState(grid, proxy), step).Forget();
    }

    private static async Task RunLater(Match3ActionBase action, Func<bool> hasLanded, Action step)
    {
        await Frames.Until(() => action.IsCutShort || hasLanded());
        if (!action.IsCutShort)
            step();
    }
}
