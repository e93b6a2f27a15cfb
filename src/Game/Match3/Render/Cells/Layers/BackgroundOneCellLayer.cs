/*
 * Shows the BackOne layer while the cell has that state and its BackgroundCount is exactly 1.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Cells.Layers;

public sealed class BackgroundOneCellLayer() : StateCellLayer(CellLayerState.BackOne, CellState.BackOne)
{
    protected override bool IsCondition(Cell cell) => base.IsCondition(cell) && cell.BackgroundCount == 1;
}
