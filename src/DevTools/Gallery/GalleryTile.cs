using Tilewind.Match3.Model.Tiles;

namespace Tilewind.DevTools.Gallery;

/// <summary>A tile on the sheet of all tiles, and how many cells it takes.</summary>
internal readonly record struct GalleryTile(TileAsset Asset, TileParam[] Parameters, int Width = 1, int Height = 1)
{
    public TileKinds Kind { get; init; }

    public TileState Mods { get; init; }
}
