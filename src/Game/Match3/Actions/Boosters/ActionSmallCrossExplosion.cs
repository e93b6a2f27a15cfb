/*
 * Starts the small cross effect at one cell, limited to the given directions, and releases its
 * cells in the same call. Until then it holds the centre and the cells of the cross.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>Plays the gust on the cells around a propeller that takes off.</summary>
public sealed class ActionSmallCrossExplosion : Match3ActionBase
{
    private readonly Coords _pos;
    private readonly CardinalDirections _dirsToInclude;

    public ActionSmallCrossExplosion(
        Coords coords,
        List<Coords> crossCoords,
        CardinalDirections dirsToInclude,
        HitWaitParams? hitWaitParams)
    {
        _pos = coords;
        _dirsToInclude = dirsToInclude;
        AffectedCoords.Add(coords);
        AffectedCoords.UnionWith(crossCoords);
        // The wait condition is built from the hit's parameters, which may be null, and is set
        // before the action can run.
        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        proxy.FXRenderer.SpawnSmallCrossExplosion(_pos, _dirsToInclude);
        ReleaseAllCoords();
    }
}
