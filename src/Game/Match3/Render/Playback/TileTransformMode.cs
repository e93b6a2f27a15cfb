namespace Tilewind.Match3.Render.Playback;

/// <summary>What moves a tile's view.</summary>
public enum TileTransformMode
{
    /// <summary>It rests.</summary>
    Frozen = 0,
    FreeFall = 1,

    /// <summary>The reveal of a new board moves it.</summary>
    ZeroGravity = 3,
    SwapControlled = 4,

    /// <summary>It falls, but waits for the cell before it.</summary>
    Blocked = 5,
}
