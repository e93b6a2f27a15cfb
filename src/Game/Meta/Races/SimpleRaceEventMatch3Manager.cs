using System.Diagnostics.CodeAnalysis;
using Tilewind.App.Contexts;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Meta.Races;

/// <summary>Carries the scores of a level to the races that the player has joined.</summary>
public sealed class SimpleRaceEventMatch3Manager : IRaceEventMatch3Manager, IContextInitializable
{
    private IRaceEventManager _raceEventManager = null!;
    private List<RaceEvent> _activeRaceEvents = [];
    private bool _isStartedLevelPlay;

    public void InitializeByContext(IContext context) => _raceEventManager = context.Resolve<IRaceEventManager>();

    public void Setup(ILevel level)
    {
        _isStartedLevelPlay = false;
        _activeRaceEvents = [.. _raceEventManager.GetAllEvents().Where(static race => race.Joined)];
    }

    public void ProcessOnFirstMove()
    {
        _isStartedLevelPlay = true;
        _activeRaceEvents.ForEach(static race => race.IncrementFailedAttempt());
    }

    public bool MakeEventsPenalizable()
    {
        bool isAnyPenalizable = false;
        foreach (RaceEvent race in LaunchedRaces())
            isAnyPenalizable |= race.CacheToPenalizableScore();

        return isAnyPenalizable;
    }

    public void AddScore(int score, bool append)
    {
        foreach (RaceEvent race in _activeRaceEvents.Where(static race => race.RaceEventType == RaceEventType.Collect))
        {
            int multiplier = race.IsMultiplierScoreStreakActive() ? race.GetScoreMultiplier(includeCurrentAttempt: true) : 1;
            race.AddScore(score * multiplier, append);
        }
    }

    public void ProcessOnLevelWin()
    {
        foreach (RaceEvent race in LaunchedRaces().Where(static race => race.Joined))
        {
            race.RestorePenalizableScore();
            if (_isStartedLevelPlay)
                race.DecrementFailedAttempt(isShuffleFailed: false);

            if (race.RaceEventType != RaceEventType.Collect)
            {
                bool isStreak = race.IsMultiplierScoreStreakActive();
                race.AddScore(isStreak ? race.GetScoreMultiplier(includeCurrentAttempt: false) : 1, append: false);
            }

            race.SubmitScore();
        }
    }

    public void ProcessOnLevelLose() => ProcessOnExit(_isStartedLevelPlay);

    public void ProcessOnExit(bool isStartedLevelPlay)
    {
        foreach (RaceEvent race in LaunchedRaces())
        {
            race.RestorePenalizableScore();
            if (!isStartedLevelPlay)
                continue;

            _raceEventManager.ClearLastDeltaScores();
            if (race.ResetScore())
                race.SubmitScore();
        }
    }

    public void ProcessOnShuffleFailed()
    {
        foreach (RaceEvent race in LaunchedRaces())
        {
            race.RestorePenalizableScore();
            race.DecrementFailedAttempt(isShuffleFailed: true);
        }
    }

    public bool IsAnyRaceEventOfType(RaceEventType type, [NotNullWhen(true)] out string? eventUid)
    {
        eventUid = _activeRaceEvents.Find(race => race.RaceEventType == type)?.Uid;
        return eventUid is not null;
    }

    public int GetCollectEventScore() =>
        _activeRaceEvents.Find(static race => race.RaceEventType == RaceEventType.Collect)?.LastAddedScoreDeltaToShow ?? 0;

    public bool IsAnyEventStreakBroken() =>
        _activeRaceEvents.Exists(static race => race.RaceEventType == RaceEventType.Streak && race.CurrentScore >= 1);

    public bool IsAnyEventDoubleScoreActive() => DoubleScoreRaces().Any();

    public int GetHighestScoreMultiplier(bool includeCurrent) =>
        DoubleScoreRaces().Select(race => race.GetScoreMultiplier(includeCurrent)).DefaultIfEmpty(1).Max();

    public void HandleDebugWin()
    {
        // Races count only what was played.
    }

    private IEnumerable<RaceEvent> LaunchedRaces() => _activeRaceEvents.Where(static race => race.IsLaunched);

    private IEnumerable<RaceEvent> DoubleScoreRaces() =>
        LaunchedRaces().Where(static race => race.Joined && race.IsMultiplierScoreStreakActive());
}
