/*
 * Checks what hits, matches and kills do to tiles, ground, walls and goals. A test sets up a tiny
 * board in a HitStage, sends hits through Apply or matches through Pop, and then reads the grid,
 * the remaining goals and the recorded actions. Goals and input parameters have to be set before
 * the hits are applied, since the outcome depends on them. Boards are written as rows of
 * characters, the last row being the one at Y 0.
 */
using Engine.Testing;
using Tilewind.Match3.Actions.Flights;
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Matching;
using MatchType = Tilewind.Match3.Model.Matches.MatchType;

namespace Tilewind.Tests.Match3.Simulation;

public class PopTests
{
    /// <summary>
    /// The expected text is the layers left, then the names of the recorded actions. Ice at 2 drops
    /// to 1 with ActionRemoveHp, and its last layer adds ActionRemoveState. A chain ignores an
    /// adjacent hit: its count stays 1 and no action follows, which leaves a trailing space for
    /// Trim to remove.
    /// </summary>
    [Theory]
    [InlineData(TileParamEnum.IceLayerCount, 2, DamageSource.Bomb, "1 ActionRemoveHp")]
    [InlineData(TileParamEnum.IceLayerCount, 1, DamageSource.Bomb, "0 ActionRemoveHp ActionRemoveState")]
    [InlineData(TileParamEnum.IceLayerCount, 2, DamageSource.Adjacent, "1 ActionRemoveHp")]
    [InlineData(TileParamEnum.ChainLayerCount, 1, DamageSource.Adjacent, "1")]
    public void A_layer_takes_the_hit(TileParamEnum layer, int count, DamageSource source, string expected)
    {
        using TestStage stage = new();
        HitStage hits = new(Boards.Of("1"));
        Tile tile = hits.Grid.Cells[0].Tile!;
        tile.SetParam(layer, count);
        // A layer is held twice, as a count in the parameter and as a state flag, so the test sets
        // both.
        tile.Add(TileMapper.ParamToModState(layer));

        hits.Apply(HitStage.HitOn(hits.Grid.Cells[0], source));

        Assert.Equal(expected, $"{tile.GetParam(layer)} {hits.ActionNames}".Trim());
        // The layer takes the whole hit, so the tile beneath must be the same object and not a
        // replacement.
        Assert.Same(tile, hits.Grid.Cells[0].Tile);
    }

    [Theory]
    [InlineData(TileParamEnum.IceLayerCount)]
    [InlineData(TileParamEnum.ChainLayerCount)]
    [InlineData(TileParamEnum.VaseLayerCount)]
    public void A_layer_protects_the_hits_that_the_tile_counts(TileParamEnum layer)
    {
        using TestStage stage = new();
        HitStage hits = new(Boards.Of("."));
        // The watermelon has its own hit count of 3 beneath a single layer. One bomb must bring
        // the layer to 0 and leave the 3 untouched, so a hit is not spent twice.
        Tile tile = hits.Grid.Put(Coords.Zero, TileAsset.Watermelon, TileKinds.None, (TileParamEnum.AdjacentHp, 3), (layer, 1));
        tile.Add(TileMapper.ParamToModState(layer));

        hits.Apply(HitStage.HitOn(hits.Grid.Cells[0], DamageSource.Bomb));

        Assert.Equal((0, 3), (tile.GetParam(layer), tile.GetParam(TileParamEnum.AdjacentHp)));
    }

    /// <summary>
    /// Ice can go in two ways, and both must bring the goal from 1 to 0. The sand is hit, loses its
    /// ice and lives on. The toad is killed outright with the ice still on it, without any hit.
    /// </summary>
    [Theory]
    [InlineData(TileAsset.Sand, false)]
    [InlineData(TileAsset.Toad, true)]
    public void Ice_counts_however_its_tile_goes(TileAsset asset, bool isKilled)
    {
        using TestStage stage = new();
        HitStage hits = new(Boards.Of("."));
        hits.Goals.TryAddGoalIfNeeded(GoalType.IceCubes);
        Tile tile = hits.Grid.Put(Coords.Zero, asset, TileKinds.None, (TileParamEnum.IceLayerCount, 1));
        tile.Add(TileState.IceCubeMod);

        if (isKilled)
            hits.Context.KillTile(hits.Grid.Cells[0], hitWaitParams: null);
        else
            hits.Apply(HitStage.HitOn(hits.Grid.Cells[0], DamageSource.Bomb));

        Assert.Equal(0, hits.Goals.GetLeftGoalCount(GoalType.IceCubes));
        Assert.Equal(isKilled, tile.IsDead);
    }

