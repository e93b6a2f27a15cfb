using Tilewind.Match3.Model.Levels;

namespace Tilewind.Meta.Royale;

/// <summary>Collects the score of royale events while a level is played.</summary>
public interface IRoyaleEventMatch3Manager
{
    bool ShouldActivateBackground { get; }

    /// <summary>Prepares for the start of a level.</summary>
    void Setup(ILevel level);

    void HandleDebugWin();

    void ProcessOnLevelWin();

    void ProcessOnLevelLose();

    /// <param name="isStartedLevelPlay">False before the first move.</param>
    void ProcessOnExit(bool isStartedLevelPlay);

    /// <summary>Puts the events' progress at stake, from the first move on. Returns true if there is any.</summary>
    bool MakeEventsPenalizable();

    int EventScoreThatWillBeLost();

    /// <summary>Restores the score that was at stake.</summary>
    void RestorePenalizableScore();
}
