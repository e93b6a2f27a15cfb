namespace Tilewind.Match3.Model.Tiles;

/// <summary>How a layer of a tile goes, told to its view.</summary>
[Flags]
public enum TileLayerViewAnimParams
{
    None = 0,
    EndGame = 1,
    ByWhirlpool = 2,
    ByRemoveColorTiles = 4,
    SkipDestroy = 8,
}
