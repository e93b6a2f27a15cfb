namespace Tilewind.Match3.Render.Playback;

/// <summary>The changes of one motion step, for the code that animates the tile.</summary>
public enum MotionChange
{
    None = 0,

    /// <summary>The tile came to rest or has to wait.</summary>
    Stopped = 1,
    StartedFalling = 2,
}
