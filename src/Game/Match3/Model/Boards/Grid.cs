using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using System.Runtime.CompilerServices;
using Tilewind.Match3.Model.Snapshots;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

/// <summary>The board of a level: its cells, and the counters that travel with it.</summary>
/// <remarks>
/// Every operation over all cells follows the order of <see cref="Cells"/>, which a replay depends on. One thread at a time
/// uses a board: a simulation works on its own copy.
/// </remarks>
public sealed class Grid
{
    public const int MaxDimensionX = 11;
    public const int MaxDimensionY = 11;

    /// <summary>The diagonal of the largest board.</summary>
    public const float MaxDistance = 15.556349f;

    private static readonly Comparison<Cell> s_rowByRow = static (a, b) => a.Coords.CompareTo(b.Coords);

    private readonly Dictionary<SlotMachineRewardType, int> _slotMachineRewards = [];

    // Row by row; null stands for a hole.
    private Cell?[] _table = new Cell?[MaxDimensionX * MaxDimensionY];
    private int _columns = MaxDimensionX;

    public Grid(int width, int height, int tilesSpawnedCount)
    {
        Width = Math.Min(width, MaxDimensionX);
        Height = Math.Min(height, MaxDimensionY);
        Size = new Vector2(Width, Height);
        TilesSpawnedCount = tilesSpawnedCount;
    }

    /// <summary>Raised with each cell that a hit reaches.</summary>
    public event Action<Cell>? OnHitToCell;

    public int Width { get; private set; }

    public int Height { get; private set; }

    public List<Cell> Cells { get; } = new(MaxDimensionX * MaxDimensionY);

    public string? DebugCurrentLevelUid { get; set; }

    public SandHandler SandHandler { get; } = new();

    public Vector2 Size { get; }

    /// <summary>The id of the next tile. Code that creates a tile takes it and increments it.</summary>
    public int TilesSpawnedCount { get; set; }

    /// <summary>Whether walls or hives block a falling tile.</summary>
    public static bool IsRouteBlocked(Grid grid, Coords source, Coords target) =>
        GridWalls.IsRouteBlocked(grid, source, target);

    public Cell CreateCell(Coords coords)
    {
        Cell cell = new(coords);
        AddCell(cell);
        return cell;
    }

    public void AddCell(Cell cell)
    {
        _table[IndexOf(cell.Coords)] = cell;
        Cells.Add(cell);
    }

    public void RemoveCell(Cell cell)
    {
        _table[IndexOf(cell.Coords)] = null;
        Cells.Remove(cell);
    }

    /// <summary>Puts the cells in order row by row from the bottom, left to right.</summary>
    public void SortCells() => Cells.Sort(s_rowByRow);

    public bool TryGetCell(Coords coords, [NotNullWhen(true)] out Cell? cell)
    {
        bool isOnBoard = (uint)coords.X < (uint)Width && (uint)coords.Y < (uint)Height;
        cell = isOnBoard ? _table[IndexOf(coords)] : null;
        return cell is not null;
    }

    public Cell? GetCell(Coords coords) => TryGetCell(coords, out Cell? cell) ? cell : null;

    /// <summary>Whether a cell exists at these coordinates, even beyond the board's width or height.</summary>
    public bool Contains(Coords coords) => (uint)coords.X < (uint)_columns
        && (uint)coords.Y < (uint)(_table.Length / _columns)
        && _table[IndexOf(coords)] is not null;

    public bool IsOutsideGridBounds(int x, int y) => (uint)x >= (uint)Width || (uint)y >= (uint)Height;

    public Cell? FindCellByTileId(int tileId)
    {
        foreach (Cell cell in Cells)
        {
            if (cell.Tile is { } tile && tile.Id == tileId)
                return cell;
        }

        return null;
    }

    public bool GetTileCoords(Tile tile, out Coords coords)
    {
        for (int i = Cells.Count - 1; i >= 0; i--)
        {
            if (Cells[i].Tile != tile)
                continue;

            coords = Cells[i].Coords;
            return true;
        }

        coords = Coords.OutOfGrid;
        return false;
    }

