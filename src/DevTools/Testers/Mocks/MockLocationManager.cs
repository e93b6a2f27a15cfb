/*
 * Answers location queries with fixed values and keeps no state: event handlers are dropped and a
 * passed level is ignored.
 */
using Tilewind.Formats.Messages.Save;
using Tilewind.Player;

namespace Tilewind.DevTools.Testers.Mocks;

/// <summary>Locations for evaluating conditions without a signed-in player: every level is at stage 1.</summary>
public sealed class MockLocationManager : ILocationManager
{
    public event Action<LevelState?, bool, bool>? LevelPassed
    {
        add { }
        remove { }
    }

    public event Action? LocationsDataUpdated
    {
        add { }
        remove { }
    }

    /// <summary>
    /// Null, so a condition that uses it ends in a null reference, which
    /// ConfigInspection.ValidateLua does not count as an error.
    /// </summary>
    public ILocation MainProgressionLocation => null!;

    public int GetLevelStage(string levelUid) => 1;

    public LevelState GetLevelState(string levelUid) => new() { Stage = 1 };

    public void OnLevelPassed(string levelUid, bool nextStageReached, int grindReplays, bool isStartedLevelPlay)
    {
    }
}
