using Tilewind.Core.Numbers;

namespace Tilewind.Core.Extensions;

public static class FloatExtensions
{
    public static bool IsEqual(this float compared, float compareTo) => FloatUtility.IsEqual(compared, compareTo);

    /// <summary>True for whole numbers, and for infinities and NaN.</summary>
    public static bool IsInteger(this float value) => MathF.Round(value).Equals(value);

    /// <summary>The nearest power of ten of a positive number: 1 for 10, 2 for 100.</summary>
    public static int GetDimension(this float value) => (int)MathF.Round(MathF.Log10(value));

    /// <summary>Returns the unclamped position of the value between both ends: 0 at the first, 1 at the second.</summary>
    public static float GetLerpParameter(this float current, float min, float max) => (current - min) / (max - min);
}
