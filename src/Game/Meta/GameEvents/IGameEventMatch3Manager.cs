using Tilewind.App.Contexts;
using Tilewind.Formats.Tables.Values;
using Tilewind.Levels.Play;
using Tilewind.Levels.Stakes;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Meta.GameEvents;

/// <summary>Collects the score of one timed event while a level is played.</summary>
public interface IGameEventMatch3Manager : ILevelCompanion
{
    /// <summary>Raised when a level is set up.</summary>
    event Action OnSetupEvent;

    /// <summary>The place among the managers; lower comes first.</summary>
    int SortOrder { get; }

    /// <summary>Whether the tiles of one colour look like the event's own on this level.</summary>
    bool IsNormalTileReskinGameEventType { get; }

    TileKinds NormalTileSelectedForReskinOnThisLevel { get; set; }

    GameEventBase? ActiveGameEvent { get; }

    /// <summary>The uid of the active event; empty without one.</summary>
    string ActiveGameEventUid { get; }

    /// <summary>The score that the event got last.</summary>
    int LastCollectedScores { get; }

    /// <summary>The score collected in this level.</summary>
    int CollectedScores { get; }

    /// <summary>The score that leaving the level now would cost.</summary>
    int ScoresThatWouldBeLost { get; }

    bool WillCompetitionProgressBeLost { get; }

    /// <summary>The event is played from a map of its own.</summary>
    bool IsAlternateMapScreen { get; }

    IEnumerable<LevelStake> ILevelCompanion.Stakes
    {
        get
        {
            if (ActiveGameEvent is not { } gameEvent)
                yield break;

            if (ScoresThatWouldBeLost > 0)
                yield return new LevelStake(ScoreStakeKind, ScoresThatWouldBeLost, gameEvent.Uid);

            if (gameEvent.IsMultiplierScoreStreakActive()
                && gameEvent.GetTimeLeft() > TimeSpan.Zero
                && gameEvent.GetScoreMultiplier(includeCurrentAttempt: true) is > 1 and int multiplier)
                yield return new LevelStake(LevelStakeKind.CompetitionEvent, multiplier, gameEvent.Uid);
        }
    }

    private LevelStakeKind ScoreStakeKind => this switch
    {
        { WillCompetitionProgressBeLost: true } => LevelStakeKind.CompetitionRun,
        _ when GetGameplayType() == GameEventGameplayType.Sweepstakes => LevelStakeKind.SweepstakesEvent,
        _ => LevelStakeKind.CollectionEvent,
    };

    /// <summary>Prepares for the start of a level.</summary>
    void Setup(ILevel level);

    GameEventGameplayType GetGameplayType();

    /// <summary>Counts what was collected on the board.</summary>
    void AddGameEventScore(int score);

    /// <summary>Finds the event for the level.</summary>
    void Init(IContext context);

    /// <summary>Closes the collecting before a win counts.</summary>
    void FinalizeScore();

    /// <param name="score">What the event gets.</param>
    /// <param name="append">False replaces what it got before for this level.</param>
    void SubmitScore(int score, bool append);
}
