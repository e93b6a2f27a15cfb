using System.Numerics;
using Engine.Drawing;

namespace Engine.Content;

/// <summary>A sprite's position on its atlas page and its layout, in the sprite's own units.</summary>
public sealed record PictureInfo
{
    public required string Name { get; init; }

    /// <summary>The place on the atlas page in pixels, from the upper left.</summary>
    public required int Page { get; init; }
    public required int X { get; init; }
    public required int Y { get; init; }
    public required int Width { get; init; }
    public required int Height { get; init; }

    /// <summary>The natural size, whatever the number of pixels.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>The upper left corner in the scene that the picture was drawn for; zero for all others.</summary>
    public Vector2 Place { get; init; }

    /// <summary>The point it turns about, as a share of the size, from the lower left.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    /// <summary>The nine-slice borders, which keep their size when the sprite is stretched.</summary>
    public Edges Borders { get; init; }

    /// <summary>The shadow around the body: lay out the body, draw the picture that much larger.</summary>
    public Edges Pad { get; init; }
}
