using System.Globalization;
using Tilewind.Core.Bus;

namespace Tilewind.Core.Time;

/// <summary>
/// The game's clock. It runs on from the last server time, and from the device's time until the first one arrives.
/// </summary>
public sealed class TimeManager : ITimeController, IGameMessageListener
{
    /// <summary>How far a correction by the server may take the clock back without being noticed.</summary>
    private const double SmallCorrectionSeconds = 3600;

    private readonly GameClock _clock = GameLoop.Current.Clock;
    private double _lastServerTimeStamp;
    private long _lapseStart;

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
        }
    }

    /// <summary>Whole days between the dates of the installation and of the last server time.</summary>
    public int DaysSinceInstall =>
        (Util.UnixTimeStampToDateTime(_lastServerTimeStamp).Date - Util.UnixTimeStampToDateTime(InstallDate).Date).Days;

    public string CurrentTimeStampString => ToText(CurrentTimeStamp());

    public string LastServerTimeStampString => ToText(_lastServerTimeStamp);

    public void SetLastServerTimeStamp(double time)
    {
        LastServerTimeStamp = time;
        HasLastServerTimeStamp = true;
    }

    public double CurrentTimeStamp() => _lastServerTimeStamp + _clock.GetElapsedTime(_lapseStart).TotalSeconds;

    /// <summary>
    /// Whether a stored time lies ahead, as it does when the clock was wrong then. Whatever waits for it should count it as none.
    /// </summary>
    public bool IsAhead(double timeStamp) => timeStamp > CurrentTimeStamp() + SmallCorrectionSeconds;

    public DateTime GetCurrentDateTime() => Util.UnixTimeStampToDateTime(CurrentTimeStamp());

    public DateTime GetCurrentLocalDateTime() =>
        DateTime.SpecifyKind(Util.UtcTimeStampToLocalDateTime(CurrentTimeStamp()), DateTimeKind.Local);

    public void OnMessage(IGameMessage message)
    {
        if (message is TimeManagerMessage timeMessage)
            timeMessage.Apply(this);
    }

    private static string ToText(double timeStamp) => timeStamp.ToString("F2", CultureInfo.InvariantCulture);
}
