namespace Engine.Values;

/// <summary>A point of a curve, with the slopes before and after it.</summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn, float SlopeOut)
{
    public CurveKey(float time, float value, float slope = 0)
        : this(time, value, slope, slope)
    {
    }
}
