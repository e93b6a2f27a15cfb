/*
 * Checks the rules that turn the model of a tile into layers, and layers into sort orders,
 * template names and effects. It also checks the numbers into which some layers pack several
 * colours or cells. All of this is plain calculation, so no stage is needed and no frame is
 * stepped.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Layers.Kinds.Blockers;
using Tilewind.Match3.Render.Layers.Kinds.Large;

namespace Tilewind.Tests.Match3.Render;

public class TileLayerTests
{
    [Theory]
    [InlineData(TileAsset.Simple, TileState.None, TileLayerState.Normal)]
    [InlineData(TileAsset.Simple, TileState.ChainMod, TileLayerState.Normal | TileLayerState.Chained)]
    [InlineData(TileAsset.ColumnBreaker, TileState.IceCubeMod, TileLayerState.VerticalLb | TileLayerState.IceCube)]
    [InlineData(TileAsset.Watermelon, TileState.None, TileLayerState.Watermelon)]
    [InlineData(TileAsset.MoneyBag, TileState.VaseMod, TileLayerState.MoneyBag | TileLayerState.Vase)]
    [InlineData(TileAsset.Hive, TileState.None, TileLayerState.Hive)]
    public void A_tile_shows_its_speciality_and_whatever_lies_on_it(TileAsset asset, TileState mods, TileLayerState layers)
    {
        Grid grid = Boards.Of("1");
        // Only the simple tile gets a colour here; the others are told apart by their asset alone.
        Tile tile = grid.Put(Coords.Zero, asset, asset == TileAsset.Simple ? TileKinds.Green : TileKinds.None);
        tile.Add(mods);

        Assert.Equal(layers, tile.TileToLayerState());
    }

    [Fact]
    public void Every_tile_of_the_game_has_a_layer_with_an_order_and_a_template()
    {
        // Runs over all values of the enum, so a new speciality without a layer or template name
        // fails here.
        foreach (TileSpeciality speciality in Enum.GetValues<TileSpeciality>())
            Assert.NotEmpty(speciality.ToLayerState().ToPrefabName(noErrors: true));

        foreach (TileLayerState state in TileLayerStateExtensions.All)
            Assert.True(state.ToSortOrder() > 0, state.ToString());

        // A number without a speciality must throw and not fall back to some layer.
        Assert.Throws<ArgumentOutOfRangeException>(() => ((TileSpeciality)10).ToLayerState());
    }

    [Fact]
    public void A_vase_hides_the_money_bag_in_it()
    {
        var bag = new MoneyBagTileLayer();

        Assert.False(bag.IsRenderer(TileLayerState.MoneyBag | TileLayerState.Vase));
        Assert.True(bag.IsRenderer(TileLayerState.MoneyBag));
    }

    [Fact]
    public void Several_colours_fit_into_one_number()
    {
        // Each colour takes three bits, so colour 5 at index 2 is 5 << 6 = 320. Index 3 of that
        // number is still empty and gives 0.
        Assert.Equal(320, SodaTileLayer.SetColorNumInState(0, 5, 2));
        Assert.Equal(320, SodaTileLayer.SetColorNumInState(320, 5, 4));
        Assert.Equal(0, SodaTileLayer.GetColorNumFromState(320, 3));
        // Colour 3 is in the number twice, and only the lower one is removed.
        Assert.Equal((3 << 6) | 4, DynamiteBoxTileLayer.RemoveColorFromState((3 << 6) | (3 << 3) | 4, 3));
        // Cells count row by row: (2, 1) in a width of 3 is 1 × 3 + 2 = 5. Column 3 lies outside
        // that width and gives -1.
        Assert.Equal(5, SquidTileLayer.CoordsOffsetToStateIndex(new Coords(2, 1), 3, 2));
        Assert.Equal(-1, SquidTileLayer.CoordsOffsetToStateIndex(new Coords(3, 0), 3, 2));
        // The way back: index 5 is cell (2, 1), and the middle of 3 by 2 cells is (1, 0.5), which
        // leaves (1, 0.5).
        Assert.Equal(new Vector2(1, 0.5f), SquidTileLayer.ConvertNumIndexToCoordsOffset(5, 3, 2, 1));
    }

    [Fact]
    public void Effects_of_an_egg_come_with_those_of_its_bird()
    {
        FxType[] ofBird = [FxType.BirdAppear, FxType.BirdDestroy];

        // The bird's effects appear twice, once through the egg and once through the bird's own
        // flag, so duplicates are kept.
        Assert.Equal(
            [FxType.EggDestroy, FxType.EggLayerRemove, .. ofBird, .. ofBird],
            (TileLayerState.Egg | TileLayerState.Bird).ToFxTypes());
    }
}
