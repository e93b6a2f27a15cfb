/*
 * Spawns a circle wave at the board's centre and, 0.03 seconds later, stars from the same point,
 * without blocking other actions.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render;

namespace Tilewind.Match3.Simulation.Actions;

/// <summary>Sends a wave of stars over the board of a won level.</summary>
public sealed class ActionStarWave : Match3ActionBase
{
    public override bool ShouldBlockOtherActions() => false;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        Vector2 center = grid.GetCenterVec2();
        proxy.FXRenderer.SpawnCircleWave(center);
        // InitialExecution returns before the stars appear; the lambda holds on to the grid, proxy
        // and centre until then.
        Tweens.Delay(
            EndGameSettings.DelayBetweenCircleAndStars,
            () => proxy.FXRenderer.SpawnStars(grid, center, EndGameSettings.StarWaveEffectTotalTime));
    }
}
