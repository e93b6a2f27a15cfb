using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Desktop.Tests;

/// <summary>An event with a map of its own, as its settings describe it.</summary>
internal sealed class IslandEvent(params string[] levels) : EndOfContentGameEvent
{
    private LevelState? _levelState;
    private bool _isKnown;

    public GameEventStatus CurrentStatus { get; set; } = GameEventStatus.Active;

    public TimeSpan TimeLeft { get; set; } = TimeSpan.FromHours(5);

    public int Multiplier { get; init; } = 1;

    public int Round { get; private set; }

    public int Score { get; private set; }

    public int WinsInARow { get; private set; }

    public override string Uid => "islands1";

    public override string ShortNameText => "Island hopping";

    public override GameEventStatus Status => CurrentStatus;

    public override int CurrentRound => Round;

    public override string? CurrentLevel => levels.Length == 0 ? null : levels[Round % levels.Length];

    public override LevelState CurrentLevelState => _levelState ??= new LevelState { SourceUid = CurrentLevel };

    public override int CurrentScore => Score;

    public override IReadOnlyList<LeaderboardItem>? CachedOpponents => null;

    public override bool IntroductionAlreadyShown => _isKnown;

    public override bool IsReadyToQualify => false;

    public override bool IsQualifiedToJoin => true;

    public override bool IsQualificationRewardCollected => false;

    public override bool IsUpdatingDataNow => false;

    public override bool ShouldAutoSubmit => true;

    public override int ScoreThatWouldBeLost => 0;

    public override TimeSpan GetTimeLeft(string? text = null) => TimeLeft;

    public override void CompleteRound()
    {
        Round++;
        _levelState = null;
    }

    public override void AddScore(int amount, bool append) => Score += amount;

    public override bool IsMultiplierScoreStreakActive() => Multiplier > 1;

    public override int GetScoreMultiplier(bool includeCurrentAttempt) => Multiplier;

    public override void DecrementFailedAttempt(bool isShuffleFailed) => WinsInARow++;

    public override void MarkIntroDone() => _isKnown = true;

    public override void TryCompleteRelativeEvent()
    {
        // Its end is the same for all players.
    }

    public override void TryProcessSpecialEvent()
    {
        // There is nothing special about it.
    }

    public override void CachePenalizablePart()
    {
        // A lost level costs no points.
    }

    public override void RestorePenalizablePart()
    {
        // So none come back.
    }

    public override bool TryResetScore() => false;

    public override void SubmitCurrentScore()
    {
        // The player is alone.
    }
}
