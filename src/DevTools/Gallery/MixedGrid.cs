using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.DevTools.Gallery;

/// <summary>Fills a square board with tiles of six colours, so mixed that nothing matches.</summary>
internal static class MixedGrid
{
    /// <param name="side">How many cells the board has along each side.</param>
    /// <param name="assetOf">Says by the number of a cell what stands there; plain tiles without it.</param>
    public static Grid Make(int side, Func<int, TileAsset>? assetOf = null)
    {
        var grid = new Grid(side, side, 0);
        for (int i = 0; i < side * side; i++)
        {
            Cell cell = grid.CreateCell(new Coords(i % side, i / side));
            var kind = (TileKinds)(1 + (((i % side * 3) + (i / side * 5)) % 6));
            TileAsset asset = assetOf?.Invoke(i) ?? TileAsset.Simple;
            cell.Tile = TileFactory.CreateUnspecifiedTile(grid.TilesSpawnedCount++, TileOrigin.Default, asset, TileState.None, kind, []);
        }

        return grid;
    }
}
