/*
 * Turns durations into text in three ways. The clock methods divide whole seconds by the unit
 * sizes, SecondsToStringFormat appends one unit after another until its quota is used up, and the
 * localized methods pick a text id by the largest unit present and let the manager fill in the
 * numbers. No state is kept between calls.
 */
using System.Globalization;
using System.Text;
using Tilewind.Core.Text;

namespace Tilewind.Ui.Localization;

/// <summary>Texts of durations: clocks, lists of units and localised countdowns.</summary>
public static class StringTimeFormat
{
    private const int SecondsPerMinute = 60;
    private const int SecondsPerHour = 3600;

    /// <summary>01:02:05; the hours may exceed 23.</summary>
    public static string SecondsToHms(this int seconds) => SecondsToHms((long)seconds);

    /// <summary>01:02:05; the hours may exceed 23.</summary>
    public static string SecondsToHms(this long seconds) =>
        $"{seconds / SecondsPerHour:00}:{seconds / SecondsPerMinute % 60:00}:{seconds % SecondsPerMinute:00}";

    public static void SecondsToHms(this float seconds, out int h, out int m, out int s)
    {
        // Rounding to whole milliseconds comes first, so 59.9996 becomes 60000 ms and gives 1
        // minute 0 seconds. What remains below a second is dropped: 59.9 gives 59.
        double milliseconds = Math.Round(seconds * 1000.0, MidpointRounding.AwayFromZero);
        TimeSpan duration = TimeSpan.FromMilliseconds(milliseconds);
        // Whole days are folded into the hours, so 90000 seconds gives 25 hours.
        h = (duration.Days * 24) + duration.Hours;
        m = duration.Minutes;
        s = duration.Seconds;
    }

    /// <summary>01:02; the seconds are dropped.</summary>
    public static string SecondsToHm(this int seconds) =>
        $"{seconds / SecondsPerHour:00}:{seconds / SecondsPerMinute % 60:00}";

    /// <summary>62:05; the minutes may exceed 59.</summary>
    public static string SecondsToMS(this int seconds) => SecondsToMS((long)seconds);

    /// <summary>62:05; the minutes may exceed 59.</summary>
    public static string SecondsToMS(this long seconds) =>
        $"{seconds / SecondsPerMinute:00}:{seconds % SecondsPerMinute:00}";

    /// <summary>"01h 02m 05s ": the largest units that are there, each with a blank behind it.</summary>
    public static string SecondsToStringFormat(
        this double seconds,
        TimeStringFormatType format = TimeStringFormatType.Hms,
        int qtyToShow = 3,
        bool useLeadingZeros = true)
    {
        // Halves round to the even number, so 0.5 becomes 0 and 1.5 becomes 2. Values outside the
        // range of int throw an OverflowException.
        int rounded = Convert.ToInt32(seconds);
        // With zero seconds no unit would pass the tests below, and the text would be empty.
        if (rounded == 0)
            return "0s";

        TimeSpan duration = TimeSpan.FromSeconds(rounded);
        string numberFormat = useLeadingZeros ? "00" : "0";
        StringBuilder text = new();
        int shown = 0;

        // Days have no larger unit above them, so a zero here is left out.
        if (format.HasFlag(TimeStringFormatType.Days) && duration.Days > 0)
            Append(duration.Days, 'd');

        if (IsShown(TimeStringFormatType.Hours, duration.Hours, larger: duration.Days))
            Append(duration.Hours, 'h');

        if (IsShown(TimeStringFormatType.Minutes, duration.Minutes, larger: duration.Hours))
            Append(duration.Minutes, 'm');

        if (IsShown(TimeStringFormatType.Seconds, duration.Seconds, larger: duration.Minutes))
            Append(duration.Seconds, 's');

        return text.ToString();

        // A zero unit shows only if the unit directly above it is not zero: 3605 seconds gives
        // "01h 00m 05s ", but 3600 gives "01h 00m " because the minutes are zero too. Units beyond
        // the quota are cut off, not rounded: with a quota of 1, 7199 seconds gives "01h ".
        bool IsShown(TimeStringFormatType unit, int number, int larger) =>
            format.HasFlag(unit) && shown < qtyToShow && (number > 0 || larger > 0);

        // Counting here is what lets IsShown stop at qtyToShow, so units have to be appended from
        // the largest down.
        void Append(int number, char letter)
        {
            text.Append(number.ToString(numberFormat, CultureInfo.CurrentCulture)).Append(letter).Append(' ');
            shown++;
        }
    }

