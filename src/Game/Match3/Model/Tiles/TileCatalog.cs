/*
 * Holds the match-3 tile kinds as a fixed table of rows and answers two questions about it: which
 * kinds exist, and which row belongs to a given number. A row joins an asset, a speciality and a
 * factory that builds the tile from a seed with plain data on damage, boosters, goals, traits,
 * drawing, effects, targeting and help. When the type is initialised, the rows are built first and
 * then indexed twice, once by speciality number and once by asset number. Both public lookups end
 * in one shared bounds-checked array read, so a call does no searching. Field initialisers run
 * from top to bottom, so the shared effects must stay above the rows and the two indexes below
 * them.
 */
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles.Kinds;
using Tilewind.Match3.Model.Tiles.Kinds.Blockers;
using Tilewind.Match3.Model.Tiles.Kinds.Creatures;
using Tilewind.Match3.Model.Tiles.Kinds.Large;
using Tilewind.Match3.Model.Tiles.Kinds.Specials;
using Tilewind.Match3.Simulation.Targeting;

namespace Tilewind.Match3.Model.Tiles;

/// <summary>Defines every kind of tile, in the order in which the help explains them.</summary>
/// <remarks>A kind that does more than its row can say has a class of its own in <c>Kinds</c>.</remarks>
public static class TileCatalog
{
    /// <summary>
    /// The boosters that work on the plain blockers, joined with bitwise OR so that one value
    /// carries all six. Frame, Sticker, ColorCrate, Litter, Watermelon and Pinata take it as their
    /// Boosters, so a flag added or removed here changes those six rows together. Rows with other
    /// needs spell out their own set: the line breakers, Bomb and Propeller take everything except
    /// CreateBomb, ColorBomb takes only Wind, and DropItem takes None. Being a constant, it is not
    /// bound by the top-to-bottom order that the static arrays depend on.
    /// </summary>
    private const BoosterItem Tools = BoosterItem.Shovel
        | BoosterItem.Balloon
        | BoosterItem.Wind
        | BoosterItem.Rain
        | BoosterItem.Vertical
        | BoosterItem.Horizontal;

    /// <summary>
    /// The ModDamagedBy value shared by ColorCrate, Squid, Soda, DynamiteBox and JellyFish: the
    /// power-up and adjacent sources plus SameTileKind. It is separate from DamagedBy, and the two
    /// need not match. ColorCrate and Squid pair it with DamageSources.ColorGated, while Soda,
    /// DynamiteBox and JellyFish pair it with AllBaseAndAdjacent. Changing this constant therefore
    /// touches five rows but leaves their DamagedBy alone. Gondola also extends PowerUpOrAdjacent,
    /// but with its own extra source, so it does not follow a change made here.
    /// </summary>
    private const DamageSource ColorGatedMod = DamageSources.PowerUpOrAdjacent | DamageSource.SameTileKind;

    // How a booster that a tile gave away appears.
    private static readonly FxType[] s_prizes =
    [
        FxType.SlotMachineLineBreakerAppear, FxType.SlotMachineColumnBreakerAppear, FxType.SlotMachineColorBombAppear,
        FxType.SlotMachineBombAppear, FxType.SlotMachinePropellerAppear,
    ];

