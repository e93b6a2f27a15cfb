/*
 * Maps the records of a level file to tiles, cells, walls and coordinates, and back again. ToCell
 * creates the cell in the grid, copies its fields, lets CompleteLayers reconcile counts with state
 * flags, then sets the walls and adds the tile last. ToPBCell writes the cell as it is now, so
 * whatever was filled in on reading is written as well. The parameter and destructible wall
 * helpers pass null through, while both cell conversions throw on it.
 */
using System.Diagnostics.CodeAnalysis;
using Tilewind.Formats.Messages.Level;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Levels;

/// <summary>Converts between the records of a level file and the board's objects.</summary>
public static class PBModelExtensions
{
    /// <summary>
    /// Masks a stored parameter number down to its lowest eight bits, so 0x105 is read as 5.
    /// </summary>
    private const int LowByte = 0xFF;

    public static Tile? ToTile(this PBTile? record, Grid grid) => TileFactory.CreateTile(grid, record);

    [return: NotNullIfNotNull(nameof(tile))]
    public static PBTile? ToPBTile(this Tile? tile)
    {
        if (tile is null)
            return null;

        TileState mods = TileState.None;
        // Only states listed in ModStates can reach the record; a tile state outside that list is
        // not written.
        foreach (TileState mod in TileStateExtensions.ModStates)
        {
            if (tile.IsAnyOf(mod))
                mods |= mod;
        }

        return new PBTile
        {
            Asset = (int)tile.Asset,
            Kind = (int)tile.Kind,
            Mod = (ulong)mods,
            TileParams = tile.GetParamsDto().ToPBParams(),
        };
    }

    /// <summary>
    /// A null list stays null and an empty one stays empty, but a single null entry stops the
    /// conversion with an ArgumentException.
    /// </summary>
    [return: NotNullIfNotNull(nameof(records))]
    public static List<TileParam>? ToParams(this List<PBTileParam>? records) => records?.ConvertAll(static record =>
        record is null
            ? throw new ArgumentException("Tile param is null")
            : new TileParam((TileParamEnum)(record.Param & LowByte), record.Value));

    [return: NotNullIfNotNull(nameof(parameters))]
    public static List<PBTileParam>? ToPBParams(this List<TileParam>? parameters) =>
        parameters?.ConvertAll(static param => new PBTileParam { Param = (int)param.Param, Value = param.Value });

    /// <summary>The first four records, one a side.</summary>
    [return: NotNullIfNotNull(nameof(records))]
    public static DestructibleWalls? ToDestructibleWalls(this IReadOnlyList<PBDestructibleWalls>? records)
    {
        if (records is null)
            return null;

        // The loop is bounded by NumberOfWalls and not by the list, so the list must hold at least
        // that many records. Further ones are ignored.
        DestructibleWall[] walls = new DestructibleWall[DestructibleWalls.NumberOfWalls];
        for (int i = 0; i < walls.Length; i++)
        {
            walls[i] = new DestructibleWall
            {
                Directions = DestructibleWalls.IndexToCardinal(records[i].CardinalDirection),
                Count = records[i].Count,
            };
        }

        return new DestructibleWalls { DestructibleWall = walls };
    }

    [return: NotNullIfNotNull(nameof(walls))]
    public static PBDestructibleWalls[]? ToDestructibleWalls(this DestructibleWalls? walls)
    {
        if (walls is null)
            return null;

        PBDestructibleWalls[] records = new PBDestructibleWalls[DestructibleWalls.NumberOfWalls];
        for (int i = 0; i < records.Length; i++)
        {
            // A missing wall still gets a record, with its own index as direction and a count of
            // 0. The array therefore has the full NumberOfWalls entries that the reading overload
            // needs.
            DestructibleWall? wall = walls.DestructibleWall?[i];
            records[i] = new PBDestructibleWalls
            {
                CardinalDirection = wall is null ? i : DestructibleWalls.CardinalToIndex(wall.Directions),
                Count = wall?.Count ?? 0,
            };
        }

        return records;
    }

    public static Coords ToCoords(this PBCoords record) => new(record.X, record.Y);

    public static PBCoords ToPbCoords(this Coords coords) => new() { X = coords.X, Y = coords.Y };

