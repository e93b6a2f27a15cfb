using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Containers;

/// <summary>Lists the effects that each kind of tile can need.</summary>
internal static class FxTypeSources
{
    private static readonly FxType[] s_pins =
    [
        FxType.BowlingPin1, FxType.BowlingPin2, FxType.BowlingPin3, FxType.BowlingPin4, FxType.BowlingPin5, FxType.BowlingPin6,
        FxType.BowlingTileDestroy,
    ];

    private static readonly FxType[] s_bush =
    [
        FxType.BushTileHideLayer1, FxType.BushTileHideLayer2, FxType.BushTileHideLayer3, FxType.BushTileHideLayer4,
        FxType.BushTileHideLayer5, FxType.BackgroundRemove, FxType.GrassAnticipation,
    ];

    private static readonly FxType[] s_giantPinata =
    [
        FxType.GiantPinataTileHideLayer1, FxType.GiantPinataTileHideLayer2, FxType.GiantPinataTileHideLayer3,
        FxType.GiantPinataTileHideLayer4,
    ];

    private static readonly FxType[] s_rewards =
    [
        FxType.SlotMachineLineBreakerAppear, FxType.SlotMachineColumnBreakerAppear, FxType.SlotMachineColorBombAppear,
        FxType.SlotMachineBombAppear, FxType.SlotMachinePropellerAppear,
    ];

    private static readonly FxType[] s_bananas = [FxType.BananaAppear, FxType.BananaDestroy];

    private static readonly FxType[] s_soda = [FxType.SodaBottleDestroy, FxType.SodaTileDestroy];

    private static readonly FxType[] s_iceBar = [FxType.IceBarLayerRemove, FxType.IceBarTileDestroy];

    private static readonly FxType[] s_metalBar = [FxType.MetalBarLayerRemove, FxType.MetalBarTileDestroy];

    private static readonly FxType[] s_shelf = [FxType.ShelfItemDestroy, FxType.ShelfTileDestroy];

    private static readonly FxType[] s_watermelon =
        [FxType.WatermelonDestroy, FxType.WatermelonSecondLayerRemove, FxType.WatermelonThirdLayerRemove];

    private static readonly FxType[] s_moneyBag = [FxType.MoneyBagDestroy, FxType.MoneyBagGoal];

    private static readonly FxType[] s_bird = [FxType.BirdDestroy, FxType.BirdAppear];

    private static readonly FxType[] s_flowerPot =
        [FxType.FlowerPotLayerRemove, FxType.FlowerPotDestroy, FxType.PetalRemove, FxType.PetalAnticipation];

