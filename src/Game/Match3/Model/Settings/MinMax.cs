namespace Tilewind.Match3.Model.Settings;

/// <summary>The ends of a range.</summary>
public readonly record struct MinMax(float Min, float Max)
{
    /// <summary>The value at a share of the range.</summary>
    public float Lerp(float share) => Min + ((Max - Min) * Math.Clamp(share, 0, 1));
}
