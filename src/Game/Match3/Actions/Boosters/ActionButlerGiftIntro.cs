using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation.Placement;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>Shows the butler's globe, and keeps all cells that its boosters may take until it has gone.</summary>
public sealed class ActionButlerGiftIntro : Match3ActionBase
{
    private readonly List<AutoBoostInstance> _butlerBoosters;

    /// <param name="butlerBoosters">The simulation fills the list after this action is recorded.</param>
    public ActionButlerGiftIntro(List<Cell> cellsList, List<AutoBoostInstance> butlerBoosters)
    {
        _butlerBoosters = butlerBoosters;
        foreach (Cell cell in cellsList)
            AffectedCoords.Add(cell.Coords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        proxy.ButlerGiftGlobeController.SetupBoosterData(_butlerBoosters);
        proxy.ButlerGiftGlobeController.Play();
        ReleaseWhenShown(proxy.ButlerGiftGlobeController).Forget();
    }

    private async Task ReleaseWhenShown(IButlerGiftGlobeController globe)
    {
        if (globe.IsActiveAndRunning)
            await Frames.Until(() => !globe.IsActiveAndRunning);

        ReleaseAllCoords();
    }
}
