using System.Globalization;
using Tilewind.Core.Bus;

namespace Tilewind.Core.Time;

/// <summary>
/// The game's clock. It runs on from the last server time, and from the device's time until the first one arrives.
/// </summary>
/// <remarks>
/// In between it counts with a stopwatch, so that a player cannot move it by changing the date. On some systems the stopwatch
/// stands still while the computer sleeps. <see cref="LagSeconds"/> tells, and whoever sees it sets the clock again.
/// </remarks>
public sealed class TimeManager : ITimeController, IGameMessageListener
{
    /// <summary>The program did not exist before, so an earlier date is wrong.</summary>
    private static readonly DateTimeOffset s_earliestDate = new(2024, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly GameClock _clock = GameLoop.Current.Clock;
    private double _lastServerTimeStamp;
    private long _lapseStart;

    /// <summary>The device's time when the clock was set last, in Unix seconds.</summary>
    private double _deviceTimeWhenSet;

    public TimeManager() => LastServerTimeStamp = Util.UnixUtcTimestampWithMillis();

    public static string DeviceTimeStampString => ToText(Util.UnixLocalTimestamp());

    /// <summary>False while the clock runs on the device's time.</summary>
    public bool HasLastServerTimeStamp { get; private set; }

    /// <summary>When the player installed the game, in seconds since 1970; 0 until it is known.</summary>
    public double InstallDate { get; set; }

    public double LastServerTimeStamp
    {
        get => _lastServerTimeStamp;
        private set
        {
            _lastServerTimeStamp = value;
            _lapseStart = _clock.GetTimestamp();
            _deviceTimeWhenSet = Util.UnixUtcTimestampWithMillis();
        }
    }

    /// <summary>
    /// How much more time has passed on the device's calendar than on this clock since it was set: the time that the computer
    /// slept, or by which the player changed the date. It is negative if the date was set back.
    /// </summary>
    public double LagSeconds => Util.UnixUtcTimestampWithMillis() - _deviceTimeWhenSet - LapseSeconds;

    /// <summary>Whole days between the dates of the installation and of the last server time.</summary>
    public int DaysSinceInstall =>
        (Util.UnixTimeStampToDateTime(_lastServerTimeStamp).Date - Util.UnixTimeStampToDateTime(InstallDate).Date).Days;

    public string CurrentTimeStampString => ToText(CurrentTimeStamp());

    public string LastServerTimeStampString => ToText(_lastServerTimeStamp);

    private double LapseSeconds => _clock.GetElapsedTime(_lapseStart).TotalSeconds;

    public void SetLastServerTimeStamp(double time)
    {
        LastServerTimeStamp = time;
        HasLastServerTimeStamp = true;
    }

    /// <summary>Sets the clock to the device's time, as a start without a server would.</summary>
    public void FollowDevice()
    {
        LastServerTimeStamp = Util.UnixUtcTimestampWithMillis();
        HasLastServerTimeStamp = false;
    }

    /// <summary>
    /// Counts on from the last save if the device has lost its date, as one with an empty battery does. Otherwise all events
    /// would seem to be over, or not to have begun.
    /// </summary>
    /// <param name="saveTime">In Unix seconds.</param>
    public void ResumeIfDateIsLost(double saveTime)
    {
        if (_clock.GetUtcNow() >= s_earliestDate || saveTime <= Util.UnixUtcTimestampWithMillis())
            return;

        _clock.ResumeFrom(DateTimeOffset.UnixEpoch.AddSeconds(saveTime));
        FollowDevice();
    }

    public double CurrentTimeStamp() => _lastServerTimeStamp + LapseSeconds;

    public DateTime GetCurrentDateTime() => Util.UnixTimeStampToDateTime(CurrentTimeStamp());

    public DateTime GetCurrentLocalDateTime() => Util.UtcTimeStampToLocalDateTime(CurrentTimeStamp());

    /// <summary>Returns the end of the current day on the device's wall clock, in Unix seconds.</summary>
    public double GetNextLocalMidnight() => GetNextLocalMidnight(CurrentTimeStamp());

    /// <summary>Returns the end of a day on the device's wall clock. Both times are in Unix seconds.</summary>
    public static double GetNextLocalMidnight(double time) =>
        Util.LocalDateTimeToUtcTimeStamp(Util.UtcTimeStampToLocalDateTime(time).Date.AddDays(1));

    public void OnMessage(IGameMessage message)
    {
        if (message is TimeManagerMessage timeMessage)
            timeMessage.Apply(this);
    }

    private static string ToText(double timeStamp) => timeStamp.ToString("F2", CultureInfo.InvariantCulture);
}
