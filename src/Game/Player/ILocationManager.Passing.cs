using Tilewind.Formats.Messages.Save;

namespace Tilewind.Player;

public partial interface ILocationManager
{
    /// <summary>A level was won. Tells its state, whether it is the first win of its stage, and whether a move was made.</summary>
    event Action<LevelState?, bool, bool>? LevelPassed;

    /// <summary>To be called after every level won.</summary>
    void OnLevelPassed(string levelUid, bool nextStageReached, int grindReplays, bool isStartedLevelPlay);
}
