/*
 * Plays random games on boards made from the mechanics and guards two properties of the
 * simulation. The first test completes the actions of every move on a copy of the board and
 * compares the copy with the game's own grid. The second hashes whole games and compares the
 * hashes with a recorded text file. Both go through Describe, which turns a grid into text, so a
 * state that Describe leaves out is not compared.
 */
using Tilewind.Benchmarks.Match3;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation;
using Tilewind.Tests.Match3;

namespace Tilewind.Benchmarks.Tests;

public sealed class RecordedMovesTests
{
    private const int Moves = 15;
    private const int MovesOfRecord = 30;
    private const int Neighbour = 7;
    private const string RecordName = "RecordedBoards.txt";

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
            // Copied before the move, because the actions must lead from the board before it to
            // game.Grid after it.
            Grid shown = game.Grid.Clone();
            // A game that has no further move ends the test early, and the moves so far count as
            // passed.
            if (game.PlayMove() is not { } simulation)
                return;

            // Actions are completed step by step in the order of the simulation, since later ones
            // build on the board that earlier ones leave.
            foreach ((int _, List<Match3ActionBase> actions) in simulation.GetAllSimulationSteps())
                actions.ForEach(action => action.CompletionExecution(shown, proxy));

            Assert.Equal(Describe(game.Grid), Describe(shown));
        }
    }

    // The levels are tuned to these rules, and replays repeat them.
    [Fact]
    public void The_same_inputs_lead_to_the_same_boards_as_ever()
    {
        string[] boards = [.. Mechanics.All.Select(static (mechanic, i) =>
        {
            // Pairs each mechanic with the one seven places on, wrapping at the end: with 20
            // mechanics, index 15 would meet (15 + 7) % 20 = 2.
            Mechanic other = Mechanics.All[(i + Neighbour) % Mechanics.All.Count];
            return $"{mechanic.Name} {Record([mechanic], i + 1):x16} {Record([mechanic, other], i + 1):x16}";
        })];
        string path = Path.Combine(AppContext.BaseDirectory, RecordName);
        string[] recorded = File.ReadAllLines(path);
        string current = Path.ChangeExtension(path, ".new.txt");
        // Written before the assertion, so that RecordedBoards.new.txt is there to be compared or
        // taken over when the test fails.
        File.WriteAllLines(current, boards);

        // Names the mechanics whose line is not in the record. The list is empty if lines were
        // only removed or moved, though SequenceEqual still fails then.
        string[] changed = [.. boards.Except(recorded).Select(static line => line.Split(' ')[0])];
        Assert.True(
            boards.SequenceEqual(recorded),
            $"Boards with {string.Join(", ", changed)} play differently. If that is meant, replace {RecordName} by {current}");
    }

    /// <summary>Hashes the boards and goals of a game with moves and boosters of all kinds.</summary>
    private static ulong Record(Mechanic[] mechanics, int seed)
    {
        // Two mechanics are played through PlayShown in a game with an end, a single one through
        // Play in an endless game, so the two hashes of a line cover both ways.
        bool isShown = mechanics.Length > 1;
        RandomGame game = new(new RandomLevel(seed, mechanics, isEndless: !isShown), seed);
        List<string> shown = [];
        for (int i = 0; i < MovesOfRecord && game.DrawInput() is { } input; i++)
        {
            List<GameSimulation> steps = isShown ? game.PlayShown(input) : [game.Play(input)];
            shown.AddRange(Describe(game.Grid).Append(game.Goals.RemainingGoalsString()));
            // The board that ended the game is already in the list at this point, so it counts in
            // the hash.
            if (steps.Exists(static step => step.Result > SimulationResult.Success))
                break;
        }

        return MoveHash.Of(shown);
    }

    /// <summary>
    /// Sorted by coordinates, so that the order in which the grid hands out its cells can't change
    /// text or hash.
    /// </summary>
    private static IEnumerable<string> Describe(Grid grid) => grid.Cells.OrderBy(cell => cell.Coords).Select(cell =>
        $"{cell.Coords} {cell.State} {cell.BackgroundCount} {cell.IvyCount} {cell.TntCount} {Describe(cell.Tile)}");

    private static string Describe(Tile? tile) => tile is null
        ? ""
        : $"{tile.Id} {tile.Asset} {tile.Kind} {tile.State} "
            + string.Join(' ', (tile.GetParamsDto() ?? []).OrderBy(param => param.Param));
}
