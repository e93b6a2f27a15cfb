using System.Globalization;

namespace Tilewind.Core.Extensions;

/// <summary>Amounts and ranks as the player reads them.</summary>
/// <remarks>A blank separates groups of digits until <see cref="SetGrouping"/> is called.</remarks>
public static class NumberFormatExtension
{
    private const long Million = 1_000_000;
    private const long Thousand = 1000;

    private static readonly ProcessValue<(NumberFormatInfo Format, long Smallest)> s_grouping = new(MakeGrouping(" ", Thousand));

    /// <summary>Sets how the language of the texts groups digits.</summary>
    /// <param name="separator">Stands between groups of three digits.</param>
    /// <param name="smallestGrouped">The smallest number that is grouped.</param>
    public static void SetGrouping(string separator, int smallestGrouped) =>
        s_grouping.Value = MakeGrouping(separator, smallestGrouped);

    /// <summary>1st, 2nd, 3rd; numbers below 1 stay as they are.</summary>
    public static string ToOrdinal(this int num) => num < 1 ? $"{num}" : $"{num}{num.ToOrdinalEnding()}";

    public static string ToOrdinalEnding(this int value)
    {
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
    public static string ToCurrency(this long val)
    {
        (NumberFormatInfo format, long smallest) = s_grouping.Value;
        return val.ToString(val >= smallest || val <= -smallest ? "N0" : "D", format);
    }

    public static string ToSignedValue(this int val) => val >= 1 ? "+" + val.ToCurrency() : val.ToCurrency();

    /// <summary>1.5K, 2M</summary>
    public static string ToCurrencyPrefix(this long num) => num switch
    {
        >= Million => Shortened(num, Million) + "M",
        >= Thousand => Shortened(num, Thousand) + "K",
        _ => num.ToString(CultureInfo.CurrentCulture),
    };

    private static (NumberFormatInfo Format, long Smallest) MakeGrouping(string separator, long smallest) =>
        (NumberFormatInfo.ReadOnly(new NumberFormatInfo { NumberGroupSeparator = separator }), smallest);

    private static string Shortened(long num, long unit) => ((float)num / unit).ToString("0.#", CultureInfo.CurrentCulture);
}
