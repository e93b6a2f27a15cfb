using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model;
using Tilewind.Player;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.Starting;

/// <summary>Takes the player from the map into a level.</summary>
public class LevelStarter : IContextInitializable
{
    private ILocationManager _locationManager = null!;
    private IContext _context = null!;
    private string? _lastLevelUid;

    protected IScreensBuilder ScreensBuilder { get; private set; } = null!;

    protected IPlayerManager PlayerManager { get; private set; } = null!;

    protected IConfig Config { get; private set; } = null!;

    protected IScreensManager ScreensManager { get; private set; } = null!;

    /// <summary>What the last preload has made ready.</summary>
    protected LevelRemoteData? CurrentLevelRemoteData { get; private set; }

    public virtual void InitializeByContext(IContext context)
    {
        _context = context;
        _locationManager = context.Resolve<ILocationManager>();
        ScreensBuilder = context.Resolve<IScreensBuilder>();
        ScreensManager = context.Resolve<IScreensManager>();
        Config = context.Resolve<IConfig>();
        PlayerManager = context.Resolve<IPlayerManager>();
    }

    /// <summary>Loads a level while the player still looks at its window.</summary>
    public void PreloadLevel(string levelUid)
    {
        if (levelUid == _lastLevelUid && CurrentLevelRemoteData is not null)
            return;

        _lastLevelUid = levelUid;
        CurrentLevelRemoteData = GetLevelRemoteData(levelUid);
    }

    public virtual void StartLevel(string levelUid)
    {
        PreloadLevel(levelUid);
        LoadingProcessTracker.LogShowScreen("LevelScreen", ScreensManager.GetTrackingPreviousScreenType(), "StartLevel");
        ScreensBuilder.ShowScreen(ScreenType.LevelScreen, null);
    }

    /// <summary>The next preload loads anew.</summary>
    public void ResetLevel()
    {
        _lastLevelUid = "";
        CurrentLevelRemoteData = null;
    }

    /// <summary>Null, with an error in the log, for a level that does not exist.</summary>
    public virtual LevelRemoteData? GetLevelRemoteData(string levelUid)
    {
        if (!Config.Get<ProgressionLevelConfig>()!.TryGetValue(levelUid, out ProgressionLevelConfig row))
        {
            QzvDebug.LogError(LogCat.General, $"Level config {levelUid} not found");
            return null;
        }

        if (_locationManager.MainProgressionLocation.GetLevelState(levelUid) is { } state)
            return new LevelRemoteData(row, state, isSideMapLevel: false);

        QzvDebug.LogError(LogCat.General, $"Level state {levelUid} not found");
        return null;
    }
}
