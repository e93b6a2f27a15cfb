namespace Engine.Clips;

/// <summary>The small set of movements that every unauthored clip is made of.</summary>
public enum StockMotion
{
    None,
    Breathe,
    Pop,
    Squash,
    Wobble,
    Hop,
    Fly,
    Spin,
    Burst,
    Fade,
    Shake,
    Blink,
}
