namespace Tilewind.Meta.GameEvents.Schedules;

/// <summary>Provides the values that all rows of one table need to compute their schedules. All times are UTC.</summary>
public interface ISchedulableDataProvider
{
    /// <summary>The length of one cycle in days.</summary>
    int TotalRelativeDuration { get; }

    DateTime GetCurrentUtcDateTime();

    /// <summary>The days of a cycle that pass before the turn with this number.</summary>
    int GetTotalPrecedingDuration(int relativeSortIndex);

    DateTime GetRelativeTimelineStart();

    (int Hour, int Minute) GetUtcHourAndMinuteToStart();
}
