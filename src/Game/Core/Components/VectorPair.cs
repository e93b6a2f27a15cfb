using System.Numerics;

namespace Tilewind.Core.Components;

/// <summary>A position, and the anchor that it is relative to.</summary>
[AuthoredRecord]
public sealed class VectorPair
{
    [field: Authored]
    public Vector2 Anchor { get; set; }

    [field: Authored]
    public Vector2 Position { get; set; }
}
