using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Cells.Layers;

/// <summary>Shows where the assist wants matches; levels leave it out.</summary>
public sealed class AssistMarkerCellLayer() : StateCellLayer(CellLayerState.AssistMarker, CellState.AssistMarker);
