using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Layers;

/// <summary>Looks up the properties of tile layers, and the layers that a tile has.</summary>
public static class TileLayerStateExtensions
{
    public const string PrefabFolder = "Prefabs/TileComponentPrefabs/";

    private const string MissingPrefab = "DummyTile";

    private const GoalType ColorGoals =
        GoalType.Green | GoalType.Yellow | GoalType.Blue | GoalType.Red | GoalType.Purple | GoalType.Orange;

    /// <summary>Every layer that has a bit, in the order of the bits.</summary>
    public static readonly IReadOnlyList<TileLayerState> All =
        [.. Enum.GetValues<TileLayerState>().Where(static state => state != TileLayerState.None)];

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

    private static readonly (TileState Flag, TileLayerState Layer)[] s_layersOfFlags =
    [
        (TileState.ChainMod, TileLayerState.Chained),
        (TileState.IceCubeMod, TileLayerState.IceCube),
        (TileState.AnimalMod, TileLayerState.Animal),
        (TileState.SandMod, TileLayerState.Sand),
        (TileState.ColorCrateMod, TileLayerState.ColorCrate),
        (TileState.VaseMod, TileLayerState.Vase),
        (TileState.MoneyBagMod, TileLayerState.MoneyBag),
        (TileState.PenguinMod, TileLayerState.Penguin),
        (TileState.EggMod, TileLayerState.Egg),
        (TileState.BirdMod, TileLayerState.Bird),
        (TileState.SheepMod, TileLayerState.Sheep),
        (TileState.BananaMod, TileLayerState.Banana),
        (TileState.MonkeyMod, TileLayerState.Monkey),
        (TileState.SkunkMod, TileLayerState.Skunk),
        (TileState.MoleMod, TileLayerState.Mole),
        (TileState.SquidMod, TileLayerState.Squid),
        (TileState.ToadMod, TileLayerState.Toad),
        (TileState.HenMod, TileLayerState.Hen),
        (TileState.ChickenMod, TileLayerState.Chicken),
        (TileState.HiveMod, TileLayerState.Hive),
        (TileState.BeeMod, TileLayerState.Bee),
        (TileState.BowlingMod, TileLayerState.Bowling),
        (TileState.BushMod, TileLayerState.Bush),
        (TileState.SodaMod, TileLayerState.Soda),
        (TileState.MagicHatMod, TileLayerState.MagicHat),
        (TileState.SafeMod, TileLayerState.Safe),
        (TileState.FlowerPotMod, TileLayerState.FlowerPot),
        (TileState.IceBarMod, TileLayerState.IceBar),
        (TileState.DynamiteBoxMod, TileLayerState.DynamiteBox),
        (TileState.GiantPinataMod, TileLayerState.GiantPinata),
        (TileState.MetalBarMod, TileLayerState.MetalBar),
        (TileState.ShelfMod, TileLayerState.Shelf),
        (TileState.JellyFishMod, TileLayerState.JellyFish),
        (TileState.GoldenScarabMod, TileLayerState.GoldenScarab),
        (TileState.GondolaMod, TileLayerState.Gondola),
        (TileState.TukTukMod, TileLayerState.TukTuk),
        (TileState.FireWorksMod, TileLayerState.FireWorks),
        (TileState.SlotMachineMod, TileLayerState.SlotMachine),
        (TileState.BigMonkeyMod, TileLayerState.BigMonkey),
        (TileState.GameEventLabel, TileLayerState.GameEventLabel),
        (TileState.StealingHatLabel, TileLayerState.StealingHatLabel),
    ];

    private static readonly TileLayerState[] s_layerByBit = MakeLayerByBit();

    /// <summary>The layer of a bit, which configuration rows give as a number.</summary>
    public static TileLayerState GetTileLayerFromInt(int val) => (TileLayerState)(1UL << val);

    /// <summary>True when the subject has all layers of the other, and that has any.</summary>
    public static bool DoesInclude(this TileLayerState subject, TileLayerState obj) => obj != 0 && (subject & obj) == obj;

