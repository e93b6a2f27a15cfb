/*
 * Stands in for the simulation while the assist gives colours to tiles. Define runs the assist's
 * DefineTiles on a grid with this object as the handler, and the assist reports back through the
 * interface methods: kinds go into Defined and actions go into Log as text. Undefined makes the
 * boards to fill, and ParamsOf the parameters that steer the assist.
 */
using FBConfig;
using Tilewind.Formats.Tables;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Assist.Placing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Tests.Match3.Assist;

/// <summary>Lets the assist work on a board and keeps what it reports.</summary>
internal sealed class AssistStage : IRootSimulationHandler
{
    public AssistSystem Assist { get; } = new();

    public GoalsSystem Goals { get; } = new();

    /// <summary>
    /// Keyed by tile id; a later report for the same id replaces the earlier one.
    /// </summary>
    public Dictionary<int, TileKinds> Defined { get; } = [];

    public List<string> Log { get; } = [];

    /// <summary>
    /// One list instance serves all Define calls, so code that changed it would affect other tests.
    /// </summary>
    public static List<TileKinds> UsedKinds { get; } =
        [TileKinds.Green, TileKinds.Yellow, TileKinds.Blue, TileKinds.Red, TileKinds.Purple];

    public static AssistParams ParamsOf(float winValue, float lossValue, AssistSystemConfigT config) => new AssistParams.Builder()
        .SetWinLossValue(winValue, lossValue)
        .SetAssisSystemConfig(RowForm.Pack<AssistSystemConfig, AssistSystemConfigT>(config))
        .GetResult();

    /// <summary>A board of which every cell holds a tile without a colour.</summary>
    public static Grid Undefined(int width, int height)
    {
        // The tiles are first made with colour 1, because a board's rows have no sign for a tile
        // of undefined colour.
        Grid grid = Boards.Of([.. Enumerable.Repeat(new string('1', width), height)]);
        grid.ForeachTile(static (tile, _) => tile.Kind = TileKinds.Undefined);
        return grid;
    }

    public void Define(Grid grid, AssistParams? assistParams = null, bool isInitial = false) => Assist.DefineTiles(
        grid,
        this,
        new SimulationInputParams { Settings = new M3Settings(), UsedKinds = UsedKinds, InitialLoop = isInitial },
        assistParams,
        Goals,
        iteration: 0);

    public int CurrentTurn { get; private set; }

    public void IncrementCurrentTurn(int steps) => CurrentTurn += steps;

    /// <summary>
    /// The delay is dropped: Log keeps the order in which actions were added, not when they would
    /// run.
    /// </summary>
    public void AddActionWithDelay(Match3ActionBase action, int delay) => AddAction(action);

    public void AddAction(Match3ActionBase action) => Log.Add(action.ToString()!);

    public void OnTileKindDefined(int tileId, TileKinds kind) => Defined[tileId] = kind;

    /// <summary>
    /// Movement and targeting have no part in defining or shuffling tiles here, so a call to one of
    /// these four methods fails the test.
    /// </summary>
    public void HandleMovementAction(Tile tile, Coords coords) => throw new NotSupportedException();

    public void FinalHandleMovementAction(Tile tile, Coords coords) => throw new NotSupportedException();

    public void DeferredTargetSelected(int uniqueId, Cell targetCell) => throw new NotSupportedException();

    public void HandleGondolaMovementAction(GondolaStep step, HitWaitParams? hitWaitParams) => throw new NotSupportedException();
}
