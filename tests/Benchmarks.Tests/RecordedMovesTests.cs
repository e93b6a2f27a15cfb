using Tilewind.Benchmarks.Match3;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;
using Tilewind.Tests.Match3;

namespace Tilewind.Benchmarks.Tests;

public sealed class RecordedMovesTests
{
    private const int Moves = 15;

    public static TheoryData<string> Names => [.. Mechanics.All.Select(mechanic => mechanic.Name)];

    // The next move starts from the board that is shown, also when the player cuts the show of the last one short.
    [Theory]
    [MemberData(nameof(Names))]
    public void The_actions_of_a_move_leave_the_board_as_the_simulation_does(string name)
    {
        RandomGame game = new(new RandomLevel(1, [Mechanics.All.Single(mechanic => mechanic.Name == name)]), seed: 1);
        PlaySimulationActionProxy proxy = FakeBoard.Make();

        for (int i = 0; i < Moves; i++)
        {
            Grid shown = game.Grid.Clone();
            if (game.PlayMove() is not { } simulation)
                return;

            foreach ((int _, List<Match3ActionBase> actions) in simulation.GetAllSimulationSteps())
                actions.ForEach(action => action.CompletionExecution(shown, proxy));

            Assert.Equal(Describe(game.Grid), Describe(shown));
        }
    }

    private static IEnumerable<string> Describe(Grid grid) => grid.Cells.OrderBy(cell => cell.Coords).Select(cell =>
        $"{cell.Coords} {cell.State} {cell.BackgroundCount} {cell.IvyCount} {cell.TntCount} {Describe(cell.Tile)}");

    private static string Describe(Tile? tile) => tile is null
        ? ""
        : $"{tile.Id} {tile.Asset} {tile.Kind} {tile.State} "
            + string.Join(' ', (tile.GetParamsDto() ?? []).OrderBy(param => param.Param));
}
