using Tilewind.Match3.Model.Levels;

namespace Tilewind.Meta.TeamEvents;

/// <summary>Collects the score of events that teams play together while a level is played.</summary>
public interface ITeamCoopEventMatch3Manager
{
    /// <summary>Makes ready for a level that starts.</summary>
    void Setup(ILevel level);

    void HandleDebugWin();

    void ProcessOnLevelWin();

    void ProcessOnLevelLose();

    /// <param name="isStartedLevelPlay">False before the first move.</param>
    void ProcessOnExit(bool isStartedLevelPlay);

    int EventScoreThatWillBeLost();
}
