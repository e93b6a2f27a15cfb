/*
 * Holds an action back while the tick player reports at least one tile of the match as NotFrozen;
 * a null or empty list of ids means no wait.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.Waiting;

/// <summary>Waits until the tiles of a match have come to rest.</summary>
public sealed class AutoMatchWaitCondition(int[]? tileIds) : WaitConditionBase
{
    public override bool WaitForExpectedState(Grid grid, PlaySimulationActionProxy proxy) =>
        tileIds is not null && Array.Exists(tileIds, proxy.TileTickPlayer.NotFrozen);

    public override string GetTextData(Grid grid, PlaySimulationActionProxy proxy) =>
        tileIds is null ? "[ ]" : $"[ tile ids : {string.Concat(tileIds.Select(id => $"{id} "))}]";
}
