namespace Engine.Content;

/// <summary>Four widths along the sides of a picture.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public bool IsEmpty => this == default;
}
