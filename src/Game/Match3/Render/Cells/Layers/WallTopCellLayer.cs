/*
 * Binds the shared wall logic to the cell's north side.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Cells.Layers;

public sealed class WallTopCellLayer() : WallCellLayerBase(CellLayerState.WallTop, CardinalDirections.N);
