/*
 * Tests whether a number lies between two bounds, and converts numbers to long.
 */
namespace Tilewind.Core.Extensions;

public static class NumberExtension
{
    public static bool IsBetween(this float number, float min, float max) => number > min && number < max;

    public static bool IsStrictBetween(this int number, int min, int max) => number > min && number < max;

    public static bool IsNonStrictBetween(this int number, int min, int max) => number >= min && number <= max;

    public static long ToLong(this int number) => number;

    /// <summary>
    /// Rounds to the nearest integer, halves to the even one: 2.5 gives 2 and 3.5 gives 4. NaN or
    /// overflow throws.
    /// </summary>
    public static long ToLong(this float number) => Convert.ToInt64(number);

    public static long ToLong(this double number) => Convert.ToInt64(number);
}
