using Tilewind.Match3.Model.Levels;

namespace Tilewind.Meta.Races;

/// <summary>Collects the score of royale events while a level is played.</summary>
public interface IRoyaleEventMatch3Manager
{
    bool ShouldActivateBackground { get; }

    /// <summary>Makes ready for a level that starts.</summary>
    void Setup(ILevel level);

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
