/*
 * Tests how numbers are turned into text and into other number types, mostly at the edges: zero,
 * negative values, the limits of int and halves.
 */
using System.Globalization;
using Tilewind.Core.Extensions;

namespace Tilewind.Tests.Core.Extensions;

public class NumberTextTests
{
    /// <summary>
    /// Zero and negative numbers get no suffix. 11 to 13 take th in each hundred, hence 12th and
    /// 111th but 23rd.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(-1, "-1")]
    [InlineData(1, "1st")]
    [InlineData(2, "2nd")]
    [InlineData(12, "12th")]
    [InlineData(23, "23rd")]
    [InlineData(111, "111th")]
    [InlineData(1000, "1000th")]
    public void Ordinals_get_their_suffix(int number, string expected) => Assert.Equal(expected, number.ToOrdinal());

    /// <summary>
    /// The unit is chosen before rounding, so 999 999 becomes 1000K and not 1M. The prefixed form
    /// leaves negative numbers unshortened and ends at M, while the compact one shortens both signs
    /// and knows B. int.MinValue is a case of its own, as its positive counterpart does not fit an
    /// int.
    /// </summary>
    [Theory]
    [InlineData(0, "0", "0", "0")]
    [InlineData(999, "+999", "999", "999")]
    [InlineData(1500, "+1 500", "1.5K", "1.5K")]
    [InlineData(-2500, "-2 500", "-2500", "-2.5K")]
    [InlineData(999_999, "+999 999", "1000K", "1000K")]
    [InlineData(1_000_000, "+1 000 000", "1M", "1M")]
    [InlineData(int.MaxValue, "+2 147 483 647", "2147.5M", "2.1B")]
    [InlineData(int.MinValue, "-2 147 483 648", "-2147483648", "-2.1B")]
    public void Amounts_are_written_signed_prefixed_and_compact(int number, string signed, string prefixed, string compact)
    {
        // The decimal point in texts such as 1.5K would otherwise follow the machine's culture.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

        Assert.Equal(signed, number.ToSignedValue());
        Assert.Equal(prefixed, NumberFormatExtension.ToCurrencyPrefix(number));
        Assert.Equal(compact, number.ToCompactNumberString());
    }

    [Fact]
    public void Whole_numbers_are_rounded_to_even_halves()
    {
        Assert.Equal((2, 4), (2.5m.ToInt(), 3.5m.ToInt()));
        Assert.Equal((2L, 4L), (2.5f.ToLong(), 3.5.ToLong()));
        Assert.Equal((5, 12), (DayOfWeek.Friday.ToInt(), ((object)" 12 ").ToInt()));
        // 1L << 31 is one more than int.MaxValue; it must throw instead of wrapping round.
        Assert.Throws<OverflowException>(() => (1L << 31).ToInt());
    }

    [Fact]
    public void Unix_time_is_rounded_down()
    {
        DateTime date = DateTime.UnixEpoch.AddSeconds(1.9);

        // Seconds lose their fraction, so 1.9 gives 1.0, while milliseconds keep it as 1900.
        Assert.Equal((1.0, 1900), (date.ToUnixTimeSeconds(), date.ToUnixTimeMilliseconds()));
        Assert.Equal(date, 1.9.FromUnixTimeSecondsUtc());
        Assert.Equal(date, 1.9.FromUnixTimeSeconds().ToUniversalTime());
    }
}
