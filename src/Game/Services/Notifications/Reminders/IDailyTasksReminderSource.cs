using FBConfig;

namespace Tilewind.Services.Notifications.Reminders;

/// <summary>What the reminders read of the daily tasks.</summary>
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
