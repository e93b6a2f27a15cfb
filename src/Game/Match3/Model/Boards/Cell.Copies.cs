/*
 * Copies a cell, either into a new cell or through a snapshot. Both clone methods let
 * CloneWithoutTile copy the layers and then add their own version of the tile. FromDto works in
 * place instead: it overwrites this cell and reuses the tile and wall objects that it already has.
 */
using Tilewind.Match3.Model.Snapshots;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

// Cloning, and conversion to and from snapshots.
public sealed partial class Cell
{
    /// <summary>Returns a copy, optionally at other coordinates. Its new board recomputes which large tiles cover it.</summary>
    public Cell Clone(Coords? newCoords = null)
    {
        Cell copy = CloneWithoutTile(newCoords ?? Coords);
        copy.Tile = Tile?.Clone();
        return copy;
    }

    /// <summary>Returns a copy whose tile has an undefined colour.</summary>
    public Cell CloneIntoUndefined()
    {
        Cell copy = CloneWithoutTile(Coords);
        copy.Tile = Tile?.CloneIntoUndefined();
        return copy;
    }

    /// <summary>
    /// IsBusy and SpawnerUid are not written, so FromDto leaves them as they are in the receiving
    /// cell.
    /// </summary>
    public CellDto ToDto() => new()
    {
        X = Coords.X,
        Y = Coords.Y,
        TileDto = Tile?.ToDto(),
        BackgroundCount = BackgroundCount,
        IvyCount = IvyCount,
        IceBarStatus = IceBarStatus,
        MetalBarStatus = MetalBarStatus,
        State = State,
        Walls = Walls?.ToDto(),
        InvisibleWalls = InvisibleWalls?.ToDto(),
        DestructibleWalls = DestructibleWalls?.Clone(),
        SizeX = SizeX,
        SizeY = SizeY,
        TntCount = TntCount,
        TntKind = TntKind,
        TntTarget = TntTarget,
    };

    public void FromDto(CellDto dto)
    {
        Coords = new Coords(dto.X, dto.Y);
        // A snapshot tile with no hit points left, such as hp 0, empties the cell.
        Tile = dto.TileDto is { hp: > 0 } tile ? ReadTile(tile) : null;
        BackgroundCount = dto.BackgroundCount;
        IvyCount = dto.IvyCount;
        IceBarStatus = dto.IceBarStatus;
        MetalBarStatus = dto.MetalBarStatus;
        State = dto.State;
        Walls = ReadWalls(Walls, dto.Walls);
        InvisibleWalls = ReadWalls(InvisibleWalls, dto.InvisibleWalls);
        DestructibleWalls = dto.DestructibleWalls?.Clone();
        SizeX = dto.SizeX;
        SizeY = dto.SizeY;
        TntKind = dto.TntKind;
        TntCount = dto.TntCount;
        TntTarget = dto.TntTarget;
    }

    /// <summary>
    /// Fills the existing walls in place and creates them only if the cell had none. A null
    /// snapshot gives null, which removes the walls, so the caller must assign the result.
    /// </summary>
    private static CellWalls? ReadWalls(CellWalls? walls, CellWallsDto? dto)
    {
        if (dto is null)
            return null;

        walls ??= new CellWalls();
        walls.FromDto(dto);
        return walls;
    }

    /// <summary>
    /// Keeps the tile object that the cell already has. The factory, with the id, asset, kind and
    /// parameters, is used only for a cell without a tile; either way FromDto then loads the
    /// snapshot.
    /// </summary>
    private Tile ReadTile(TileDto dto)
    {
        TileOrigin origin = new(Creator.None, null);
        List<TileParam>? parameters = dto.TileParams is null ? null : [.. dto.TileParams];
        Tile tile = Tile ?? TileFactory.CreateTile(dto.Id, dto.Asset, origin, (TileKinds)dto.Kind, parameters);
        tile.FromDto(dto);
        return tile;
    }

    /// <summary>
    /// A new property of the cell must be added here to survive cloning, and in ToDto and FromDto
    /// to survive a snapshot.
    /// </summary>
    private Cell CloneWithoutTile(Coords newCoords) => new(newCoords)
    {
        State = State,
        BackgroundCount = BackgroundCount,
        IvyCount = IvyCount,
        IceBarStatus = IceBarStatus,
        MetalBarStatus = MetalBarStatus,
        IsBusy = IsBusy,
        SpawnerUid = SpawnerUid,
        SizeX = SizeX,
        SizeY = SizeY,
        TntKind = TntKind,
        TntCount = TntCount,
        TntTarget = TntTarget,
        Walls = Walls?.Clone(),
        InvisibleWalls = InvisibleWalls?.Clone(),
        DestructibleWalls = DestructibleWalls?.Clone(),
    };
}
