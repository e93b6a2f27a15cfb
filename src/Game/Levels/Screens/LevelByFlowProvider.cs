/*
 * Reads the last unlocked level of the main progression location and returns its saved state. The
 * event flow gives the same answer as the main flow. InitializeByContext must run before either is
 * asked.
 */
using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save;
using Tilewind.Player;

namespace Tilewind.Levels.Screens;

/// <summary>Provides the last level that the player has unlocked on the main map.</summary>
public sealed class LevelByFlowProvider : ILevelByFlowProvider, IContextInitializable, IContextReleasable
{
    private ILocationManager _locationManager = null!;

    public void InitializeByContext(IContext context) => _locationManager = context.Resolve<ILocationManager>();

    public void ReleaseByContext(IContext context)
    {
    }

    public LevelState? GetNextLevelInLevelFlow()
    {
        ILocation location = _locationManager.MainProgressionLocation;
        string levelUid = location.GetLastUnlockedLevel();
        // An empty id means that the location has no such level, so callers must be ready for
        // null.
        return levelUid.Length == 0 ? null : location.GetLevelState(levelUid);
    }

    public LevelState? GetNextLevelInEventFlow() => GetNextLevelInLevelFlow();
}
