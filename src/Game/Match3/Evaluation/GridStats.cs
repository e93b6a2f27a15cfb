/*
 * Surveys a board once, in the constructor, and derives from it which consequences a move could
 * have there. Each tile is tallied by its speciality, by its layers and by the state of its cell,
 * in three separate dictionaries. GetConsequences then walks the fixed lists of specialities,
 * layers and states, keeps the entries that were tallied and maps them to consequences through the
 * static methods. Later changes to the board are not seen, so a changed board needs a new
 * instance.
 */
using System.Collections.Immutable;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Evaluation;

/// <summary>Counts what a board holds, and says what can happen on it.</summary>
public sealed class GridStats
{
    /// <summary>
    /// Works as a filter and as an order: a speciality outside this list is not tallied, and the
    /// consequences come out in the order of the list, not in the order of the tiles on the board.
    /// </summary>
    public static readonly ImmutableArray<TileSpeciality> SpecsToCount =
    [
        TileSpeciality.Litter, TileSpeciality.Sticker, TileSpeciality.Pinata, TileSpeciality.DropItem,
        TileSpeciality.Frame, TileSpeciality.ColorCrate, TileSpeciality.Watermelon, TileSpeciality.MoneyBag,
        TileSpeciality.Penguin, TileSpeciality.Egg, TileSpeciality.Bird, TileSpeciality.Sheep, TileSpeciality.Banana,
        TileSpeciality.Monkey, TileSpeciality.BigMonkey, TileSpeciality.Skunk, TileSpeciality.Hen,
        TileSpeciality.Chicken, TileSpeciality.Hive, TileSpeciality.Bee, TileSpeciality.Mole, TileSpeciality.Bowling,
        TileSpeciality.Bush, TileSpeciality.Soda, TileSpeciality.Safe, TileSpeciality.FlowerPot, TileSpeciality.IceBar,
        TileSpeciality.DynamiteBox, TileSpeciality.GiantPinata, TileSpeciality.MetalBar, TileSpeciality.Shelf,
        TileSpeciality.JellyFish, TileSpeciality.GoldenScarab, TileSpeciality.FireWorks, TileSpeciality.SlotMachine,
    ];

    public static readonly ImmutableArray<CellState> CellStateToCount = [CellState.Ivy];

    /// <summary>
    /// A key exists only after something was found, so no count is ever 0 and ContainsKey is enough
    /// to tell whether the board holds it. Storing zeros here would make GetConsequences report
    /// things that are absent.
    /// </summary>
    private readonly Dictionary<TileSpeciality, int> _specCounts = [];
    private readonly Dictionary<TileState, int> _modCounts = [];
    private readonly Dictionary<CellState, int> _cellStateCounts = [];

    public GridStats(Grid grid)
    {
        foreach (Cell cell in grid.Cells)
        {
            // A cell without a tile is passed over entirely, so its state is not tallied either.
            if (cell.Tile is { } tile)
                Count(cell, tile);
        }
    }

    /// <summary>
    /// Lists the consequences possible on this board, by speciality, layer and cell state, followed by the unconditional ones.
    /// </summary>
    public List<ConsequenceType> GetConsequences() =>
    [
        .. SpecsToCount.Where(_specCounts.ContainsKey).SelectMany(SpecToConsequences),
        .. TileStateExtensions.ModStates.Where(_modCounts.ContainsKey).SelectMany(ModToConsequences),
        .. CellStateToCount.Where(_cellStateCounts.ContainsKey).SelectMany(CellStateToConsequences),
        .. UnconditionalConsequences(),
    ];

    /// <summary>
    /// A missing key reads as 0, so the first find stores 1.
    /// </summary>
    private static void Increase<T>(Dictionary<T, int> counts, T key)
        where T : notnull => counts[key] = counts.GetValueOrDefault(key) + 1;

    /// <summary>
    /// The three tallies are independent. A listed tile with two layers on an ivy cell adds one to
    /// its speciality, one to each of the two layers and one to the ivy.
    /// </summary>
    private void Count(Cell cell, Tile tile)
    {
        if (SpecsToCount.Contains(tile.Speciality))
            Increase(_specCounts, tile.Speciality);

        foreach (TileState mod in TileStateExtensions.ModStates)
        {
            if (tile.IsAnyOf(mod))
                Increase(_modCounts, mod);
        }

        foreach (CellState state in CellStateToCount)
        {
            if (cell.IsAnyOf(state))
                Increase(_cellStateCounts, state);
        }
    }

