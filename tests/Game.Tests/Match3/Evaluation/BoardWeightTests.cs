/*
 * Pins the weights that the optimal move picker gives to boards and single tiles. The expected
 * values are written as sums, so that each tile's share and each bonus or penalty can be read from
 * the case.
 */
using Tilewind.Match3.Evaluation;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Tests.Match3.Evaluation;

public class BoardWeightTests
{
    /// <summary>
    /// A lone colour bomb adds 6, but beside a plain tile nothing; two side by side cost 25 each.
    /// Five separated breakers give only their shares, 1 + 2 = 3, while a sixth brings 5 more: 1.2
    /// + 2.5 + 5 = 8.7.
    /// </summary>
    [Theory]
    [InlineData(0.5f + 0.5f, "11")]
    [InlineData(2 + 0.5f, ".1")]
    [InlineData(0 + 6, "@")]
    [InlineData(0 + 0.5f, "@1")]
    [InlineData((0 - 25) * 2, "@@")]
    [InlineData(0.2f - 10 + 0.2f - 10, "*-")]
    [InlineData(0.2f - 3 + 0.2f - 3, "*^")]
    [InlineData((0.2f * 5) + (0.5f * 4), "-1-1-1-1-")]
    [InlineData((0.2f * 6) + (0.5f * 5) + 5, "-1-1-1-1-1-")]
    public void Boosters_weigh_by_their_neighbours(float weight, string row) =>
        Assert.Equal(weight, OptimalMovePicker.EvaluateGridWeight(Boards.Of(row)), tolerance: 0.001f);

    /// <summary>
    /// The item lies at the top and the exit at the bottom of one column. A wall below the item or
    /// a missing exit raises its weight from 1 to 1001.
    /// </summary>
    [Theory]
    [InlineData(true, CardinalDirections.None, 1)]
    [InlineData(true, CardinalDirections.S, 1001)]
    [InlineData(false, CardinalDirections.None, 1001)]
    public void Drop_items_weigh_most_where_they_cannot_leave(bool hasExit, CardinalDirections walls, float weight)
    {
        Grid grid = Boards.Of(".", ".", ".");
        Cell top = grid.GetCell(new Coords(0, 2))!;
        if (hasExit)
            grid.GetCell(Coords.Zero)!.Add(CellState.Despawner);
        if (walls != CardinalDirections.None)
            top.AddWall(walls);

        bool isBooster = false;
        Tile item = grid.Put(top.Coords, TileAsset.DropItem);
        Assert.Equal(weight, OptimalMovePicker.EvaluateTileWeight(item, top, grid, ref isBooster));
        Assert.False(isBooster);
    }
}
