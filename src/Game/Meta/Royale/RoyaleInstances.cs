/*
 * Turns the duration settings of a configuration row into a fixed instance length and count, then
 * answers by arithmetic which instance a moment falls in and how long that instance still runs. It
 * keeps neither the window's start nor the clock, so callers pass both each time. An instance
 * length of zero means that there are no instances.
 */
using System.Globalization;
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;

namespace Tilewind.Meta.Royale;

/// <summary>Divides the window of a royale into instances of equal length. Times are Unix seconds.</summary>
internal sealed class RoyaleInstances
{
    public const int NoInstance = -1;

    private const string DebugStr = "Debug";

    private readonly int _instanceSeconds;

    public RoyaleInstances(RoyaleGameEventConfig row)
    {
        // A debug row counts its duration in minutes, and has one instance.
        bool isDebug = row.SchedulingType == DebugStr;
        long totalSeconds = row.DurationInDays * (isDebug ? TimeSpan.SecondsPerMinute : TimeSpan.SecondsPerDay);
        // A debug row of 30 gives 1800 seconds both here and in the total, hence one instance.
        _instanceSeconds = (isDebug ? row.DurationInDays : row.InstanceDurationInMinutes) * (int)TimeSpan.SecondsPerMinute;
        Count = _instanceSeconds == 0 ? 0 : (int)(totalSeconds / _instanceSeconds);
    }

    public int Count { get; }

    /// <summary>Returns <see cref="NoInstance"/> if the window has no instances or has not begun.</summary>
    public int DetermineCurrentInstanceIndex(long windowStart, long now)
    {
        if (windowStart < 1)
        {
            QzvDebug.LogError(LogCat.General, "RoyaleEvent error: CurrentStartTimestamp can not be negative");
            return NoInstance;
        }

        if (now < windowStart)
        {
            QzvDebug.LogError(
                LogCat.General,
                "RoyaleEvent error: CurrentStartTimestamp can not be in the future: "
                + $"currentTime={Describe(now)} startTime={Describe(windowStart)}");
            return NoInstance;
        }

        // The index is not capped by Count: with 7 instances of a day each, a moment 8 days after
        // the start gives 8.
        return _instanceSeconds == 0 ? NoInstance : (int)((now - windowStart) / _instanceSeconds);
    }

    public TimeSpan GetTimeLeft(long windowStart, int index, long now)
    {
        // With a start of 1000, a length of 600 and index 1, the end is 2200, so 300 seconds are
        // left at 1900. After the end the result stays at zero.
        if (index != NoInstance)
            return TimeSpan.FromSeconds(Math.Max(0, windowStart + ((index + 1L) * _instanceSeconds) - now));

        QzvDebug.LogError(
            LogCat.General,
            "last joined instance index is -1, you should process the event before calling GetTimeLeftInCurrentInstance first");
        return TimeSpan.Zero;
    }

    private static string Describe(double seconds) =>
        seconds.FromUnixTimeSecondsUtc().ToString("F", CultureInfo.InvariantCulture);
}
