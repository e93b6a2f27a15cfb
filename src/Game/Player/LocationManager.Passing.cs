/*
 * Raises LevelPassed with the state that MainProgressionLocation reports for the level at that
 * moment, or null when it reports none.
 */
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Player;

public sealed partial class LocationManager
{
    public event Action<LevelState?, bool, bool>? LevelPassed;

    public void OnLevelPassed(string levelUid, bool nextStageReached, int grindReplays, bool isStartedLevelPlay) =>
        LevelPassed?.Invoke(MainProgressionLocation.GetLevelState(levelUid), nextStageReached, isStartedLevelPlay);
}