    /// <summary>
    /// The source that both indexes and All are built from. The position of a row matters because
    /// All exposes it, so a new kind goes where the help should explain it, not at the end by
    /// habit. The factories are static lambdas that capture nothing; building the table creates no
    /// tiles, and each call to a factory makes a new one from the seed it is given. GiantPinata and
    /// SlotMachine spread s_prizes into their SharedEffects, giving nine entries each: four layer
    /// effects plus the five prizes. If s_prizes were declared below this field, it would still be
    /// null here and the spread would throw.
    /// </summary>
    private static readonly TileDefinition[] s_all =
    [
        new(TileAsset.Simple, TileSpeciality.None, static seed => new SimpleTile(seed))
        {
            // This row states the least, and whatever a row omits keeps the default of
            // TileDefinition. Don't read an omission as zero or None: other rows write Weight = 0
            // or ModDamagedBy = DamageSource.None outright. Weight may be a fraction or negative,
            // and runs from -2 for Bee to 8 for DynamiteBox. Order is not unique, as Simple and
            // BlinkingTile both use 10 and many large kinds use 109, so it can't serve as a key.
            // Rows that name targets set either Target or TargetSteps, never both; this one sets
            // neither.
            Weight = 0.5f, Layer = "Normal", Order = 10, Prefab = "TileInstance",
        },
        new(TileAsset.RowBreaker, TileSpeciality.RowBreaker, static seed => new RowBreakerTile(seed))
        {
            State = TileState.LineBreaker, DamagedBy = DamageSource.AllBase | DamageSource.TapOrSwap,
            Boosters = BoosterItem.All & ~BoosterItem.CreateBomb, Traits = TileTraits.Booster | TileTraits.RegularBooster,
            Weight = 0.2f, Layer = "HorizontalLb", Order = 20, Prefab = "LineBreakerBoost",
            Target = GeneralizedLayer.HorizontalLb,
        },
        new(TileAsset.ColumnBreaker, TileSpeciality.ColumnBreaker, static seed => new ColumnBreakerTile(seed))
        {
            State = TileState.LineBreaker, DamagedBy = DamageSource.AllBase | DamageSource.TapOrSwap,
            Boosters = BoosterItem.All & ~BoosterItem.CreateBomb, Traits = TileTraits.Booster | TileTraits.RegularBooster,
            Weight = 0.2f, Layer = "VerticalLb", Order = 20, Prefab = "LineBreakerBoost",
            Target = GeneralizedLayer.VerticalLb,
        },
        new(TileAsset.Bomb, TileSpeciality.Bomb, static seed => new BombTile(seed))
        {
            State = TileState.Bomb, DamagedBy = DamageSource.AllBase | DamageSource.TapOrSwap,
            Boosters = BoosterItem.All & ~BoosterItem.CreateBomb, Traits = TileTraits.Booster | TileTraits.RegularBooster,
            Weight = 0.2f, Order = 40, Prefab = "BombBoost", Target = GeneralizedLayer.Bomb,
        },
        new(TileAsset.Propeller, TileSpeciality.Propeller, static seed => new PropellerTile(seed))
        {
            State = TileState.Propeller, DamagedBy = DamageSource.AllBase | DamageSource.TapOrSwap,
            Boosters = BoosterItem.All & ~BoosterItem.CreateBomb, Traits = TileTraits.Booster | TileTraits.RegularBooster,
            Weight = 0.2f, Order = 40, Prefab = "PropellerBoost", Target = GeneralizedLayer.Propeller,
        },
        new(TileAsset.ColorBomb, TileSpeciality.ColorBomb, static seed => new ColorBombTile(seed))
        {
            State = TileState.ColorBomb, DamagedBy = DamageSource.TapOrSwap | DamageSource.Propeller,
            Boosters = BoosterItem.Wind, Traits = TileTraits.Booster, Weight = 0, Order = 40, Prefab = "ColorBombBoost",
            Effects = [FxType.LightningBolt], Target = GeneralizedLayer.ColorBomb,
        },
        new(TileAsset.BlinkingTile, TileSpeciality.BlinkingTile, static seed => new BlinkingTile(seed))
        {
            State = TileState.Blinking,
            DamagedBy = DamageSource.LineBreakerArrow | DamageSource.AnyBomb | DamageSource.Skunk | DamageSource.FireWorks,
            Weight = 0, Layer = "Blinking", Order = 10,
        },
        new(TileAsset.Sand, TileSpeciality.Sand, static seed => new SandTile(seed))
        {
            State = TileState.Sand,
            ModDamagedBy = DamageSources.PowerUpOrAdjacent | DamageSource.UsableBoost | DamageSource.SuperBoost,
            Goal = GoalType.Sand, Traits = TileTraits.KeepsGrassOff, Weight = 3, Order = 122, Effects = [FxType.SandRemove],
        },
        new(TileAsset.Frame, TileSpeciality.Frame, static seed => new FrameTile(seed))
        {
            State = TileState.Frame, DamagedBy = DamageSources.AllBaseAndAdjacent, Boosters = Tools, Goal = GoalType.Animal,
            Order = 30, Effects = [FxType.FrameRemoval, FxType.FrameLayerRemoval],
            TargetSteps = [GeneralizedLayer.FrameOne, GeneralizedLayer.FrameTwo, GeneralizedLayer.FrameThree],
        },
        new(TileAsset.Sticker, TileSpeciality.Sticker, static seed => new StickerTile(seed))
        {
            State = TileState.Sticker, DamagedBy = DamageSources.AllBaseAndAdjacent, Boosters = Tools,
            Goal = GoalType.Stickers, Traits = TileTraits.CountsAsWhole, Order = 30,
            Prefab = "StickerBlocker",
            Effects = [FxType.StickerRemove, FxType.StickerSecondLayerRemove, FxType.StickerThirdLayerRemove],
            TargetSteps = [GeneralizedLayer.CrateOne, GeneralizedLayer.CrateTwo, GeneralizedLayer.CrateThree],
            Help = "CRATE",
        },
        new(TileAsset.ColorCrate, TileSpeciality.ColorCrate, static seed => new ColorCrateTile(seed))
        {
            State = TileState.ColorCrate, DamagedBy = DamageSources.ColorGated, ModDamagedBy = ColorGatedMod,
            Boosters = Tools, Goal = GoalType.ColorCrate, Traits = TileTraits.CountsAsWhole, Order = 30,
            Effects = [FxType.ColorCrateDestroy, FxType.ColorCrateSecondLayerRemove, FxType.ColorCrateThirdLayerRemove],
            TargetSteps = [GeneralizedLayer.ColorCrateOne, GeneralizedLayer.ColorCrateTwo, GeneralizedLayer.ColorCrateThree],
            Help = "COLOR_CRATE",
        },
        new(TileAsset.Litter, TileSpeciality.Litter, static seed => new LitterTile(seed))
        {
            State = TileState.Litter, DamagedBy = DamageSources.AllBaseAndAdjacent, Boosters = Tools,
            Goal = GoalType.Litters, Traits = TileTraits.CountsAsWhole, Order = 30,
            Effects = [FxType.LitterDestroy], Target = GeneralizedLayer.Balloon, Help = "LITTER",
        },
        new(TileAsset.Watermelon, TileSpeciality.Watermelon, static seed => new WatermelonTile(seed))
        {
            State = TileState.Watermelon, DamagedBy = DamageSources.AllBaseAndAdjacent, ModDamagedBy = DamageSource.None,
            Boosters = Tools, Goal = GoalType.Watermelon, Traits = TileTraits.CountsAsWhole, Order = 30,
            Effects = [FxType.WatermelonDestroy],
            SharedEffects = [FxType.WatermelonSecondLayerRemove, FxType.WatermelonThirdLayerRemove],
            TargetSteps = [GeneralizedLayer.WatermelonOne, GeneralizedLayer.WatermelonTwo, GeneralizedLayer.WatermelonThree],
            Help = "WATERMELON",
        },
        new(TileAsset.DropItem, TileSpeciality.DropItem, static seed => new DropItemTile(seed))
        {
            State = TileState.DropItem, DamagedBy = DamageSource.None, Boosters = BoosterItem.None,
            Goal = GoalType.DropItems, Traits = TileTraits.CountsAsWhole, Order = 50, Target = GeneralizedLayer.DropItem,
            Help = "DROP_ITEM",
        },
        new(TileAsset.Pinata, TileSpeciality.Pinata, static seed => new PinataTile(seed))
        {
            State = TileState.Pinata, DamagedBy = DamageSources.BoostOnly, Boosters = Tools, Goal = GoalType.Pinata,
            Traits = TileTraits.CountsAsWhole, Order = 30, Effects = [FxType.PinataRemoval],
            Target = GeneralizedLayer.Pinata, Help = "PINATA",
        },
        new(TileAsset.MoneyBag, TileSpeciality.MoneyBag, static seed => new MoneyBagTile(seed))
        {
            State = TileState.MoneyBag, Goal = GoalType.MoneyBag, Order = 20,
            Effects = [FxType.MoneyBagDestroy, FxType.MoneyBagGoal], Help = "MONEY_BAG",
        },
        new(TileAsset.Penguin, TileSpeciality.Penguin, static seed => new PenguinTile(seed))
        {
            State = TileState.Penguin, Goal = GoalType.Penguin, Order = 20, Effects = [FxType.PenguinDestroy],
            Target = GeneralizedLayer.Penguin, Help = "PENGUIN",
        },
        new(TileAsset.Egg, TileSpeciality.Egg, static seed => new EggTile(seed))
        {
            State = TileState.Egg, Goal = GoalType.Bird, Traits = TileTraits.ProducesTiles | TileTraits.BareModifier,
            Order = 20, Effects = [FxType.EggDestroy, FxType.EggLayerRemove, FxType.BirdAppear, FxType.BirdDestroy],
            Help = "EGG",
        },
        new(TileAsset.Bird, TileSpeciality.Bird, static seed => new BirdTile(seed))
        {
            State = TileState.Bird, Goal = GoalType.Bird, Traits = TileTraits.BareModifier, Weight = 0.5f, Order = 101,
            Prefab = "BirdTile", Effects = [FxType.BirdAppear, FxType.BirdDestroy], Target = GeneralizedLayer.Bird,
            Help = "BIRD",
        },
        new(TileAsset.Sheep, TileSpeciality.Sheep, static seed => new SheepTile(seed))
        {
            State = TileState.Sheep, Goal = GoalType.Sheep,
            Traits = TileTraits.CollectsNothingOnDeath | TileTraits.CollectsOnHit, BusyTurns = 8, Order = 102,
            Effects = [FxType.SheepDestroy, FxType.BananaAppear, FxType.BananaDestroy],
            TargetSteps = [GeneralizedLayer.SheepOne, GeneralizedLayer.SheepTwo, GeneralizedLayer.SheepThree],
            Help = "SHEEP",
        },
        new(TileAsset.Banana, TileSpeciality.Banana, static seed => new BananaTile(seed))
        {
            State = TileState.Banana, Goal = GoalType.Banana, Weight = 0.5f, Order = 20,
            Effects = [FxType.BananaDestroy, FxType.BananaAppear], Target = GeneralizedLayer.Banana, Help = "BANANA",
        },
        new(TileAsset.Monkey, TileSpeciality.Monkey, static seed => new MonkeyTile(seed))
        {
            State = TileState.Monkey, Goal = GoalType.Banana, Traits = TileTraits.DiesRepeatedly | TileTraits.ProducesTiles,
            BusyTurns = 8, Order = 102, Effects = [FxType.BananaAppear, FxType.BananaDestroy],
            Target = GeneralizedLayer.Monkey, Help = "MONKEY",
        },
        new(TileAsset.Skunk, TileSpeciality.Skunk, static seed => new SkunkTile(seed))
        {
            State = TileState.Skunk, Goal = GoalType.Skunk,
            Traits = TileTraits.DiesRepeatedly | TileTraits.KeepsGrassOff | TileTraits.CollectsNothingOnDeath
                | TileTraits.CollectsOnHit,
            Order = 40, Effects = [FxType.SkunkAttack], Target = GeneralizedLayer.Skunk, Help = "SKUNK",
        },
        new(TileAsset.Hen, TileSpeciality.Hen, static seed => new HenTile(seed))
        {
            State = TileState.Hen, Goal = GoalType.Chicken, Traits = TileTraits.ProducesTiles | TileTraits.BareModifier,
            Order = 40, Prefab = "HenTile", Effects = [FxType.ChickenAppear, FxType.ChickenDestroy],
            TargetSteps = [GeneralizedLayer.HenOne, GeneralizedLayer.HenTwo], Help = "HEN",
        },
        new(TileAsset.Chicken, TileSpeciality.Chicken, static seed => new ChickenTile(seed))
        {
            State = TileState.Chicken, Goal = GoalType.Chicken, Traits = TileTraits.BareModifier, Weight = 0.5f, Order = 20,
            Prefab = "ChickenTile", Effects = [FxType.ChickenAppear, FxType.ChickenDestroy],
            Target = GeneralizedLayer.Chicken, Help = "CHICKEN",
        },
        new(TileAsset.Hive, TileSpeciality.Hive, static seed => new HiveTile(seed))
        {
            State = TileState.Hive, Goal = GoalType.Bee,
            Traits = TileTraits.DiesRepeatedly | TileTraits.KeepsGrassOff | TileTraits.ProducesTiles | TileTraits.BareModifier,
            Order = 40, Prefab = "HiveTile", Effects = [FxType.BeeAppear, FxType.BeeDestroy], Target = GeneralizedLayer.Hive,
            Help = "HIVE",
        },
        new(TileAsset.Bee, TileSpeciality.Bee, static seed => new BeeTile(seed))
        {
            State = TileState.Bee, Goal = GoalType.Bee, Traits = TileTraits.BareModifier, Weight = -2, Order = 20,
            Prefab = "BeeTile", Effects = [FxType.BeeAppear, FxType.BeeDestroy], Target = GeneralizedLayer.Bee, Help = "BEE",
        },
        new(TileAsset.Mole, TileSpeciality.Mole, static seed => new MoleTile(seed))
        {
            State = TileState.Mole, DamagedBy = DamageSources.AllBaseAndAdjacent, ModDamagedBy = DamageSource.None,
            Goal = GoalType.Mole, Order = 30, Prefab = "MoleTile", Effects = [FxType.MoleDestroy],
            TargetSteps = [GeneralizedLayer.MoleShown, GeneralizedLayer.MoleHidden], Help = "MOLE",
        },
        new(TileAsset.FlowerPot, TileSpeciality.FlowerPot, static seed => new FlowerPotTile(seed))
        {
            State = TileState.FlowerPot, Goal = GoalType.FlowerPot,
            Traits = TileTraits.GrowsGround | TileTraits.CountsAsWhole | TileTraits.BareModifier,
            Order = 20, Effects = [FxType.FlowerPotLayerRemove, FxType.FlowerPotDestroy],
            SharedEffects = [FxType.PetalRemove, FxType.PetalAnticipation], Help = "FLOWER_POT",
        },
        new(TileAsset.MagicHat, TileSpeciality.MagicHat, static seed => new MagicHatTile(seed))
        {
            State = TileState.MagicHat, DamagedBy = DamageSources.AllBaseAndAdjacent, Goal = GoalType.MagicHat,
            Traits = TileTraits.DiesRepeatedly | TileTraits.KeepsGrassOff | TileTraits.CountsAsWhole,
            CoveredBusyTurns = 15, Order = 109, Prefab = "MagicHatTile", Effects = [FxType.MagicHatGoal],
            Target = GeneralizedLayer.MagicHat, Help = "MAGIC_HAT",
        },
        new(TileAsset.GoldenScarab, TileSpeciality.GoldenScarab, static seed => new GoldenScarabTile(seed))
        {
            State = TileState.GoldenScarab, DamagedBy = DamageSources.AllBaseAndAdjacent, Goal = GoalType.GoldenScarab,
            CoveredBusyTurns = 5, Weight = 0, Order = 109, Prefab = "GoldenScarabTile",
            SharedEffects = [FxType.GoldenScarabEmpty, FxType.GoldenScarabFull, FxType.GoldenScarabDestroy],
            Target = GeneralizedLayer.GoldenScarabFull, Help = "SCARAB",
        },
        new(TileAsset.TukTuk, TileSpeciality.TukTuk, static seed => new TukTukTile(seed))
        {
            State = TileState.TukTuk, ModDamagedBy = DamageSource.None, Goal = GoalType.TukTuk,
            Traits = TileTraits.DiesRepeatedly | TileTraits.CountsAsWhole, Weight = 0, Order = 20,
            Prefab = "TukTukTile", Effects = [FxType.TukTukEffect], Target = GeneralizedLayer.TukTuk, Help = "TUK_TUK",
            IsLargeInHelp = true,
        },
        new(TileAsset.FireWorks, TileSpeciality.FireWorks, static seed => new FireWorksTile(seed))
        {
            State = TileState.FireWorks, DamagedBy = DamageSources.AllBaseAndAdjacent, Goal = GoalType.FireWorks,
            CoveredBusyTurns = 15, Weight = 2, Order = 109, Prefab = "FireWorksTile",
            Effects = [FxType.FireWorksFlight, FxType.FireWorksDestroy, FxType.FireWorksRemoveLayer, FxType.FireWorksTileDestroy],
            Target = GeneralizedLayer.FireWorks, Help = "FIREWORKS",
        },
        new(TileAsset.BigMonkey, TileSpeciality.BigMonkey, static seed => new BigMonkeyTile(seed))
        {
            State = TileState.BigMonkey, Goal = GoalType.Banana,
            Traits = TileTraits.DiesRepeatedly | TileTraits.ProducesTiles, CoveredBusyTurns = 5, Order = 102,
            Effects = [FxType.BananaAppear, FxType.BananaDestroy], Target = GeneralizedLayer.BigMonkey, Help = "BIG_MONKEY",
            IsLargeInHelp = true,
        },
        new(TileAsset.Squid, TileSpeciality.Squid, static seed => new SquidTile(seed))
        {
            State = TileState.Squid, DamagedBy = DamageSources.ColorGated, ModDamagedBy = ColorGatedMod,
            Traits = TileTraits.DiesRepeatedly, CoveredBusyTurns = 5, Order = 40,
            Prefab = "SquidTile", Effects = [FxType.SquidDestroy, FxType.SquidGoal, FxType.SquidHit],
            Target = GeneralizedLayer.Squid, Help = "SQUID",
        },
        new(TileAsset.Toad, TileSpeciality.Toad, static seed => new ToadTile(seed))
        {
            State = TileState.Toad, DamagedBy = DamageSources.AllBaseAndAdjacent,
            Traits = TileTraits.DiesRepeatedly, CoveredBusyTurns = 15, Weight = 4, Order = 123,
            Prefab = "ToadTile", Effects = [FxType.ToadGoal], Target = GeneralizedLayer.Toad, Help = "TOAD",
        },
        new(TileAsset.Bowling, TileSpeciality.Bowling, static seed => new BowlingTile(seed))
        {
            State = TileState.Bowling, DamagedBy = DamageSources.AllBaseAndAdjacent, Goal = GoalType.BowlingPin,
            Traits = TileTraits.CollectsNothingOnDeath | TileTraits.CollectsOnHit,
            CoveredBusyTurns = 5, Weight = 7, Order = 109, Prefab = "BowlingTile",
            SharedEffects =
            [
                FxType.BowlingPin1, FxType.BowlingPin2, FxType.BowlingPin3, FxType.BowlingPin4, FxType.BowlingPin5,
                FxType.BowlingPin6, FxType.BowlingTileDestroy,
            ],
            Target = GeneralizedLayer.Bowling, Help = "BOWLING", IsLargeInHelp = true,
        },
        new(TileAsset.Bush, TileSpeciality.Bush, static seed => new BushTile(seed))
        {
            State = TileState.Bush, DamagedBy = DamageSources.AllBaseAndAdjacent, Goal = GoalType.Bush,
            Traits = TileTraits.CollectsOnHit | TileTraits.CollectsWithReaction | TileTraits.GrowsGround
                | TileTraits.CountsAsWhole,
            CoveredBusyTurns = 5, Weight = 5, Order = 109, Prefab = "BushTile", Effects = [FxType.GrassAnticipation],
            SharedEffects =
            [
                FxType.BushTileHideLayer1, FxType.BushTileHideLayer2, FxType.BushTileHideLayer3, FxType.BushTileHideLayer4,
                FxType.BushTileHideLayer5, FxType.BackgroundRemove,
            ],
            Target = GeneralizedLayer.Bush, Help = "BUSH",
        },
        new(TileAsset.Soda, TileSpeciality.Soda, static seed => new SodaTile(seed))
        {
            State = TileState.Soda, DamagedBy = DamageSources.AllBaseAndAdjacent, ModDamagedBy = ColorGatedMod,
            Goal = GoalType.SodaBottle,
            Traits = TileTraits.CollectsNothingOnDeath | TileTraits.CollectsOnHit, Weight = 4,
            Order = 109, Prefab = "SodaTile", SharedEffects = [FxType.SodaBottleDestroy, FxType.SodaTileDestroy],
            Target = GeneralizedLayer.Soda, Help = "SODA", IsLargeInHelp = true,
        },
        new(TileAsset.Safe, TileSpeciality.Safe, static seed => new SafeTile(seed))
        {
            State = TileState.Safe, DamagedBy = DamageSources.BoostOnly, ModDamagedBy = DamageSource.None,
            Goal = GoalType.Safe,
            Traits = TileTraits.CollectsNothingOnDeath | TileTraits.CollectsOnHit | TileTraits.CountsAsWhole,
            CoveredBusyTurns = 5, Weight = 4, Order = 109, Prefab = "SafeTile",
            SharedEffects =
            [
                FxType.SafeTileHideLayer1, FxType.SafeTileHideLayer2, FxType.SafeTileHideLayer3, FxType.SafeTileHideLayer4,
                FxType.SafeTileHideLayer5,
            ],
            Target = GeneralizedLayer.Safe, Help = "SAFE",
        },
        new(TileAsset.DynamiteBox, TileSpeciality.DynamiteBox, static seed => new DynamiteBoxTile(seed))
        {
            State = TileState.DynamiteBox, DamagedBy = DamageSources.AllBaseAndAdjacent, ModDamagedBy = ColorGatedMod,
            Goal = GoalType.DynamiteStick,
            Traits = TileTraits.CollectsNothingOnDeath | TileTraits.CollectsOnHit,
            CoveredBusyTurns = 5, Weight = 8, Order = 109, Prefab = "DynamiteBoxTile",
            SharedEffects = [FxType.DynamiteBoxTileDestroy], Target = GeneralizedLayer.DynamiteStick, Help = "DYNAMITE",
            IsLargeInHelp = true,
        },
        new(TileAsset.GiantPinata, TileSpeciality.GiantPinata, static seed => new GiantPinataTile(seed))
        {
            State = TileState.GiantPinata, DamagedBy = DamageSources.BoostOnly, ModDamagedBy = DamageSources.BoostOnly,
            Goal = GoalType.GiantPinata,
            Traits = TileTraits.ProducesTiles | TileTraits.CollectsOnHit | TileTraits.CollectsWithReaction
                | TileTraits.CountsAsWhole,
            CoveredBusyTurns = 5, Weight = 3, Order = 109, Prefab = "GiantPinataTile",
            SharedEffects =
            [
                FxType.GiantPinataTileHideLayer1, FxType.GiantPinataTileHideLayer2, FxType.GiantPinataTileHideLayer3,
                FxType.GiantPinataTileHideLayer4, .. s_prizes,
            ],
            Target = GeneralizedLayer.GiantPinata, Help = "GIANT_PINATA",
        },
        new(TileAsset.Shelf, TileSpeciality.Shelf, static seed => new ShelfTile(seed))
        {
            State = TileState.Shelf, DamagedBy = DamageSources.AllBaseAndAdjacent, Goal = GoalType.Shelf,
            Traits = TileTraits.DiesRepeatedly | TileTraits.CollectsNothingOnDeath | TileTraits.CollectsOnHit,
            CoveredBusyTurns = 5, Order = 109, Prefab = "ShelfTile",
            SharedEffects = [FxType.ShelfItemDestroy, FxType.ShelfTileDestroy], Target = GeneralizedLayer.ShelfEmpty,
            Help = "SHELF", IsLargeInHelp = true,
        },
        new(TileAsset.JellyFish, TileSpeciality.JellyFish, static seed => new JellyFishTIle(seed))
        {
            State = TileState.JellyFish, DamagedBy = DamageSources.AllBaseAndAdjacent, ModDamagedBy = ColorGatedMod,
            Goal = GoalType.JellyFish,
            Traits = TileTraits.CollectsNothingOnDeath | TileTraits.CollectsOnHit,
            CoveredBusyTurns = 5, Weight = 7, Order = 109, Prefab = "JellyFishTile",
            SharedEffects = [FxType.JellyFishTileDestroy], Target = GeneralizedLayer.JellyFish, Help = "JELLYFISH",
            IsLargeInHelp = true,
        },
        new(TileAsset.Gondola, TileSpeciality.Gondola, static seed => new GondolaTile(seed))
        {
            State = TileState.Gondola, DamagedBy = DamageSources.AllBaseAndAdjacent,
            ModDamagedBy = DamageSources.PowerUpOrAdjacent | DamageSource.Gondola, Goal = GoalType.Gondola,
            Traits = TileTraits.DiesRepeatedly | TileTraits.KeepsGrassOff | TileTraits.CollectsNothingOnDeath
                | TileTraits.CollectsOnHit | TileTraits.CountsAsWhole,
            CoveredBusyTurns = 15, Weight = 0, Order = 127, Prefab = "GondolaTile", SharedEffects = [FxType.GondolaDestroy],
            Target = GeneralizedLayer.Gondola, Help = "GONDOLA", IsLargeInHelp = true,
        },
        new(TileAsset.SlotMachine, TileSpeciality.SlotMachine, static seed => new SlotMachineTile(seed))
        {
            State = TileState.SlotMachine, DamagedBy = DamageSources.AllBaseAndAdjacent, Goal = GoalType.SlotMachine,
            Traits = TileTraits.ProducesTiles | TileTraits.CollectsOnHit | TileTraits.CollectsWithReaction,
            CoveredBusyTurns = 15, Weight = 5, Order = 109, Prefab = "SlotMachineTile",
            SharedEffects =
            [
                FxType.SlotMachineTileHideLayer1, FxType.SlotMachineTileHideLayer2, FxType.SlotMachineTileHideLayer3,
                FxType.SlotMachineTileHideLayer4, .. s_prizes,
            ],
            Target = GeneralizedLayer.SlotMachine, Help = "SLOT_MACHINE", IsLargeInHelp = true,
        },
        new(TileAsset.IceBar, TileSpeciality.IceBar, static seed => new IceBarTile(seed))
        {
            State = TileState.IceBar, DamagedBy = DamageSources.AllBaseAndAdjacent, Goal = GoalType.IceBar,
            Traits = TileTraits.CollectsNothingOnDeath | TileTraits.CollectsOnHit | TileTraits.CountsAsWhole,
            CoveredBusyTurns = 5, Weight = 5, Order = 109, Prefab = "IceBarTile",
            SharedEffects = [FxType.IceBarLayerRemove, FxType.IceBarTileDestroy], Target = GeneralizedLayer.IceBar,
            Help = "ICE_BAR",
        },
        new(TileAsset.MetalBar, TileSpeciality.MetalBar, static seed => new MetalBarTile(seed))
        {
            State = TileState.MetalBar, DamagedBy = DamageSources.BoostOnly, ModDamagedBy = DamageSource.None,
            Goal = GoalType.MetalBar,
            Traits = TileTraits.CollectsNothingOnDeath | TileTraits.CollectsOnHit | TileTraits.CountsAsWhole,
            CoveredBusyTurns = 5, Weight = 5, Order = 109, Prefab = "MetalBarTile",
            SharedEffects = [FxType.MetalBarLayerRemove, FxType.MetalBarTileDestroy], Target = GeneralizedLayer.MetalBar,
            Help = "METAL_BAR",
        },
    ];

