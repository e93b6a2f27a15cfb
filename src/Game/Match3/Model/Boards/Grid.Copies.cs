using Tilewind.Match3.Model.Snapshots;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

// Cloning, and conversion to and from snapshots.
public sealed partial class Grid
{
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
}
