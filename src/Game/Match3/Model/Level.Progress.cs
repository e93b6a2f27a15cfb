/*
 * Reads and updates the player's saved progress in a level: stage, replays, losses and play
 * counts. Almost everything goes through State, which throws when no saved state is set. Stage and
 * GrindReplays use FindState instead, which logs an error and lets them fall back to 0. Play
 * counts are kept per stage and reached through CountOfStage.
 */
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Goals;
using Tilewind.Player;

namespace Tilewind.Match3.Model;

public partial class Level
{
    private const string HardCurrency = "hard";

    public int Stage => FindState()?.Stage ?? 0;

    public int GrindReplays => FindState()?.GrindReplays ?? 0;

    public int LossStreak => State.LossStreak;

    public bool HasAnyResultRecords =>
        State.LossResultTail is { } results && results.Exists(static result => result.GoalCountsMap is not null);

    /// <summary>
    /// Throws unless HasAnyResultRecords is true, so check that first.
    /// </summary>
    public GoalState AverageResult
    {
        get
        {
            if (State.LossResultTail is not { } results)
                throw new InvalidOperationException("Level was never lost to have any loss result");

            // Counts only results with a map, so that the divisor matches the number of states
            // summed below.
            int count = results.Count(static result => result.GoalCountsMap is not null);
            if (count == 0)
                throw new InvalidOperationException("Level results collection is empty, which is not supposed to be");

            GoalState sum = new();
            foreach (GoalResultState result in results)
            {
                if (result.GoalCountsMap is not null)
                    sum += new GoalState(result);
                else
                {
                    QzvDebug.LogWarning(
                        LogCat.Match3,
                        $"GoalsCountMap is null for level {LevelUid}, this is not supposed to happen");
                }
            }

            // Green left at 3 and 6 sums to 9, and half of that, 4.5, rounds to 4. A goal left in
            // only some losses still averages to at least 1 here.
            sum.Multiply(1f / count);
            return sum;
        }
    }

    private LevelState State => _state ?? throw new InvalidOperationException("The level has no saved state yet");

    public string GetStageCurrency() => State.GrindReplays != 0 ? "" : HardCurrency;

    public void WinLevel(ILocationManager locationManager)
    {
        ILocation location = locationManager.MainProgressionLocation;
        // Below _stageCount a win raises the stage; from there on it counts as a replay, after
        // which GetStageCurrency returns an empty text.
        if (State.Stage < _stageCount)
            location.SetLevelStateStage(State, State.Stage + 1, force: false);
        else
            State.GrindReplays++;

        location.SetLastLevelPlayed(LevelUid);
        State.LossStreak = 0;
        // Evaluated after the stage step, so that it reflects this win.
        State.FinishAllStages = State.Stage >= _stageCount;
    }

    public void LoseLevel(IConfig config) => IncreaseLossStreak();

    public void IncreaseLossStreak() => State.LossStreak++;

    public void ExitWithoutPlaying()
    {
    }

    public void IncrementNumPlayed() => CountOfStage()++;

    public void DecrementNumPlayed()
    {
        ref int count = ref CountOfStage();
        count = Math.Max(0, count - 1);
    }

    /// <summary>
    /// Checks for null first so that a mere query does not create the array in the saved state.
    /// </summary>
    public int GetNumPlayed() => State.NumTimesPlayed is null ? 0 : CountOfStage();

    public int GetNum(IConfig config) => (int)_levelConfig.ReportingLevelNum;

    private LevelState? FindState()
    {
        if (_state is null)
            QzvDebug.LogError(LogCat.Match3, "Current level does not have protobuf state setup");

        return _state;
    }

    /// <summary>
    /// Returns a reference into the saved array, so callers change the stored count directly.
    /// </summary>
    private ref int CountOfStage()
    {
        State.NumTimesPlayed ??= new int[StagesOfLevel];
        // The stage can lie past the last slot once all stages are won; clamping makes such plays
        // count towards the last one.
        return ref State.NumTimesPlayed[Math.Clamp(State.Stage, 0, StagesOfLevel - 1)];
    }
}
