/*
 * Checks the rules tiles follow by themselves, without a view: fixed numbers of combined flags,
 * cloning, loss of layers, who may damage what, and what happens around death. Tiles come from
 * TileFactory through the Create helper, which takes an asset, a kind and optional parameters. A
 * tile's state flags say which layers it has and its parameters say how thick they are, so tests
 * that add a layer by hand set both where the thickness matters. ReduceHitPoints is the main step:
 * it takes one hit and returns the state that was removed.
 */
using Engine.Testing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Model.Tiles.Kinds.Creatures;

namespace Tilewind.Tests.Match3.Model;

public class TileTests
{
    /// <summary>
    /// Built from the enum, so a new asset is tested as soon as it is added and fails here until it
    /// has its mechanic.
    /// </summary>
    public static TheoryData<TileAsset> Assets => [.. Enum.GetValues<TileAsset>()];

    // Stored in level files and replays.
    [Theory]
    [InlineData(TileState.Sand, 0x8005C010)]
    [InlineData(TileState.ColorBomb, 0x2000048000)]
    [InlineData(TileState.Gondola, 0x800000005C000)]
    [InlineData(TileState.DropItem, 0x248000)]
    [InlineData(TileStateExtensions.BlockerState, 0xFF7FCF07C03FFB)]
    public void Composed_states_keep_their_numbers(TileState state, ulong value) => Assert.Equal(value, (ulong)state);

    /// <summary>
    /// Some of these values use the top bit of 32, such as 0x83804000, so they are compared as
    /// uint.
    /// </summary>
    [Theory]
    [InlineData(DamageSource.AllBase, 0xF63C7FC0)]
    [InlineData(DamageSource.PowerUp, 0x723020C0)]
    [InlineData(DamageSource.ForceSkipDestroyAnim, 0x83804000)]
    [InlineData(DamageSource.AddsToSuperBoost, 0x733420C0)]
    public void Composed_causes_keep_their_numbers(DamageSource source, uint value) => Assert.Equal(value, (uint)source);

    [Theory]
    [MemberData(nameof(Assets))]
    public void Every_asset_has_its_mechanic_and_copies_whole(TileAsset asset)
    {
        Tile tile = Create(asset, TileKinds.Red);
        // The chain and its count go beyond what the asset brings along, so a clone that only
        // rebuilt the tile from its asset would be caught.
        tile.Add(TileState.ChainMod);
        tile.SetParam(TileParamEnum.ChainLayerCount, 2);

        Tile copy = tile.Clone();

        Assert.Equal(TileMapper.GetAssetDefaultSpeciality(asset), tile.Speciality);
        Assert.True(tile.Is(TileMapper.GetSpecialityDefaultState(tile.Speciality)));
        // The clone must keep the runtime class too, as tiles differ in behaviour by subclass.
        Assert.Equal(tile.GetType(), copy.GetType());
        Assert.True(tile.ToDto().IntegrationEqualityCompare(copy.ToDto()));
        Assert.Equal(tile.State, copy.State);
    }

    [Fact]
    public void Hits_strip_one_layer_after_the_other()
    {
        Tile tile = Create(TileAsset.Simple, TileKinds.Blue);
        tile.Add(TileState.ChainMod);
        tile.Add(TileState.IceCubeMod);
        tile.SetParam(TileParamEnum.ChainLayerCount, 2);
        tile.SetParam(TileParamEnum.IceLayerCount, 1);

        // The chain of two goes before the ice. The first hit only thins it and returns None, the
        // second removes Chained and the third IceCube.
        TileState[] removed = [tile.ReduceHitPoints(), tile.ReduceHitPoints(), tile.ReduceHitPoints()];

        Assert.Equal([TileState.None, TileState.Chained, TileState.IceCube], removed);
        Assert.Equal(TileState.None, tile.State);
        Assert.False(tile.IsDead);
        // The tile is bare by now, so this fourth hit is the first one to reach it.
        tile.ReduceHitPoints();
        Assert.True(tile.IsDead);
    }

    [Fact]
    public void Sand_dies_but_what_it_covers_lives()
    {
        Tile sand = Create(TileAsset.Sand);
        Tile covered = Create(TileAsset.Simple, TileKinds.Blue);
        covered.Add(TileState.SandMod);

        // Both hits remove the same state, but the sand tile consists of it and dies, whereas the
        // covered tile merely loses it.
        Assert.Equal((TileState.SandMod, TileState.SandMod), (sand.ReduceHitPoints(), covered.ReduceHitPoints()));
        Assert.Equal((true, false), (sand.IsDead, covered.IsDead));
        Assert.Equal(TileState.None, covered.State);
    }

