/*
 * Holds a cell as plain fields, so that two moments of a board can be compared cell by cell. The
 * long constructor fills it from live values and turns both wall sets into DTOs, while the empty
 * one leaves the fields to be set afterwards. IntegrationEqualityCompare checks the cell's own
 * values first and then hands the tiles to TileDto.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Snapshots;

/// <summary>The state of a cell at one moment.</summary>
public sealed class CellDto
{
    public int X;
    public int Y;
    public TileDto? TileDto;
    public int BackgroundCount;
    public int IvyCount;
    public bool IceBarStatus;
    public bool MetalBarStatus;
    public CellState State;
    public CellWallsDto? Walls;
    public CellWallsDto? InvisibleWalls;
    public DestructibleWalls? DestructibleWalls;
    public int SizeX;
    public int SizeY;
    public int TntCount;
    public TileKinds TntKind;
    /// <summary>
    /// The long constructor does not take this value, so it stays at its default until someone
    /// assigns it.
    /// </summary>
    public TntTargetType TntTarget;

    public CellDto()
    {
    }

    public CellDto(
        int x,
        int y,
        TileDto? tileDto,
        int backgroundCount,
        int ivyCount,
        bool iceBarStatus,
        bool metalBarStatus,
        CellState state,
        CellWalls? walls,
        CellWalls? invisibleWalls,
        DestructibleWalls? destructibleWalls,
        int sizeX,
        int sizeY,
        int tntCount,
        TileKinds tntKind)
    {
        X = x;
        Y = y;
        TileDto = tileDto;
        BackgroundCount = backgroundCount;
        IvyCount = ivyCount;
        IceBarStatus = iceBarStatus;
        MetalBarStatus = metalBarStatus;
        State = state;
        // A cell without walls keeps null here rather than an empty set.
        Walls = walls?.ToDto();
        InvisibleWalls = invisibleWalls?.ToDto();
        DestructibleWalls = destructibleWalls;
        SizeX = sizeX;
        SizeY = sizeY;
        TntCount = tntCount;
        TntKind = tntKind;
    }

    /// <summary>Whether both are the same for play; walls and the target of a TNT are not looked at.</summary>
    public bool IntegrationEqualityCompare(CellDto other)
    {
        if (BackgroundCount != other.BackgroundCount
            || IvyCount != other.IvyCount
            || IceBarStatus != other.IceBarStatus
            || MetalBarStatus != other.MetalBarStatus
            || SizeX != other.SizeX
            || SizeY != other.SizeY
            || TntCount != other.TntCount
            || TntKind != other.TntKind
            || State != other.State
            || X != other.X
            || Y != other.Y)
            return false;

        // A tile with hp below 1 counts as no tile. A cell whose tile has hp 0 therefore equals
        // one whose TileDto is null, but differs from one with hp 1.
        bool isTileAlive = TileDto is { hp: >= 1 };
        if (other.TileDto is not { hp: >= 1 } otherTile)
            return !isTileAlive;

        return isTileAlive && TileDto!.IntegrationEqualityCompare(otherTile);
    }
}
