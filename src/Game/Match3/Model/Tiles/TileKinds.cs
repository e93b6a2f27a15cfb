namespace Tilewind.Match3.Model.Tiles;

/// <summary>The colours of tiles; stored in level files.</summary>
public enum TileKinds : short
{
    Error = -3,

    /// <summary>A coloured tile whose colour is still to be decided.</summary>
    Undefined = -2,
    None = 0,
    Green = 1,
    Yellow = 2,
    Blue = 3,
    Red = 4,
    Purple = 5,
    Orange = 6,
    White = 7,
    COUNT = 8,
}
