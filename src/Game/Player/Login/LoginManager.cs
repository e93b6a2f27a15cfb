/*
 * Decides what the player sees when the start-up ends. Login waits until no screen change is in
 * progress, queues the local login and passes the queue to GoToNextScreen, which picks the side
 * map, the first level or the episode screen and hands the queue to the screens builder. The
 * choice is made before the queue is handed over, so it reads the player's saved data and the
 * config directly. On the way it may correct the saved scene and add a first level state.
 * InitializeByContext has to run before Login.
 */
using FBConfig;
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Levels.Play;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Screens;

namespace Tilewind.Player.Login;

/// <summary>Ends the start-up: runs the local login and chooses the first screen.</summary>
public sealed class LoginManager : IContextInitializable
{
    private const string FirstSceneUid = LocationConstants.DefaultLocation;
    private const string FirstLevelUid = "level1";

    private static readonly ProcessValue<bool> s_alwaysBeginsOnMap = new(false);

    private IScreensBuilder _screensBuilder = null!;
    private IScreensManager _screensManager = null!;
    private IConfig _config = null!;
    private IPlayerManager _playerManager = null!;
    private TimeManager _timeManager = null!;

    /// <summary>Lets tests and developer tools bring a new player to the map, instead of into the first level.</summary>
    public static bool AlwaysBeginsOnMap
    {
        get => s_alwaysBeginsOnMap.Value;
        set => s_alwaysBeginsOnMap.Value = value;
    }

    /// <summary>
    /// Read anew on each use; a player has to be loaded by the time the screen is chosen.
    /// </summary>
    private IPlayer Player => _playerManager.Player!;

    /// <summary>Like <see cref="Meta.Lives.ILivesManager.CanPlayLevel"/>, which exists only after the login.</summary>
    private bool HasLife =>
        Player.PlayerDO.Wallet?.WalletCurrency?.GetValueOrDefault(WalletCurrencies.LifeCurrency) is not { } lives
        || lives.Earned + lives.Bought > lives.Spent
        || _timeManager.CurrentTimeStamp() >= Player.NextLifeTimestamp
        || _timeManager.CurrentTimeStamp() < Player.InfiniteLivesEndTimestamp;

    public void InitializeByContext(IContext context)
    {
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _screensManager = context.Resolve<IScreensManager>();
        _config = context.Resolve<IConfig>();
        _playerManager = context.Resolve<IPlayerManager>();
        _timeManager = context.Resolve<TimeManager>();
    }

    /// <summary>
    /// Returns without waiting for the screen choice, and the caller gets no task to observe.
    /// </summary>
    public void Login() => LoginAsync().Forget();

    private async Task LoginAsync()
    {
        // A request is refused during another screen change, and the loading screen may only just be coming.
        await Frames.Until(() => !_screensManager.IsTransitionInProgress);
        var commands = new CommandsSequence(inclusiveFailureCondition: false, track: true);
        // Goes in first, so that a level load added by the screen choice stands behind it in the
        // sequence.
        commands.AddCommand(new LoginQuillmoorCommand());
        GoToNextScreen(commands);
    }

    private void GoToNextScreen(CommandsSequence commands)
    {
        // Writes the checked scene back to the player, so that one gone from the config does not
        // stay current.
        string sceneUid = Player.CurrentEpisodeScene = VerifyEpisodeScene(Player.CurrentEpisodeScene);
        // Null means that no shortcut applies; an introduced end-of-content event, active or
        // ended, then still leads to its map.
        ScreenType screen = CheckIfAllowedToSkipEpisodeScreen(IsSceneCompleted(sceneUid), commands)
            ?? (IsInEoC() ? ScreenType.SideMapScreen : ScreenType.EpisodeScreen);
        LoadingProcessTracker.LogShowScreen(screen.ToString(), _screensManager.GetTrackingPreviousScreenType(), "LoginGoTo");
        _screensBuilder.ShowScreen(screen, commands, fallbackScreen: ScreenType.EpisodeScreen);
    }

    /// <summary>For a scene that no longer exists it returns the last opened one that does, and forgets those after it.</summary>
    private string VerifyEpisodeScene(string? sceneUid)
    {
        if (string.IsNullOrEmpty(sceneUid))
            return FirstSceneUid;

        if (SceneExists(sceneUid))
            return sceneUid;

        List<string> opened = Player.OpenedEpisodeScenes;
        // With a, b and c opened and only a left in the config, c and b are removed and a is
        // returned.
        while (opened.Count > 0 && !SceneExists(opened[^1]))
            opened.RemoveAt(opened.Count - 1);

        return opened.LastOrDefault(FirstSceneUid);
    }