    /// <summary>"01h 02m 05s ": the largest units that are there, each with a blank behind it.</summary>
    public static string SecondsToStringFormat(
        this float seconds,
        TimeStringFormatType format = TimeStringFormatType.Hms,
        int qtyToShow = 3,
        bool useLeadingZeros = true) =>
        SecondsToStringFormat((double)seconds, format, qtyToShow, useLeadingZeros);

    public static string ToLocalizedTimeFormat(this int seconds, ILocalizationManager localizationManager) =>
        TimeSpan.FromSeconds(seconds).ToLocalizedTimeFormat(localizationManager);

    public static string ToLocalizedTimeFormat(this long seconds, ILocalizationManager localizationManager) =>
        TimeSpan.FromSeconds(seconds).ToLocalizedTimeFormat(localizationManager);

    /// <summary>Days and hours, hours and minutes, or in the last hour a clock of minutes and seconds.</summary>
    public static string ToLocalizedTimeFormat(this TimeSpan duration, ILocalizationManager localizationManager)
    {
        int days = duration.Days;
        int hours = duration.Hours;

        // The arms are tried from the top, so the last one gets only durations with both days and
        // hours. 5400 seconds is (0, 1) and shows 1 hour 30 minutes; 90000 is (1, 1) and shows 1
        // day 1 hour; 172800 is (2, 0) and shows days alone. Minutes are dropped from one day on.
        return (days, hours) switch
        {
            ( < 1, < 1) => duration.ToString(@"mm\:ss", CultureInfo.InvariantCulture),
            ( < 1, _) => localizationManager.getLocalizedTextWithArgs("GENERIC_TIME_HM", hours, duration.Minutes),
            (1, < 1) => localizationManager.getLocalizedTextWithArgs("LOC_ONE_DAY_NUMBER", days),
            (_, < 1) => localizationManager.getLocalizedTextWithArgs("LOC_DAY_NUMBER", days),
            _ => localizationManager.getLocalizedTextWithArgs("GENERIC_TIME_DH", days, hours),
        };
    }

    /// <summary>How long ago something happened, such as "3h 12m ago", or "just now" in its first minute.</summary>
    public static string ToLocalizedAge(this TimeSpan age, ILocalizationManager localization)
    {
        // The arms for exact days stand before the general one for days, which would match them
        // too. An age of 1 day and 40 minutes has zero hours and so counts as one day. Ages under
        // a minute, and negative ones, match no arm and give null.
        string? amount = age switch
        {
            { Days: > 1, Hours: 0 } => localization.getLocalizedTextWithArgs("LOC_DAY_NUMBER", age.Days),
            { Days: 1, Hours: 0 } => localization.getLocalizedTextWithArgs("LOC_ONE_DAY_NUMBER", age.Days),
            { Days: > 0 } => localization.getLocalizedTextWithArgs("GENERIC_TIME_DH", age.Days, age.Hours),
            { Hours: > 0 } => localization.getLocalizedTextWithArgs("GENERIC_TIME_HM", age.Hours, age.Minutes),
            { Minutes: > 0 } => localization.getLocalizedTextWithArgs("GENERIC_TIME_M", age.Minutes),
            _ => null,
        };
        // The amount is already localized text and goes as an argument into a second text that
        // wraps it.
        return amount is null
            ? localization.getLocalizedText("GENERIC_TIME_MESSAGE_SENT_JUSTNOW")
            : localization.getLocalizedTextWithArgs("MESSAGE_TIMESTAMP", amount);
    }
}
