/*
 * Ties the Water cell state to its overlay, without animated reactions.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Cells.Layers;

public sealed class WaterCellLayer() : StateCellLayer(CellLayerState.Water, CellState.Water, CellOverlayType.WaterOverlay);
