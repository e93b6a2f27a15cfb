/*
 * Shows the BackDouble layer while the cell has that state and its BackgroundCount is exactly 2.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Cells.Layers;

public sealed class BackgroundDoubleCellLayer() : StateCellLayer(CellLayerState.BackDouble, CellState.BackDouble)
{
    protected override bool IsCondition(Cell cell) => base.IsCondition(cell) && cell.BackgroundCount == 2;
}