    /// <summary>Adds the cell to the board. A layer that the file stores only as a count or only as a state gets both.</summary>
    public static Cell ToCell(this PBCell? record, Grid grid)
    {
        if (record is null)
            throw new ArgumentNullException(nameof(record), "Cell argument is null");

        Cell cell = grid.CreateCell(new Coords(record.X, record.Y));
        cell.BackgroundCount = record.BackgroundCount;
        cell.IvyCount = record.IvyCount;
        cell.IceBarStatus = record.IceBarStatus;
        cell.MetalBarStatus = record.MetalBarStatus;
        // The stored flags must be in place before CompleteLayers runs, since it weighs them
        // against the counts and statuses copied above.
        cell.Add((CellState)record.State);
        cell.SpawnerUid = record.SpawnerConfigIndex;
        cell.SizeX = record.SizeX;
        cell.SizeY = record.SizeY;
        cell.TntCount = record.TntCount;
        // The step through short keeps the low sixteen bits with their sign, so a stored 65535
        // becomes -1.
        cell.TntKind = (TileKinds)(short)record.TntTileKind;
        cell.TntTarget = (TntTargetType)record.TntTarget;

        CompleteLayers(cell);
        AddWalls(cell, record);
        // The tile goes in after the layers and walls are set; nothing is added when the factory
        // returns null.
        if (record.Tile.ToTile(grid) is { } tile)
            cell.AddTile(tile);

        return cell;
    }

    /// <summary>
    /// Absent walls and invisible walls are written as CardinalDirections.None, while absent
    /// destructible walls and an absent tile stay null.
    /// </summary>
    public static PBCell ToPBCell(this Cell? cell)
    {
        if (cell is null)
            throw new ArgumentNullException(nameof(cell), "Cell argument is null");

        return new PBCell
        {
            X = cell.Coords.X,
            Y = cell.Coords.Y,
            BackgroundCount = cell.BackgroundCount,
            IvyCount = cell.IvyCount,
            IceBarStatus = cell.IceBarStatus,
            MetalBarStatus = cell.MetalBarStatus,
            State = (int)cell.State,
            CellWalls = (int)(cell.Walls?.Directions ?? CardinalDirections.None),
            CellInvisibleWalls = (int)(cell.InvisibleWalls?.Directions ?? CardinalDirections.None),
            CellDestructibleWalls = cell.DestructibleWalls.ToDestructibleWalls()?.ToList(),
            Tile = cell.Tile.ToPBTile(),
            SpawnerConfigIndex = cell.SpawnerUid,
            SizeX = cell.SizeX,
            SizeY = cell.SizeY,
            TntCount = cell.TntCount,
            TntTileKind = (int)cell.TntKind,
            TntTarget = (int)cell.TntTarget,
        };
    }

    private static void CompleteLayers(Cell cell)
    {
        // A count of 3 without the flag gains the Ivy flag, and the flag with a count of 0 gets a
        // count of 1. A negative count changes neither.
        if (cell.IvyCount >= 1)
            cell.Add(CellState.Ivy);
        else if (cell.IvyCount == 0 && cell.IsAnyOf(CellState.Ivy))
            cell.IvyCount = 1;

        // Each status becomes true if either the stored status or the flag was set. The checks
        // further down then add the flag, so that both agree.
        cell.IceBarStatus |= cell.IsAnyOf(CellState.IceBar);
        cell.MetalBarStatus |= cell.IsAnyOf(CellState.MetalBar);

        // The count only matters when the cell has no background state or petal yet: 1 adds
        // BackOne, 2 adds BackDouble, and other counts add nothing.
        if (!cell.IsBackState() && !cell.IsPetal() && cell.BackgroundCount is 1 or 2)
            cell.Add(cell.BackgroundCount == 1 ? CellState.BackOne : CellState.BackDouble);

        if (cell.IceBarStatus)
            cell.Add(CellState.IceBar);

        if (cell.MetalBarStatus)
            cell.Add(CellState.MetalBar);
    }

    private static void AddWalls(Cell cell, PBCell record)
    {
        // A stored 0 becomes null rather than a CellWalls without directions, and ToPBCell relies
        // on null meaning that there is no wall.
        cell.Walls = record.CellWalls == 0 ? null : new CellWalls((CardinalDirections)record.CellWalls);
        cell.InvisibleWalls = record.CellInvisibleWalls == 0
            ? null
            : new CellWalls((CardinalDirections)record.CellInvisibleWalls);
        cell.DestructibleWalls = record.CellDestructibleWalls.ToDestructibleWalls();
        // Asked only after the walls are assigned, so that the flag reflects what this record
        // holds.
        if (cell.HasDestructibleWall())
            cell.Add(CellState.DestructibleWall);
    }
}
