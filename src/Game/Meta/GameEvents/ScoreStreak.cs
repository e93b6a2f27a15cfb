namespace Tilewind.Meta.GameEvents;

/// <summary>The wins in a row that multiply an event's score.</summary>
/// <remarks>
/// An attempt counts as lost from its first move until it is won, so losing, leaving and killing the game need no step.
/// </remarks>
/// <param name="FailedAttempts">Attempts that were started and not won.</param>
/// <param name="Streak">The wins in a row; 0 during an attempt.</param>
/// <param name="Cached">The wins in a row before the attempt.</param>
public readonly record struct ScoreStreak(int FailedAttempts, int Streak, int Cached)
{
    public ScoreStreak AfterFirstMove() => new(FailedAttempts + 1, Streak: 0, Cached: Streak);

    /// <summary>Takes the failure back. A win lengthens the streak; a board without moves restores it.</summary>
    public ScoreStreak AfterAttempt(bool isShuffleFailed)
    {
        int streak = isShuffleFailed ? Cached : Cached + 1;
        return new ScoreStreak(Math.Max(0, FailedAttempts - 1), streak, streak);
    }

    /// <param name="includeCurrentAttempt">True returns the streak that the attempt under way puts at stake.</param>
    public int Length(bool includeCurrentAttempt) => includeCurrentAttempt ? Cached : Streak;
}
