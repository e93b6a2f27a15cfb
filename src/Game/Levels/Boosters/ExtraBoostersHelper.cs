/*
 * Places boosters on the current level's board by turning each into player inputs and simulating
 * them. GetCellPosForBooster only looks for a cell and works on copies, while
 * PlaceBoosterToRandomCell plays the inputs on the real grid. Both get their inputs from
 * FindInputs, which asks the factory for them with different options. The two CanPlace members are
 * checks for callers to make beforehand, since placing assumes that a level with a grid is loaded.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Gravity;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Match3.Simulation.Spawning;
using Tilewind.Meta.Tutorials;

namespace Tilewind.Levels.Boosters;

/// <summary>Puts boosters on the board that the player did not make there.</summary>
public sealed class ExtraBoostersHelper : IExtraBoostersHelper, IContextInitializable
{
    private LevelHolder _levelHolder = null!;
    private GameController _gameController = null!;
    private IAutoBoostInputFactory _autoBoostInputFactory = null!;
    private Match3SimulationPlayer _match3SimulationPlayer = null!;
    private M3SpawnSystem _spawnSystem = null!;
    private ITutorialPlaybackController _tutorialPlaybackController = null!;

    /// <summary>
    /// False without a level or grid, and also while a simulation is playing on that grid.
    /// </summary>
    public bool CanPlaceBoosterToRandomCell =>
        _levelHolder.level?.Grid is { } grid && !_match3SimulationPlayer.IsPlayingSimulationFor(grid);

    public void InitializeByContext(IContext context)
    {
        _levelHolder = context.Resolve<LevelHolder>();
        _gameController = context.Resolve<GameController>();
        _autoBoostInputFactory = context.Resolve<IAutoBoostInputFactory>();
        _match3SimulationPlayer = context.Resolve<Match3SimulationPlayer>();
        _spawnSystem = context.Resolve<M3SpawnSystem>();
        _tutorialPlaybackController = context.Resolve<ITutorialPlaybackController>();
    }

    /// <summary>
    /// Compares only the number of boosters with the grid, not their kinds. A level that is busy
    /// with a tutorial takes none.
    /// </summary>
    public bool CanPlaceAllBoosters(IReadOnlyCollection<AutoBoostInstance> boosters) =>
        _levelHolder.level is { Grid: { } grid } level
        && !_tutorialPlaybackController.IsLevelBusyWithTutorial(level.LevelUid, level.Stage)
        && AutoBoosterInputFactory.CanPlaceAllExtraBoosters(grid, boosters.Count);

    /// <summary>
    /// Needs a loaded level with a grid. Each simulated input is added to the list, if there is
    /// one, whatever its result was.
    /// </summary>
    public void PlaceBoosterToRandomCell(AutoBoostInstance booster, int remainingMoves, List<AutoBoostInstance>? placed)
    {
        ILevel level = _levelHolder.level!;
        foreach (AutoBoostPlayerInput found in FindInputs(booster, level.Grid!, isTrial: false))
        {
            // The simulation that won the level has already played the ending.
            if (_gameController.HasWon)
                return;

            // Runs on the level's own grid and not on a clone, so the board really changes.
            SimulationResult result = _match3SimulationPlayer.SimulateSync(
                _gameController.OriginalGrid!,
                level.Grid!,
                level,
                found.Input,
                remainingMoves,
                pendingBoosters: null,
                visualSimulation: true);
            // No move by the player led to this win, so the game controller has to be told of it.
            if (result.IsWin())
                _gameController.WinWithoutMove();

            // Stays null for inputs without a direction, just as the target stays null for inputs
            // without a single cell.
            SimplifiedDirections? line = (found.Input as PlayerInputItemSingleCellWithDirections)?.Direction;
            placed?.Add(new AutoBoostInstance(found.AutoBoostUid, GetTarget(found.Input), line));
        }
    }

    /// <summary>
    /// Null means that there is no grid, that no input succeeded in its trial, or that the
    /// successful input has no single target cell.
    /// </summary>
    public Coords? GetCellPosForBooster(AutoBoostInstance booster, int remainingMoves)
    {
        if (_levelHolder.level is not { Grid: { } grid } level)
            return null;

        foreach (AutoBoostPlayerInput found in FindInputs(booster, grid, isTrial: true))
        {
            // Stops at the first input that works, so the factory's order decides which cell is
            // returned.
            if (Try(level, grid, found.Input, remainingMoves) is SimulationResult.Success or SimulationResult.SuccessWin)
                return GetTarget(found.Input);
        }

        return null;
    }

    private static Coords? GetTarget(IPlayerInput input) => (input as PlayerInputItemSingleCell)?.TargetCoord;

    private IEnumerable<AutoBoostPlayerInput> FindInputs(AutoBoostInstance booster, Grid grid, bool isTrial)
    {
        // A trial also checks neighbouring cells but does without ordering; a real placement does
        // the reverse.
        IEnumerable<AutoBoostPlayerInput> inputs = _autoBoostInputFactory.GetInputForAutoBoost(
            [booster],
            grid,
            shouldCheckNeighbourCellsForBoosters: isTrial,
            ordered: !isTrial);
        // Inputs are handed out one at a time, so a caller that stops early leaves the rest
        // unexamined and unlogged.
        foreach (AutoBoostPlayerInput found in inputs)
        {
            if (found.AutoBoostUid.Length > 0)
            {
                yield return found;
                continue;
            }

            string type = found.Input.GetType().Name;
            QzvDebug.LogError(
                LogCat.Match3,
                $"Trying to apply equipped autoBoost, but boost uid is empty. Input type={type}");
        }
    }

    /// <summary>Simulates an input on copies of the board and the goals.</summary>
    private SimulationResult Try(ILevel level, Grid grid, IPlayerInput input, int remainingMoves)
    {
        // The goals, both grids and the spawn system are cloned, because the simulation would
        // otherwise change the state of the running level.
        var parameters = new SimulationInputParams
        {
            UsedKinds = level.UsedKinds,
            Settings = _gameController.Settings,
            SimulateLoopException = _gameController.SimulateLoopException,
            TurnsLimit = level.TurnsLimit,
            OriginalGrid = _gameController.OriginalGrid?.Clone(),
        };
        // Setup is called on the clone, which leaves the shared spawn system as it was.
        M3SpawnSystem spawnSystem = _spawnSystem.CloneForTrial();
        spawnSystem.Setup(level);
        var gravitySystem = new GravitySystem(
            parameters,
            _gameController.GoalsSystem.Clone(),
            assistParamsProvider: null,
            levelAnalyticsReporter: null);
        return gravitySystem
            .CreateSimulationSync(grid.Clone(), input, remainingMoves, assistParams: null, spawnSystem)
            .Result;
    }
}
