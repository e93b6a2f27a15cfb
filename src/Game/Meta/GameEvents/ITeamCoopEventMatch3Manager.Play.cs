/*
 * Declares how the end of a level, by win, loss or exit, reaches the score of team events.
 */
namespace Tilewind.Meta.GameEvents;

public partial interface ITeamCoopEventMatch3Manager
{
    void HandleDebugWin();

    void ProcessOnLevelWin();

    void ProcessOnLevelLose();

    /// <param name="isStartedLevelPlay">False before the first move.</param>
    void ProcessOnExit(bool isStartedLevelPlay);

    int EventScoreThatWillBeLost();
}
