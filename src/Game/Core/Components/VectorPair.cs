using System.Numerics;

namespace Tilewind.Core.Components;

/// <summary>A place and what it counts from.</summary>
[AuthoredRecord]
public sealed class VectorPair
{
    [field: Authored]
    public Vector2 Anchor { get; set; }

    [field: Authored]
    public Vector2 Position { get; set; }
}
