/*
 * Spawns a circle wave at the centre of the grid, then stars from the same centre once
 * DelayBetweenCircleAndStars has passed. It names no affected cells and does not block other
 * actions.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation;

namespace Tilewind.Match3.Actions.SuperBoosts;

/// <summary>Sends a wave of stars over the board of a won level.</summary>
public sealed class ActionStarWave : Match3ActionBase
{
    public override bool ShouldBlockOtherActions() => false;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        Vector2 center = grid.GetCenterVec2();
        proxy.FXRenderer.SpawnCircleWave(center);
        proxy.Delay(
            EndGameSettings.DelayBetweenCircleAndStars,
            () => proxy.FXRenderer.SpawnStars(grid, center, EndGameSettings.StarWaveEffectTotalTime));
    }
}
