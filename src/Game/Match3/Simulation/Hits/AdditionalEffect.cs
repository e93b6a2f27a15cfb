namespace Tilewind.Match3.Simulation.Hits;

/// <summary>What a hit clears instead of damaging the tile of its cell.</summary>
public enum AdditionalEffect
{
    None = 0,
    RowClearer = 1,
    ColumnClearer = 2,
    SquareClearer = 3,
}
