/*
 * Compares the layers that each cell view shows with those of the frame before, and with what the
 * model of the cell asks for. Look first makes sure that TryBegin has gathered the views of the
 * current grid, then passes changed states to LookAtChange and shown blocks to LookAtCount. _views
 * and _before share their indices, while _counts is kept by coordinates.
 */
using System.Globalization;
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Cells;
using Tilewind.Match3.Render.Cells.Overlays;

namespace Tilewind.Benchmarks.Match3.Looks;

/// <summary>Layers of a cell that have burst stay away, and a block counts down to 0 before it goes.</summary>
internal sealed class CellLook(BoardStage board) : IFrameLook
{
    private readonly CellController _cells = (CellController)board.Get<ICellController>();
    private readonly List<(Cell Cell, CellView View)> _views = [];
    private readonly Dictionary<Coords, int> _counts = [];
    private CellLayerState[] _before = [];
    private Grid? _grid;

    public void Look(List<string> found)
    {
        // A new grid needs new views. _grid is set only when every cell has one, so until then
        // each frame tries again and reports nothing.
        if (board.GameController.Grid != _grid && !TryBegin())
            return;

        for (int i = 0; i < _views.Count; i++)
        {
            (Cell cell, CellView view) = _views[i];
            CellLayerState shown = view.State;
            if (shown != _before[i])
                LookAtChange(cell, _before[i], shown, found);

            // Comes after LookAtChange, which must still find the count of the last frame when a
            // block has gone.
            if ((shown & CellLayerState.Tnt) != 0)
                LookAtCount(cell.Coords, view, found);

            _before[i] = shown;
        }
    }

    private bool TryBegin()
    {
        _views.Clear();
        _counts.Clear();
        foreach (Cell cell in board.GameController.Grid?.Cells ?? [])
        {
            if (_cells.GetCellView(cell.Coords, allowLogError: false) is not { } view)
                return false;

            _views.Add((cell, view));
        }

        // The states at the beginning are the base, so what is there from the start is not seen as
        // a change.
        _before = [.. _views.Select(static shown => shown.View.State)];
        _grid = board.GameController.Grid;
        return true;
    }

    private void LookAtChange(Cell cell, CellLayerState before, CellLayerState shown, List<string> found)
    {
        CellLayerState wanted = CellLayerState.None;
        foreach (ICellLayer layer in _cells.ValidateLayers(cell))
            wanted |= layer.State;

        // Keeps the bits that are shown now, were not shown before and are not wanted: before 001,
        // shown 111 and wanted 011 leave 100.
        if ((shown & ~before & ~wanted) is var returned and not CellLayerState.None)
            found.Add($"{returned} comes back at {cell.Coords}");

        bool hasBurst = (before & ~shown & CellLayerState.Tnt) != 0;
        // The count is removed along with the block, so a later block in the same cell may start
        // higher. A last count of 0 is right, 1 or more is a fault.
        if (hasBurst && _counts.Remove(cell.Coords, out int count) && count > 0)
            found.Add($"the block at {cell.Coords} bursts at {count}");
    }

    private void LookAtCount(Coords coords, CellView view, List<string> found)
    {
        // Text that is not made of plain digits is passed over, and the last count stays as it
        // was.
        if (view.GetView(CellLayerState.Tnt)?.CellOverlayView is not TntOverlayView block
            || !int.TryParse(block._countText.Text, NumberStyles.None, CultureInfo.InvariantCulture, out int count))
            return;

        if (_counts.TryGetValue(coords, out int before) && count > before)
            found.Add($"the block at {coords} counts up from {before} to {count}");

        _counts[coords] = count;
    }
}
