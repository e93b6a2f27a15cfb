using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Cells.Layers;

/// <summary>The wall on one side of a cell.</summary>
public abstract class WallCellLayerBase(CellLayerState state, CardinalDirections direction) : CellLayerBase
{
    private CellOverlayType _cellOverlayType = CellOverlayType.WallOverlay;
    private int _count;

    public override CellLayerState State => state;

    public override CellOverlayType OverlayType => _cellOverlayType;

    public override int WallCount => _count;

    protected override bool IsCondition(Cell cell) => cell.HasAnyWall(direction);

    // A cell can have a fixed wall on one side and one that breaks on another, so the side itself decides.
    protected override void Customize(Cell cell)
    {
        _count = cell.DestructibleWalls?.DestructibleWall?[DestructibleWalls.CardinalToIndex(direction)]?.Count ?? 0;
        if (cell.IsAnyOf(CellState.Wall) && cell.Walls?.Directions.IsAnyOf(direction) == true)
            _cellOverlayType = CellOverlayType.WallOverlay;
        else if (cell.IsAnyOf(CellState.InvisibleWall) && cell.InvisibleWalls?.Directions.IsAnyOf(direction) == true)
            _cellOverlayType = CellOverlayType.InvisibleWallOverlay;
        else
            _cellOverlayType = CellOverlayType.DestructibleWallsOverlay;
    }
}
