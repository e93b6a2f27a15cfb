/*
 * Compares floats within a tolerance and limits them to a range.
 */
namespace Tilewind.Core.Numbers;

public static class FloatUtility
{
    /// <summary>
    /// Absolute, not relative: from 128 up, neighbouring floats lie further apart than this, so
    /// only identical values count as equal.
    /// </summary>
    public const float FloatComparisonTolerance = 1e-5f;

    /// <summary>Just below the smallest normal number.</summary>
    public const float FloatEpsilon = 1.175494e-38f;

    public static bool IsEqual(float compared, float compareTo) => IsEqual(compared, compareTo, FloatComparisonTolerance);

    /// <summary>
    /// A difference of exactly the tolerance still counts as equal; NaN equals nothing.
    /// </summary>
    public static bool IsEqual(float compared, float compareTo, float tolerance) =>
        MathF.Abs(compared - compareTo) <= tolerance;

    public static bool IsEqualByEpsilon(float compared, float compareTo) => IsEqual(compared, compareTo, FloatEpsilon);

    public static float Clamp01(float value) => Clamp(value, 0, 1);

    public static float Clamp(float value, float minValue, float maxValue)
    {
        // NaN fails both comparisons and is returned as it is.
        if (value < minValue)
            return minValue;

        return value > maxValue ? maxValue : value;
    }
}
