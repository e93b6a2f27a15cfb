using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Trivia;

/// <summary>The player's state in the trivia challenges.</summary>
public sealed class ChallengeTriviaStateProxy(PBPlayer player)
{
    private readonly PBPlayer _player = player;

    public int CurrentWinCount => State.CurrentWinCount;

    public bool IntroductionAlreadyShown => State.IntroductionAlreadyShown;

    public int LastShownScore => State.LastShownScore;

    private ChallengeTriviaState State => _player.ChallengeTriviaState ??= new ChallengeTriviaState();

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