    /// <summary>The place among the layers of a tile; lower ones lie further back.</summary>
    public static int ToSortOrder(this TileLayerState layerState)
    {
        if (s_facts.TryGetValue(layerState, out LayerFacts facts))
            return facts.Order;

        QzvDebug.LogError(LogCat.Match3, $"Order value not found for {layerState}");
        return 0;
    }

    /// <summary>The name of the template that draws the layer.</summary>
    public static string ToPrefabName(this TileLayerState layerState, bool noErrors)
    {
        if (s_facts.TryGetValue(layerState, out LayerFacts facts))
            return facts.PrefabName;

        if (noErrors)
            return "";

        QzvDebug.LogError(LogCat.Match3, $"Prefab name not found for {layerState}");
        return MissingPrefab;
    }

    public static string ToFullAssetPath(this TileLayerState layerState) =>
        PrefabFolder + layerState.ToPrefabName(noErrors: true);

    /// <summary>The effects that the layers may need; one can come twice.</summary>
    public static IEnumerable<FxType> ToFxTypes(this TileLayerState layerState) =>
        s_effects.Where(entry => (entry.Layers & layerState) != 0).SelectMany(static entry => entry.Effects);

    public static TileState ToModState(this TileLayerState layerState) => s_facts.GetValueOrDefault(layerState).ModState;

    public static GoalType ToGoalType(this TileLayerState layerState) => s_facts.GetValueOrDefault(layerState).GoalType;

    /// <summary>The layer that a tile's speciality shows as.</summary>
    public static TileLayerState ToLayerState(this TileSpeciality speciality) => speciality switch
    {
        TileSpeciality.None => TileLayerState.Normal,
        TileSpeciality.Sticker => TileLayerState.Sticker,
        TileSpeciality.BlinkingTile => TileLayerState.Blinking,
        TileSpeciality.RowBreaker => TileLayerState.HorizontalLb,
        TileSpeciality.ColumnBreaker => TileLayerState.VerticalLb,
        TileSpeciality.Bomb => TileLayerState.Bomb,
        TileSpeciality.ColorBomb => TileLayerState.ColorBomb,
        TileSpeciality.DropItem => TileLayerState.DropItem,
        TileSpeciality.Litter => TileLayerState.Litter,
        TileSpeciality.Pinata => TileLayerState.Pinata,
        TileSpeciality.Sand => TileLayerState.Sand,
        TileSpeciality.Frame => TileLayerState.Frame,
        TileSpeciality.ColorCrate => TileLayerState.ColorCrate,
        TileSpeciality.Watermelon => TileLayerState.Watermelon,
        TileSpeciality.MoneyBag => TileLayerState.MoneyBag,
        TileSpeciality.Penguin => TileLayerState.Penguin,
        TileSpeciality.Egg => TileLayerState.Egg,
        TileSpeciality.Bird => TileLayerState.Bird,
        TileSpeciality.Sheep => TileLayerState.Sheep,
        TileSpeciality.Banana => TileLayerState.Banana,
        TileSpeciality.Monkey => TileLayerState.Monkey,
        TileSpeciality.Skunk => TileLayerState.Skunk,
        TileSpeciality.Hen => TileLayerState.Hen,
        TileSpeciality.Chicken => TileLayerState.Chicken,
        TileSpeciality.Hive => TileLayerState.Hive,
        TileSpeciality.Bee => TileLayerState.Bee,
        TileSpeciality.Mole => TileLayerState.Mole,
        TileSpeciality.Squid => TileLayerState.Squid,
        TileSpeciality.Toad => TileLayerState.Toad,
        TileSpeciality.Propeller => TileLayerState.Propeller,
        TileSpeciality.Bowling => TileLayerState.Bowling,
        TileSpeciality.Bush => TileLayerState.Bush,
        TileSpeciality.Soda => TileLayerState.Soda,
        TileSpeciality.MagicHat => TileLayerState.MagicHat,
        TileSpeciality.Safe => TileLayerState.Safe,
        TileSpeciality.FlowerPot => TileLayerState.FlowerPot,
        TileSpeciality.IceBar => TileLayerState.IceBar,
        TileSpeciality.DynamiteBox => TileLayerState.DynamiteBox,
        TileSpeciality.GiantPinata => TileLayerState.GiantPinata,
        TileSpeciality.MetalBar => TileLayerState.MetalBar,
        TileSpeciality.Shelf => TileLayerState.Shelf,
        TileSpeciality.JellyFish => TileLayerState.JellyFish,
        TileSpeciality.GoldenScarab => TileLayerState.GoldenScarab,
        TileSpeciality.Gondola => TileLayerState.Gondola,
        TileSpeciality.TukTuk => TileLayerState.TukTuk,
        TileSpeciality.FireWorks => TileLayerState.FireWorks,
        TileSpeciality.SlotMachine => TileLayerState.SlotMachine,
        TileSpeciality.BigMonkey => TileLayerState.BigMonkey,
        _ => throw new ArgumentOutOfRangeException(nameof(TileSpeciality), speciality, "No layer shows this speciality"),
    };

