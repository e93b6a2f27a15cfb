using System.Numerics;

namespace Engine.Clips;

/// <summary>One part of a figure at rest. All parts of a figure share one frame, so most lie at zero.</summary>
public sealed record RigPart(string Name, string Picture)
{
    /// <summary>The part it hangs on; null for the figure itself.</summary>
    public string? Of { get; init; }

    /// <summary>The point it turns about, as a share of its picture; null for the one that the picture names.</summary>
    public Vector2? Pivot { get; init; }

    /// <summary>Moves the part from where it was drawn, in units of the rig.</summary>
    public Vector2 At { get; init; }

    public float Scale { get; init; } = 1;

    public float Angle { get; init; }

    /// <summary>A turned-over copy, such as the other wing.</summary>
    public bool Flipped { get; init; }

    /// <summary>True for a part that is invisible unless a clip shows it.</summary>
    public bool Hidden { get; init; }
}
