/*
 * Duplicates cells and moves their contents into and out of CellDto snapshots. Both clone methods
 * copy the square itself through CloneWithoutTile and then attach their own kind of tile copy.
 * ToDto and FromDto mirror each other, so a field added to one needs its counterpart in the other.
 * Snapshots hold neither IsBusy nor SpawnerUid, and FromDto leaves both as they are on the cell it
 * fills.
 */
using Tilewind.Match3.Model.Snapshots;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

/// <summary>Copies of cells, and their conversion to and from snapshots.</summary>
public static class CellCopies
{
    /// <summary>Returns a copy, optionally at other coordinates. Its new board recomputes which large tiles cover it.</summary>
    public static Cell Clone(this Cell cell, Coords? newCoords = null)
    {
        Cell copy = cell.CloneWithoutTile(newCoords ?? cell.Coords);
        copy.Tile = cell.Tile?.Clone();
        return copy;
    }

    /// <summary>Returns a copy whose tile has an undefined colour.</summary>
    public static Cell CloneIntoUndefined(this Cell cell)
    {
        Cell copy = cell.CloneWithoutTile(cell.Coords);
        copy.Tile = cell.Tile?.CloneIntoUndefined();
        return copy;
    }

    public static CellDto ToDto(this Cell cell) => new()
    {
        X = cell.Coords.X,
        Y = cell.Coords.Y,
        TileDto = cell.Tile?.ToDto(),
        BackgroundCount = cell.BackgroundCount,
        IvyCount = cell.IvyCount,
        IceBarStatus = cell.IceBarStatus,
        MetalBarStatus = cell.MetalBarStatus,
        State = cell.State,
        Walls = cell.Walls?.ToDto(),
        InvisibleWalls = cell.InvisibleWalls?.ToDto(),
        DestructibleWalls = cell.DestructibleWalls?.Clone(),
        SizeX = cell.SizeX,
        SizeY = cell.SizeY,
        TntCount = cell.TntCount,
        TntKind = cell.TntKind,
        TntTarget = cell.TntTarget,
    };

    public static void FromDto(this Cell cell, CellDto dto)
    {
        // The hash code comes from the coordinates: (2, 3) gives 95 and (3, 3) gives 96. A cell
        // must therefore not be moved by a snapshot while a hash set holds it, or lookups will
        // miss it.
        cell.Coords = new Coords(dto.X, dto.Y);
        // A snapshot tile with no hit points left counts as no tile. ReadTile runs before the
        // assignment, so it still sees the cell's old tile.
        cell.Tile = dto.TileDto is { hp: > 0 } tile ? cell.ReadTile(tile) : null;
        cell.BackgroundCount = dto.BackgroundCount;
        cell.IvyCount = dto.IvyCount;
        cell.IceBarStatus = dto.IceBarStatus;
        cell.MetalBarStatus = dto.MetalBarStatus;
        cell.State = dto.State;
        cell.Walls = ReadWalls(cell.Walls, dto.Walls);
        cell.InvisibleWalls = ReadWalls(cell.InvisibleWalls, dto.InvisibleWalls);
        // Cloned on the way in as well as out, so that the cell does not hold the snapshot's own
        // object.
        cell.DestructibleWalls = dto.DestructibleWalls?.Clone();
        cell.SizeX = dto.SizeX;
        cell.SizeY = dto.SizeY;
        cell.TntKind = dto.TntKind;
        cell.TntCount = dto.TntCount;
        cell.TntTarget = dto.TntTarget;
    }

    private static CellWalls? ReadWalls(CellWalls? walls, CellWallsDto? dto)
    {
        if (dto is null)
            return null;

        // An existing wall object is refilled, and a new one is made only when the cell had none.
        walls ??= new CellWalls();
        walls.FromDto(dto);
        return walls;
    }

    private static Tile ReadTile(this Cell cell, TileDto dto)
    {
        TileOrigin origin = new(Creator.None, null);
        List<TileParam>? parameters = dto.TileParams is null ? null : [.. dto.TileParams];
        // A tile already on the cell is kept as the same object and overwritten by FromDto below;
        // the factory runs only for a cell without one.
        Tile tile = cell.Tile ?? TileFactory.CreateTile(dto.Id, dto.Asset, origin, (TileKinds)dto.Kind, parameters);
        tile.FromDto(dto);
        return tile;
    }

    /// <summary>
    /// The references between cells, HitSourceUid and CellDir are not carried over, so a copy
    /// starts with no references, -1 and SE.
    /// </summary>
    private static Cell CloneWithoutTile(this Cell cell, Coords newCoords) => new(newCoords)
    {
        State = cell.State,
        BackgroundCount = cell.BackgroundCount,
        IvyCount = cell.IvyCount,
        IceBarStatus = cell.IceBarStatus,
        MetalBarStatus = cell.MetalBarStatus,
        IsBusy = cell.IsBusy,
        SpawnerUid = cell.SpawnerUid,
        SizeX = cell.SizeX,
        SizeY = cell.SizeY,
        TntKind = cell.TntKind,
        TntCount = cell.TntCount,
        TntTarget = cell.TntTarget,
        Walls = cell.Walls?.Clone(),
        InvisibleWalls = cell.InvisibleWalls?.Clone(),
        DestructibleWalls = cell.DestructibleWalls?.Clone(),
    };
}
