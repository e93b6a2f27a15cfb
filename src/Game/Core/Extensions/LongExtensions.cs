namespace Tilewind.Core.Extensions;

public static class LongExtensions
{
    /// <summary>Where the value lies between both ends: 0 at the first, 1 at the second, not clamped.</summary>
    public static float GetLerpParameter(this long current, long min, long max) => (float)(current - min) / (max - min);
}
