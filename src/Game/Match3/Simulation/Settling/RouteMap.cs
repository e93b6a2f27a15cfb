using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Settling;

/// <summary>The fall directions of each cell, by its coordinates.</summary>
/// <remarks>It is asked for in every sub-turn, so it is a plain table that is filled only when an obstacle has changed.</remarks>
public sealed class RouteMap
{
    private const CellState Obstacles =
        CellState.Spawner | CellState.NotAcceptingTiles | CellState.Wall | CellState.InvisibleWall | Changeable;

    // For these cells, the state flags alone do not tell whether tiles can pass.
    private const CellState Changeable = CellState.DestructibleWall | CellState.Water | CellState.FlagEnd;

    private readonly Path[] _paths = new Path[Grid.MaxDimensionX * Grid.MaxDimensionY];
    private readonly long[] _obstacles = new long[Grid.MaxDimensionX * Grid.MaxDimensionY];

    private CellBits _known;
    private Grid? _grid;

    public bool IsEmpty => _known.IsEmpty;

    public Path this[Coords coords]
    {
        get => _paths[IndexOf(coords)];
        set
        {
            int index = IndexOf(coords);
            _paths[index] = value;
            _known.Add(index);
        }
    }

    public bool Contains(Coords coords) => CellBits.PlaceOf(coords) is >= 0 and var index && _known.Has(index);

    /// <summary>Takes out the entry of the lowest place, left to right.</summary>
    public bool TryTakeFirst(out Coords coords, out Path path)
    {
        if (IsEmpty)
        {
            coords = default;
            path = default;
            return false;
        }

        int index = _known.First;
        _known.Remove(index);
        coords = new Coords(index % Grid.MaxDimensionX, index / Grid.MaxDimensionX);
        path = _paths[index];
        return true;
    }

    public void Clear()
    {
        _known = default;
        _grid = null;
    }

    /// <summary>Records the board's obstacles. Returns false if they have not changed.</summary>
    public bool UpdateObstacles(Grid grid)
    {
        bool hasChanged = _grid != grid;
        _grid = grid;

        foreach (Cell cell in grid.Cells)
        {
            ref long known = ref _obstacles[IndexOf(cell.Coords)];
            long present = DescribeObstacles(cell);
            hasChanged |= known != present || (cell.State & Changeable) != 0;
            known = present;
        }

        return hasChanged;
    }

    private static long DescribeObstacles(Cell cell)
    {
        long obstacles = (long)(cell.State & Obstacles);
        if (cell.Tile is { } tile && tile.IsAnyOf(TileState.ZeroGravity))
            obstacles |= 1L << 32;

        if (cell.HasMultiSizeCellReference())
            obstacles |= 1L << 33;

        if ((cell.State & (CellState.Wall | CellState.InvisibleWall)) == 0)
            return obstacles;

        return obstacles
            | ((long)(cell.Walls?.Directions ?? CardinalDirections.None) << 40)
            | ((long)(cell.InvisibleWalls?.Directions ?? CardinalDirections.None) << 48);
    }

    private static int IndexOf(Coords coords) => (coords.Y * Grid.MaxDimensionX) + coords.X;
}
