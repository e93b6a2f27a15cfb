/*
 * Holds a hit back until the board object factory reports that the bomb with this id was spawned;
 * the hit's coords serve only the report text.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Render.Waiting;

/// <summary>Waits until a bomb has gone off.</summary>
public sealed class BombWaitCondition(Coords hitCoords, BombInfo bombInfo) : WaitConditionBase
{
    public override bool WaitForExpectedState(Grid grid, PlaySimulationActionProxy proxy) =>
        !proxy.TileTickPlayer.BoardObjectFactory.WasBombSpawned(bombInfo.BombId);

    public override string GetTextData(Grid grid, PlaySimulationActionProxy proxy) => $"[ coords={hitCoords} ]";
}