    // Checked in this order.
    private static readonly (TileState Mods, FxType[] FxTypes)[] s_byState =
    [
        (TileState.IceCubeMod, [FxType.IceCubeRemoval, FxType.IceCubeSecondLayerRemove, FxType.IceCubeThirdLevelRemove]),
        (TileState.ChainMod, [FxType.ChainRemove, FxType.ChainSecondLayerRemove, FxType.ChainThirdLayerRemove]),
        (TileState.SandMod, [FxType.SandRemove]),
        (TileState.AnimalMod, [FxType.AnimalRelease]),
        (TileState.VaseMod, [FxType.VaseDestroy, FxType.VaseSecondLayerRemove, FxType.VaseThirdLayerRemove]),
        (TileState.EggMod, [FxType.EggLayerRemove, FxType.EggDestroy, .. s_bird]),
        (TileState.FlowerPotMod, s_flowerPot),
        (TileState.BirdMod, s_bird),
        (TileState.MoneyBagMod, s_moneyBag),
        (TileState.PenguinMod, [FxType.PenguinDestroy]),
        (TileState.WatermelonMod, s_watermelon),
        (TileState.ColorCrateMod,
            [FxType.ColorCrateDestroy, FxType.ColorCrateSecondLayerRemove, FxType.ColorCrateThirdLayerRemove]),
        (TileState.SheepMod, [FxType.SheepDestroy, .. s_bananas]),
        (TileState.BananaMod, s_bananas),
        (TileState.MonkeyMod | TileState.BigMonkeyMod, s_bananas),
        (TileState.SkunkMod, [FxType.SkunkAttack]),
        (TileState.HenMod | TileState.ChickenMod, [FxType.ChickenAppear, FxType.ChickenDestroy]),
        (TileState.HiveMod | TileState.BeeMod, [FxType.BeeAppear, FxType.BeeDestroy]),
        (TileState.MoleMod, [FxType.MoleDestroy]),
        (TileState.BushMod, s_bush),
        (TileState.SafeMod,
            [FxType.SafeTileHideLayer1, FxType.SafeTileHideLayer2, FxType.SafeTileHideLayer3, FxType.SafeTileHideLayer4]),
        (TileState.BowlingMod, s_pins),
        (TileState.SodaMod, s_soda),
        (TileState.IceBarMod, s_iceBar),
        (TileState.MetalBarMod, s_metalBar),
        (TileState.DynamiteBoxMod, [FxType.DynamiteBoxTileDestroy]),
        (TileState.GiantPinataMod, s_giantPinata),
        (TileState.ShelfMod, s_shelf),
        (TileState.JellyFishMod, [FxType.JellyFishTileDestroy]),
        (TileState.GoldenScarabMod, [FxType.GoldenScarabEmpty, FxType.GoldenScarabFull, FxType.GoldenScarabDestroy]),
        (TileState.GondolaMod, [FxType.GondolaDestroy]),
    ];

    private static readonly Dictionary<TileSpeciality, FxType[]> s_bySpeciality = new()
    {
        [TileSpeciality.Sticker] = [FxType.StickerRemove, FxType.StickerSecondLayerRemove, FxType.StickerThirdLayerRemove],
        [TileSpeciality.Litter] = [FxType.LitterDestroy],
        [TileSpeciality.Pinata] = [FxType.PinataRemoval],
        [TileSpeciality.Frame] = [FxType.FrameRemoval, FxType.FrameLayerRemoval],
        [TileSpeciality.Squid] = [FxType.SquidDestroy, FxType.SquidGoal, FxType.SquidHit],
        [TileSpeciality.Toad] = [FxType.ToadGoal],
        [TileSpeciality.Bowling] = s_pins,
        [TileSpeciality.Bush] = s_bush,
        [TileSpeciality.Soda] = s_soda,
        [TileSpeciality.MagicHat] = [FxType.MagicHatGoal],
        [TileSpeciality.Safe] =
        [
            FxType.SafeTileHideLayer1, FxType.SafeTileHideLayer2, FxType.SafeTileHideLayer3, FxType.SafeTileHideLayer4,
            FxType.SafeTileHideLayer5,
        ],
        [TileSpeciality.IceBar] = s_iceBar,
        [TileSpeciality.DynamiteBox] = [FxType.DynamiteBoxTileDestroy],
        [TileSpeciality.GiantPinata] = [.. s_giantPinata, .. s_rewards],
        [TileSpeciality.MetalBar] = s_metalBar,
        [TileSpeciality.Shelf] = s_shelf,
        [TileSpeciality.Gondola] = [FxType.GondolaDestroy],
        [TileSpeciality.TukTuk] = [FxType.TukTukEffect],
        [TileSpeciality.FireWorks] =
            [FxType.FireWorksFlight, FxType.FireWorksDestroy, FxType.FireWorksRemoveLayer, FxType.FireWorksTileDestroy],
        [TileSpeciality.SlotMachine] =
        [
            FxType.SlotMachineTileHideLayer1, FxType.SlotMachineTileHideLayer2, FxType.SlotMachineTileHideLayer3,
            FxType.SlotMachineTileHideLayer4, .. s_rewards,
        ],
    };

