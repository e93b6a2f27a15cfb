namespace Tilewind.Meta.GameEvents;

public partial interface IRoyaleEventMatch3Manager
{
    bool ShouldActivateBackground { get; }

    void HandleDebugWin();

    void ProcessOnLevelWin();

    void ProcessOnLevelLose();

    /// <param name="isStartedLevelPlay">False before the first move.</param>
    void ProcessOnExit(bool isStartedLevelPlay);

    /// <summary>From the first move on, what the events hold is at stake. True when that is anything.</summary>
    bool MakeEventsPenalizable();

    int EventScoreThatWillBeLost();

    /// <summary>Gives back what was at stake.</summary>
    void RestorePenalizableScore();
}
