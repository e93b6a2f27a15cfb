namespace Tilewind.Core.Numbers;

public static class MathUtility
{
    public const float MillisToSeconds = 0.001f;
    public const float SecondsToMillis = 1000f;
    public const float PercentNormalized = 0.01f;

    /// <summary>The value's place in another range; outside stays outside.</summary>
    public static float ConvertRange(
        float currentRangeValue,
        float currentRangeMin,
        float currentRangeMax,
        float newRangeMin,
        float newRangeMax)
    {
        float place = (currentRangeValue - currentRangeMin) / (currentRangeMax - currentRangeMin);
        return (place * (newRangeMax - newRangeMin)) + newRangeMin;
    }

    /// <summary>A bump from 0 over 1 in the middle back to 0.</summary>
    public static float QuadraticPeak(float t) => t < 0 || t > 1 ? 0 : 4 * t * (1 - t);
}
