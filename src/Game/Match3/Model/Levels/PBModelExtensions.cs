using System.Diagnostics.CodeAnalysis;
using Tilewind.Formats.Messages.Level;

namespace Tilewind.Match3.Model.Levels;

/// <summary>The parts of a level file as parts of the board, and back.</summary>
public static partial class PBModelExtensions
{
    private const int LowByte = 0xFF;

    public static Tile? ToTile(this PBTile? record, Grid grid) => TileFactory.CreateTile(grid, record);

    [return: NotNullIfNotNull(nameof(tile))]
    public static PBTile? ToPBTile(this Tile? tile)
    {
        if (tile is null)
            return null;

        TileState mods = TileState.None;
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
}
