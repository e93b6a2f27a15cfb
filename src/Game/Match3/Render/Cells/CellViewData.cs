
namespace Tilewind.Match3.Render.Cells;

/// <summary>How one layer of a cell looks.</summary>
public sealed record CellViewData(CellLayerState State, Sprite? Sprite, int DefaultOrder, DrawEffect? Material = null);
