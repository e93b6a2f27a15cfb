/*
 * Chooses the view class that draws a layer, going only by the layer's State. Create is one switch
 * expression with no state or cache, so each call allocates a new view and passes it the layer
 * through its constructor. The caller gets back an ITileLayerView and need not know the concrete
 * class. The view does its visible work later, when calls such as Apply, Animate and UnApply reach
 * it. A new kind of layer needs its own arm here, or it is drawn by the default view.
 */
using Tilewind.Match3.Render.Layers.Views;
using Tilewind.Match3.Render.Layers.Views.Blockers;
using Tilewind.Match3.Render.Layers.Views.Creatures;
using Tilewind.Match3.Render.Layers.Views.Large;
using Tilewind.Match3.Render.Layers.Views.Specials;

namespace Tilewind.Match3.Render.Layers;

/// <summary>Makes the view that belongs to a kind of layer.</summary>
public static class TileLayerViewFactory
{
    /// <summary>
    /// The four special states share one arm and so one class, SpecialTileLayerView, which gets the
    /// layer itself and can tell them apart by it. For example, Bomb and Propeller both give a
    /// SpecialTileLayerView, while ColorBomb has an arm and a class of its own. Arms match by
    /// equality with a single state, so a value that equals none of them reaches the last arm and
    /// gives a PlainTileLayerView instead of an exception. That makes a forgotten state show up as
    /// a wrong look, not as an error. A null layer does throw, as State is read first.
    /// </summary>
    public static ITileLayerView Create(ITileLayer layer) => layer.State switch
    {
        TileLayerState.Normal => new NormalTileLayerView(layer),
        TileLayerState.HorizontalLb or TileLayerState.VerticalLb or TileLayerState.Bomb or TileLayerState.Propeller =>
            new SpecialTileLayerView(layer),
        TileLayerState.ColorBomb => new ColorBombLayerView(layer),
        TileLayerState.DropItem => new DropItemLayerView(layer),
        TileLayerState.Litter => new LitterLayerView(layer),
        TileLayerState.Blinking => new BlinkingTileLayerView(layer),
        TileLayerState.Animal => new AnimalLayerView(layer),
        TileLayerState.GameEventLabel => new GameEventLabelLayerView(layer),
        TileLayerState.StealingHatLabel => new ZozaHatLayerView(layer),
        TileLayerState.Bush => new BushLayerView(layer),
        TileLayerState.GiantPinata => new GiantPinataLayerView(layer),
        TileLayerState.Safe => new SafeLayerView(layer),
        TileLayerState.Sand => new SandLayerView(layer),
        TileLayerState.Pinata => new PinataLayerView(layer),
        TileLayerState.Penguin => new PenguinLayerView(layer),
        TileLayerState.MoneyBag => new MoneyBagLayerView(layer),
        TileLayerState.Skunk => new SkunkLayerView(layer),
        TileLayerState.Banana => new BananaLayerView(layer),
        TileLayerState.Bird => new BirdLayerView(layer),
        TileLayerState.Bee => new BeeLayerView(layer),
        TileLayerState.Chicken => new ChickenLayerView(layer),
        TileLayerState.Chained => new ChainTileLayerView(layer),
        TileLayerState.IceCube => new IceCubeLayerView(layer),
        TileLayerState.Sticker => new StickerLayerView(layer),
        TileLayerState.ColorCrate => new ColorCrateLayerView(layer),
        TileLayerState.Watermelon => new WatermelonLayerView(layer),
        TileLayerState.Vase => new VaseLayerView(layer),
        TileLayerState.Egg => new EggLayerView(layer),
        TileLayerState.FlowerPot => new FlowerPotLayerView(layer),
        TileLayerState.Frame => new FrameLayerView(layer),
        TileLayerState.FireWorks => new FireWorksLayerView(layer),
        TileLayerState.Hen => new HenLayerView(layer),
        TileLayerState.Hive => new HiveLayerView(layer),
        TileLayerState.MagicHat => new MagicHatLayerView(layer),
        TileLayerState.Sheep => new SheepLayerView(layer),
        TileLayerState.Mole => new MoleLayerView(layer),
        TileLayerState.Monkey => new MonkeyLayerView(layer),
        TileLayerState.TukTuk => new TukTukLayerView(layer),
        TileLayerState.BigMonkey => new BigMonkeyLayerView(layer),
        TileLayerState.Squid => new SquidLayerView(layer),
        TileLayerState.Soda => new SodaLayerView(layer),
        TileLayerState.DynamiteBox => new DynamiteBoxLayerView(layer),
        TileLayerState.Bowling => new BowlingLayerView(layer),
        TileLayerState.JellyFish => new JellyFishLayerView(layer),
        TileLayerState.GoldenScarab => new GoldenScarabLayerView(layer),
        TileLayerState.IceBar => new IceBarLayerView(layer),
        TileLayerState.MetalBar => new MetalBarLayerView(layer),
        TileLayerState.Toad => new ToadLayerView(layer),
        TileLayerState.Shelf => new ShelfLayerView(layer),
        TileLayerState.Gondola => new GondolaLayerView(layer),
        TileLayerState.SlotMachine => new SlotMachineLayerView(layer),
        _ => new PlainTileLayerView(layer),
    };
}
