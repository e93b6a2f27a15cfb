namespace Engine.Clips;

/// <summary>Moves one part: one value by keys, or the whole part by a named stock motion.</summary>
public sealed record ClipTrack(
    string Part,
    PartValue Value = PartValue.X,
    IReadOnlyList<ClipKey>? Keys = null,
    StockMotion Motion = StockMotion.None,
    float Amount = 1);
