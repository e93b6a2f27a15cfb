/*
 * Checks which cells the effects in SpecialTileSystem hit, without running a whole move. A test
 * builds a HitStage from text rows, calls one effect and gets back a Queue of hits, which MapOf
 * draws as text rows of the same layout. Effects that also change the board, such as those of the
 * colour bomb, are compared with Boards.Rows as well. Rows are written top first, so the last
 * string is y = 0.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Tests.Match3.Simulation;

/// <summary>Which cells each effect hits, and how often.</summary>
public class BoosterEffectTests
{
    /// <summary>
    /// The space at (3, 1) is a place without a cell. It shows that lines pass over a gap: the
    /// column fired from (3, 0) still hits (3, 2) and above.
    /// </summary>
    private static readonly string[] s_board = ["12341", "23412", "34123", "412 4", "12341"];

    /// <summary>
    /// Shapes are cut off at the edge. The bomb of size 2 at (0, 0) covers x and y from 0 to 2,
    /// nine places of which eight have a cell in reach of the gap-free corner map shown here.
    /// </summary>
    [Theory]
    [InlineData("row", 1, 2, ".....", ".....", "11111", "... .", ".....")]
    [InlineData("column", 3, 0, "...1.", "...1.", "...1.", "... .", "...1.")]
    [InlineData("cross", 0, 0, "1....", "1....", "1....", "1.. .", "11111")]
    [InlineData("triple cross", 2, 2, ".111.", "11111", "11111", "111 1", ".111.")]
    [InlineData("triple cross", 0, 0, "11...", "11...", "11...", "111 1", "11111")]
    [InlineData("plus", 2, 2, ".....", "..1..", ".111.", "..1 .", ".....")]
    [InlineData("bomb", 0, 0, ".....", ".....", "111..", "111 .", "111..")]
    [InlineData("two bombs", 1, 1, "11111", "11111", "11111", "111 1", "11111")]
    [InlineData("small cross", 2, 1, ".....", ".....", "..1..", ".11 .", "..1..")]
    [InlineData("shown cross", 2, 1, ".....", ".....", ".....", "... .", ".....")]
    public void Boosters_hit_their_shape(string effect, int x, int y, params string[] expected)
    {
        HitStage stage = new(Boards.Of(s_board));
        Cell cell = stage.Grid.GetCell(new Coords(x, y))!;
        // The partner is the right-hand neighbour. At (2, 1) that is the gap, so the cell stands
        // in for it; the two effects fired there take no partner.
        Cell other = stage.Grid.GetCell(new Coords(x + 1, y)) ?? cell;

        Queue queue = effect switch
        {
            "row" => SpecialTileSystem.PopRowBreaker(stage.Context, cell),
            "column" => SpecialTileSystem.PopColumnBreaker(stage.Context, cell),
            "cross" => SpecialTileSystem.PopCross(stage.Context, cell, other),
            "triple cross" => SpecialTileSystem.PopTripleCross(stage.Context, cell, other, TileSpeciality.RowBreaker),
            "plus" => SpecialTileSystem.PopSquareClearer(stage.Context, cell, 0.5f),
            "bomb" => SpecialTileSystem.PopSquareClearer(stage.Context, cell, 2),
            "two bombs" => SpecialTileSystem.PopSquareClearer(stage.Context, cell, 4, otherCell: other),
            _ => SpecialTileSystem.PopSmallCross(stage.Context, cell, noRealDamage: effect == "shown cross"),
        };

        Assert.Equal(expected, MapOf(queue, stage.Grid));
    }

    [Fact]
    public void Rockets_count_their_way_from_what_fired_them()
    {
        HitStage stage = new(Boards.Of("12341234"));
        // The cause has already travelled a distance of 4, which the rocket has to carry on from.
        HitWaitParams cause = new HitWaitParams(Coords.Zero, DamageSource.Bomb, Coords.Zero).AddHitDistance(4);

        Queue queue = SpecialTileSystem.PopRowBreaker(stage.Context, stage.Grid.Cells[2], hitWaitParams: cause);
        List<Hit> hits = queue.GetCurrentHits()!;

        // The hits spread from x = 2 to both sides in turn, right before left, and go on to the
        // right once the left edge is reached.
        Assert.Equal([2, 3, 1, 4, 0, 5, 6, 7], hits.Select(hit => hit.Coords.X));
        // The rocket's own cell has distance 0. The others add their distance from x = 2 to the 4
        // of the cause: x = 3 gives 5 and x = 7 gives 9.
        Assert.Equal([0, 5, 5, 6, 6, 7, 8, 9], hits.Select(hit => hit.HitDistance));
        Assert.Single(hits.Select(hit => hit.HitSourceUid).Distinct());
    }

    /// <summary>
    /// A null uid means that the bomb is expected to use its own BombId. Under RemoveColorTiles it
    /// keeps the 77 it was handed, so bombs set off together share one source.
    /// </summary>
    [Theory]
    [InlineData(DamageSource.RemoveColorTiles, DamageSource.MultiBomb, 77)]
    [InlineData(DamageSource.Swap, DamageSource.Bomb, null)]
    public void A_bomb_of_a_colour_bomb_counts_as_one_cause_with_the_others(DamageSource cause, DamageSource expected, int? uid)
    {
        HitStage stage = new(Boards.Of("*1"));
        HitWaitParams hitParams = new HitWaitParams(Coords.Zero, cause, Coords.Zero).AddHitSourceUid(77);

        Hit hit = SpecialTileSystem.PopSquareClearer(stage.Context, stage.Grid.Cells[0], 2, hitParams).GetCurrentHits()![0];

        Assert.Equal(expected, hit.DamageSource);
        Assert.Equal(uid ?? ((BombInfo)hit.BoostInfo!).BombId, hit.HitSourceUid);
    }

    /// <summary>
    /// The board has six tiles of kind 1. Strength 1 takes all six, 0.5 takes three, and 1.5 goes
    /// on to the next kind and takes both 2s while the 3 stays. The colour bomb's own cell is hit
    /// each time.
    /// </summary>
    [Theory]
    [InlineData(1, "111..", "1111.")]
    [InlineData(0.5f, ".1...", "111..")]
    [InlineData(1.5f, "111.1", "11111")]
    public void A_colour_bomb_takes_as_much_as_it_is_strong(float strength, params string[] expected)
    {
        HitStage stage = new(Boards.Of("1@132", "11112"), new M3Settings { SuperDiscoBall = strength });
        Cell colorBomb = stage.Grid.GetCell(new Coords(1, 1))!;

        Queue queue = SpecialTileSystem.RemoveAllColorTiles(
            stage.Context,
            colorBomb,
            [TileKinds.Green, TileKinds.Yellow, TileKinds.Blue]);

        Assert.Equal(expected, MapOf(queue, stage.Grid, DamageSource.RemoveColorTiles));
        Assert.False(colorBomb.HasTile());
    }

    /// <summary>
    /// A line breaker becomes a mix of C and R, whereas the other boosters give copies of one kind.
    /// The 2 is neither changed nor hit.
    /// </summary>
    [Theory]
    [InlineData('*', "BBB.B", "BBBB2")]
    [InlineData('^', "PPP.P", "PPPP2")]
    [InlineData('-', "CRC.R", "CCCR2")]
    public void A_colour_bomb_turns_its_colour_into_the_other_booster(char booster, params string[] expected)
    {
        HitStage stage = new(Boards.Of($"111@{booster}", "11112"));
        // The mix of row and column breakers is drawn at random, so the expected rows hold for
        // this seed only.
        RandomSystem.Reset(5);

        Queue queue = SpecialTileSystem.ChangeAllColorTilesIntoAndHit(
            stage.Context,
            stage.Grid.GetCell(new Coords(3, 1))!,
            stage.Grid.GetCell(new Coords(4, 1))!,
            [TileKinds.Green, TileKinds.Yellow]);

        Assert.Equal(expected, Boards.Rows(stage.Grid));
        // The colour bomb's cell at (3, 1) is hit although its tile is already gone.
        Assert.Equal(["11111", "1111."], MapOf(queue, stage.Grid));
    }

    /// <summary>
    /// Strength 2.5 gives three waves, so ordinary cells are hit three times; the cells of the two
    /// colour bombs get one hit there and none at strength 1.
    /// </summary>
    [Theory]
    [InlineData(1, "1..", "111")]
    [InlineData(2.5f, "311", "333")]
    public void Two_colour_bombs_hit_the_whole_board_in_waves(float strength, params string[] expected)
    {
        HitStage stage = new(Boards.Of("1@@", "123"), new M3Settings { SuperDiscoBall = strength });

        Queue queue = SpecialTileSystem.WhirlpoolAllTiles(
            stage.Context,
            stage.Grid.GetCell(new Coords(1, 1))!,
            stage.Grid.GetCell(new Coords(2, 1))!);

        Assert.Equal(expected, MapOf(queue, stage.Grid, DamageSource.Whirlpool, mostShown: 9));
        // The other tiles are still there because the effect only queues their hits. The two
        // colour bombs are removed at once.
        Assert.Equal(["1..", "123"], Boards.Rows(stage.Grid));
    }

    /// <summary>
    /// Draws the hits as rows from top to bottom: a space where there is no cell, a dot for no hit,
    /// otherwise the number of hits capped at mostShown. The default cap of 1 shows just whether a
    /// cell is hit. The default source mask has all bits set, and a queue without hits gives only
    /// dots and spaces.
    /// </summary>
    private static string[] MapOf(Queue queue, Grid grid, DamageSource sources = (DamageSource)(-1), int mostShown = 1)
    {
        ILookup<Coords, Hit> hits =
            (queue.GetCurrentHits() ?? []).Where(hit => hit.DamageSource.IsAnyOf(sources)).ToLookup(hit => hit.Coords);
        return [.. Enumerable.Range(0, grid.Height).Reverse().Select(y =>
            string.Concat(Enumerable.Range(0, grid.Width).Select(x => ToChar(new Coords(x, y)))))];

        char ToChar(Coords coords)
        {
            if (grid.GetCell(coords) is null)
                return ' ';

            int count = Math.Min(hits[coords].Count(), mostShown);
            // One character per cell, so mostShown must not exceed 9.
            return count == 0 ? '.' : (char)('0' + count);
        }
    }
}
