using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Cells.Layers;

/// <summary>A layer that shows as long as the cell has a state.</summary>
public abstract class StateCellLayer(
    CellLayerState state,
    CellState cellState,
    CellOverlayType overlayType = CellOverlayType.StandardOverlay,
    bool isAnimated = false)
    : CellLayerBase
{
    public override CellLayerState State => state;

    public override CellOverlayType OverlayType => overlayType;

    public override bool IsAnimated => isAnimated;

    protected override bool IsCondition(Cell cell) => cell.IsAnyOf(cellState);
}
