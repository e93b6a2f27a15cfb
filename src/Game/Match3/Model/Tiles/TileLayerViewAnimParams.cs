namespace Tilewind.Match3.Model.Tiles;

/// <summary>Tells a layer's view how to animate its removal.</summary>
[Flags]
public enum TileLayerViewAnimParams
{
    None = 0,
    EndGame = 1,
    ByWhirlpool = 2,
    ByRemoveColorTiles = 4,
    SkipDestroy = 8,
}
