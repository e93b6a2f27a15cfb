/*
 * Binds the shared wall logic to the cell's east side.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Cells.Layers;

public sealed class WallRightCellLayer() : WallCellLayerBase(CellLayerState.WallRight, CardinalDirections.E);