    // Indexed by number. Numbers without a kind hold null.
    private static readonly TileDefinition?[] s_bySpeciality = Index(static definition => (int)definition.Speciality);
    /// <summary>
    /// A second table is needed because assets and specialities are separate enums, and nothing
    /// here makes their numbers agree; the first row already pairs TileAsset.Simple with
    /// TileSpeciality.None. Both tables point at the same definition objects as s_all, so a kind
    /// found by asset and by speciality is one and the same instance. This field and the one above
    /// must stay below s_all: Index reads that array directly, and while it is still null the call
    /// to Max would throw and the whole type would fail to initialise.
    /// </summary>
    private static readonly TileDefinition?[] s_byAsset = Index(static definition => (int)definition.Asset);

    /// <summary>
    /// Hands out the table itself through a read-only interface, without copying, so repeated reads
    /// cost nothing and give the same list. Items come in row order, which is the help order. A
    /// position in this list is not a TileAsset or TileSpeciality number, and it has nothing to do
    /// with the Order property: Sand, for example, has Order 122 yet comes before Frame with 30. To
    /// go from a number to its kind, call Find instead of indexing here.
    /// </summary>
    public static IReadOnlyList<TileDefinition> All => s_all;

    /// <summary>Returns null for a number that no kind has.</summary>
    public static TileDefinition? Find(TileSpeciality speciality) => Find(s_bySpeciality, (int)speciality);

