/*
 * Manages the player's progress along the main map, working directly on the level states of the
 * loaded player. A level's place in the list gives its uid, so index 0 is level1. The constructor
 * repairs the saved states once; after that SetLevelStateStage records results and opens the next
 * level, and GetLastUnlockedLevel finds the level to play, adding one if the config has grown. The
 * count of won levels is kept beside the list and has to change together with it.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Ui.Localization;

namespace Tilewind.Player;

/// <summary>The main map: one row of numbered levels, each opened by the one before.</summary>
public sealed class MainProgressionLocation : ILocation
{
    public const string UID = "MainProgression";

    private const string LevelPrefix = "level";
    private const string FirstLevelUid = "level1";

    private readonly ILocalizationManager _localizationManager;
    private readonly PBLocation _source;
    private readonly ILevelsOrderingManager _levelsOrderingManager;
    private readonly IPlayerManager _playerManager;
    /// <summary>
    /// Null when the config has no level table; GetLastUnlockedLevel then adds no level.
    /// </summary>
    private readonly IDictionary<string, ProgressionLevelConfig>? _levelConfigs;

    private bool _isInitialized;

    /// <summary>Levels won at least once, without a gap.</summary>
    private int _bronzeLevelsPassedNumber;

    public MainProgressionLocation(
        ILocalizationManager localizationManager,
        PBLocation source,
        IConfig config,
        ILevelsOrderingManager levelsOrderingManager,
        IPlayerManager playerManager)
    {
        _localizationManager = localizationManager;
        _source = source;
        _levelsOrderingManager = levelsOrderingManager;
        _playerManager = playerManager;
        _levelConfigs = config.Get<ProgressionLevelConfig>();
        SystemConfig system = config.TryGetDefaultFromDictionary<SystemConfig>();
        // Without a system config the total is 0, which makes IsCompleted true and the stage
        // progress 0.
        TotalLevelNumber = system.IsNull() ? 0 : system.MaxProgressionLevel;
        // Comes last, because it reads the player through the field set above.
        InitStateOfLocation();
    }

    public string Uid => UID;

    public string Flag => $"{_playerManager.Player?.CurrentEpisodeScene}_FlagSprite";

    public string LocalizedName =>
        _localizationManager.getLocalizedText($"{_playerManager.Player?.CurrentEpisodeScene?.ToUpperInvariant()}_NAME");

    public int TotalLevelNumber { get; set; }

    /// <summary>
    /// Completed when enough levels are won, or when none is open and none can be added. Reading
    /// this may change the save, since GetLastUnlockedLevel appends a level that the config has
    /// gained.
    /// </summary>
    public bool IsCompleted =>
        _bronzeLevelsPassedNumber >= TotalLevelNumber || (!Levels.Exists(IsOpen) && GetLastUnlockedLevel().Length == 0);

    /// <summary>
    /// Without a player each read gives a new empty list, so whatever is added to it is lost.
    /// </summary>
    private List<LevelState> Levels => _playerManager.Player?.PlayerDO.LevelStates ?? [];

    public IEnumerable<T> GetStates<T>() => typeof(T) == typeof(LevelState)
        ? Levels.Cast<T>()
        : throw new ArgumentException($"{typeof(T).Name} is not a available state type!");

    /// <summary>
    /// Hands out the player's own list, not a copy.
    /// </summary>
    public IEnumerable<LevelState> GetLevelStates() => Levels;

    public LevelState? GetLevelState(string levelUid) => TryFind(levelUid, out int index) ? Levels[index] : null;

    /// <summary>
    /// Returns the first open level, or an empty string when there is none to play. With three
    /// levels, all won, and level4 in the config, it appends level4 as open and returns it.
    /// </summary>
    public string GetLastUnlockedLevel()
    {
        List<LevelState> levels = Levels;
        // The uid comes from the position and not from SourceUid.
        List<string> open = [.. levels.Index().Where(static level => IsOpen(level.Item)).Select(level => UidOf(level.Index))];
        if (open.Count > 1)
        {
            string all = string.Join(", ", open);
            QzvDebug.LogError(LogCat.General, $"There are more than 1: ({all}) levels available to play with stage == 0");
        }

        if (open.Count > 0)
            return open[0];

        // The game has grown since the player won the last level.
        string added = UidOf(levels.Count);
        if (_levelConfigs?.ContainsKey(added) != true)
            return "";

        levels.Add(new LevelState { SourceUid = added, Type = (int)LevelStateType.AvailableToPlay });
        return added;
    }

    public string GetHighestPassedLevelUid()
    {
        // Stops at the first level with stage 0. With three won levels the result is level3; with
        // none, Max lifts 0 to 1 and the result is level1.
        int passed = Levels.TakeWhile(static level => level.Stage != 0).Count();
        return UidOf(Math.Max(1, passed) - 1);
    }

    public string GetFallbackLevelUid() => FirstLevelUid;

    public float GetStageProgress(int stage) => GetStageProgress(stage, out _, out _);

    public float GetStageProgress(int stage, out int progress, out int total)
    {
        total = TotalLevelNumber;
        // Counts levels above the given stage, so stage 0 asks for levels with stage 1 or more: 25
        // of these among 100 give 0.25.
        progress = Levels.Count(level => level.Stage > stage);
        return total == 0 ? 0 : (float)progress / total;
    }

    public int IncWins() => ++_source.TotalWins;

    public int IncLoses() => ++_source.TotalLoses;

    public void SetLastLevelPlayed(string levelUid) => _source.LastLevelPlayed = levelUid;

    private static string UidOf(int index) => $"{LevelPrefix}{index + 1}";

    private static bool IsOpen(LevelState level) => level is { Stage: 0, Type: (int)LevelStateType.AvailableToPlay };

    /// <summary>
    /// Accepts only uids without a location part whose level is in the list. The number starts at 1
    /// and the index at 0, so level3 gives 2. The index is meaningful only when the result is true.
    /// </summary>
    private bool TryFind(string? levelUid, out int index)
    {
        bool isLevel = _levelsOrderingManager.TryParseLevelUid(levelUid, out string location, out int number);
        index = number - 1;
        return isLevel && location.Length == 0 && index >= 0 && index < Levels.Count;
    }

    public void InitStateOfLocation()
    {
        // Runs once per object; later calls leave the states and the count alone.
        if (_isInitialized)
            return;

        _isInitialized = true;
        if (_playerManager.Player?.PlayerDO.LevelStates is not { } levels)
            return;

        if (levels.Count == 0)
            levels.Add(new LevelState());

        OpenLevels(levels);
        _bronzeLevelsPassedNumber = levels.TakeWhile(static level => level.Stage >= 1).Count();
    }

    public void SetLevelStateStage(LevelState levelState, int stage, bool force)
    {
        if (!TryFind(levelState.SourceUid, out int index))
        {
            // The stage is kept on the passed state, but no level is opened and nothing is
            // counted.
            levelState.Stage = stage;
            QzvDebug.LogError(LogCat.Player, $"Couldn't find level state with uid: {levelState.SourceUid}");
            return;
        }

        // A separate object with a known uid takes the stage as given, even a lower one, without
        // touching the saved state.
        if (!ReferenceEquals(Levels[index], levelState))
        {
            levelState.Stage = stage;
            return;
        }

        if (stage > 0)
            OpenNextLevel(levelState.SourceUid!, index + 1);

        _source.LastLevelPlayed = levelState.SourceUid;
        // Only the step from not won to won raises the count, so this has to run before the stage
        // is overwritten.
        if (levelState.Stage <= 0 && stage >= 1)
            _bronzeLevelsPassedNumber++;

        // A worse result does not lower the saved stage: 3 followed by 1 stays 3.
        levelState.Stage = Math.Max(levelState.Stage, stage);
    }

    /// <summary>A level that the player could not have reached is locked and counts as not won.</summary>
    private static void OpenLevels(List<LevelState> levels)
    {
        // Stages 1, 2, 0, 3 leave the first three levels open to play; the fourth falls to stage 0
        // and is locked, since the third was not won.
        bool isReached = true;
        for (int i = 0; i < levels.Count; i++)
        {
            LevelState level = levels[i];
            level.SourceUid = UidOf(i);
            if (isReached)
            {
                level.Type = (int)LevelStateType.AvailableToPlay;
                isReached = level.Stage >= 1;
                continue;
            }

            level.Stage = 0;
            // Types other than AvailableToPlay are kept.
            if (level.Type == (int)LevelStateType.AvailableToPlay)
                level.Type = (int)LevelStateType.Lock;
        }
    }

    private void OpenNextLevel(string levelUid, int nextIndex)
    {
        string next = _levelsOrderingManager.GetNextLevelUid(levelUid);
        // An empty uid means that no level follows.
        if (next.Length == 0)
            return;

        if (nextIndex >= Levels.Count)
            Levels.Add(new LevelState { SourceUid = next });

        Levels[nextIndex].Type = (int)LevelStateType.AvailableToPlay;
    }
}
