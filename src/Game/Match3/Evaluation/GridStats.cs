using System.Collections.Immutable;
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Evaluation;

/// <summary>Counts what a board holds, and says what can happen on it.</summary>
public sealed partial class GridStats
{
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

    private readonly Dictionary<TileSpeciality, int> _specCounts = [];
    private readonly Dictionary<TileState, int> _modCounts = [];
    private readonly Dictionary<CellState, int> _cellStateCounts = [];

    public GridStats(Grid grid)
    {
        foreach (Cell cell in grid.Cells)
        {
            if (cell.Tile is { } tile)
                Count(cell, tile);
        }
    }

    /// <summary>What can happen on the board, by speciality, layer and state of a cell; then what can happen on any.</summary>
    public List<ConsequenceType> GetConsequences() =>
    [
        .. SpecsToCount.Where(_specCounts.ContainsKey).SelectMany(SpecToConsequences),
        .. TileStateExtensions.ModStates.Where(_modCounts.ContainsKey).SelectMany(ModToConsequences),
        .. CellStateToCount.Where(_cellStateCounts.ContainsKey).SelectMany(CellStateToConsequences),
        .. UnconditionalConsequences(),
    ];

    private static void Increase<T>(Dictionary<T, int> counts, T key)
        where T : notnull => counts[key] = counts.GetValueOrDefault(key) + 1;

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
}