    /// <summary>
    /// One speciality may map to several consequences, as DropItem does, and one without a mapping
    /// gives an empty array, which adds nothing to the list. The mapping doesn't look at the
    /// tallies, so it can be asked about a speciality that the board lacks.
    /// </summary>
    public static ConsequenceType[] SpecToConsequences(TileSpeciality speciality) => speciality switch
    {
        TileSpeciality.Sticker => [ConsequenceType.StickerLayerDestroy],
        TileSpeciality.DropItem => [ConsequenceType.DropItemWentDown, ConsequenceType.DropItemMovedOverDespawner],
        TileSpeciality.Litter => [ConsequenceType.LitterDestroy],
        TileSpeciality.Pinata => [ConsequenceType.PinataEndangered],
        TileSpeciality.Frame => [ConsequenceType.FrameDestroy],
        TileSpeciality.ColorCrate => [ConsequenceType.ColorCrateLayerDestroy, ConsequenceType.ColorCrateEndangered],
        TileSpeciality.Watermelon => [ConsequenceType.WatermelonLayerDestroy],
        TileSpeciality.Egg => [ConsequenceType.EggLayerDestroy],
        TileSpeciality.Hen => [ConsequenceType.HenDestroy],
        TileSpeciality.Chicken => [ConsequenceType.ChickenGoal],
        TileSpeciality.Hive => [ConsequenceType.HiveDestroy],
        TileSpeciality.Bee => [ConsequenceType.BeeGoal],
        TileSpeciality.Mole => [ConsequenceType.MoleGoal],
        TileSpeciality.Squid => [ConsequenceType.SquidGoal],
        TileSpeciality.Toad => [ConsequenceType.ToadGoal],
        TileSpeciality.Bowling => [ConsequenceType.BowlingPin],
        TileSpeciality.Bush => [ConsequenceType.BushGoal],
        TileSpeciality.Soda => [ConsequenceType.SodaBottle],
        TileSpeciality.MagicHat => [ConsequenceType.MagicHatGoal],
        TileSpeciality.Safe => [ConsequenceType.SafeGoal],
        TileSpeciality.FlowerPot => [ConsequenceType.FlowerPotLayerDestroy],
        TileSpeciality.IceBar => [ConsequenceType.IceBarGoal],
        TileSpeciality.DynamiteBox => [ConsequenceType.DynamiteStick],
        TileSpeciality.GiantPinata => [ConsequenceType.GiantPinataGoal],
        TileSpeciality.MetalBar => [ConsequenceType.MetalBarGoal],
        TileSpeciality.Shelf => [ConsequenceType.Shelf],
        TileSpeciality.JellyFish => [ConsequenceType.JellyFish],
        TileSpeciality.GoldenScarab => [ConsequenceType.GoldenScarab],
        TileSpeciality.Gondola => [ConsequenceType.Gondola],
        TileSpeciality.TukTuk => [ConsequenceType.TukTuk],
        TileSpeciality.FireWorks => [ConsequenceType.FireWorks],
        TileSpeciality.SlotMachine => [ConsequenceType.SlotMachine],
        _ => [],
    };

    /// <summary>
    /// Layers with a consequence of their own are named first. Any other layer borrows the
    /// consequences of the first tile in the catalog that carries it, so the catalog's order
    /// matters if several tiles share a layer. The check against None keeps an empty layer from
    /// matching a catalog tile that has no layer. A layer that no catalog tile carries gives
    /// nothing.
    /// </summary>
    public static ConsequenceType[] ModToConsequences(TileState mod) => mod switch
    {
        TileState.ChainMod => [ConsequenceType.ChainLayerDestroyed],
        TileState.IceCubeMod => [ConsequenceType.IceCubeLayerDestroy],
        TileState.SandMod => [ConsequenceType.SandLayerDestroyed],
        TileState.VaseMod => [ConsequenceType.VaseLayerDestroy],

        // Reported for the tile alone.
        TileState.ColorCrateMod or TileState.WatermelonMod or TileState.MoleMod => [],
        _ => TileCatalog.All.FirstOrDefault(tile => tile.Mod == mod && mod != TileState.None) is { } tile
            ? SpecToConsequences(tile.Speciality)
            : [],
    };

    /// <summary>
    /// A state added to CellStateToCount also needs a case here; otherwise it is tallied but yields
    /// no consequence.
    /// </summary>
    public static ConsequenceType[] CellStateToConsequences(CellState state) =>
        state == CellState.Ivy ? [ConsequenceType.IvyLayerDestroyed] : [];

    /// <summary>Lists the consequences that are possible on every board.</summary>
    public static ConsequenceType[] UnconditionalConsequences() =>
    [
        ConsequenceType.ColorBombCreated,
        ConsequenceType.BombCreated,
        ConsequenceType.LineBreakerCreated,
        ConsequenceType.ColorBombUsed,
    ];
}
