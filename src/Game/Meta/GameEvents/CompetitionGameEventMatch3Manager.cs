/*
 * Gathers the score of one level and hands it, times the streak multiplier, to the active
 * competition. Init picks the event, Setup prepares a level, ProcessOnFirstMove opens the attempt,
 * and the win, lose, exit or shuffle method closes it. Those closing methods restore the
 * penalizable part first and forget the level last. The event is kept as a uid and looked up at
 * each use, so it can be gone from one call to the next.
 */
using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.GameEvents.Competitions;

namespace Tilewind.Meta.GameEvents;

/// <summary>Carries what a level gives to a competition.</summary>
/// <param name="eventUid">The event to serve; null serves the first of its kind.</param>
public class CompetitionGameEventMatch3Manager(string? eventUid = null) : IGameEventMatch3Manager
{
    private const int DebugWinScore = 10;

    private IGameEventManager _gameEventManager = null!;
    private string _activeGameEventUid = "";
    private int _collectedScores;
    /// <summary>
    /// Fixed by Setup for the whole level; 1 leaves the score as it is.
    /// </summary>
    private int _scoreMultiplier = 1;
    private bool _isStartedLevelPlay;

    public event Action? OnSetupEvent;

    public int SortOrder => 0;

    public bool IsNormalTileReskinGameEventType => NormalTileSelectedForReskinOnThisLevel != TileKinds.None;

    public TileKinds NormalTileSelectedForReskinOnThisLevel { get; set; }

    public GameEventBase? ActiveGameEvent => _gameEventManager.FindGameEventByUid(_activeGameEventUid);

    public string ActiveGameEventUid => _activeGameEventUid;

    /// <summary>
    /// Holds the score as submitted, multiplier included, and outlives ForgetLevel.
    /// </summary>
    public int LastCollectedScores { get; private set; }

    public int CollectedScores => _collectedScores * _scoreMultiplier;

    /// <summary>
    /// Without a competition, or once its time is up, nothing is at stake. Before the intro only
    /// the level's score counts; after it, 20 from the level and 50 from the event give 70.
    /// </summary>
    public int ScoresThatWouldBeLost => Competition switch
    {
        null => 0,
        { } competition when competition.GetTimeLeft() <= TimeSpan.Zero => 0,
        { IntroductionAlreadyShown: true } competition => CollectedScores + competition.ScoreThatWouldBeLost,
        _ => CollectedScores,
    };

    public bool WillCompetitionProgressBeLost => Competition is { IntroductionAlreadyShown: true, ScoreThatWouldBeLost: > 0 };

    public virtual bool IsAlternateMapScreen => false;

    private CompetitionGameEvent? Competition => ActiveGameEvent as CompetitionGameEvent;

    public virtual GameEventGameplayType GetGameplayType() => GameEventGameplayType.Competition;

    public void Init(IContext context)
    {
        _gameEventManager = context.Resolve<IGameEventManager>();
        SetActiveGameEvent();
    }

    public void Setup(ILevel level)
    {
        _isStartedLevelPlay = false;
        bool canLabelsBeGathered = _gameEventManager.CanLabelsBeGatheredAtLevel(level.LevelUid);
        OnSetupEvent?.Invoke();
        // An empty uid makes the later calls of this level find no event. The next level that
        // counts picks one again.
        if (!canLabelsBeGathered)
            _activeGameEventUid = "";
        else if (_activeGameEventUid.Length == 0)
            SetActiveGameEvent();

        // The attempt begins with the first move; until then a lost one would still count as the current one.
        _scoreMultiplier = ActiveGameEvent is { Status: GameEventStatus.Active } active && active.IsMultiplierScoreStreakActive()
            ? active.GetScoreMultiplier(includeCurrentAttempt: false)
            : 1;
    }

    public void ProcessOnFirstMove()
    {
        _isStartedLevelPlay = true;
        ActiveGameEvent?.IncrementFailedAttempt();
    }

    public bool MakeScoresPenalizable()
    {
        Competition?.CachePenalizablePart();
        return Competition is not null;
    }

    /// <summary>
    /// Points that come in while there is no event are dropped.
    /// </summary>
    public void AddGameEventScore(int score)
    {
        if (ActiveGameEvent is not null)
            _collectedScores += score;
    }

    public void SubmitScore(int score, bool append)
    {
        // Appending 5 to 10 gives 15; otherwise the new score replaces the old one.
        LastCollectedScores = append ? LastCollectedScores + score : score;
        if (Competition is not { } competition)
            return;

        competition.AddScore(score, append);
        if (score > 0 && competition.ShouldAutoSubmit)
            competition.Leaderboard.SubmitCurrentScore();
    }

    public void FinalizeScore()
    {
        // Everything counts as soon as it is collected.
    }

    public virtual void ProcessOnLevelWin()
    {
        Competition?.RestorePenalizablePart();
        // The first move counted the attempt as failed in advance, and a win takes that back.
        // Without a move there is nothing to take back.
        if (_isStartedLevelPlay)
            Competition?.DecrementFailedAttempt(isShuffleFailed: false);

        // Must precede ForgetLevel, which sets the score to zero.
        SubmitScore(CollectedScores, append: false);
        ForgetLevel();
    }

    public void ProcessOnLevelLose()
    {
        Competition?.RestorePenalizablePart();
        // ShouldAutoSubmit is read before the reset, so the reset cannot change whether the score
        // is submitted.
        if (Competition is { ShouldAutoSubmit: var isSubmitted } competition && competition.TryResetScore() && isSubmitted)
            competition.Leaderboard.SubmitCurrentScore();

        ForgetLevel();
    }

    public void ProcessOnExit()
    {
        Competition?.RestorePenalizablePart();
        // Resets the score as a loss does, but submits nothing here.
        Competition?.TryResetScore();
        ForgetLevel();
    }

    public void ProcessOnShuffleFailed()
    {
        // A failed shuffle is not held against the player: the score is not reset and the attempt
        // is taken back.
        Competition?.RestorePenalizablePart();
        Competition?.DecrementFailedAttempt(isShuffleFailed: true);
        ForgetLevel();
    }

    public virtual void HandleDebugWin() => AddGameEventScore(DebugWinScore);

    private void SetActiveGameEvent()
    {
        GameEventBase? gameEvent = _gameEventManager.GetHighestPriorityEvent(gameEvent =>
            gameEvent.Status == GameEventStatus.Active
            && gameEvent.GameplayType == GetGameplayType()
            && (eventUid is null || gameEvent.Uid == eventUid));
        // Finding none leaves the uid as it was.
        if (gameEvent is null)
            return;

        // An override of GetGameplayType must name a type whose events derive from
        // CompetitionGameEvent, or this throws.
        if (gameEvent is not CompetitionGameEvent)
            throw new InvalidCastException($"Can not use {gameEvent.GetType().Name} in CompetitionGameEvent");

        _activeGameEventUid = gameEvent.Uid;
    }

    private void ForgetLevel()
    {
        _collectedScores = 0;
        _scoreMultiplier = 1;
    }
}
