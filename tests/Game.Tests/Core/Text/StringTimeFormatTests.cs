/*
 * Pins down the text that the extension methods on numbers make of a count of seconds: a plain
 * clock, a list of units and a localized countdown. Rows of input and expected text drive the
 * theories, which need no stage and share no state.
 */
using Tilewind.Core.Text;
using Tilewind.Tests.Ui.Localization;
using Tilewind.Ui.Localization;

namespace Tilewind.Tests.Core.Text;

public class StringTimeFormatTests
{
    [Theory]
    [InlineData(5, "00:00:05", "00:05")]
    [InlineData(605, "00:10:05", "10:05")]
    [InlineData(360_000, "100:00:00", "6000:00")]
    public void Seconds_are_written_as_a_clock(int seconds, string hours, string minutes)
    {
        Assert.Equal(hours, seconds.SecondsToHms());
        Assert.Equal(minutes, seconds.SecondsToMS());
    }

    /// <summary>
    /// 3725 seconds are 1 h, 2 min and 5 s; a count of 1 keeps just the hour. Hms leaves out whole
    /// days, so 86700, a day and 300 seconds, reads as five minutes. A unit is followed by a space,
    /// except in the text for zero.
    /// </summary>
    [Theory]
    [InlineData(0, TimeStringFormatType.All, 3, true, "0s")]
    [InlineData(2.5, TimeStringFormatType.Hms, 3, true, "02s ")]
    [InlineData(3725, TimeStringFormatType.Hms, 3, true, "01h 02m 05s ")]
    [InlineData(3725, TimeStringFormatType.All, 1, false, "1h ")]
    [InlineData(90061, TimeStringFormatType.All, 3, true, "01d 01h 01m ")]
    [InlineData(86700, TimeStringFormatType.Hms, 3, true, "00h 05m 00s ")]
    [InlineData(-5, TimeStringFormatType.All, 3, true, "")]
    public void Units_are_shown(double seconds, TimeStringFormatType format, int count, bool hasLeadingZeros, string expected) =>
        Assert.Equal(expected, seconds.SecondsToStringFormat(format, count, hasLeadingZeros));

    [Theory]
    [InlineData(3599, "59:59")]
    [InlineData(3600, "GENERIC_TIME_HM 1 0")]
    [InlineData(86400, "LOC_ONE_DAY_NUMBER 1")]
    [InlineData(172800, "LOC_DAY_NUMBER 2")]
    [InlineData(90000, "GENERIC_TIME_DH 1 1")]
    public void Seconds_are_written_as_a_countdown(int seconds, string expected) =>
        Assert.Equal(expected, seconds.ToLocalizedTimeFormat(new PlainTexts()));
}
