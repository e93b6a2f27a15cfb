/*
 * Converts between cell coordinates and local, world and screen points, and answers questions
 * about the cells of the current grid. Whole coordinates mean a cell's lower left corner, so half
 * a cell is added to reach its middle. Plain local positions count from the lower left of the
 * rectangle and displaced ones from the middle of the grid; the world methods add the matching
 * point of the rectangle before converting. Without a grid the questions about a single cell
 * answer false or null.
 */
using System.Numerics;
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Render.Board;

public sealed partial class GridController
{
    private static readonly Vector2 s_cellCenter = new(0.5f);

    private Vector2 SizeInCells => new(CurrentGrid.Width, CurrentGrid.Height);

    public Vector2 ToDisplacedLocalPosition(Coords coords) => ToDisplacedLocalPosition(coords.ToEngineVector2());

    public Vector2 ToLocalPosition(Coords coords) => ToLocalPosition(coords.ToEngineVector2());

    public Vector2 ToLocalPosition(Vector2 point) => (point + s_cellCenter) * CellSize;

    public Vector2 ToDisplacedWorldPosition(Vector2 point) => ToWorld(Rect.Rect.Center + ToDisplacedLocalPosition(point));

    public Vector2 ToWorldPosition(Vector2 point) => ToWorld(Rect.Rect.Min + ToLocalPosition(point));

    public Vector2 GetCenterPosition() => ToWorld(Rect.Rect.Center);

    /// <summary>
    /// Gives the lower edge of the lowest row that has a cell, at the left side of the rectangle;
    /// without a grid, row 0 counts.
    /// </summary>
    public Vector2 GetLowestPosition()
    {
        int lowestRow = _grid?.Cells.Min(static cell => cell.Coords.Y) ?? 0;
        return ToWorld(Rect.Rect.Min + new Vector2(0, lowestRow * CellSize.Y));
    }

    public Coords GetGridCoords(Vector2 screenPoint) =>
        Rect.ContainsScreenPoint(screenPoint) ? GetOutGridCoords(screenPoint) : Coords.OutOfGrid;

    public Coords GetOutGridCoords(Vector2 screenPoint)
    {
        // Floor matters left of and below the grid: -0.3 becomes -1, where a plain cast would give
        // 0 and hit the first column.
        Vector2 point = GetOutGridVector2(screenPoint);
        return new Coords((int)MathF.Floor(point.X), (int)MathF.Floor(point.Y));
    }

    public Vector2 GetOutGridVector2(Vector2 screenPoint) => Rect.TryToLocal(screenPoint, out Vector2 local)
        ? (local - Rect.Rect.Min) / CellSize
        : Coords.OutOfGridVector2;

    public bool IsSwappableCell(Coords coords) => _grid?.IsSwappableCell(coords) == true;

    public bool HasSwappableTile(Coords coords) => IsSwappableCell(coords) && HasTile(coords);

    /// <summary>
    /// A cell that a larger tile covers counts too, though its own Tile is null, so true here does
    /// not promise that GetTile finds one.
    /// </summary>
    public bool HasTile(Coords coords) => _grid?.GetCell(coords) is { } cell
        && (cell.Tile is not null || cell.HasMultiSizeCellReferenceWithMultiSizeTile());

    public Tile? GetTile(Coords coords) => _grid?.GetCell(coords) is { } cell && cell.HasTile() ? cell.Tile : null;

    public bool IsWaterState(Coords coords) => _grid?.GetCell(coords)?.IsAnyOf(CellState.Water) == true;

    /// <summary>Whether the cell holds a shelf that stands together with others of that number.</summary>
    public bool IsPartOfShelfGroup(Coords coords, int shelfGroupIdentifier) =>
        _grid?.GetCell(coords)?.Tile is { } tile && tile.GetParam(TileParamEnum.ShelfGroupIdentifier) == shelfGroupIdentifier;

    /// <summary>
    /// Needs a grid, unlike the questions above; cells without a view are left out.
    /// </summary>
    public List<ICellView> GetAllCellViewsByTileAsset(TileAsset asset) =>
    [
        .. _grid!.Cells
            .Where(cell => cell.Tile?.Asset == asset)
            .Select(cell => _cellController.GetCellView(cell.Coords))
            .OfType<ICellView>(),
    ];

    /// <summary>
    /// In a grid 9 cells wide, column 4 gives 4 + 0.5 - 4.5 = 0, the middle, and column 0 lies 4
    /// cells to the left.
    /// </summary>
    private Vector2 ToDisplacedLocalPosition(Vector2 point) => (point + s_cellCenter - (SizeInCells / 2)) * CellSize;

    private Vector2 ToWorld(Vector2 local)
    {
        Vector3 world = Rect.ToWorld(new Vector3(local, 0));
        return new Vector2(world.X, world.Y);
    }
}
