/*
 * Binds the shared wall logic to the cell's south side.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Cells.Layers;

public sealed class WallBottomCellLayer() : WallCellLayerBase(CellLayerState.WallBottom, CardinalDirections.S);
