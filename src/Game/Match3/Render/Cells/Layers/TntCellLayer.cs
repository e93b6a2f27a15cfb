using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Cells.Layers;

/// <summary>A block that counts down the pieces it still waits for.</summary>
public sealed class TntCellLayer()
    : StateCellLayer(CellLayerState.Tnt, CellState.Tnt, CellOverlayType.TntOverlay, isAnimated: true)
{
    public int Count { get; private set; }

    public int SizeX { get; private set; }

    public int SizeY { get; private set; }

    /// <summary>The colour that it counts, unless it counts something else.</summary>
    public TileKinds Kind { get; private set; }

    public TntTargetType Target { get; private set; }

    protected override void Customize(Cell cell)
    {
        Count = cell.TntCount;
        Target = cell.TntTarget;
        Kind = Target == TntTargetType.Simple ? cell.TntKind : TileKinds.Undefined;
        SizeX = cell.SizeX;
        SizeY = cell.SizeY;
    }
}
