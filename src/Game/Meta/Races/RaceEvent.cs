using Tilewind.Formats.Messages.Rpc;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Races;

/// <summary>A race against a few other players.</summary>
public abstract class RaceEvent
{
    public abstract string Uid { get; }

    public abstract RaceEventType RaceEventType { get; }

    public abstract ResultRaceStatus Status { get; }

    public abstract bool IsLaunched { get; }

    public abstract bool Joined { get; }

    public virtual bool ShouldShowIcon => IsLaunched;

    public abstract int CurrentScore { get; }

    /// <summary>The gain that the map has not shown yet.</summary>
    public abstract int LastAddedScoreDeltaToShow { get; }

    public static bool CanShowInScreen(ScreenType screenType) => true;

    /// <summary>Whether levels won in a row count more.</summary>
    public abstract bool IsMultiplierScoreStreakActive();

    /// <param name="includeCurrentAttempt">False counts only attempts that are over.</param>
    public abstract int GetScoreMultiplier(bool includeCurrentAttempt);

    public abstract void IncrementFailedAttempt();

    public abstract void DecrementFailedAttempt(bool isShuffleFailed);

    /// <param name="score">What is added.</param>
    /// <param name="append">Whether it adds to the gain that is still to be shown.</param>
    public abstract void AddScore(int score, bool append);

    /// <summary>Sends the score to the servers.</summary>
    public abstract void SubmitScore(Action<bool>? callback = null);

    /// <summary>Resets the score after a lost level. Returns true if the race restarts.</summary>
    public abstract bool ResetScore();

    /// <summary>Sets aside the score that a lost level costs. Returns true if there is any.</summary>
    public abstract bool CacheToPenalizableScore();

    public abstract void RestorePenalizableScore();
}
