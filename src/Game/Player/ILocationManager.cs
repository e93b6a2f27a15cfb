using Tilewind.Formats.Messages.Save;

namespace Tilewind.Player;

/// <summary>Provides the locations of the map.</summary>
public interface ILocationManager
{
    /// <summary>
    /// A level was won. Tells its state, whether it is the first win of its stage, and whether a move was made.
    /// </summary>
    event Action<LevelState?, bool, bool>? LevelPassed;

    /// <summary>Raised when the locations were loaded again, for another saved game.</summary>
    event Action? LocationsDataUpdated;

    ILocation MainProgressionLocation { get; }

    /// <summary>The stage reached in a level of the main progression; 0 for one that was never won.</summary>
    int GetLevelStage(string levelUid);

    /// <summary>Returns the saved state of a level of the main progression; null for any other uid, or without one.</summary>
    LevelState? GetLevelState(string levelUid);

    /// <summary>To be called after every level won.</summary>
    void OnLevelPassed(string levelUid, bool nextStageReached, int grindReplays, bool isStartedLevelPlay);
}
