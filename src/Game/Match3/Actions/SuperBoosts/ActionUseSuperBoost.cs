using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.SuperBoosts;

/// <summary>Spends a full super boost at the end of a level.</summary>
/// <param name="coords">Where its colour bomb goes, if there is room.</param>
public sealed class ActionUseSuperBoost(Coords? coords) : Match3ActionBase
{
    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        WaitingForCompletion = true;
        proxy.GameController.LockInput(true);
        proxy.SuperBoostController.UseColorBombAsSuperBoost(coords, () => WaitingForCompletion = false);
    }
}
