using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Actions;
using Tilewind.Match3.Simulation.Inputs;

namespace Game.Tests.Match3.Simulation;

public class GravitySystemTests
{
    // The column on the right keeps a move open, so that the board is not shuffled.
    [Fact]
    public void ASwapPopsItsMatchesAndTheTilesAboveFallAndSlide()
    {
        MoveStage stage = new(Boards.Of(
            "2343 6",
            "1212 7",
            "2121 6",
            "3434 6"));

        GameSimulation simulation = stage.Swap(1, 2, 1, 1);

        Assert.Equal(SimulationResult.Success, simulation.Result);
        Assert.Equal([".... 6", "..32 7", "2341 6", "3434 6"], Boards.Rows(stage.Grid));
        Assert.Single(MoveStage.ActionsOf<ActionAward>(simulation));
    }
}
