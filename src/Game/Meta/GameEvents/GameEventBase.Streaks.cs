namespace Tilewind.Meta.GameEvents;

public abstract partial class GameEventBase
{
    /// <summary>Whether levels won in a row count more.</summary>
    public virtual bool IsMultiplierScoreStreakActive() => false;

    /// <param name="includeCurrentAttempt">False counts only attempts that are over.</param>
    public virtual int GetScoreMultiplier(bool includeCurrentAttempt) => 1;

    /// <summary>An attempt counts as failed from its first move on.</summary>
    public virtual void IncrementFailedAttempt()
    {
    }

    /// <summary>The attempt was won, or no move was left that the player could make.</summary>
    public virtual void DecrementFailedAttempt(bool isShuffleFailed)
    {
    }
}
