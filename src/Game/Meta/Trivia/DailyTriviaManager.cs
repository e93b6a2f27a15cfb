namespace Tilewind.Meta.Trivia;

/// <summary>The daily question, of which there is none.</summary>
public sealed class DailyTriviaManager
{
    /// <summary>Raised when the player has answered the day's question.</summary>
    public event Action? DailyTriviaAnswered
    {
        add { }
        remove { }
    }

    public int Streak => 0;

    public int MaxStreak => 7;

    public double CycleStartDate => 0;

    public bool IsLocallyScheduled => false;

    public bool IsLocked => true;

    public bool IsAnswered => false;

    public bool IsAnsweredCorrectly => false;

    public int AnswerIndex => -1;

    public bool IsInitialized => false;

    public int GetLocalNotificationTimeOffsetInSeconds => 0;

    public bool IsDebugEnabled => false;

    public int GetTotalDaysSinceTriviaStart() => 0;

    public bool HasDailyTrivia() => IsInitialized;

    public void SetTriviaDay(int triviaDay)
    {
    }

    public void SkipToNextTrivia()
    {
    }

    public void Show(bool showStoreOnHide, bool autoPopup)
    {
    }
}
