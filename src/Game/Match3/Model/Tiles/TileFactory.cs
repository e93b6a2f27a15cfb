using System.Diagnostics.CodeAnalysis;
using Tilewind.Formats.Messages.Level;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Match3.Model.Tiles;

/// <summary>Creates tiles. No other code constructs them.</summary>
public static class TileFactory
{
    public static Tile CreateTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters) =>
        CreateTileByAsset(id, asset, origin, kind, parameters);

    /// <summary>Creates a tile with the given state bits, and with the full state of each modifier among them.</summary>
    public static Tile CreateUnspecifiedTile(
        int id,
        TileOrigin origin,
        TileAsset asset,
        TileState mods,
        TileKinds kind,
        TileParam[]? parameters = null)
    {
        Tile tile = CreateTileByAsset(id, asset, origin, kind, [.. parameters ?? []]);

        for (ulong rest = (ulong)mods; rest != 0; rest &= rest - 1)
            tile.Add((TileState)(rest & (~rest + 1)));

        tile.AddMandatoryParamsTile();
        return tile;
    }

    /// <summary>Creates a tile of the asset's kind. It keeps the parameter list without copying it.</summary>
    public static Tile CreateTileByAsset(
        int id,
        TileAsset asset,
        TileOrigin origin,
        TileKinds kind,
        List<TileParam>? parameters)
    {
        TileSeed seed = new(id, asset == TileAsset.Undefined ? TileAsset.Simple : asset, origin, kind, parameters);
        return TileCatalog.Find(seed.Asset)?.Create(seed) ?? new Tile(seed);
    }

    /// <summary>The tile that a level file describes, with the next id of the board.</summary>
    [return: NotNullIfNotNull(nameof(record))]
    public static Tile? CreateTile(Grid grid, PBTile? record)
    {
        if (record is null)
            return null;

        Tile tile = CreateTileByAsset(
            grid.TilesSpawnedCount++,
            (TileAsset)record.Asset,
            TileOrigin.Default,
            (TileKinds)record.Kind,
            record.TileParams.ToParams());

        // Mods that belong to one class of tiles come from its constructor alone.
        tile.Add(TileMapper.UnwrapMods((TileState)record.Mod, forSerialization: true));
        return tile;
    }
}
