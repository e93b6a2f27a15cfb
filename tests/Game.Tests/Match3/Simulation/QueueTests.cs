/*
 * Exercises the queue that carries hits and busy cells from one sub-turn to the next. Entries go
 * in with a delay or a busy time, Shift moves the queue on by one sub-turn, and GetCurrentHits
 * then gives what lands. Hits for end tiles are a separate store, emptied one GetEndHit call at a
 * time. The last test leaves the queue aside and checks which hits a dying tile passes to its
 * neighbours.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Tests.Match3.Simulation;

public class QueueTests
{
    [Fact]
    public void Equal_hits_land_once_in_a_sub_turn()
    {
        Cell cell = new(Coords.Zero);
        Queue queue = new();
        // The two equal hits at delay 1 merge into one, while the hit that Append brings from the
        // other queue stays beside its equal at delay 2, giving counts of 1 and then 2.
        queue.AppendHit(1, HitOn(cell));
        queue.AppendHit(1, HitOn(cell));
        queue.AppendHit(2, HitOn(cell));

        Queue other = new();
        other.AppendHit(2, HitOn(cell));
        queue.Append(other);

        Assert.Null(queue.GetCurrentHits());
        queue.Shift();
        Assert.Single(queue.GetCurrentHits()!);
        queue.Shift();
        Assert.Equal(2, queue.GetCurrentHits()!.Count);
        // Hits that are landing now no longer count as pending.
        Assert.False(queue.HasSomething);
    }

    [Fact]
    public void A_busy_cell_is_free_when_its_time_is_up()
    {
        Cell cell = new(Coords.Zero) { IsBusy = 2, State = CellState.InvinvibleWhileBusy };
        Queue queue = new();
        queue.AddBusyCell(cell);

        queue.Shift();
        Assert.Equal((true, CellState.InvinvibleWhileBusy), (queue.HasSomething, cell.State));
        queue.Shift();
        Assert.Equal((false, CellState.None), (queue.HasSomething, cell.State));
    }

    [Fact]
    public void Tiles_that_left_the_board_do_not_blow_up()
    {
        Grid grid = Boards.Of("12");
        Queue queue = new();
        queue.AppendSingleHitForEndTiles(HitOn(grid.Cells[0].Tile!));
        queue.AppendSingleHitForEndTiles(HitOn(grid.Cells[1].Tile!));
        grid.Cells[0].Tile = null;

        // End hits do not show in HasSomething. The first GetEndHit call yields null because its
        // tile is gone, but still uses that entry up, so the second call reaches the tile in cell
        // 1.
        Assert.False(queue.HasSomething);
        Assert.Null(queue.GetEndHit(grid));
        Assert.Same(grid.Cells[1].Tile, queue.GetEndHit(grid)!.Target);
        Assert.False(queue.HasEndTilesToBlow);
    }

    [Theory]
    [InlineData(TileState.None, 2)]
    [InlineData(TileState.IceCubeMod, 0)]
    public void Only_a_tile_that_dies_hits_its_neighbours(TileState layer, int hits)
    {
        Grid grid = Boards.Of("12", "34");
        Cell corner = grid.Cells[0];
        corner.Tile!.Add(layer);
        corner.Tile.SetParam(TileParamEnum.IceLayerCount, layer == TileState.None ? 0 : 1);

        List<Hit<Cell>>? adjacent = HitOn(corner).GetAdjacentHits(
            corner.Tile,
            grid,
            DamageSource.RemoveColorTiles,
            CardinalDirections.N_E_S_W,
            hitSourceUid: 4);

        Assert.Equal(hits, adjacent?.Count ?? 0);
        Assert.All(adjacent ?? [], static hit => Assert.Equal(DamageSource.AdjacentFromBoost, hit.DamageSource));
    }

    private static Hit<T> HitOn<T>(T target)
        where T : class, IGridActor
        => new(target, DamageSource.Bomb) { BoostInfo = new BombInfo(3, fromBolt: false) };
}
