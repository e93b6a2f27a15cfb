/*
 * Removes the AssistMarker state from one cell and releases its coordinate at once. If the grid
 * has no such cell, the removal is skipped but the release still happens.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>Clears the mark of a cell that the assist watches.</summary>
public sealed class ActionRemoveAssistMarker : Match3ActionBase
{
    private readonly Coords _start;

    public ActionRemoveAssistMarker(Coords start)
    {
        _start = start;
        AffectedCoords.Add(start);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        grid.GetCell(_start)?.Remove(CellState.AssistMarker);
        ReleaseAllCoords();
    }
}
