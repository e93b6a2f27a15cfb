/*
 * Checks what follows when a tile or a cell layer dies: TNT charges and tuk tuks count it, bushes
 * and flower pots spread ground, and a hen produces tiles. Each test sets up a small board in a
 * HitStage and reports a death to its Reactions, which updates the counters at once. A later React
 * call carries out what has become due, through the grid, the action list, the goals or the hit
 * queue. Tests that look at queued hits must also call Shift before these become current.
 */
using Engine.Testing;
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Reactions;

namespace Tilewind.Tests.Match3.Simulation;

public class ReactionTests
{
    [Theory]
    [InlineData(TileKinds.Green, "3 0")]
    [InlineData(TileKinds.Red, "3 1")]
    public void A_dying_tile_counts_for_the_tnt_that_needs_the_fewest(TileKinds kind, string counts)
    {
        // Both charges want green tiles, with 3 and 1 still to go. A green tile lowers only the
        // second, giving "3 0", and a red one changes neither.
        HitStage hits = new(Boards.Of("1.."));
        Cell many = PutTnt(hits.Grid, 1, 3, TntTargetType.Simple);
        Cell few = PutTnt(hits.Grid, 2, 1, TntTargetType.Simple);

        Assert.Equal(kind == TileKinds.Green, Die(hits, TileAsset.Simple, kind));
        Assert.Equal(counts, $"{many.TntCount} {few.TntCount}");

        // A count of zero does not remove the charge by itself; its Tnt state goes only when React
        // runs.
        hits.React(allowHitReactions: true);
        Assert.Equal(kind == TileKinds.Red, few.IsAnyOf(CellState.Tnt));
        Assert.True(many.IsAnyOf(CellState.Tnt));
    }

    [Fact]
    public void A_removed_layer_counts_for_every_tnt()
    {
        HitStage hits = new(Boards.Of("1.."));
        Cell first = PutTnt(hits.Grid, 1, 3, TntTargetType.Ivy);
        Cell second = PutTnt(hits.Grid, 2, 1, TntTargetType.Ivy);

        // Unlike a dying tile, a removed ivy layer lowers both charges, from 3 and 1 to 2 and 0.
        // The BackOne layer reported next is not their target and leaves the counts alone.
        hits.Reactions.NotifyCollectorsOnCellOverlayDie(hits.Context, Coords.Zero, CellState.Ivy, null);
        hits.Reactions.NotifyCollectorsOnCellOverlayDie(hits.Context, Coords.Zero, CellState.BackOne, null);

        Assert.Equal("2 0", $"{first.TntCount} {second.TntCount}");
    }

    [Fact]
    public void Of_equal_tuk_tuks_the_higher_one_counts()
    {
        HitStage hits = new(Boards.Of(".", ".", "1"));
        (TileParamEnum, int)[] blue = [(TileParamEnum.TukTukColor, 3), (TileParamEnum.TukTukCount, 2)];
        Tile lower = hits.Grid.Put(new Coords(0, 1), TileAsset.TukTuk, TileKinds.None, blue);
        Tile upper = hits.Grid.Put(new Coords(0, 2), TileAsset.TukTuk, TileKinds.None, blue);

        // Both tuk tuks want the same colour and have the same count left, so only height decides:
        // the one at y 2 drops from 2 to 1 and the one at y 1 keeps its 2.
        Assert.True(Die(hits, TileAsset.Simple, TileKinds.Blue));

        Assert.Equal((2, 1), (lower.GetParam(TileParamEnum.TukTukCount), upper.GetParam(TileParamEnum.TukTukCount)));
    }

    [Theory]
    [InlineData(TileAsset.Simple, TileParamEnum.None, 0, 0, 1)]
    [InlineData(TileAsset.Simple, TileParamEnum.IceLayerCount, 1, 0, 2)]
    [InlineData(TileAsset.Simple, TileParamEnum.None, 0, 2, 3)]
    [InlineData(TileAsset.DropItem, TileParamEnum.None, 0, 0, 0)]
    [InlineData(TileAsset.Sheep, TileParamEnum.AdjacentHp, 3, 0, 3)]
    [InlineData(TileAsset.Bomb, TileParamEnum.None, 0, 0, 1)]
    public void A_tuk_tuk_hits_until_all_is_cleared(TileAsset asset, TileParamEnum param, int value, int grass, int hitsOnTile)
    {
        HitStage hits = new(Boards.Of("..", ".."));
        (TileParamEnum, int)[] green = [(TileParamEnum.TukTukColor, 1), (TileParamEnum.TukTukCount, 1)];
        hits.Grid.Put(Coords.Zero, TileAsset.TukTuk, TileKinds.None, green);
        Cell target = hits.Grid.GetCell(new Coords(1, 0))!;
        Tile tile = hits.Grid.Put(target.Coords, asset, TileKinds.Red);
        tile.SetParam(param, value);
        // Grass adds to the hits needed: a simple tile on two layers takes 1 + 2 = 3 hits, and one
        // with a single ice layer takes 1 + 1 = 2.
        target.BackgroundCount = grass;

        // The tuk tuk needs one green tile, so this single death fills it. React then queues its
        // hits, and Shift makes them the current ones.
        Die(hits, TileAsset.Simple, TileKinds.Green, new Coords(0, 1));
        hits.React(allowHitReactions: true);
        hits.Context.Queue.Shift();

        List<Hit> landing = hits.Context.Queue.GetCurrentHits()!;
        Assert.Equal(hitsOnTile, landing.Count(hit => hit.GetTarget() == target));
        Assert.Single(hits.Actions.OfType<ActionMoveTukTuk>());
    }

