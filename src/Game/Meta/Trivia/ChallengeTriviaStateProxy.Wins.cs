namespace Tilewind.Meta.Trivia;

public sealed partial class ChallengeTriviaStateProxy
{
    /// <summary>True when the win completes a row of so many, after which the next row begins.</summary>
    public bool CountWin(int totalWins)
    {
        int wins = State.CurrentWinCount + 1;
        State.CurrentWinCount = totalWins == 0 ? wins : wins % totalWins;
        if (wins < totalWins)
            return false;

        State.LastShownScore = totalWins;
        return true;
    }

    public void ShowWins() => State.LastShownScore = State.CurrentWinCount;
}
