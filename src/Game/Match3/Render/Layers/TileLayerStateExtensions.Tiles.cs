/*
 * Works out which visual layers a tile shows, as one TileLayerState mask, and how many hits a
 * propeller spends on it. The tile's speciality gives a layer through a switch, and its state
 * flags add more through a table indexed by bit number; TileToLayerState joins the two with a
 * bitwise or. The hit count then switches on that whole mask, so an arm applies only when the mask
 * equals the layer it names. The bit table is built once from a list of pairs, when the type is
 * initialised.
 */
using System.Numerics;
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Render.Layers;

public static partial class TileLayerStateExtensions
{
    /// <summary>
    /// The source for s_layerByBit, which keeps one layer for each bit. A flag here must be a
    /// single bit: of a combined flag only the lowest bit would be registered, and of two pairs
    /// with the same bit the later one would win. A flag without a pair adds no layer. Many of
    /// these layers can also come from a speciality, which does no harm because the results are
    /// joined with a bitwise or.
    /// </summary>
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

    /// <summary>
    /// Must stay below s_layersOfFlags: static initialisers run from top to bottom, so placed above
    /// it MakeLayerByBit would loop over null and the type would fail to initialise.
    /// </summary>
    private static readonly TileLayerState[] s_layerByBit = MakeLayerByBit();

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
        // Each round handles the lowest set bit and then clears it with left & (left - 1), so the
        // loop runs once per set flag and not 64 times. For binary 1010 it reads entry 1, goes on
        // with 1000, reads entry 3 and ends at 0. A flag without a layer reads None and changes
        // nothing, and a state of 0 skips the loop.
        TileLayerState layers = TileLayerState.None;
        for (ulong left = (ulong)state; left != 0; left &= left - 1)
            layers |= s_layerByBit[BitOperations.TrailingZeroCount(left)];

        return layers;
    }

    /// <summary>
    /// A tile of speciality None with ChainMod gives Normal | Chained. A Sheep tile with SheepMod
    /// gives plain Sheep, because both sides set the same bit. Throws when the switch has no arm
    /// for the speciality.
    /// </summary>
    public static TileLayerState TileToLayerState(this Tile tile) => tile.Speciality.ToLayerState() | tile.State.ToLayerState();

    /// <summary>
    /// Accepts null, for which it returns None. A tile that exists gets at least the layer of its
    /// speciality, which is Normal for TileSpeciality.None.
    /// </summary>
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

    /// <summary>
    /// The larger of the two counts, not their sum: ivy of 2 over a tile that takes 1 hit gives 2.
    /// A cell without a tile counts 0 for it, so only the ivy matters there.
    /// </summary>
    public static int ToPropellerHitPointsCount(this Cell cell) =>
        Math.Max(cell.IvyCount, cell.Tile?.ToPropellerHitPointsCount() ?? 0);

    /// <summary>
    /// Turns the list of pairs into an array, so that ToLayerState finds a layer by bit number
    /// without a search. A flag of value 0 must not get into the list: its trailing zero count is
    /// 64, one past the last index.
    /// </summary>
    private static TileLayerState[] MakeLayerByBit()
    {
        // One entry for each bit of a ulong. Entries that no pair fills keep the enum's zero
        // value, which adds nothing to a mask.
        var layers = new TileLayerState[64];
        foreach ((TileState flag, TileLayerState layer) in s_layersOfFlags)
            layers[BitOperations.TrailingZeroCount((ulong)flag)] = layer;

        return layers;
    }
}
