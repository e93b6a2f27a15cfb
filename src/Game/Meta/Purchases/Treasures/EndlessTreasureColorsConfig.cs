namespace Tilewind.Meta.Purchases.Treasures;

/// <summary>The looks of the cards of an endless treasure, by position. A theme can replace it.</summary>
public sealed record EndlessTreasureColorsConfig(IReadOnlyList<ColorSet> ColorSets)
{
    /// <summary>The sets repeat for positions beyond the last.</summary>
    public ColorSet At(int position) => ColorSets[position % ColorSets.Count];
}
