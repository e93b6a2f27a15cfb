/*
 * Follows one level from start to end and passes its outcome to the joined races. Setup must come
 * first, as it notes which races take part; the first move then marks the level as played and
 * counts a failed attempt in advance. Points for collecting races arrive during play, while other
 * races score on a win. Scores may be set aside in between, so each way of ending the level lifts
 * the penalty suppression and restores them before anything else is changed.
 */
using System.Diagnostics.CodeAnalysis;
using Tilewind.App.Contexts;
using Tilewind.Levels.Play;
using Tilewind.Levels.Stakes;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Meta.Races;

/// <summary>Carries the scores of a level to the races that the player has joined. They count only what was played.</summary>
public sealed class SimpleRaceEventMatch3Manager : IRaceEventMatch3Manager, IContextInitializable
{
    private IRaceEventManager _raceEventManager = null!;
    /// <summary>
    /// Uids of the races joined when the level was set up. A race joined later is ignored until the
    /// next Setup.
    /// </summary>
    private HashSet<string> _activeRaceUids = [];
    /// <summary>
    /// False from Setup until the first move; it decides whether an ending costs or earns anything.
    /// </summary>
    private bool _isStartedLevelPlay;

    /// <summary>Nothing in the rounds of a side map. The points of a rush are kept also after a loss.</summary>
    public IEnumerable<LevelStake> Stakes
    {
        get
        {
            foreach (RaceEvent race in LaunchedRaces().Where(race => _isStartedLevelPlay && race.IsEventActive))
            {
                if (race.ScoreAtStake > 0)
                    yield return new LevelStake(LevelStakeKind.RaceEvent, race.ScoreAtStake);

                // A multiplier of 1 changes nothing, so only 2 or more is shown as a stake. One
                // race can yield both stakes.
                if (race.IsMultiplierScoreStreakActive()
                    && race.GetScoreMultiplier(includeCurrentAttempt: true) is > 1 and int multiplier)
                    yield return new LevelStake(LevelStakeKind.CompetitionEvent, multiplier);
            }
        }
    }

    /// <summary>Looked up each time, because the manager may replace its races during a level.</summary>
    private List<RaceEvent> ActiveRaces =>
        [.. _raceEventManager.GetAllEvents().Where(race => _activeRaceUids.Contains(race.Uid))];

    public void InitializeByContext(IContext context) => _raceEventManager = context.Resolve<IRaceEventManager>();

    public void Setup(ILevel level)
    {
        _isStartedLevelPlay = false;
        _activeRaceUids = [.. _raceEventManager.GetAllEvents().Where(static race => race.Joined).Select(static race => race.Uid)];
    }

    public void ProcessOnFirstMove()
    {
        _isStartedLevelPlay = true;
        // The attempt counts as failed from the first move. A win or a failed shuffle takes it
        // back; a loss or an exit leaves it standing.
        ActiveRaces.ForEach(static race => race.IncrementFailedAttempt());
    }

    bool ILevelCompanion.MakeScoresPenalizable() => MakeEventsPenalizable();

    /// <summary>Does nothing in the rounds of a side map, of whose moves races hear nothing.</summary>
    public bool MakeEventsPenalizable()
    {
        if (!_isStartedLevelPlay)
            return false;

        bool isAnyPenalizable = false;
        // The non-short-circuiting operator matters: every launched race must set its score aside,
        // even after an earlier one has returned true.
        foreach (RaceEvent race in LaunchedRaces())
            isAnyPenalizable |= race.CacheToPenalizableScore();

        // Passing the combined result also switches suppression off when no race had anything to
        // set aside.
        _raceEventManager.SuppressStatePenalty(isAnyPenalizable);
        return isAnyPenalizable;
    }

    public void AddScore(int score, bool append)
    {
        foreach (RaceEvent race in ActiveRaces.Where(static race => race.RaceEventType == RaceEventType.Collect))
        {
            // The multiplier applies only while the race's score streak is active: 5 points at a
            // multiplier of 3 add 15, and without a streak they add 5.
            int multiplier = race.IsMultiplierScoreStreakActive() ? race.GetScoreMultiplier(includeCurrentAttempt: true) : 1;
            race.AddScore(score * multiplier, append);
        }
    }

    public void ProcessOnLevelWin()
    {
        _raceEventManager.SuppressStatePenalty(false);
        foreach (RaceEvent race in LaunchedRaces().Where(static race => race.Joined))
        {
            // The restored score has to be in place before the win is added to it.
            race.RestorePenalizableScore();
            if (_isStartedLevelPlay)
                race.DecrementFailedAttempt(isShuffleFailed: false);

            // Collecting races got their points through AddScore during the level. The others earn
            // 1 for the win, or the multiplier during a streak, so a multiplier of 3 adds 3. It is
            // read after the failed attempt was taken back, hence without the current attempt.
            if (race.RaceEventType != RaceEventType.Collect)
            {
                bool isStreak = race.IsMultiplierScoreStreakActive();
                race.AddScore(isStreak ? race.GetScoreMultiplier(includeCurrentAttempt: false) : 1, append: false);
            }

            race.SubmitScore();
        }
    }

    /// <summary>
    /// A loss before the first move is handled like an exit, so no score is reset.
    /// </summary>
    public void ProcessOnLevelLose() => ProcessOnExit(_isStartedLevelPlay);

    /// <summary>
    /// Passing false restores the scores without resetting them, even if moves were made.
    /// </summary>
    public void ProcessOnExit() => ProcessOnExit(isStartedLevelPlay: false);

    /// <summary>
    /// The player keeps the score and gets the attempt back, but nothing is added or submitted.
    /// </summary>
    public void ProcessOnShuffleFailed()
    {
        _raceEventManager.SuppressStatePenalty(false);
        foreach (RaceEvent race in LaunchedRaces())
        {
            race.RestorePenalizableScore();
            if (_isStartedLevelPlay)
                race.DecrementFailedAttempt(isShuffleFailed: true);
        }
    }

    public bool IsAnyRaceEventOfType(RaceEventType type, [NotNullWhen(true)] out string? eventUid)
    {
        eventUid = ActiveRaces.Find(race => race.RaceEventType == type)?.Uid;
        return eventUid is not null;
    }

    public int GetCollectEventScore() =>
        ActiveRaces.Find(static race => race.RaceEventType == RaceEventType.Collect)?.LastAddedScoreDeltaToShow ?? 0;

    private void ProcessOnExit(bool isStartedLevelPlay)
    {
        _raceEventManager.SuppressStatePenalty(false);
        foreach (RaceEvent race in LaunchedRaces())
        {
            race.RestorePenalizableScore();
            if (!isStartedLevelPlay)
                continue;

            _raceEventManager.ClearLastDeltaScores();
            // Submits only when the reset reports true.
            if (race.ResetScore())
                race.SubmitScore();
        }
    }

    /// <summary>
    /// The race list is a fresh copy, so callers loop over a fixed set even if the manager's own
    /// list changes; the launched state is tested as the loop reaches each race.
    /// </summary>
    private IEnumerable<RaceEvent> LaunchedRaces() => ActiveRaces.Where(static race => race.IsLaunched);
}
