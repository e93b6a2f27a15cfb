using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.Cells.Layers;

/// <summary>A block that counts down the pieces it still waits for. It stands until the last icon has reached it.</summary>
public sealed class TntCellLayer(PendingCounts pendingCounts)
    : StateCellLayer(CellLayerState.Tnt, CellState.Tnt, CellOverlayType.TntOverlay, isAnimated: true)
{
    public int Count { get; private set; }

    public int SizeX { get; private set; }

    public int SizeY { get; private set; }

    /// <summary>The colour that it counts, unless it counts something else.</summary>
    public TileKinds Kind { get; private set; }

    public TntTargetType Target { get; private set; }

    protected override bool IsCondition(Cell cell) => base.IsCondition(AsShown(cell));

    protected override void Customize(Cell cell)
    {
        cell = AsShown(cell);
        Count = cell.TntCount;
        Target = cell.TntTarget;
        Kind = Target == TntTargetType.Simple ? cell.TntKind : TileKinds.Undefined;
        SizeX = cell.SizeX;
        SizeY = cell.SizeY;
    }

    private Cell AsShown(Cell cell) => pendingCounts.Find(TileAsset.Tnt, cell.Coords) ?? cell;
}
