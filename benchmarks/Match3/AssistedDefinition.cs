/*
 * Times the assist system as it gives kinds to the undefined tiles of a random board. Each run
 * goes through the same ten seeds and builds a new level and new goals for each, so the figure is
 * the average of ten boards, with their setup included. NoRecord stands in for the simulation's
 * handler and drops what it is told, so that no recording is timed.
 */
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

namespace Tilewind.Benchmarks.Match3;

/// <summary>Chooses the colours of a board's new tiles among twenty tries, as happens after each fall of a move.</summary>
public sealed class AssistedDefinition : IBenchmark
{
    private const int Seeds = 10;

    public string Name => "assisted-definition-ms";

    public double Measure(bool isShort)
    {
        AssistParams assistParams = new SteadyAssist().Params;
        return Fastest.Microseconds(() => Define(assistParams), isShort) / 1000 / Seeds;
    }

    private static void Define(AssistParams assistParams)
    {
        for (int seed = 1; seed <= Seeds; seed++)
        {
            // The random state is shared by the process, so it is reset for each board; otherwise
            // a run would depend on the draws of the one before.
            RandomSystem.Reset((uint)seed);
            RandomLevel level = new(seed, []);
            GoalsSystem goals = new();
            goals.RefreshForLevel(level);
            foreach (Cell cell in level.Grid.Cells)
            {
                // Only the cells with a Y of 6 or more lose their kind, as if their tiles were
                // new; the rest stays as fixed surroundings. Each of these cells must hold a tile.
                if (cell.Coords.Y > 5)
                    cell.Tile!.Kind = TileKinds.Undefined;
            }

            SimulationInputParams inputParams = new() { Settings = new M3Settings(), UsedKinds = level.UsedKinds };
            new AssistSystem().DefineTiles(level.Grid, new NoRecord(), inputParams, assistParams, goals, iteration: 0);
        }
    }

    /// <summary>
    /// Only the turn counter is real, as it can be read back; the actions and notices go nowhere,
    /// and a delay is ignored.
    /// </summary>
    private sealed class NoRecord : IRootSimulationHandler
    {
        public int CurrentTurn { get; private set; }

        public void IncrementCurrentTurn(int steps) => CurrentTurn += steps;

        public void AddActionWithDelay(Match3ActionBase action, int delay) => AddAction(action);

        public void AddAction(Match3ActionBase action)
        {
        }

        public void OnTileKindDefined(int tileId, TileKinds kind)
        {
        }

        public void HandleMovementAction(Tile tile, Coords coords)
        {
        }

        public void FinalHandleMovementAction(Tile tile, Coords coords)
        {
        }

        public void DeferredTargetSelected(int uniqueId, Cell targetCell)
        {
        }

        public void HandleGondolaMovementAction(GondolaStep step, HitWaitParams? hitWaitParams)
        {
        }
    }
}
