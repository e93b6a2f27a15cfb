using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Meta.GameEvents.Collecting;

/// <summary>
/// The base of the level managers of collections and sweepstakes. It tracks the event, its streak and the level's outcome.
/// </summary>
/// <param name="eventUid">The one event that this manager serves.</param>
public abstract class MilestoneEventMatch3Manager<TEvent>(string eventUid) : IGameEventMatch3Manager
    where TEvent : CollectionGameEvent
{
    private bool _isServing;
    private int _scoreMult = 1;
    private bool _isStartedLevelPlay;

    public event Action? OnSetupEvent;

    public int SortOrder => -100;

    public bool IsNormalTileReskinGameEventType => false;

    public TileKinds NormalTileSelectedForReskinOnThisLevel { get; set; }

    public GameEventBase? ActiveGameEvent => Event;

    public string ActiveGameEventUid => Event?.Uid ?? "";

    public int LastCollectedScores { get; protected set; }

    public int CollectedScores => LevelScore * _scoreMult;

    public int ScoresThatWouldBeLost => CollectedScores;

    public bool WillCompetitionProgressBeLost => false;

    public bool IsAlternateMapScreen => false;

    protected IGameEventManager GameEventManager { get; private set; } = null!;

    /// <summary>Looked up each time, because a sign-in during the level rebuilds all events. Null while none is served.</summary>
    protected TEvent? Event => _isServing ? GameEventManager.FindGameEventByUid(eventUid) as TEvent : null;

    /// <summary>The score that a win would give now, before the multiplier.</summary>
    protected int LevelScore { get; set; }

    public abstract GameEventGameplayType GetGameplayType();

    public virtual void Init(IContext context)
    {
        GameEventManager = context.Resolve<IGameEventManager>();
        ChooseEvent();
    }

    public void Setup(ILevel level)
    {
        _isStartedLevelPlay = false;
        ChooseEvent();
        _isServing &= SetupLevel(level);
        _scoreMult = Event is { } gameEvent && gameEvent.IsMultiplierScoreStreakActive()
            ? gameEvent.GetScoreMultiplier(includeCurrentAttempt: false)
            : 1;
        OnSetupEvent?.Invoke();
    }

    public abstract void AddGameEventScore(int score);

    public abstract void SubmitScore(int score, bool append);

    public abstract void HandleDebugWin();

    public bool MakeScoresPenalizable() => false;

    public void FinalizeScore()
    {
    }

    public void ProcessOnFirstMove()
    {
        _isStartedLevelPlay = true;
        Event?.IncrementFailedAttempt();
    }

    public void ProcessOnLevelWin()
    {
        if (Event is { } gameEvent)
        {
            SubmitScore(CollectedScores, append: false);
            if (_isStartedLevelPlay)
                gameEvent.DecrementFailedAttempt(isShuffleFailed: false);
        }

        Clear();
    }

    public void ProcessOnLevelLose() => Clear();

    public void ProcessOnExit() => Clear();

    public void ProcessOnShuffleFailed()
    {
        Event?.DecrementFailedAttempt(isShuffleFailed: true);
        Clear();
    }

    /// <summary>Forgets what was counted in the level.</summary>
    public virtual void Clear() => (LevelScore, _scoreMult, _isStartedLevelPlay) = (0, 1, false);

    /// <summary>Prepares for a level, and returns whether it counts for the event.</summary>
    protected abstract bool SetupLevel(ILevel level);

    private void ChooseEvent()
    {
        GameEventBase? found = GameEventManager.GetHighestPriorityEvent(
            gameEvent => gameEvent.Uid == eventUid && gameEvent.Status == GameEventStatus.Active);
        if (found is not (null or TEvent))
            throw new InvalidCastException($"Can not use {found.GetType().Name} in {typeof(TEvent).Name}");

        _isServing = found is not null;
    }
}
