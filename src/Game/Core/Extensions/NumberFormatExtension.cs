/*
 * Turns numbers into display text: ordinals, grouped amounts, signed amounts and short forms with
 * K or M. Grouped and signed amounts share one fixed format, whereas the short forms follow the
 * current culture. Negative numbers are never shortened, as only values from 1000 up reach a unit.
 */
using System.Globalization;

namespace Tilewind.Core.Extensions;

/// <summary>Amounts and ranks as the player reads them.</summary>
public static class NumberFormatExtension
{
    private const long Million = 1_000_000;
    private const long Thousand = 1000;

    /// <summary>
    /// Read-only because all calls share it.
    /// </summary>
    private static readonly NumberFormatInfo s_blankBetweenGroups =
        NumberFormatInfo.ReadOnly(new NumberFormatInfo { NumberGroupSeparator = " " });

    /// <summary>1st, 2nd, 3rd; numbers below 1 stay as they are.</summary>
    public static string ToOrdinal(this int num) => num < 1 ? $"{num}" : $"{num}{num.ToOrdinalEnding()}";

    public static string ToOrdinalEnding(this int value)
    {
        // Must come before the last digit is looked at: 112 ends in "th", but 122 in "nd".
        if (value % 100 is 11 or 12 or 13)
            return "th";

        return (value % 10) switch
        {
            1 => "st",
            2 => "nd",
            3 => "rd",
            _ => "th",
        };
    }

    /// <summary>12 345 678</summary>
    public static string ToCurrency(this int val) => ToCurrency((long)val);

    /// <summary>12 345 678</summary>
    public static string ToCurrency(this long val) => val.ToString("N0", s_blankBetweenGroups);

    /// <summary>
    /// Zero gets no sign, and a negative number brings its own minus.
    /// </summary>
    public static string ToSignedValue(this int val) => val >= 1 ? "+" + val.ToCurrency() : val.ToCurrency();

    /// <summary>1.5K, 2M</summary>
    public static string ToCurrencyPrefix(this long num) => num switch
    {
        >= Million => Shortened(num, Million) + "M",
        >= Thousand => Shortened(num, Thousand) + "K",
        _ => num.ToString(CultureInfo.CurrentCulture),
    };

    /// <summary>
    /// Rounding can reach the next unit's size: 999999 gives 999.999, shown as 1000.
    /// </summary>
    private static string Shortened(long num, long unit) => ((float)num / unit).ToString("0.#", CultureInfo.CurrentCulture);
}
