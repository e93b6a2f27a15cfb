using System.Diagnostics.CodeAnalysis;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Meta.Races;

/// <summary>Collects the score of races while a level is played.</summary>
public interface IRaceEventMatch3Manager
{
    /// <summary>Prepares for the start of a level.</summary>
    void Setup(ILevel level);

    /// <summary>Counts collected tiles for every race of that type; they replace what was counted unless appended.</summary>
    void AddScore(int score, bool append);

    bool IsAnyRaceEventOfType(RaceEventType type, [NotNullWhen(true)] out string? eventUid);

    void HandleDebugWin();

    void ProcessOnFirstMove();

    void ProcessOnLevelWin();

    void ProcessOnLevelLose();

    /// <param name="isStartedLevelPlay">False before the first move.</param>
    void ProcessOnExit(bool isStartedLevelPlay);

    void ProcessOnShuffleFailed();

    /// <summary>Puts the races' scores at stake, from the first move on. Returns true if there are any.</summary>
    bool MakeEventsPenalizable();

    bool IsAnyEventStreakBroken();

    /// <summary>Returns the score collected in this level.</summary>
    int GetCollectEventScore();
}