    /// <summary>
    /// A missing scene table counts as holding no scene.
    /// </summary>
    private bool SceneExists(string sceneUid) => _config.Get<ScenesConfig>()?.ContainsKey(sceneUid) == true;

    /// <summary>A scene without tasks is not completed.</summary>
    private bool IsSceneCompleted(string sceneUid)
    {
        if (Player.EpisodeScenesProgress.GetValueOrDefault(sceneUid) is not { } progress
            || _config.Get<SceneTaskConfig>() is not { } tasks)
            return false;

        // Numbers run from 1 to the first one without a config row. With tasks 1 to 3 all
        // completed, the lookup fails at 4, and 4 > 1 gives true; without a task 1 it fails at
        // once and gives false.
        for (int number = 1; ; number++)
        {
            // The number may be written plain or with two digits, as in _task_1 or _task_01.
            if (!tasks.TryGetValue($"{sceneUid}_task_{number}", out SceneTaskConfig task)
                && !tasks.TryGetValue($"{sceneUid}_task_{number:D2}", out task))
                return number > 1;

            if (progress.CompletedTasks?.Contains(task.Uid) != true)
                return false;
        }
    }

    /// <summary>
    /// Returns the running end-of-content event's map or, until it is won, the first level, whose loading it adds.
    /// </summary>
    private ScreenType? CheckIfAllowedToSkipEpisodeScreen(bool isSceneCompleted, CommandsSequence commands)
    {
        if (isSceneCompleted)
            return IsEoCRunning() ? ScreenType.SideMapScreen : null;

        List<LevelState> levels = Player.PlayerDO.LevelStates!;
        // An empty list passes on, since the pattern needs a first level whose stage is not 0.
        if (levels is [{ Stage: not 0 }, ..] || AlwaysBeginsOnMap || !HasLife)
            return null;

        // The load command reads levels[0], so the list needs an entry by then.
        if (levels.Count == 0)
            levels.Add(new LevelState { SourceUid = FirstLevelUid });

        ProgressionLevelConfig firstLevel = _config.GetFromDictionary<ProgressionLevelConfig>(FirstLevelUid);
        commands.AddCommand(new LoadLevelAsyncCommand(new LevelRemoteData(firstLevel, levels[0], isSideMapLevel: false)));
        return ScreenType.LevelScreen;
    }

    private bool IsEoCRunning()
    {
        GameEventMetaConfig meta = _config.TryGetDefaultFromDictionary<GameEventMetaConfig>();
        // The offset shifts the clock: at time 1000 with an offset of 60, an event ending at 1060
        // still runs, and one ending at 1059 does not.
        double now = _timeManager.CurrentTimeStamp() + (meta.IsNull() ? 0 : meta.DebugLocalTimeOffsetInSeconds);
        return HasIntroducedEoCEvent(state => state.Status == (int)GameEventStatus.Active && state.EventEndUnixUtcTime >= now);
    }

    /// <summary>
    /// Looser than IsEoCRunning: an ended event counts too, and the end time is not compared.
    /// </summary>
    private bool IsInEoC() =>
        HasIntroducedEoCEvent(static state => (GameEventStatus)state.Status is GameEventStatus.Ended or GameEventStatus.Active);

    /// <summary>
    /// An event without a competitive state, or whose introduction was not shown yet, does not
    /// match.
    /// </summary>
    private bool HasIntroducedEoCEvent(Func<PBGameEventState, bool> filter) => HasGameEvent(
        GameEventGameplayType.EndOfContent,
        state => state.CompetitiveState is { IntroductionAlreadyShown: true } && filter(state));

    /// <summary>
    /// Starts from the configured events, so a saved state without a config row is ignored. One
    /// match is enough, and a missing table gives false.
    /// </summary>
    private bool HasGameEvent(GameEventGameplayType gameplayType, Func<PBGameEventState, bool> filter) =>
        _config.Get<GameEventConfig>()?.Any(row => row.Value.GameplayType == (int)gameplayType
            && Player.GameEventStateProxy.GetGameEventState(row.Key) is { } state
            && filter(state)) == true;
}