    private static readonly Dictionary<TileAsset, FxType[]> s_byAsset = new()
    {
        [TileAsset.Litter] = [FxType.LitterDestroy],
        [TileAsset.Pinata] = [FxType.PinataRemoval],
        [TileAsset.Watermelon] = s_watermelon,
        [TileAsset.MoneyBag] = s_moneyBag,
        [TileAsset.Penguin] = [FxType.PenguinDestroy],
        [TileAsset.Egg] = [FxType.EggDestroy, FxType.EggLayerRemove, FxType.BirdAppear, FxType.BirdDestroy],
        [TileAsset.Bird] = [FxType.BirdAppear, FxType.BirdDestroy],
        [TileAsset.Banana] = s_bananas,
        [TileAsset.FlowerPot] =
            [FxType.FlowerPotDestroy, FxType.FlowerPotLayerRemove, FxType.PetalRemove, FxType.PetalAnticipation],
    };

    /// <summary>The effects that every level needs, whatever stands on its board.</summary>
    public static IReadOnlyList<FxType> UsedInAnyLevel { get; } =
    [
        FxType.LineBreaker, FxType.DoubleBomb, FxType.PropellerDestroy, FxType.TileRemove, FxType.BoltTileDestroy,
        FxType.ShakeOverlayEffect, FxType.DestroyByBombBombCombo, FxType.TripleLineBreaker, FxType.Whirlpool,
        FxType.WhirlpoolSecondWave, FxType.DoubleLineBreaker, FxType.Match, FxType.LightningBolt, FxType.CircleWave,
        FxType.TileStar, FxType.Comet, FxType.CometStart, FxType.CometExplosion, FxType.LightningBoltPiece,
        FxType.LightningRainPiece, FxType.LightningHit, FxType.DoFlyStar, FxType.Dim, FxType.StarExplosion,
        FxType.BoostRevealExplosion, FxType.BombBombCombine, FxType.BoltBoosterCombine,
        FxType.DiscoBallDiscoBallCombine, FxType.SuperDiscoBallSuperDiscoBallCombine, FxType.Anticipation,
        FxType.BoosterSpawnFromBoltCombo, FxType.BoltRegularTileCombine, FxType.PropellerFlight,
        FxType.PropellerFlightShadow, FxType.PropellerComboFlight, FxType.SmallCrossExplosion,
        FxType.GrassAnticipation, FxType.PetalRemove, FxType.PetalAnticipation, FxType.Swap,
        FxType.DestructibleWallTripleRemove, FxType.DestructibleWallDoubleRemove, FxType.DestructibleWallSingleRemove,
        FxType.BoosterTrail, FxType.CollectEventTile, FxType.DiscoRushCollect,
    ];

    /// <summary>The effects that only levels with certain tiles need.</summary>
    public static IEnumerable<FxType> UsedBySomeTiles => s_byState.SelectMany(static entry => entry.FxTypes)
        .Concat(s_bySpeciality.Values.SelectMany(static fxTypes => fxTypes))
        .Concat(s_byAsset.Values.SelectMany(static fxTypes => fxTypes))
        .Distinct();

    public static IEnumerable<FxType> Of(TileState state) =>
        s_byState.Where(entry => (state & entry.Mods) != 0).SelectMany(static entry => entry.FxTypes);

    public static IEnumerable<FxType> Of(TileSpeciality speciality) => s_bySpeciality.GetValueOrDefault(speciality) ?? [];

    public static IEnumerable<FxType> Of(TileAsset asset) => s_byAsset.GetValueOrDefault(asset) ?? [];

    /// <summary>Returns the booster's effect, or null if it has none of its own.</summary>
    public static FxType? Of(BoosterItem booster) => booster switch
    {
        BoosterItem.Shovel => FxType.Shovel,
        BoosterItem.Balloon => FxType.Balloon,
        BoosterItem.Wind => FxType.WindTrail,
        BoosterItem.Vertical => FxType.VerticalBooster,
        BoosterItem.Horizontal => FxType.HorizontalBooster,
        _ => null,
    };
}
