namespace Engine.Clips;

/// <summary>A named animation of parts, with marks that raise events as it plays.</summary>
public sealed record Clip(
    string Name,
    float Seconds,
    bool Loops = false,
    IReadOnlyList<ClipTrack>? Tracks = null,
    IReadOnlyList<ClipMark>? Marks = null)
{
    public IReadOnlyList<ClipTrack> Tracks { get; init; } = Tracks ?? [];

    public IReadOnlyList<ClipMark> Marks { get; init; } = Marks ?? [];

    /// <summary>Values that an animator must hold for this clip to answer its name; empty for the usual one.</summary>
    public IReadOnlyDictionary<string, float>? When { get; init; }

    /// <summary>True for a generated fallback clip.</summary>
    public bool IsStock { get; init; }
}
