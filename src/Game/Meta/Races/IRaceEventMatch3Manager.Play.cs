namespace Tilewind.Meta.Races;

public partial interface IRaceEventMatch3Manager
{
    void HandleDebugWin();

    void ProcessOnFirstMove();

    void ProcessOnLevelWin();

    void ProcessOnLevelLose();

    /// <param name="isStartedLevelPlay">False before the first move.</param>
    void ProcessOnExit(bool isStartedLevelPlay);

    void ProcessOnShuffleFailed();

    /// <summary>From the first move on, what the races hold is at stake. True when that is anything.</summary>
    bool MakeEventsPenalizable();

    bool IsAnyEventStreakBroken();

    /// <summary>What was collected in this level.</summary>
    int GetCollectEventScore();

    bool IsAnyEventDoubleScoreActive();

    /// <param name="includeCurrent">False counts only attempts that are over.</param>
    int GetHighestScoreMultiplier(bool includeCurrent);
}
