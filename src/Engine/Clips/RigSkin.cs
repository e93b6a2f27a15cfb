using Engine.Values;

namespace Engine.Clips;

/// <summary>Other pictures and colours for some parts of a figure. An empty picture takes the part away.</summary>
public sealed record RigSkin(
    string Name,
    IReadOnlyDictionary<string, string> Pictures,
    IReadOnlyDictionary<string, Tint> Tints);