    /// <summary>
    /// The expected text is the cell's state and its count. A bomb turns BackDouble 2 into BackOne
    /// 1 and BackOne 1 into None 0, so state and count must move together. Swap and Adjacent leave
    /// the ground as it was.
    /// </summary>
    [Theory]
    [InlineData(CellState.BackDouble, 2, DamageSource.Bomb, "BackOne 1")]
    [InlineData(CellState.BackOne, 1, DamageSource.Bomb, "None 0")]
    [InlineData(CellState.Petal, 1, DamageSource.SmallCross, "None 0")]
    [InlineData(CellState.BackOne, 1, DamageSource.Swap, "BackOne 1")]
    [InlineData(CellState.BackOne, 1, DamageSource.Adjacent, "BackOne 1")]
    public void Ground_of_an_empty_cell_loses_a_layer(CellState state, int count, DamageSource source, string expected)
    {
        using TestStage stage = new();
        HitStage hits = new(Boards.Of("."));
        Cell cell = hits.Grid.Cells[0];
        cell.Add(state);
        cell.BackgroundCount = count;

        hits.Apply(HitStage.HitOn(cell, source));

        Assert.Equal(expected, $"{cell.State} {cell.BackgroundCount}");
    }

    /// <summary>
    /// The walls start with 3 and 1 layers. A bomb takes one from each, giving 2 and 0, while
    /// TukTuk brings both to 0 at once.
    /// </summary>
    [Theory]
    [InlineData(DamageSource.TukTuk, "0 0")]
    [InlineData(DamageSource.Bomb, "2 0")]
    public void Walls_lose_a_layer_and_a_tuk_tuk_razes_them(DamageSource source, string expected)
    {
        using TestStage stage = new();
        HitStage hits = new(Boards.Of("."));
        Cell cell = hits.Grid.Cells[0];
        cell.Add(CellState.DestructibleWall);
        DestructibleWall?[] walls = [new() { Count = 3 }, new() { Count = 1 }, null, null];
        // The cell gets the same wall objects that the local array holds, so their counts can be
        // read from the array after the hit.
        cell.DestructibleWalls = new DestructibleWalls { DestructibleWall = walls };

        hits.Apply(HitStage.HitOn(cell, source));

        Assert.Equal(expected, $"{walls[0]!.Count} {walls[1]!.Count}");
        // The flag belongs to the cell as a whole: it stays while one wall still has layers and
        // goes with the last of them.
        Assert.Equal(source != DamageSource.TukTuk, cell.IsAnyOf(CellState.DestructibleWall));

        // The board that the player sees must not differ afterwards.
        Cell shown = new(Coords.Zero) { State = CellState.DestructibleWall };
        Grid shownGrid = new(1, 1, 0);
        shownGrid.AddCell(shown);
        // Single demands one action for both walls together. It runs on a separate one-cell grid
        // and without a proxy, so its own data must be enough to bring the shown count into line.
        hits.Actions.OfType<ActionRemoveBackgroundHp>().Single().CompletionExecution(shownGrid, null!);
        Assert.Equal(cell.BackgroundCount, shown.BackgroundCount);
    }

    [Fact]
    public void A_wall_counts_for_its_goal_with_its_last_layer()
    {
        using TestStage stage = new();
        HitStage hits = new(Boards.Of("."));
        hits.Goals.TryAddGoalIfNeeded(GoalType.DestructibleWall);
        Cell cell = hits.Grid.Cells[0];
        cell.Add(CellState.DestructibleWall);
        // With two layers the first hit leaves the goal at 1, and only the second, which brings
        // the wall down, takes it to 0.
        cell.DestructibleWalls = new DestructibleWalls { DestructibleWall = [new() { Count = 2 }, null, null, null] };

        hits.Apply(HitStage.HitOn(cell, DamageSource.Bomb));
        Assert.Equal(1, hits.Goals.GetLeftGoalCount(GoalType.DestructibleWall));

        hits.Apply(HitStage.HitOn(cell, DamageSource.Bomb));
        Assert.Equal(0, hits.Goals.GetLeftGoalCount(GoalType.DestructibleWall));
    }

