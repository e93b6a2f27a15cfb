/*
 * Checks how a GameSimulation stores its actions by turn, and how a single action decides that it
 * has finished. Holding stands for an action that occupies cells and does nothing but count its
 * starts, so the tests can control when its cells are released.
 */
using Engine.Testing;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation;

namespace Tilewind.Tests.Match3.Simulation;

public class GameSimulationTests
{
    [Fact]
    public void Actions_are_kept_by_turn_then_by_their_order()
    {
        GameSimulation simulation = new(playerInput: null);
        Match3ActionBase[] actions = [new Holding(), new Holding(), ChangeOf(1)];
        simulation.AddLogicalAction(5, actions[0]);
        simulation.AddLogicalAction(2, actions[1]);
        simulation.AddLogicalAction(5, actions[2]);

        // Added for turns 5, 2 and 5: turn 2 comes first, and the two actions of turn 5 keep the
        // order in which they were added.
        Assert.Equal([actions[1], actions[0], actions[2]], simulation.GetAllSimulationSteps().SelectMany(turn => turn.Actions));

        List<int> tiles = [];
        // The list is filled by the call. Tile 1 gets in through the AdjacentHp parameter of its
        // change; the Holding actions add nothing.
        Assert.True(simulation.HasReduceAdjacentHpFor(tiles));
        Assert.Equal([1], tiles);
        Assert.Equal((2, 5), (simulation.MinTurn, simulation.MaxTurn));
    }

    [Fact]
    public void An_action_has_finished_when_all_its_cells_are_free()
    {
        using TestStage stage = new();
        Grid grid = Boards.Of("12");
        Holding action = new(new Coords(0, 0), new Coords(1, 0));
        List<Coords> released = [];

        action.ReleasedCoords.Add(new Coords(1, 0));
        // One of two cells is released, so the action goes on. The proxy may be null because
        // Holding does not touch it.
        action.Execute(grid, null!, released);
        Assert.Equal((1, false), (released.Count, action.HasFinished));

        action.ReleasedCoords.Add(new Coords(0, 0));
        action.Execute(grid, null!, released);
        // The list keeps the cell of the first call, hence 2. Execute ran twice but the initial
        // execution happened once.
        Assert.Equal((2, true, 1), (released.Count, action.HasFinished, action.Starts));
    }

    private static ActionChangeTileParam ChangeOf(int tileId) =>
        new(tileId, Coords.Zero, [(TileParamEnum.AdjacentHp, 1)], hitWaitParams: null);

    private sealed class Holding : Match3ActionBase
    {
        public Holding(params ReadOnlySpan<Coords> cells)
        {
            // The action has finished when all the cells registered here have been released.
            foreach (Coords cell in cells)
                AffectedCoords.Add(cell);
        }

        public int Starts { get; private set; }

        public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy) => Starts++;
    }
}
