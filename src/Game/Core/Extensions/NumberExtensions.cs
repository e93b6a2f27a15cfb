/*
 * Shortens an int by dividing by 1000 until it falls below that; the number of divisions picks the
 * suffix.
 */
using System.Globalization;

namespace Tilewind.Core.Extensions;

public static class NumberExtensions
{
    private const int SuffixStep = 1000;

    private static readonly string[] s_suffixes = ["K", "M", "B", "T"];

    /// <summary>1.5K, 2M, 2.1B; the unit is chosen before rounding.</summary>
    public static string ToCompactNumberString(this int value, int decimalPlaces = 1)
    {
        // A double, because Math.Abs on the int itself would overflow for int.MinValue.
        double shortened = value;
        int steps = 0;

        for (; Math.Abs(shortened) >= SuffixStep; steps++)
            shortened /= SuffixStep;

        if (steps == 0)
            return value.ToString(CultureInfo.CurrentCulture);

        string format = "0." + new string('#', decimalPlaces);
        // One step means index 0, so 1500 becomes 1.5 and K.
        return shortened.ToString(format, CultureInfo.CurrentCulture) + s_suffixes[steps - 1];
    }
}