    /// <summary>
    /// A sheep put down without parameters starts with 3 hits. An adjacent hit normally leaves 2,
    /// but with InitialLoop set the 3 must remain, so the settling of the first board costs the
    /// player's mechanics nothing.
    /// </summary>
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 3)]
    public void A_mechanic_keeps_its_hits_while_the_first_board_settles(bool isInitialLoop, int left)
    {
        using TestStage stage = new();
        HitStage hits = new(Boards.Of("."));
        Tile sheep = hits.Grid.Put(Coords.Zero, TileAsset.Sheep);
        hits.Context.InputParams.InitialLoop = isInitialLoop;

        hits.Apply(HitStage.HitOn(hits.Grid.Cells[0], DamageSource.Adjacent));

        Assert.Equal(left, sheep.GetParam(TileParamEnum.AdjacentHp));
        Assert.False(sheep.IsDead);
    }

    [Fact]
    public void One_cause_hits_a_tile_once()
    {
        using TestStage stage = new();
        HitStage hits = new(Boards.Of("1"));
        Cell cell = hits.Grid.Cells[0];
        cell.Tile!.SetParam(TileParamEnum.IceLayerCount, 3);
        cell.Tile.Add(TileState.IceCube);

        // The uid names the cause. Of the 3 layers, uid 7 takes one, its repeat takes none and uid
        // 8 takes another, which leaves 1.
        hits.Apply(HitStage.HitOn(cell, DamageSource.Bomb, uid: 7));
        hits.Apply(HitStage.HitOn(cell, DamageSource.Bomb, uid: 7));
        hits.Apply(HitStage.HitOn(cell, DamageSource.Bomb, uid: 8));

        Assert.Equal(1, cell.Tile.GetParam(TileParamEnum.IceLayerCount));
    }

    [Fact]
    public void Line_breakers_hit_the_nearest_first_and_old_hits_come_before_new_ones()
    {
        using TestStage stage = new();
        HitStage hits = new(Boards.Of("1234"));
        List<Cell> cells = hits.Grid.Cells;
        List<int> order = [];
        hits.Grid.OnHitToCell += cell => order.Add(cell.Coords.X);

        // The hits go in together, so the order seen comes from sorting and not from the list. The
        // line breaker at distance 1 precedes the one at distance 2, then comes the bomb, and
        // TapOrSwap is last although it was passed first.
        hits.Apply(
            HitStage.HitOn(cells[3], DamageSource.TapOrSwap),
            HitStage.HitOn(cells[2], DamageSource.LineBreakerArrowHor, distance: 2),
            HitStage.HitOn(cells[1], DamageSource.LineBreakerArrowHor, distance: 1),
            HitStage.HitOn(cells[0], DamageSource.Bomb));

        Assert.Equal([1, 2, 0, 3], order);
    }

    [Fact]
    public void Matches_that_cross_hit_their_neighbours_once()
    {
        using TestStage stage = new();
        HitStage hits = new(Boards.Of("1..", "1..", "111"));
        Tile sheep = hits.Grid.Put(new Coords(1, 1), TileAsset.Sheep);
        MatchSet matches = new();
        // The two matches share the corner at (0, 0). The sheep at (1, 1) touches (1, 0) of the
        // first and (0, 1) of the second, yet it may lose only one hit, from 3 to 2.
        matches.Add(new Match(new Coords(0, 0), 3, CardinalDirections.E, TileKinds.Green, MatchType.Normal));
        matches.Add(new Match(new Coords(0, 0), 3, CardinalDirections.N, TileKinds.Green, MatchType.Normal));

        hits.Pop(matches);

        Assert.Equal(2, sheep.GetParam(TileParamEnum.AdjacentHp));
        Assert.Equal(["...", ".S.", "B.."], Boards.Rows(hits.Grid));
    }

    [Fact]
    public void Flying_hits_wait_for_rest_while_goals_are_left()
    {
        using TestStage stage = new();
        HitStage hits = new(Boards.Of("12"));
        hits.Goals.TryAddGoalIfNeeded(GoalType.Green);
        // The propeller's hit has no cell yet, because its target is chosen later.
        Hit<Cell> flying = HitStage.HitOn(null, DamageSource.Propeller, boost: new PropellerInfo(5));

        hits.Apply(flying);
        // Apply only queues the hit. The target and the explosion appear once ProcessTargetingHits
        // runs, which also empties the queue.
        Assert.True(hits.Context.PopSystem.HasTargetingHits());
        Assert.Empty(hits.Actions);

        hits.Context.PopSystem.ProcessTargetingHits(hits.Context);
        Assert.False(hits.Context.PopSystem.HasTargetingHits());
        Assert.Single(hits.Targets);
        Assert.Contains(hits.Actions, action => action is ActionPropellerExplosion);
    }

    // x: an animal whose frame has just gone; f: an empty frame; F: one with an animal.
    [Theory]
    [InlineData("xf", 5, ".F")]
    [InlineData("xxf", 5, "..F")]
    [InlineData("x.f", 5, "..f")]
    [InlineData("xF", 5, ".F")]
    [InlineData("xF", 1, "..")]
    public void An_animal_moves_on_or_comes_free(string before, int goal, string after)
    {
        using TestStage stage = new();
        HitStage hits = new(Boards.Of(new string('.', before.Length)));
        // The size of the goal decides whether a further animal is still wanted. In xF a goal of 5
        // keeps the occupied frame, while with a goal of 1 the freed animal is enough and the
        // frame goes too.
        for (int i = 0; i < goal; i++)
            hits.Goals.TryAddGoalIfNeeded(GoalType.Animal);

        foreach (Cell cell in hits.Grid.Cells)
        {
            char mark = before[cell.Coords.X];
            // An x cell stays without a tile; the mark alone reports the animal. In xf it moves
            // into the empty frame beside it, but in x.f the gap keeps it from getting there.
            if (mark == 'x')
                hits.Context.PopSystem.MarkAnimalReceivedDamage(cell.Coords, 100 + cell.Coords.X, null);
            else if (mark != '.')
                hits.Grid.Put(cell.Coords, TileAsset.Frame).Add(mark == 'F' ? TileState.AnimalMod : TileState.None);
        }

        // No match is popped, so whatever changes comes from the marks set above.
        hits.Pop(new MatchSet());

        Assert.Equal(after, string.Concat(hits.Grid.Cells.Select(
            cell => cell.Tile is not { } frame ? '.' : frame.IsAnyOf(TileState.AnimalMod) ? 'F' : 'f')));
    }
}
