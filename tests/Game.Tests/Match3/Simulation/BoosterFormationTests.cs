/*
 * Checks which boosters the matches on a board are to become, and where. Plan searches the grid
 * for matches and lets CalculateSpecialTilesSystem fill a SpecialTileCalculationResult; the tests
 * then query that plan for new tiles, the cells they form from and the tiles to be spared. Rows
 * are written top first, so [0,0] is the lower left cell.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Tests.Match3.Simulation;

public class BoosterFormationTests
{
    /// <summary>
    /// Each booster is written as asset, cell and number of forming tiles. In the case of "111",
    /// "1..", "1..", "111", the column of four and one row of three share a corner, which gives 4 +
    /// 3 - 1 = 6 tiles; the other row is not counted. An empty string means that no booster forms.
    /// </summary>
    [Theory]
    [InlineData("", "111")]
    [InlineData("ColumnBreaker [2,0] 4", "1111")]
    [InlineData("RowBreaker [0,2] 4", "1", "1", "1", "1")]
    [InlineData("ColorBomb [2,0] 5", "11111")]
    [InlineData("ColorBomb [0,0] 6", "111111")]
    [InlineData("Propeller [1,0] 4", "211", "311")]
    [InlineData("Propeller [0,0] 5", "111", "112")]
    [InlineData("Bomb [0,0] 5", "1..", "1..", "111")]
    [InlineData("Bomb [1,1] 5", ".1.", "111", ".1.")]
    [InlineData("Bomb [0,0] 5", "1..", "11.", "111")]
    [InlineData("Bomb [0,0] 6", "1...", "1...", "1111")]
    [InlineData("ColorBomb [2,0] 5", "..1..", "..1..", "11111")]
    [InlineData("Bomb [0,3] 6", "111", "1..", "1..", "111")]
    [InlineData("", "111222", "......")]
    [InlineData("ColorBomb [2,1] 5, ColumnBreaker [2,0] 4", "11111", "2222.")]
    public void Shapes_become_boosters(string expected, params string[] rows)
    {
        Grid grid = Boards.Of(rows);
        // Read before planning, so that ids from here on belong to tiles the plan has created and
        // not to those of the board.
        int firstId = grid.TilesSpawnedCount;

        SpecialTileCalculationResult plan = Plan(grid);

        Assert.Equal(expected, string.Join(", ", plan.CoordsToSpawn.Select(coords =>
            $"{plan.GetTileToSpawn(coords)!.Asset} {coords} {plan.GetFormationCoords(coords)!.Count}")));
        Assert.True(plan.CoordsToSpawn.All(coords => plan.GetTileToSpawn(coords)!.Id >= firstId));
    }

    [Fact]
    public void A_forming_booster_is_spared_with_the_tiles_it_forms_from()
    {
        Grid grid = Boards.Of("1..2", "1..2", "1112");
        MatchSet matches = SearchMatchesSystem.FindAllMatches(grid)!;

        SpecialTileCalculationResult plan = Plan(grid);

        Tile bomb = plan.GetTileToSpawn(Coords.Zero)!;
        // The row and the column of 1s share the corner at (0, 0) and so spare the same bomb. The
        // column of 2s forms nothing and has no entry.
        Assert.Equal([[bomb], [bomb], null], matches.Select(match => plan.GetImmuneTilesForMatch(match)?.ToArray()));
        // Five forming tiles and the bomb itself.
        Assert.Equal(5 + 1, plan.GetTilesImmuneToSpecial(grid).Count);
        Assert.Equal([false, true, false], matches.Select(plan.ContainsCornerMatch));
        // A forming cell leads to the cell of its booster, and a cell that forms nothing leads to
        // itself.
        Assert.Equal(Coords.Zero, plan.GetSourceCoordIfAny(new Coords(2, 0)));
        Assert.Equal(new Coords(3, 0), plan.GetSourceCoordIfAny(new Coords(3, 0)));
    }

    [Fact]
    public void A_stronger_booster_keeps_its_cell()
    {
        Grid grid = Boards.Of("11111");
        Match match = SearchMatchesSystem.FindAllMatches(grid)![0];
        SpecialTileCalculationResult plan = Plan(grid);
        Tile colorBomb = plan.GetTileToSpawn(new Coords(2, 0))!;
        int nextId = grid.TilesSpawnedCount;

        Assert.Same(colorBomb, plan.GetOrCreateSpecialTile(grid, new Coords(2, 0), TileSpeciality.Bomb, match));
        // The weaker request must not even use up a tile id, so the counter stays where it was
        // after planning.
        Assert.Equal(nextId, grid.TilesSpawnedCount);
    }

    private static SpecialTileCalculationResult Plan(Grid grid)
    {
        SpecialTileCalculationResult plan = SpecialTileCalculationResult.Spawn();
        CalculateSpecialTilesSystem.CalculateSpecialTiles(
            plan,
            grid,
            SearchMatchesSystem.FindAllMatches(grid) ?? new MatchSet(),
            preferredCoords: null,
            needsVisualizedFormation: true,
            lastSettledTileIdsQueue: null);
        return plan;
    }
}
