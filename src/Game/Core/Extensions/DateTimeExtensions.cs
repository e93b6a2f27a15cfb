/*
 * Converts through UTC in both directions, with DateTime.UnixEpoch as zero; the seconds methods
 * build on the milliseconds one when converting back.
 */
namespace Tilewind.Core.Extensions;

/// <summary>Dates as time since 1970 and back.</summary>
public static class DateTimeExtensions
{
    private const double MillisecondsPerSecond = 1000;

    /// <summary>
    /// The cast cuts toward zero, unlike the floor used for seconds: half a millisecond before 1970
    /// gives 0, half a second before gives -1.
    /// </summary>
    public static long ToUnixTimeMilliseconds(this DateTime dateTime) => (long)SinceEpoch(dateTime).TotalMilliseconds;

    /// <summary>Whole seconds, rounded down.</summary>
    public static double ToUnixTimeSeconds(this DateTime dateTime) => Math.Floor(SinceEpoch(dateTime).TotalSeconds);

    /// <summary>The date in the device's time zone.</summary>
    public static DateTime FromUnixTimeSeconds(this double seconds) => FromUnixTimeSecondsUtc(seconds).ToLocalTime();

    public static DateTime FromUnixTimeSecondsUtc(this double seconds) =>
        FromUnixTimeMillisecondsUtc(seconds * MillisecondsPerSecond);

    /// <summary>
    /// Halves round away from zero, so 2.5 becomes 3.
    /// </summary>
    public static DateTime FromUnixTimeMillisecondsUtc(this double milliseconds) =>
        DateTime.UnixEpoch.AddMilliseconds(Math.Round(milliseconds, MidpointRounding.AwayFromZero));

    /// <summary>
    /// ToUniversalTime takes a date of unspecified kind as local time.
    /// </summary>
    private static TimeSpan SinceEpoch(DateTime dateTime) => dateTime.ToUniversalTime() - DateTime.UnixEpoch;
}
