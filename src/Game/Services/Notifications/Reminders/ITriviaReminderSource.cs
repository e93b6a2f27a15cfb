using FBConfig;

namespace Tilewind.Services.Notifications.Reminders;

/// <summary>Provides the state of the daily trivia to the reminders.</summary>
public interface ITriviaReminderSource
{
    /// <summary>False while the server chooses the questions.</summary>
    bool IsLocallyScheduled { get; }

    bool IsInitialized { get; }

    /// <summary>A trivia day then lasts ten minutes.</summary>
    bool IsDebugEnabled { get; }

    /// <summary>In Unix seconds.</summary>
    double CycleStartDate { get; }

    int GetTotalDaysSinceTriviaStart();

    /// <summary>Returns the questions from that day to the end of the cycle.</summary>
    IReadOnlyList<DailyTriviaConfig> GetRemainingTrivias(int day);

    /// <summary>Returns how long after the start of a trivia day its reminder comes.</summary>
    double GetLocalNotificationTimeOffsetInSeconds();
}
