using Engine.Loop;

namespace Engine.Drawing;

/// <summary>The fading of an old frame over the present ones.</summary>
/// <param name="Start">The unscaled time at which it began.</param>
/// <param name="Seconds">Its length; 0 for none.</param>
public readonly record struct ScreenDissolve(double Start, double Seconds)
{
    /// <summary>The present opacity of the old frame.</summary>
    public float Alpha => Seconds <= 0 ? 0 : (float)Math.Clamp(1 - ((FrameTime.UnscaledNow - Start) / Seconds), 0, 1);
}
