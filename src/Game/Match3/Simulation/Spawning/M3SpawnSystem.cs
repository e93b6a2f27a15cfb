using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Match3.Simulation.Spawning;

/// <summary>Fills the board with new tiles.</summary>
/// <remarks>The number and the order of random draws are part of a replay.</remarks>
public sealed partial class M3SpawnSystem : IContextInitializable
{
    // For boards without any settings: everything that falls in gets its colour later.
    private readonly SpawnerSettings _noSettings = new();

    // In the order in which the spawners were first seen; the lists are shuffled for every simulation.
    private readonly OrderedDictionary<SpawnerSettings, List<Cell>> _spawnersOnGrid = [];
    private readonly OrderedDictionary<Coords, PredeterminedSpawner> _predeterminedSpaners = [];

    private GoalsSystem _goals = null!;
    private ILevelAnalyticsReporter? _levelAnalyticsReporter;
    private SpawnerSettingsManager? _spawnerSettingsManager;
    private Grid? _currentGrid;
    private List<TileKinds> _usedKinds = [];
    private ILevel? _level;

    /// <summary>One that finds its services in the context of the level.</summary>
    public M3SpawnSystem()
    {
    }

    public M3SpawnSystem(
        GoalsSystem goals,
        SpawnerSettingsManager? spawnerSettingsManager = null,
        ILevelAnalyticsReporter? levelAnalyticsReporter = null)
    {
        _goals = goals;
        _spawnerSettingsManager = spawnerSettingsManager;
        _levelAnalyticsReporter = levelAnalyticsReporter;
    }

    /// <summary>Whether the board is being filled before the player sees it: its tiles get their colours later.</summary>
    public bool IsPreStartSpawnStage { get; set; }

    /// <summary>One for simulations of its own: the same services, but nothing of a board yet.</summary>
    public M3SpawnSystem Clone() => new(_goals, _spawnerSettingsManager, _levelAnalyticsReporter);

    public void InitializeByContext(IContext context)
    {
        _goals = context.Resolve<GoalsSystem>();
        _spawnerSettingsManager = context.Resolve<SpawnerSettingsManager>();
        _levelAnalyticsReporter = context.Resolve<ILevelAnalyticsReporter>();
        _allowedTilesCache.Clear();
        _spawnersOnGrid.Clear();
    }

    public void ResetDefaults()
    {
        _usedKinds = [];
        _level = null;
        IsPreStartSpawnStage = false;
    }

    /// <summary>Called before every simulation.</summary>
    public void Setup(ILevel level)
    {
        _usedKinds = level.UsedKinds;
        _level = level;
    }

    public void ReplaceSpawnerSettingsManager(SpawnerSettingsManager manager) => _spawnerSettingsManager = manager;

    public void OnLevelWin()
    {
    }

    /// <summary>Finds the spawners of a board and, before its first fill, lays out their fixed tiles.</summary>
    public void UpdateSpawnerCache(Grid grid, bool initialLoop)
    {
        foreach ((SpawnerSettings _, List<Cell> cells) in _spawnersOnGrid)
            cells.Clear();

        _currentGrid = grid;
        SpawnerSettings[]? settings = _spawnerSettingsManager?.SpawnerSettings;
        int lastMissingUid = -1;

        foreach (Cell cell in grid.Cells)
        {
            if (cell.IsAnyOf(CellState.Spawner))
                AddSpawner(cell, settings, ref lastMissingUid);
        }

        foreach ((SpawnerSettings _, List<Cell> cells) in _spawnersOnGrid)
            cells.ShuffleRandomSystem();

        if (!initialLoop)
            return;

        foreach ((Coords _, PredeterminedSpawner spawner) in _predeterminedSpaners)
            spawner.Refill(grid);
    }

    private void AddSpawner(Cell cell, SpawnerSettings[]? settings, ref int lastMissingUid)
    {
        SpawnerSettings? found = SpawnerSettings.FindSpawnerByUid(settings, cell.SpawnerUid);
        if (found is not null)
        {
            if (!_predeterminedSpaners.ContainsKey(cell.Coords))
                _predeterminedSpaners.Add(cell.Coords, new PredeterminedSpawner(found));

            if (found.Uid != cell.SpawnerUid && cell.SpawnerUid != lastMissingUid)
            {
                lastMissingUid = cell.SpawnerUid;
                QzvDebug.LogError(
                    LogCat.Match3,
                    $"Spawner couldn't find spawn config with index {cell.SpawnerUid}. "
                    + $"Performed fallback to default spawner config. LevelUid = '{_level?.Config.Uid}', "
                    + $"cell: {cell.Coords}, max spawner id = {settings!.Length}");
            }
        }

        SpawnerSettings key = found ?? _noSettings;
        if (!_spawnersOnGrid.TryGetValue(key, out List<Cell>? cells))
            _spawnersOnGrid.Add(key, cells = []);

        cells.Add(cell);
    }
}
