namespace Engine.Drawing;

/// <summary>Four distances from the edges of a rectangle.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public bool IsEmpty => this == default;
}
