/*
 * Holds the fixed facts about tile layers as data, for the rest of this static partial class to
 * look up. One table maps a single layer flag to its order, prefab name, mod state and goal; the
 * other lists the effects that belong to layers. The effects table is an array because its order
 * counts, and its keys may combine flags: Monkey and BigMonkey share one row, so a row has to be
 * matched by overlapping bits, not by equality. Effects recur across rows; BananaDestroy, for
 * example, stands under Sheep, Banana and the monkeys.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Render.Layers;

public static partial class TileLayerStateExtensions
{
    /// <summary>
    /// The six colours joined into one set of bits, because a normal tile can count towards any
    /// colour goal. An equality check against a single colour such as GoalType.Red fails here; a
    /// bitwise test finds it. As a constant it is computed at compile time, so its place relative
    /// to the tables doesn't matter.
    /// </summary>
    private const GoalType ColorGoals =
        GoalType.Green | GoalType.Yellow | GoalType.Blue | GoalType.Red | GoalType.Purple | GoalType.Orange;

    /// <summary>
    /// Keyed by one flag at a time: a combined state such as Chained | Normal is no key, so a
    /// tile's state has to be split into its flags before the lookup. Only the flag is unique.
    /// HorizontalLb and VerticalLb share a prefab, Hive and Bee share BeeMod, and Egg and Bird
    /// share a goal, so searching backwards from a prefab, mod state or goal can match several
    /// layers. Orders repeat too, as with the many entries at 109. Writing a flag twice raises no
    /// error, since the indexer form lets the later entry replace the earlier one.
    /// </summary>
    private static readonly Dictionary<TileLayerState, LayerFacts> s_facts = new()
    {
        [TileLayerState.Normal] = new(10, "TileInstance", GoalType: ColorGoals),
        [TileLayerState.HorizontalLb] = new(20, "LineBreakerBoost"),
        [TileLayerState.VerticalLb] = new(20, "LineBreakerBoost"),
        [TileLayerState.Bomb] = new(40, "BombBoost"),
        [TileLayerState.ColorBomb] = new(40, "ColorBombBoost"),
        [TileLayerState.Sticker] = new(30, "StickerBlocker", GoalType: GoalType.Stickers),
        [TileLayerState.DropItem] = new(50, "DropItem", GoalType: GoalType.DropItems),
        [TileLayerState.Litter] = new(30, "Litter", GoalType: GoalType.Litters),
        [TileLayerState.Chained] = new(120, "Chain", TileState.ChainMod, GoalType.Chains),
        [TileLayerState.Blinking] = new(10, "BlinkingTile"),
        [TileLayerState.IceCube] = new(121, "IceCube", TileState.IceCubeMod, GoalType.IceCubes),
        [TileLayerState.Undefined] = new(10, "TileInstance"),
        [TileLayerState.Sand] = new(122, "Sand", TileState.SandMod, GoalType.Sand),
        [TileLayerState.Pinata] = new(30, "Pinata", TileState.PenguinMod, GoalType.Pinata),
        [TileLayerState.Frame] = new(30, "Frame", GoalType: GoalType.Animal),
        [TileLayerState.Animal] = new(110, "Animal", TileState.AnimalMod, GoalType.Animal),
        [TileLayerState.ColorCrate] = new(30, "ColorCrate", TileState.ColorCrateMod, GoalType.ColorCrate),
        [TileLayerState.Watermelon] = new(30, "Watermelon", TileState.WatermelonMod, GoalType.Watermelon),
        [TileLayerState.Vase] = new(80, "Vase", TileState.VaseMod, GoalType.Vase),
        [TileLayerState.MoneyBag] = new(20, "MoneyBag", TileState.MoneyBagMod, GoalType.MoneyBag),
        [TileLayerState.Penguin] = new(20, "Penguin", TileState.PenguinMod, GoalType.Penguin),
        [TileLayerState.Egg] = new(20, "Egg", TileState.EggMod, GoalType.Bird),
        [TileLayerState.Bird] = new(101, "BirdTile", TileState.BirdMod, GoalType.Bird),
        [TileLayerState.Sheep] = new(102, "Sheep", TileState.SheepMod, GoalType.Sheep),
        [TileLayerState.Banana] = new(20, "Banana", TileState.BananaMod, GoalType.Banana),
        [TileLayerState.Monkey] = new(102, "Monkey", TileState.MonkeyMod, GoalType.Banana),
        [TileLayerState.Skunk] = new(40, "Skunk", TileState.SkunkMod, GoalType.Skunk),
        [TileLayerState.GameEventLabel] = new(105, "GameEventLabel", TileState.GameEventLabel),
        [TileLayerState.Hen] = new(40, "HenTile", TileState.HenMod, GoalType.Chicken),
        [TileLayerState.Chicken] = new(20, "ChickenTile", TileState.ChickenMod, GoalType.Chicken),
        [TileLayerState.Hive] = new(40, "HiveTile", TileState.BeeMod, GoalType.Bee),
        [TileLayerState.Bee] = new(20, "BeeTile", TileState.BeeMod, GoalType.Bee),
        [TileLayerState.Mole] = new(30, "MoleTile", TileState.MoleMod, GoalType.Mole),
        [TileLayerState.Squid] = new(40, "SquidTile", TileState.SquidMod),
        [TileLayerState.Toad] = new(123, "ToadTile", TileState.ToadMod),
        [TileLayerState.StealingHatLabel] = new(55, "ZozaHat", TileState.StealingHatLabel),
        [TileLayerState.Propeller] = new(40, "PropellerBoost"),
        [TileLayerState.Bowling] = new(109, "BowlingTile", TileState.BowlingMod, GoalType.BowlingPin),
        [TileLayerState.Bush] = new(109, "BushTile", TileState.BushMod, GoalType.Bush),
        [TileLayerState.Soda] = new(109, "SodaTile", TileState.SodaMod, GoalType.SodaBottle),
        [TileLayerState.MagicHat] = new(109, "MagicHatTile", TileState.MagicHatMod, GoalType.MagicHat),
        [TileLayerState.Safe] = new(109, "SafeTile", TileState.SafeMod, GoalType.Safe),
        [TileLayerState.FlowerPot] = new(20, "FlowerPot", TileState.FlowerPotMod, GoalType.FlowerPot),
        [TileLayerState.IceBar] = new(109, "IceBarTile", TileState.IceBarMod, GoalType.IceBar),
        [TileLayerState.DynamiteBox] = new(109, "DynamiteBoxTile", TileState.DynamiteBoxMod, GoalType.DynamiteStick),
        [TileLayerState.GiantPinata] = new(109, "GiantPinataTile", GoalType: GoalType.GiantPinata),
        [TileLayerState.MetalBar] = new(109, "MetalBarTile", TileState.MetalBarMod, GoalType.MetalBar),
        [TileLayerState.Shelf] = new(109, "ShelfTile", TileState.ShelfMod, GoalType.Shelf),
        [TileLayerState.JellyFish] = new(109, "JellyFishTile", TileState.JellyFishMod, GoalType.JellyFish),
        [TileLayerState.GoldenScarab] = new(109, "GoldenScarabTile", TileState.GoldenScarabMod, GoalType.GoldenScarab),
        [TileLayerState.Gondola] = new(127, "GondolaTile", TileState.GondolaMod, GoalType.Gondola),
        [TileLayerState.TukTuk] = new(20, "TukTukTile", TileState.TukTukMod, GoalType.TukTuk),
        [TileLayerState.FireWorks] = new(109, "FireWorksTile", TileState.FireWorksMod, GoalType.FireWorks),
        [TileLayerState.SlotMachine] = new(109, "SlotMachineTile", TileState.SlotMachineMod, GoalType.SlotMachine),
        [TileLayerState.BigMonkey] = new(102, "BigMonkey", TileState.BigMonkeyMod, GoalType.Banana),
    };

    // In the order in which effects are listed.
    private static readonly (TileLayerState Layers, FxType[] Effects)[] s_effects =
    [
        (TileLayerState.ColorBomb, [FxType.LightningBolt]),
        (TileLayerState.Sticker, [FxType.StickerRemove, FxType.StickerSecondLayerRemove, FxType.StickerThirdLayerRemove]),
        (
            TileLayerState.ColorCrate,
            [FxType.ColorCrateDestroy, FxType.ColorCrateSecondLayerRemove, FxType.ColorCrateThirdLayerRemove]),
        (TileLayerState.Chained, [FxType.ChainRemove]),
        (TileLayerState.IceCube, [FxType.IceCubeRemoval]),
        (TileLayerState.Pinata, [FxType.PinataRemoval]),
        (TileLayerState.Animal, [FxType.AnimalRelease]),
        (TileLayerState.Frame, [FxType.FrameRemoval, FxType.FrameLayerRemoval]),
        (TileLayerState.Sand, [FxType.SandRemove]),
        (TileLayerState.Watermelon, [FxType.WatermelonDestroy]),
        (TileLayerState.Vase, [FxType.VaseDestroy]),
        (TileLayerState.MoneyBag, [FxType.MoneyBagDestroy, FxType.MoneyBagGoal]),
        (TileLayerState.Penguin, [FxType.PenguinDestroy]),
        (TileLayerState.Egg, [FxType.EggDestroy, FxType.EggLayerRemove, FxType.BirdAppear, FxType.BirdDestroy]),
        (TileLayerState.FlowerPot, [FxType.FlowerPotLayerRemove, FxType.FlowerPotDestroy]),
        (TileLayerState.Bird, [FxType.BirdAppear, FxType.BirdDestroy]),
        (TileLayerState.Sheep, [FxType.SheepDestroy, FxType.BananaAppear, FxType.BananaDestroy]),
        (TileLayerState.Banana, [FxType.BananaDestroy, FxType.BananaAppear]),
        (TileLayerState.Monkey | TileLayerState.BigMonkey, [FxType.BananaAppear, FxType.BananaDestroy]),
        (TileLayerState.Skunk, [FxType.SkunkAttack]),
        (TileLayerState.Hen, [FxType.ChickenAppear, FxType.ChickenDestroy]),
        (TileLayerState.Chicken, [FxType.ChickenAppear, FxType.ChickenDestroy]),
        (TileLayerState.Hive, [FxType.BeeAppear, FxType.BeeDestroy]),
        (TileLayerState.Bee, [FxType.BeeAppear, FxType.BeeDestroy]),
        (TileLayerState.Mole, [FxType.MoleDestroy]),
        (TileLayerState.Squid, [FxType.SquidDestroy, FxType.SquidGoal, FxType.SquidHit]),
        (TileLayerState.Toad, [FxType.ToadGoal]),
        (TileLayerState.MagicHat, [FxType.MagicHatGoal]),
        (TileLayerState.Bush, [FxType.GrassAnticipation]),
        (TileLayerState.Litter, [FxType.LitterDestroy]),
        (TileLayerState.TukTuk, [FxType.TukTukEffect]),
        (
            TileLayerState.FireWorks,
            [FxType.FireWorksFlight, FxType.FireWorksDestroy, FxType.FireWorksRemoveLayer, FxType.FireWorksTileDestroy]),
    ];

    /// <summary>
    /// One row of the facts table. ModState and GoalType may be left out and are then None; an
    /// entry with a goal but no mod state, such as Sticker, has to name the GoalType argument to
    /// skip the one before it. These defaults belong to the constructor. A failed TryGetValue
    /// yields default(LayerFacts) instead, with an Order of 0 and a null PrefabName although its
    /// type is not nullable, so the lookup's result has to be checked before the name is used.
    /// </summary>
    private readonly record struct LayerFacts(
        int Order,
        string PrefabName,
        TileState ModState = TileState.None,
        GoalType GoalType = GoalType.None);
}
