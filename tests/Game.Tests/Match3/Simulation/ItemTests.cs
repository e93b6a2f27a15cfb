/*
 * Plays the boosters that are used from outside the board and compares the whole board afterwards.
 * Inputs pairs each input with the rows it should leave, and the theory plays it on a fresh
 * MoveStage. Since y counts from the bottom, (1,4) lies in the first row written.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Tests.Match3.Simulation;

public class ItemTests
{
    // The column in the middle keeps a move open, so that the board is not shuffled.
    private static readonly string[] s_rows =
    [
        "4321 1 2",
        "1234 6 3",
        "3412 7 2",
        "1234 6 3",
        "3412 6 2",
    ];

    /// <summary>
    /// With these targets nothing falls or matches afterwards, so the rows show the booster's own
    /// work. The wind, for example, exchanges the 3 at (0,0) with the 4 at (3,3), and neither
    /// completes a line.
    /// </summary>
    public static TheoryData<IPlayerInput, string[]> Inputs => new()
    {
        { new PlayerInputItemShovel(new Coords(1, 4)), ["4.21 1 2", "1234 6 3", "3412 7 2", "1234 6 3", "3412 6 2"] },
        { new PlayerInputItemHorizontalBooster(new Coords(0, 4)), [".... . .", "1234 6 3", "3412 7 2", "1234 6 3", "3412 6 2"] },
        { new PlayerInputItemVerticalBooster(new Coords(7, 0)), ["4321 1 .", "1234 6 .", "3412 7 .", "1234 6 .", "3412 6 ."] },
        {
            new PlayerInputItemWind(new Coords(0, 0), new Coords(3, 3)),
            ["4321 1 2", "1233 6 3", "3412 7 2", "1234 6 3", "4412 6 2"]
        },
        { new PlayerInputItemCreateBomb(new Coords(0, 0)), ["4321 1 2", "1234 6 3", "3412 7 2", "1234 6 3", "B412 6 2"] },
    };

    [Theory]
    [MemberData(nameof(Inputs))]
    public void A_booster_from_outside_the_board_does_its_work(IPlayerInput input, string[] expected)
    {
        MoveStage stage = new(Boards.Of(s_rows));

        Assert.NotEqual(SimulationResult.Fail, stage.Play(input).Result);

        Assert.Equal(expected, Boards.Rows(stage.Grid));
    }

    [Fact]
    public void The_wind_does_not_carry_a_tile_that_is_larger_than_a_cell()
    {
        Grid grid = Boards.Of("12..", "34..");
        // The safe fills the four empty cells, so the wind below would have to exchange it with
        // the 3 at (0,0).
        grid.Put(new Coords(2, 0), TileAsset.Safe, parameters: [(TileParamEnum.SizeX, 2), (TileParamEnum.SizeY, 2)]);

        GameSimulation simulation = new MoveStage(grid).Play(new PlayerInputItemWind(new Coords(0, 0), new Coords(2, 0)));

        Assert.Equal(SimulationResult.Fail, simulation.Result);
    }
}
