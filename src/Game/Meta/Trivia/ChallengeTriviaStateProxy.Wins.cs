namespace Tilewind.Meta.Trivia;

public sealed partial class ChallengeTriviaStateProxy
{
    /// <summary>True when the win completes a row of so many, after which the next row begins.</summary>
    public bool IncreaseCurrentWinCount(int currentWinCount, int maxWinCount)
    {
        int wins = currentWinCount + 1;
        State.CurrentWinCount = maxWinCount > 0 ? wins % maxWinCount : wins;
        return wins >= maxWinCount;
    }

    public void UpdateLastShownScore() => State.LastShownScore = State.CurrentWinCount;

    public void SetLastShownScore(int score) => State.LastShownScore = score;
}
