namespace Tilewind.Core.Extensions;

public static class LongExtensions
{
    /// <summary>Returns the unclamped position of the value between both ends: 0 at the first, 1 at the second.</summary>
    public static float GetLerpParameter(this long current, long min, long max) => (float)(current - min) / (max - min);
}