    /// <summary>The cell at a place or the tile on it, as asked for; false only where there is no cell.</summary>
    public bool GetGridActor<T>(Coords coords, out T? actor)
        where T : class, IGridActor
    {
        actor = null;
        if (!TryGetCell(coords, out Cell? cell))
            return false;

        actor = typeof(T) == typeof(Cell) ? Unsafe.As<T>(cell) : (T?)(IGridActor?)cell.Tile;
        return true;
    }

    /// <summary>
    /// Returns the midpoint of the first and the last cell, which is the board's centre if the cells are sorted.
    /// </summary>
    public Vector2 GetCenterVec2() => (Cells[0].Coords.ToEngineVector2() + Cells[^1].Coords.ToEngineVector2()) / 2;

    public int GetSlotMachineRewardCount(SlotMachineRewardType rewardType) =>
        _slotMachineRewards.GetValueOrDefault(rewardType);

    public void UpdateSlotMachineRewardHolder(SlotMachineRewardType rewardType) =>
        _slotMachineRewards[rewardType] = GetSlotMachineRewardCount(rewardType) + 1;

    public void ReportHitToCell(Cell cell) => OnHitToCell?.Invoke(cell);

    public bool Equals(Grid? other) => other is not null
        && Width == other.Width
        && Height == other.Height
        && TilesSpawnedCount == other.TilesSpawnedCount
        && ReferenceEquals(_table, other._table);

    public override bool Equals(object? obj) => Equals(obj as Grid);

    public override int GetHashCode()
    {
        int hash = (Width * 397) ^ Height;
        hash = (hash * 397) ^ RuntimeHelpers.GetHashCode(_table);
        return (hash * 397) ^ TilesSpawnedCount;
    }

    /// <summary>Prints one cell per line.</summary>
    public override string ToString() => string.Join('\n', Cells);

    /// <summary>Returns a deep copy. The caller must recompute which cells large tiles cover before using it.</summary>
    public Grid Clone()
    {
        Grid copy = CopyWithoutCells();
        CopySlotMachineRewards(copy);

        foreach (Cell cell in Cells)
            copy.AddCell(cell.Clone());

        return copy;
    }

    /// <summary>Returns a copy for trying out colours on undefined tiles. All other cells are shared.</summary>
    public Grid DefinitionAttemptClone()
    {
        Grid copy = CopyWithoutCells();
        CopySlotMachineRewards(copy);

        foreach (Cell cell in Cells)
            copy.AddCell(cell.Tile is { Kind: TileKinds.Undefined } ? cell.Clone() : cell);

        return copy;
    }

    /// <summary>Returns a copy in which the shuffleable tiles have an undefined colour.</summary>
    public Grid CloneIntoUndefinedShuffleable()
    {
        Grid copy = CopyWithoutCells();

        foreach (Cell cell in Cells)
            copy.AddCell(cell.IsShuffable() ? cell.CloneIntoUndefined() : cell.Clone());

        copy.RefrehsAllCellsMultisizeCaches();
        return copy;
    }

    public GridDto ToDto() => new()
    {
        CellDtos = Cells.ConvertAll(static cell => cell.ToDto()),
        tilesSpawnedCount = TilesSpawnedCount,
    };

    public void FromDto(GridDto? dto)
    {
        Cells.Clear();
        if (dto?.CellDtos is not { } cells)
            return;

        int lastColumn = 0;
        int lastRow = 0;
        foreach (CellDto cellDto in cells)
        {
            Cell cell = new(new Coords(cellDto.X, cellDto.Y));
            cell.FromDto(cellDto);
            Cells.Add(cell);
            lastColumn = Math.Max(lastColumn, cellDto.X);
            lastRow = Math.Max(lastRow, cellDto.Y);
        }

        Width = lastColumn + 1;
        Height = lastRow + 1;
        _columns = Width;
        _table = new Cell?[Width * Height];

        foreach (Cell cell in Cells)
            _table[IndexOf(cell.Coords)] = cell;

        TilesSpawnedCount = dto.tilesSpawnedCount;
    }

    private Grid CopyWithoutCells() => new(Width, Height, TilesSpawnedCount) { DebugCurrentLevelUid = DebugCurrentLevelUid };

    private void CopySlotMachineRewards(Grid copy)
    {
        foreach ((SlotMachineRewardType type, int count) in _slotMachineRewards)
            copy._slotMachineRewards[type] = count;
    }

    private int IndexOf(Coords coords) => (coords.Y * _columns) + coords.X;
}
