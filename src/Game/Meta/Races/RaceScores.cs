using Tilewind.Meta.GameEvents;

namespace Tilewind.Meta.Races;

/// <summary>The player's score in a race, and the streak of wins that multiplies it.</summary>
public static class RaceScores
{
    extension(RaceEvent race)
    {
        /// <summary>The score that a lost level would cost. It is set aside from a level's first move to its end.</summary>
        public int ScoreAtStake => race.IsStreakAtRisk ? Math.Max(race.CurrentScore, race.State?.PenalizedScore ?? 0) : 0;

        /// <summary>The gain that the map has not shown yet.</summary>
        public int LastAddedScoreDeltaToShow => race.State?.LastAddedScoreDeltaToShow ?? 0;

        public bool RaceGoalReached => race.CurrentScore >= race.GetCurrentRaceScoreGoal();

        /// <summary>Once the time is up or the rivals have won, the last score stays, whatever follows.</summary>
        private bool IsStreakAtRisk =>
            race.RaceEventType == RaceEventType.Streak && race.IsLaunched && race.IsEventActive && !race.RaceGoalReached;

        internal ScoreStreak Streak
        {
            get => race.State is { } state
                ? new(state.FailedAttempts, state.MultiplierStreak, state.MultiplierStreakCached)
                : default;
            set
            {
                if (race.State is { } state)
                    (state.FailedAttempts, state.MultiplierStreak, state.MultiplierStreakCached) = value;
            }
        }

        /// <summary>Adds to the score, up to the goal. It is not sent; see <see cref="RaceEvent.SubmitScore"/>.</summary>
        public void AddScore(int score, bool append)
        {
            race.IsLastScoreAppend = append;
            if (!race.IsLaunched || race.AwaitsLastSubmission)
                return;

            int oldScore = race.State.Score;
            race.SetScore(Math.Min(oldScore + score, race.GetCurrentRaceScoreGoal()));
            race.State.LastAddedScoreDeltaToShow += race.State.Score - oldScore;
        }

        public void DebugSetScore(int score)
        {
            if (race.IsLaunched)
                race.SetScore(Math.Min(score, race.GetCurrentRaceScoreGoal()));
        }

        /// <summary>Sends a streak racer back to the start after a lost level. Returns false if a loss costs nothing.</summary>
        public bool ResetScore()
        {
            if (!race.IsStreakAtRisk)
                return false;

            race.SetScore(0);
            return true;
        }

        /// <summary>
        /// Sets a streak aside at a level's first move, so that it is lost if the game ends. False if a loss costs nothing.
        /// </summary>
        public bool CacheToPenalizableScore()
        {
            if (!race.IsStreakAtRisk)
                return false;

            race.State!.PenalizedScore = race.State.Score;
            race.SetScore(0);
            return true;
        }

        public void RestorePenalizableScore()
        {
            if (race.RaceEventType != RaceEventType.Streak || race.State is not { PenalizedScore: >= 1 })
                return;

            race.SetScore(race.State.PenalizedScore);
            race.State.PenalizedScore = 0;
        }

        public void ClearLastAddedScoreDeltaToShow() => race.State?.LastAddedScoreDeltaToShow = 0;

        public void IncrementFailedAttempt() => race.Streak = race.Streak.AfterFirstMove();

        public void DecrementFailedAttempt(bool isShuffleFailed) => race.Streak = race.Streak.AfterAttempt(isShuffleFailed);

        /// <summary>Whether levels won in a row count more.</summary>
        public bool IsMultiplierScoreStreakActive() =>
            race.RaceEventConfig is { IsDoubleScoreStreakEnabled: true, ScoreMultiplierFbLength: > 0 } && race.State is not null;

        /// <param name="includeCurrentAttempt">False counts only attempts that are over.</param>
        public int GetScoreMultiplier(bool includeCurrentAttempt) => GameEventUtils.GetScoreMultiplier(
            race.Streak.Length(includeCurrentAttempt),
            race.RaceEventConfig.ScoreMultiplierFb,
            race.RaceEventConfig.ScoreMultiplierFbLength);

        public int GetLowestMultiplier() => GameEventUtils.GetLowestMultiplier(
            race.RaceEventConfig.ScoreMultiplierFb, race.RaceEventConfig.ScoreMultiplierFbLength);
    }
}
