/*
 * Checks which of the three ways down RoutePaths leaves open for a tile in the middle of a 3 by 3
 * board. Each case changes the grid first, then routes it and reads the directions stored in the
 * RouteMap for the middle cell. A separate test routes twice into the same map, to see that old
 * results are replaced.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Settling;

namespace Tilewind.Tests.Match3.Simulation;

public class RoutingTests
{
    private const CardinalDirections AllWays = CardinalDirections.S | CardinalDirections.SE | CardinalDirections.SW;

    private static readonly Coords s_middle = new(1, 1);

    /// <summary>
    /// Each row holds a name, a change to make to the grid and the directions that must remain. An
    /// obstacle directly below closes only the straight way, and the tile can still slip past it on
    /// both diagonals.
    /// </summary>
    public static TheoryData<string, Action<Grid>, CardinalDirections> Obstacles => new()
    {
        { "nothing", static grid => { }, AllWays },
        { "wall below", static grid => grid.AddWallBetween(s_middle, CardinalDirections.S), AllWays & ~CardinalDirections.S },
        { "hole below", static grid => grid.RemoveCell(grid.GetCell(new Coords(1, 0))!), AllWays & ~CardinalDirections.S },
        { "sand below", static grid => grid.Put(new Coords(1, 0), TileAsset.Sand), AllWays & ~CardinalDirections.S },
        {
            "spawner aside",
            static grid => grid.GetCell(new Coords(2, 0))!.Add(CellState.Spawner),
            AllWays & ~CardinalDirections.SE
        },
        { "walls around the corner", static grid =>
        {
            // The wall to the south alone would leave both diagonals open. With the west side shut
            // too, there is no way round that corner, so SW closes as well and only SE remains.
            grid.AddWallBetween(s_middle, CardinalDirections.S);
            grid.AddWallBetween(s_middle, CardinalDirections.W);
        }, CardinalDirections.SE },
        { "overlay below", static grid => SetTnt(grid, new Coords(1, 0)), AllWays & ~CardinalDirections.S },
        { "overlay on it", static grid => SetTnt(grid, s_middle), CardinalDirections.None },
    };

    [Theory]
    [MemberData(nameof(Obstacles))]
    public void Obstacles_close_ways_down(string name, Action<Grid> addObstacle, CardinalDirections open)
    {
        Grid grid = Boards.Of("...", ".1.", "...");
        addObstacle(grid);
        RouteMap routes = new();

        RoutingCellSystem.RoutePaths(grid, routes);
        // The name is passed as the message, so that a failure tells which obstacle it was.
        Assert.True(open == routes[s_middle].Directions, name);
    }

    [Fact]
    public void The_ways_open_again_when_an_overlay_goes()
    {
        Grid grid = Boards.Of("...", ".1.", "...");
        SetTnt(grid, s_middle);
        RouteMap routes = new();
        // This pass stores no open way for the middle cell. The next one gets the same map and has
        // to overwrite that entry.
        RoutingCellSystem.RoutePaths(grid, routes);

        grid.GetCell(s_middle)!.Remove(CellState.Tnt);
        RoutingCellSystem.RoutePaths(grid, routes);

        Assert.Equal(AllWays, routes[s_middle].Directions);
    }

    private static void SetTnt(Grid grid, Coords coords)
    {
        Cell cell = grid.GetCell(coords)!;
        cell.Add(CellState.Tnt);
        cell.TntCount = 1;
    }
}
