namespace Tilewind.Core.Time;

/// <summary>The time of the game, which a player cannot move by changing the date of the device.</summary>
public interface ITimeController
{
    /// <summary>Seconds since 1970.</summary>
    double CurrentTimeStamp();

    /// <summary>Returns the current time in UTC.</summary>
    DateTime GetCurrentDateTime();

    int DaysSinceInstall { get; }
}
