using Tilewind.Match3.Model;

namespace Tilewind.Match3.Render.Cells.Layers;

public sealed class DespawnerCellLayer()
    : StateCellLayer(CellLayerState.Despawner, CellState.Despawner, CellOverlayType.DespawnerOverlay);
