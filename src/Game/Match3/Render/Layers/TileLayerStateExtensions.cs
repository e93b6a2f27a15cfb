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

    // The layers that are not kinds of tiles.
    private static readonly Dictionary<TileLayerState, LayerFacts> s_otherLayers = new()
    {
        [TileLayerState.Normal] = new(10, "TileInstance", GoalType: ColorGoals),
        [TileLayerState.Chained] = new(120, "Chain", TileState.ChainMod, GoalType.Chains),
        [TileLayerState.IceCube] = new(121, "IceCube", TileState.IceCubeMod, GoalType.IceCubes),
        [TileLayerState.Undefined] = new(10, "TileInstance"),
        [TileLayerState.Animal] = new(110, "Animal", TileState.AnimalMod, GoalType.Animal),
        [TileLayerState.Vase] = new(80, "Vase", TileState.VaseMod, GoalType.Vase),
        [TileLayerState.GameEventLabel] = new(105, "GameEventLabel", TileState.GameEventLabel),
        [TileLayerState.StealingHatLabel] = new(55, "ZozaHat", TileState.StealingHatLabel),
    };

    private static readonly Dictionary<TileLayerState, LayerFacts> s_facts = ListFacts();

    // Indexed by speciality.
    private static readonly TileLayerState[] s_layerBySpeciality = ListLayersOfSpecialities();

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
    public static TileLayerState ToLayerState(this TileSpeciality speciality)
    {
        if ((uint)speciality < (uint)s_layerBySpeciality.Length
            && s_layerBySpeciality[(int)speciality] is var layer and not TileLayerState.None)
            return layer;

        throw new ArgumentOutOfRangeException(nameof(speciality), speciality, "No layer shows this speciality");
    }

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

    private static Dictionary<TileLayerState, LayerFacts> ListFacts()
    {
        Dictionary<TileLayerState, LayerFacts> facts = new(s_otherLayers);
        foreach (TileDefinition tile in TileCatalog.All)
            facts.TryAdd(LayerOf(tile), new LayerFacts(tile.Order, tile.Prefab, ModOf(tile), tile.Goal));

        return facts;
    }

    private static TileLayerState[] ListLayersOfSpecialities()
    {
        var layers = new TileLayerState[TileCatalog.All.Max(static tile => (int)tile.Speciality) + 1];
        foreach (TileDefinition tile in TileCatalog.All)
            layers[(int)tile.Speciality] = LayerOf(tile);

        return layers;
    }

    private static TileLayerState LayerOf(TileDefinition tile) => Enum.Parse<TileLayerState>(tile.Layer);

    // Three layers go with another modifier than their tile has.
    private static TileState ModOf(TileDefinition tile) => tile.Speciality switch
    {
        TileSpeciality.Pinata => TileState.PenguinMod,
        TileSpeciality.Hive => TileState.BeeMod,
        TileSpeciality.GiantPinata => TileState.None,
        _ => Enum.TryParse($"{tile.Speciality}Mod", out TileState mod) ? mod : TileState.None,
    };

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
