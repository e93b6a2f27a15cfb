/*
 * Ties the Ivy cell state to its overlay, with reactions switched on.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Cells.Layers;

public sealed class IvyCellLayer()
    : StateCellLayer(CellLayerState.Ivy, CellState.Ivy, CellOverlayType.IvyOverlay, isAnimated: true);
