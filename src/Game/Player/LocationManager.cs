/*
 * Holds the one location of the main progression and answers questions about levels from it. Init
 * has to run first, because the lookups go straight to MainProgressionLocation, which is null
 * until then. A later Init replaces the location and raises LocationsDataUpdated, which tells
 * listeners to fetch it again.
 */
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Localization;

namespace Tilewind.Player;

/// <summary>Makes the locations of the map.</summary>
public sealed class LocationManager : ILocationManager
{
    public event Action<LevelState?, bool, bool>? LevelPassed;

    public event Action? LocationsDataUpdated;

    public ILocation MainProgressionLocation { get; private set; } = null!;

    /// <summary>To be called when there is a player, and again when a server copy has replaced the player.</summary>
    public void Init(
        ILocalizationManager localizationManager,
        IConfig config,
        ILevelsOrderingManager levelsOrderingManager,
        IPlayerManager playerManager)
    {
        // Read before the assignment below, which would make it true on the first call as well.
        bool isReload = MainProgressionLocation is not null;
        var source = new PBLocation { UId = Tilewind.Player.MainProgressionLocation.UID };
        MainProgressionLocation =
            new MainProgressionLocation(localizationManager, source, config, levelsOrderingManager, playerManager);
        if (isReload)
            LocationsDataUpdated?.Invoke();
    }

    /// <summary>
    /// A level without a state counts as stage 0.
    /// </summary>
    public int GetLevelStage(string levelUid) => GetLevelState(levelUid)?.Stage ?? 0;

    public LevelState? GetLevelState(string levelUid) => MainProgressionLocation.GetLevelState(levelUid);

    public void OnLevelPassed(string levelUid, bool nextStageReached, int grindReplays, bool isStartedLevelPlay) =>
        LevelPassed?.Invoke(GetLevelState(levelUid), nextStageReached, isStartedLevelPlay);
}