    /// <summary>
    /// Each tile gets one layer and one hit. Egg and FlowerPot die with that layer, while Bomb and
    /// DropItem outlive theirs.
    /// </summary>
    [Theory]
    [InlineData(TileAsset.Egg, TileParamEnum.EggLayerCount, true)]
    [InlineData(TileAsset.FlowerPot, TileParamEnum.FlowerPotLayerCount, true)]
    [InlineData(TileAsset.Bomb, TileParamEnum.ChainLayerCount, false)]
    [InlineData(TileAsset.DropItem, TileParamEnum.IceLayerCount, false)]
    public void Only_shells_break_with_their_last_layer(TileAsset asset, TileParamEnum layers, bool isDead)
    {
        Tile tile = Create(asset, TileKinds.None, (layers, 1));

        tile.ReduceHitPoints();

        Assert.Equal(isDead, tile.IsDead);
    }

    /// <summary>
    /// The tile is red where it takes a colour. A match must have its kind, while ice gives way to
    /// a neighbouring match of another kind. A chain shields a sticker from the adjacent hit that
    /// would otherwise damage it.
    /// </summary>
    [Theory]
    [InlineData(TileAsset.Simple, TileState.None, DamageSource.Match, TileKinds.Blue, false)]
    [InlineData(TileAsset.Simple, TileState.None, DamageSource.Match, TileKinds.Red, true)]
    [InlineData(TileAsset.Sticker, TileState.None, DamageSource.Adjacent, TileKinds.Blue, true)]
    [InlineData(TileAsset.Sticker, TileState.ChainMod, DamageSource.Adjacent, TileKinds.Blue, false)]
    [InlineData(TileAsset.Simple, TileState.IceCubeMod, DamageSource.Adjacent, TileKinds.Blue, true)]
    [InlineData(TileAsset.Pinata, TileState.None, DamageSource.EndGame, TileKinds.None, false)]
    [InlineData(TileAsset.DropItem, TileState.None, DamageSource.Bomb, TileKinds.None, false)]
    [InlineData(TileAsset.ColorBomb, TileState.None, DamageSource.Propeller, TileKinds.None, false)]
    public void Layers_and_mechanics_decide_what_damages_a_tile(
        TileAsset asset,
        TileState layer,
        DamageSource source,
        TileKinds kind,
        bool isDamaged)
    {
        Tile tile = Create(asset, TileKinds.Red);
        tile.Add(layer);

        Assert.Equal(isDamaged, tile.CanBeDamagedBy(source, kind));
    }

    [Theory]
    [InlineData(TileAsset.Monkey, 2, true, 1)]
    [InlineData(TileAsset.Monkey, 1, false, 1)]
    [InlineData(TileAsset.Toad, 1, true, 1)]
    [InlineData(TileAsset.Simple, 5, false, 5)]
    public void Some_tiles_come_back_as_often_as_they_may(TileAsset asset, int restores, bool isBack, int restoresLeft)
    {
        Tile tile = Create(asset, TileKinds.None, (TileParamEnum.RestoresCount, restores));
        // A living tile has nothing to react to, so the first call returns false and must leave
        // the count alone.
        Assert.False(tile.OnBeforeDieReaction());
        tile.MarkAsDead();

        // True only says that the reaction is over; whether the tile is back is read from IsDead.
        // A Monkey with 2 returns with 1 left, and with 1 it stays dead and keeps the 1. A Toad
        // with 1 returns without using it up.
        Assert.True(tile.OnBeforeDieReaction());
        Assert.Equal(isBack, !tile.IsDead);
        Assert.Equal(restoresLeft, tile.GetParam(TileParamEnum.RestoresCount));
    }

    /// <summary>
    /// Five is cut to 3 and 2 is kept; 0 counts as not given and becomes the full 3.
    /// </summary>
    [Theory]
    [InlineData(5, 3)]
    [InlineData(2, 2)]
    [InlineData(0, 3)]
    public void A_sheep_stands_three_hits_at_most(int given, int kept)
    {
        Tile sheep = Create(TileAsset.Sheep, TileKinds.None, (TileParamEnum.AdjacentHp, given));

        Assert.Equal(kept, sheep.GetParam(TileParamEnum.AdjacentHp));
    }

    [Fact]
    public void An_egg_without_layers_is_mended_and_reported()
    {
        using TestStage stage = new();

        // The stage has to exist before this line, since the error is logged while the egg is
        // being created.
        Tile egg = Create(TileAsset.Egg);

        Assert.Equal(1, egg.GetParam(TileParamEnum.EggLayerCount));
        Assert.Contains("egg layer parameter", Assert.Single(stage.Errors));
        Assert.IsType<BirdTile>(egg.CreateTileFromReaction(7, new Cell(Coords.Zero), 0).Tile);
    }

    /// <summary>
    /// The tiles share the id 1, which does no harm as long as they are not put on one grid.
    /// Without parameters the factory gets an empty list, not null.
    /// </summary>
    private static Tile Create(
        TileAsset asset,
        TileKinds kind = TileKinds.None,
        params (TileParamEnum Param, int Value)[] parameters)
    {
        List<TileParam> list = [.. parameters.Select(param => new TileParam(param.Param, param.Value))];
        return TileFactory.CreateTile(1, asset, TileOrigin.Default, kind, list);
    }
}
