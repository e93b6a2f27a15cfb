using Engine.Motion;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Feedback;

/// <summary>Darkens the board, or lights it up for 0.</summary>
public sealed class ActionDimBoard(int dimValue) : Match3ActionBase
{
    /// <summary>Whether anything is lit on the dark board. Otherwise the board stays as it is.</summary>
    public bool IsAnythingLit { get; init; } = true;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (proxy.Settings.DimTime <= 0 || !IsAnythingLit)
            return;

        WaitingForCompletion = true;
        proxy.GridController.DimBoard(dimValue != 0);
        Tweens.Delay(proxy.Settings.DimTime, () => WaitingForCompletion = false);
    }
}
