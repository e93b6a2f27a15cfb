/*
 * Shows the Petal layer while the cell has that state and a BackgroundCount of 1.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Cells.Layers;

public sealed class PetalCellLayer() : StateCellLayer(CellLayerState.Petal, CellState.Petal)
{
    protected override bool IsCondition(Cell cell) => base.IsCondition(cell) && cell.BackgroundCount == 1;
}
