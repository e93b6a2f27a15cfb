/*
 * Creates one whirlpool target per listed cell, each with a life time that grows with its distance
 * from the source.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Obstacles;

/// <summary>The blast of dynamite spreads over the board.</summary>
public sealed class ActionDynamiteBlast(int whirlpoolId, List<Coords> coordsList, Coords sourceCoords) : Match3ActionBase
{
    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        foreach (Coords coords in coordsList)
        {
            // The time the blast needs to reach the cell: 6 cells away at a speed of 12 gives 0.5
            // seconds, and the busy time is added to that.
            float arrival = coords.DistanceFrom(sourceCoords.ToEngineVector2()) / proxy.Settings.DynamiteBlastSpeed;
            proxy.TileTickPlayer.BoardObjectFactory.CreateWhirlpoolTarget(
                whirlpoolId,
                coords,
                arrival + proxy.Settings.DynamiteBoxDestroyBusyTime,
                afterDeleted: null);
        }
    }
}
