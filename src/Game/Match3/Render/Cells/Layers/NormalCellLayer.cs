/*
 * Passes for any cell and picks the sprite by the cell's coordinates; its state None adds no flag
 * to the view's State.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Cells.Layers;

/// <summary>The floor layer of a cell.</summary>
public sealed class NormalCellLayer : CellLayerBase
{
    public override CellLayerState State => CellLayerState.None;

    protected override bool IsCondition(Cell cell) => true;

    protected override void Customize(Cell cell) => Sprite = M3Settings.GetCellBackgroundSprite(cell.Coords);
}
