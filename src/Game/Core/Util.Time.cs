using System.Globalization;
using Tilewind.Core.Extensions;

namespace Tilewind.Core;

// The device's time in seconds since 1970.
public static partial class Util
{
    public const int SECONDS_IN_AN_HOUR = 3600;
    public const int SECONDS_IN_A_DAY = 86400;

    private static DateTimeOffset LocalNow => GameLoop.Current.Clock.GetLocalNow();

    public static double UnixUtcTimestampWithMillis() => SecondsSinceEpoch(LocalNow.UtcDateTime);

    /// <summary>Whole seconds.</summary>
    public static long UnixUtcTimestamp() => (long)UnixUtcTimestampWithMillis();

    /// <summary>What the device's wall clock shows, read as if it were UTC.</summary>
    public static double UnixLocalTimestamp() => SecondsSinceEpoch(LocalNow.DateTime);

    public static DateTime UnixTimeStampToDateTime(double seconds) => DateTime.UnixEpoch.AddSeconds(seconds);

    public static DateTime UnixTimeStampInMsecsToDateTime(long milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);

    /// <summary>What the wall clock shows at that time, with the offset of today; marked as UTC nevertheless.</summary>
    public static DateTime UtcTimeStampToLocalDateTime(double utcSeconds) =>
        UnixTimeStampToDateTime(utcSeconds + LocalNow.Offset.TotalSeconds);

    /// <summary>Whole seconds, rounded down.</summary>
    public static double LocalDateTimeToUtcTimeStamp(DateTime dateTime) => dateTime.ToUnixTimeSeconds();

    /// <summary>Whole seconds, rounded down.</summary>
    public static double FromLocalToUtcTimeStamp(DateTime dateTime) => dateTime.ToUnixTimeSeconds();

    /// <summary>2024-05-01T12:30:00Z</summary>
    public static string ToUniversalIso8601(DateTime dateTime) =>
        dateTime.ToUniversalTime().ToString("u", CultureInfo.InvariantCulture).Replace(' ', 'T');

    public static string GetTimeZone() => GameLoop.Current.Clock.LocalTimeZone.StandardName;

    /// <summary>Seconds between UTC and the device's wall clock.</summary>
    public static int GetTimeZoneOffset() => (int)Math.Round(LocalNow.Offset.TotalSeconds);

    private static double SecondsSinceEpoch(DateTime time) => (time - DateTime.UnixEpoch).TotalSeconds;
}
