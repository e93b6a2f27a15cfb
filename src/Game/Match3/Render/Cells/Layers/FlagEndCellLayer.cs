/*
 * Ties the FlagEnd cell state to its overlay and lets it react to animations.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Cells.Layers;

public sealed class FlagEndCellLayer()
    : StateCellLayer(CellLayerState.FlagEnd, CellState.FlagEnd, CellOverlayType.FlagEndOverlay, isAnimated: true);
