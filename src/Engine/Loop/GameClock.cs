namespace Engine.Loop;

/// <summary>One time source for frames, stopwatches and the calendar. A test's clock moves only when it is told to.</summary>
public sealed class GameClock : TimeProvider
{
    private readonly bool _manual;
    private readonly Func<long>? _readTimestamp;
    private long _ticks;
    private DateTimeOffset _calendar;
    private Resumption? _resumed;

    /// <summary>Creates a clock that follows the system time.</summary>
    /// <param name="readTimestamp">Replaces .NET's stopwatch, with ticks of the same length.</param>
    public GameClock(Func<long>? readTimestamp = null)
    {
        _readTimestamp = readTimestamp;
    }

    public GameClock(DateTimeOffset manualStart)
    {
        _manual = true;
        _calendar = manualStart;
    }

    /// <summary>Puts a test into another time zone; null for that of the device.</summary>
    public TimeZoneInfo? Zone { get; set; }

    public override TimeZoneInfo LocalTimeZone => Zone ?? base.LocalTimeZone;

    public override long TimestampFrequency => _manual ? TimeSpan.TicksPerSecond : base.TimestampFrequency;

    public override DateTimeOffset GetUtcNow()
    {
        DateTimeOffset device = _manual ? _calendar : base.GetUtcNow();
        if (_resumed is not { } resumed)
            return device;

        DateTimeOffset counted = resumed.Date + GetElapsedTime(resumed.Timestamp);
        return counted > device ? counted : device;
    }

    public override long GetTimestamp() => _manual ? _ticks : _readTimestamp?.Invoke() ?? base.GetTimestamp();

    /// <summary>Counts on from a date for as long as that of the device is earlier.</summary>
    public void ResumeFrom(DateTimeOffset date) => _resumed = new Resumption(date, GetTimestamp());

    public void Advance(TimeSpan time)
    {
        _ticks += time.Ticks;
        _calendar += time;
    }

    /// <summary>Does what a player does who changes the date of the device: stopwatches go on undisturbed.</summary>
    public void SetCalendar(DateTimeOffset utc) => _calendar = utc;

    private sealed record Resumption(DateTimeOffset Date, long Timestamp);
}
