namespace Tilewind.Match3.Render.Playback;

/// <summary>The possible drivers of a tile view's transform.</summary>
public enum TileTransformMode
{
    /// <summary>The tile is at rest.</summary>
    Frozen = 0,
    FreeFall = 1,

    /// <summary>The reveal of a new board moves it.</summary>
    ZeroGravity = 3,
    SwapControlled = 4,

    /// <summary>The tile is falling but waits for the cell ahead to clear.</summary>
    Blocked = 5,
}
