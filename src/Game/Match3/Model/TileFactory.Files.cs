using System.Diagnostics.CodeAnalysis;
using Tilewind.Formats.Messages.Level;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Match3.Model;

public static partial class TileFactory
{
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