    /// <summary>The layers that a tile's state adds.</summary>
    public static TileLayerState ToLayerState(this TileState state)
    {
        TileLayerState layers = TileLayerState.None;
        for (ulong left = (ulong)state; left != 0; left &= left - 1)
            layers |= s_layerByBit[BitOperations.TrailingZeroCount(left)];

        return layers;
    }

    public static TileLayerState TileToLayerState(this Tile tile) => tile.Speciality.ToLayerState() | tile.State.ToLayerState();

    public static TileLayerState ToLayerState(this Tile? tile) => tile?.TileToLayerState() ?? TileLayerState.None;

    /// <summary>How many hits a propeller spends on the tile.</summary>
    public static int ToPropellerHitPointsCount(this Tile tile) => tile.TileToLayerState() switch
    {
        TileLayerState.Sticker or TileLayerState.Frame or TileLayerState.ColorCrate or TileLayerState.Watermelon
            or TileLayerState.Sheep or TileLayerState.Hen or TileLayerState.Mole or TileLayerState.Squid
            or TileLayerState.Bowling or TileLayerState.Bush or TileLayerState.Soda or TileLayerState.Safe
            or TileLayerState.IceBar or TileLayerState.DynamiteBox or TileLayerState.GiantPinata
            or TileLayerState.MetalBar or TileLayerState.Shelf or TileLayerState.JellyFish
            or TileLayerState.GoldenScarab or TileLayerState.TukTuk or TileLayerState.FireWorks
            or TileLayerState.SlotMachine => tile.GetParam(TileParamEnum.AdjacentHp),
        TileLayerState.Chained => tile.GetParam(TileParamEnum.ChainLayerCount),
        TileLayerState.IceCube => tile.GetParam(TileParamEnum.IceLayerCount),
        TileLayerState.Vase => tile.GetParam(TileParamEnum.VaseLayerCount),
        TileLayerState.Egg => tile.GetParam(TileParamEnum.EggLayerCount),
        TileLayerState.FlowerPot => tile.GetParam(TileParamEnum.FlowerPotLayerCount),
        _ => tile.Kind.IsColored() ? 0 : 1,
    };

    public static int ToPropellerHitPointsCount(this Cell cell) =>
        Math.Max(cell.IvyCount, cell.Tile?.ToPropellerHitPointsCount() ?? 0);

    private static TileLayerState[] MakeLayerByBit()
    {
        var layers = new TileLayerState[64];
        foreach ((TileState flag, TileLayerState layer) in s_layersOfFlags)
            layers[BitOperations.TrailingZeroCount((ulong)flag)] = layer;

        return layers;
    }

    private readonly record struct LayerFacts(
        int Order,
        string PrefabName,
        TileState ModState = TileState.None,
        GoalType GoalType = GoalType.None);
}