    [Fact]
    public void A_full_tuk_tuk_under_a_charge_waits_for_it()
    {
        HitStage hits = new(Boards.Of("1..."));
        Cell charge = PutTnt(hits.Grid, 1, 2, TntTargetType.Simple);
        charge.SizeX = 2;
        (TileParamEnum, int)[] green = [(TileParamEnum.TukTukColor, 1), (TileParamEnum.TukTukCount, 1)];
        hits.Grid.Put(new Coords(2, 0), TileAsset.TukTuk, TileKinds.None, green);
        // The charge is two cells wide and so covers the tuk tuk at x 2. The caches are rebuilt
        // after SizeX is set and the tile is placed, so that the covered cell knows about the
        // charge.
        hits.Grid.RefrehsAllCellsMultisizeCaches();

        // One green tile is enough for the tuk tuk but not for the charge, which needs two, so no
        // move may appear yet.
        Die(hits, TileAsset.Simple, TileKinds.Green);
        hits.React(allowHitReactions: true);
        Assert.Empty(hits.Actions.OfType<ActionMoveTukTuk>());

        Die(hits, TileAsset.Simple, TileKinds.Green);
        hits.React(allowHitReactions: true);
        // Two passes are allowed here, as the charge has to go before the tuk tuk beneath it can
        // move.
        hits.React(allowHitReactions: true);
        Assert.Single(hits.Actions.OfType<ActionMoveTukTuk>());
    }

    [Theory]
    [InlineData(TileAsset.Bush, CellState.BackOne, "11. 111 1.1")]
    [InlineData(TileAsset.FlowerPot, CellState.Petal, "... 11. 1..")]
    public void Ground_grows_around_a_tile_that_breaks_open(TileAsset asset, CellState state, string grown)
    {
        HitStage hits = new(Boards.Of("11 ", "111", "111"));
        hits.Grid.Put(new Coords(1, 0), TileAsset.Hive);

        Die(hits, asset, TileKinds.None);
        hits.React();

        // Draws the board with the top row first, as Boards.Of takes it, by reading y as 2, 1, 0.
        // A missing cell shows as a dot, like one without the state. The hive at (1, 0) stays a
        // dot in both cases: the bush reaches the other 7 cells, the flower pot only 3 near the
        // corner.
        string[] rows = [.. Enumerable.Range(0, 3).Select(y => string.Concat(Enumerable.Range(0, 3).Select(
            x => hits.Grid.GetCell(new Coords(x, 2 - y)) is { } cell && cell.IsAnyOf(state) ? '1' : '.')))];
        Assert.Equal(grown, string.Join(" ", rows));
        // The goal grows with the ground, by one for each cell that gained the state.
        Assert.Equal(grown.Count(cell => cell == '1'), hits.Goals.GoalProgressLeft.Sum(goal => goal.Value));
    }

    [Fact]
    public void Produced_tiles_land_in_the_next_turn_and_count_as_collected_without_room()
    {
        using TestStage stage = new();
        HitStage hits = new(Boards.Of("1.."));
        hits.Grid.GetCell(new Coords(1, 0))!.Add(CellState.Ivy);
        Tile hen = hits.Grid.Put(Coords.Zero, TileAsset.Hen);

        // The hen itself is registered rather than a tile made by Die, since it stands on the
        // board. With ivy on the middle cell, x 2 is the only place where a chicken can land.
        hits.Reactions.RegisterTileShouldReactOnDie(hits.Context, new TileReactRecord(hen, Coords.Zero));
        hits.React(turn: 0);
        Assert.False(hits.Grid.GetCell(new Coords(2, 0))!.HasTile());

        hits.React(turn: 1);
        Assert.Equal(TileSpeciality.Chicken, hits.Grid.GetCell(new Coords(2, 0))!.Tile!.Speciality);

        // After the first chicken the board has no room, yet the remaining ones must still be used
        // up turn by turn until the cache is empty. The limit of 100 keeps a cache that never
        // empties from hanging the test.
        int turn = 1;
        while (!hits.Reactions.IsReactionCacheEmpty() && turn < 100)
            hits.React(++turn);

        Assert.InRange(turn, 50, 51);
    }

    private static Cell PutTnt(Grid grid, int x, int count, TntTargetType target)
    {
        Cell cell = grid.GetCell(new Coords(x, 0))!;
        cell.Add(CellState.Tnt);
        cell.TntCount = count;
        cell.TntTarget = target;
        cell.TntKind = TileKinds.Green;
        return cell;
    }

    /// <summary>
    /// Reports the death of a tile that is made for the record only and is never put on the grid.
    /// The result tells whether a collector counted it: true for a wanted colour, false for
    /// another.
    /// </summary>
    private static bool Die(HitStage hits, TileAsset asset, TileKinds kind, Coords coords = default)
    {
        Tile tile = TileFactory.CreateTile(99, asset, TileOrigin.Default, kind, null);
        return hits.Reactions.RegisterTileShouldReactOnDie(hits.Context, new TileReactRecord(tile, coords));
    }
}