    /// <summary>Returns null for an asset that is not a tile, such as TNT.</summary>
    public static TileDefinition? Find(TileAsset asset) => Find(s_byAsset, (int)asset);

    /// <summary>
    /// Both public overloads cast their enum to int and end here, each with its own table. The
    /// casts to uint fold two bounds checks into one: a negative number wraps to a huge value, so
    /// -1 becomes 4294967295 and fails the same comparison as a number past the end. With a table
    /// of length 5, numbers 0 to 4 are read, while 5 and -1 give null. A number inside the range
    /// can still give null when no row uses it, so callers must handle null in either case.
    /// TileSpeciality.None is not such a case, because the Simple row is filed under it.
    /// </summary>
    private static TileDefinition? Find(TileDefinition?[] definitions, int number) =>
        (uint)number < (uint)definitions.Length ? definitions[number] : null;

    /// <summary>
    /// Turns the rows into an array whose position is the number that getNumber returns, trading
    /// some empty slots for a lookup without hashing or searching. It runs once per table during
    /// type initialisation, so an exception here surfaces as a TypeInitializationException at the
    /// first use of the catalog. The numbers must not be negative, since they are used directly as
    /// array positions. They should also stay fairly small, because the length follows the highest
    /// number and not the count of rows. The delegate is called twice for each row, first to find
    /// the maximum and then to place the row, so it must give the same answer both times.
    /// </summary>
    private static TileDefinition?[] Index(Func<TileDefinition, int> getNumber)
    {
        // The extra one makes room for the highest number itself, as positions start at zero. If
        // the rows had numbers 0, 1 and 4, the maximum would be 4 and the array would have length
        // 5, with positions 2 and 3 left null. Without the + 1, storing the row with number 4
        // would run past the end. The size is worked out from the rows, so adding a kind with a
        // higher number needs no change here. Max throws on an empty sequence, so the table must
        // hold at least one row.
        TileDefinition?[] definitions = new TileDefinition?[s_all.Max(getNumber) + 1];
        // Nothing checks for repeated numbers: a later row replaces an earlier one in the same
        // slot. If two rows both had number 4, Find would return only the second, though All would
        // still list both. When a row is copied to start a new kind, give it its own asset and its
        // own speciality, because each table is filled from a different one of the two and a
        // repeat in either hides a kind from that lookup alone. Row order has no other effect on
        // the result.
        foreach (TileDefinition definition in s_all)
            definitions[getNumber(definition)] = definition;

        // Slots that the loop did not reach still hold the null that a new array starts with,
        // which is why the element type is nullable and why Find can return a slot as it is. The
        // array goes only into a private readonly field and is not written again, so a lookup
        // gives the same result for as long as the program runs.
        return definitions;
    }
}
