/*
 * Ties the Despawner cell state to its overlay, without animated reactions.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Cells.Layers;

public sealed class DespawnerCellLayer()
    : StateCellLayer(CellLayerState.Despawner, CellState.Despawner, CellOverlayType.DespawnerOverlay);
