using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Cells;

/// <summary>A drawable layer of a cell. One instance serves all cells and describes the cell that was asked for last.</summary>
public interface ICellLayer
{
    CellLayerState State { get; }

    /// <summary>The overlay that draws the layer; <see cref="CellOverlayType.None"/> for a plain sprite.</summary>
    CellOverlayType OverlayType { get; }

    Sprite? Sprite { get; }

    DrawEffect? Material { get; }

    Coords Coords { get; }

    /// <summary>The remaining hits of a wall.</summary>
    int WallCount { get; }

    /// <summary>Whether it answers taps, matches and tiles that come in.</summary>
    bool IsAnimated { get; }

    /// <summary>The place in the drawing order; lower ones lie further back.</summary>
    int CurrentOrder { get; }

    /// <summary>Whether the cell has this layer. If so, the layer's properties describe that cell from now on.</summary>
    bool CheckIfRendererAndCustomize(Cell cell);
}
