/*
 * Places a WhirlpoolTarget marker on each cell of a blast, timed by the cell's distance from the
 * source.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Render;

namespace Tilewind.Match3.Simulation.Actions;

/// <summary>The blast of dynamite spreads over the board.</summary>
public sealed class ActionDynamiteBlast(int whirlpoolId, List<Coords> coordsList, Coords sourceCoords) : Match3ActionBase
{
    private readonly int _whirlpoolId = whirlpoolId;
    private readonly List<Coords> _coordsList = coordsList;
    private readonly Coords _sourceCoords = sourceCoords;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        foreach (Coords coords in _coordsList)
        {
            // Travel time is distance over speed: a distance of 6 at speed 12 gives 0.5, and a
            // busy time of 0.2 makes 0.7 for the marker, so cells farther out get a longer time.
            float arrival = coords.DistanceFrom(_sourceCoords.ToEngineVector2()) / proxy.Settings.DynamiteBlastSpeed;
            proxy.TileTickPlayer.BoardObjectFactory.CreateWhirlpoolTarget(
                _whirlpoolId,
                coords,
                arrival + proxy.Settings.DynamiteBoxDestroyBusyTime,
                afterDeleted: null);
        }
    }
}
