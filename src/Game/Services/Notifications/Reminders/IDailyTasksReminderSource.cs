using FBConfig;

namespace Tilewind.Services.Notifications.Reminders;

/// <summary>Provides the state of the daily tasks to the reminders.</summary>
public interface IDailyTasksReminderSource
{
    int CurrentStreakDay { get; }

    IReadOnlyList<DailyTasksLocalNotifierSettings> NotifierSettingsList { get; }

    bool AreAllTasksClaimed();

    bool IsAnyTaskCompleted();

    /// <summary>Returns the seconds until the task day ends.</summary>
    double GetTimeLeft();

    /// <summary>Returns how long before the end of the task day its reminder comes.</summary>
    double GetLocalNotificationTimeOffsetInSeconds();
}
