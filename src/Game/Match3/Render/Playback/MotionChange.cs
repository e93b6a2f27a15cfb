namespace Tilewind.Match3.Render.Playback;

/// <summary>What a step of a tile's motion has changed for whoever animates the tile.</summary>
public enum MotionChange
{
    None = 0,

    /// <summary>The tile came to rest or has to wait.</summary>
    Stopped = 1,
    StartedFalling = 2,
}
