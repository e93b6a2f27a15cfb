using System.Numerics;
using Engine.Values;

namespace Engine.Drawing;

/// <summary>A picture on an atlas page, or a page of its own.</summary>
/// <param name="Name">The name it is found by.</param>
/// <param name="Page">The pixels it lies on.</param>
/// <param name="Source">Its pixels on the page, counted from the page's upper left corner, y downwards.</param>
public sealed record Sprite(string Name, PicturePage Page, Rect Source)
{
    /// <summary>The size it was drawn for, in units of the interface.</summary>
    public Vector2 Size { get; init; } = Source.Size;

    /// <summary>The nine-slice borders, in the sprite's units.</summary>
    public Edges Border { get; init; }

    /// <summary>How far the shadow reaches beyond the body that is laid out.</summary>
    public Edges Pad { get; init; }

    /// <summary>The point the picture turns about, as a share of its size.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    /// <summary>The sprite's texture coordinates, from 0 to 1, with y downwards.</summary>
    public Rect Uv => new(
        Source.X / Page.Width,
        Source.Y / Page.Height,
        Source.Width / Page.Width,
        Source.Height / Page.Height);
}
