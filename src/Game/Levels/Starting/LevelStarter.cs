using FBConfig;
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Play;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.Starting;

/// <summary>Takes the player from the map into a level.</summary>
public class LevelStarter : IContextInitializable
{
    private readonly LoadLevelAsyncCommand _loadLevelAsyncCommand = new();
    private ILocationManager _locationManager = null!;
    private IContext _context = null!;
    private string? _lastLevelUid;

    protected IBoosterManager BoosterManager { get; private set; } = null!;

    protected IScreensBuilder ScreensBuilder { get; private set; } = null!;

    protected IScreensManager ScreensManager { get; private set; } = null!;

    protected IConfig Config { get; private set; } = null!;

    protected IPlayerManager PlayerManager { get; private set; } = null!;

    /// <summary>The level data from the last preload.</summary>
    protected LevelRemoteData? CurrentLevelRemoteData { get; private set; }

    public virtual void InitializeByContext(IContext context)
    {
        _context = context;
        _locationManager = context.Resolve<ILocationManager>();
        BoosterManager = context.Resolve<IBoosterManager>();
        ScreensBuilder = context.Resolve<IScreensBuilder>();
        ScreensManager = context.Resolve<IScreensManager>();
        Config = context.Resolve<IConfig>();
        PlayerManager = context.Resolve<IPlayerManager>();
    }

    /// <summary>Loads a level in the background while its start modal is shown.</summary>
    public void PreloadLevel(string levelUid)
    {
        // A round of an event may have been preloaded since, which replaces the loaded level.
        bool isReplaced = _loadLevelAsyncCommand.CurrentStatus == CommandStatus.Success
            && PlayerManager.CurrentLevel?.LevelUid != levelUid;
        if (levelUid == _lastLevelUid && CurrentLevelRemoteData is not null && !isReplaced)
            return;

        _lastLevelUid = levelUid;
        CurrentLevelRemoteData = GetLevelRemoteData(levelUid);

        // Without its data there is nothing to load; the log says why, and the next call tries again.
        if (CurrentLevelRemoteData is { } level)
            _loadLevelAsyncCommand.ResetCommand().SetLeveRemoteData(level).Execute(_context);
    }

    public virtual void StartLevel(string levelUid)
    {
        PreloadLevel(levelUid);
        if (CurrentLevelRemoteData is null)
            return;

        LoadingTimeMetricsManager.LevelLoadingStarted();
        LogScreenChange("StartLevel");

        // The level may still be loading, so the screen change waits for the command.
        ScreensBuilder.ShowScreen(ScreenType.LevelScreen, _loadLevelAsyncCommand, ScreenType.None);
        NoteFreeBoosters();
    }

    /// <summary>Starts a level at any of its stages.</summary>
    public void StartLevelWithStage(string levelUid, int stage)
    {
        ProgressionLevelConfig row = Config.Get<ProgressionLevelConfig>()![levelUid];

        // A win counts only at the stage that the player has reached.
        LevelState state = _locationManager.MainProgressionLocation.GetLevelState(levelUid) is { } own && own.Stage == stage
            ? own
            : new LevelState { SourceUid = levelUid, Stage = stage };
        LogScreenChange("StartLevelWithStage");
        var data = new LevelRemoteData(row, state, isSideMapLevel: false);
        ScreensBuilder.ShowScreen(ScreenType.LevelScreen, new LoadLevelAsyncCommand(data), ScreenType.None);
    }

    /// <summary>Forgets the preloaded level, so that the next preload loads it again.</summary>
    public void ResetLevel()
    {
        _lastLevelUid = "";
        CurrentLevelRemoteData = null;
    }

    /// <summary>Returns a level's data. For an unknown level it logs an error and returns null.</summary>
    public virtual LevelRemoteData? GetLevelRemoteData(string levelUid)
    {
        if (FindRow(levelUid) is not { } row)
            return null;

        if (_locationManager.MainProgressionLocation.GetLevelState(levelUid) is { } state)
            return new LevelRemoteData(row, state, isSideMapLevel: false);

        QzvDebug.LogError(LogCat.General, $"Level state {levelUid} not found");
        return null;
    }

    protected ProgressionLevelConfig? FindRow(string levelUid)
    {
        if (Config.Get<ProgressionLevelConfig>()!.TryGetValue(levelUid, out ProgressionLevelConfig row))
            return row;

        QzvDebug.LogError(LogCat.General, $"Level config {levelUid} not found");
        return null;
    }

    /// <summary>Records which boosters are unlimited at the start, so that they stay so for the whole level.</summary>
    internal void NoteFreeBoosters()
    {
        if (BoosterManager.StartedLevelWithBoosters(PlayerManager.PlayerInventory?.EquippedAutoBoosters ?? []))
            BoosterManager.GameStarted = true;
    }

    private void LogScreenChange(string reason) => LoadingProcessTracker.LogShowScreen(
        nameof(ScreenType.LevelScreen), ScreensManager.GetTrackingPreviousScreenType(), reason);
}
