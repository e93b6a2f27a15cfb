namespace Engine.Content;

/// <summary>One mip level of an atlas page.</summary>
/// <param name="Width">In pixels.</param>
/// <param name="Height">In pixels.</param>
/// <param name="Start">Where its first byte lies among the bytes of the page.</param>
public readonly record struct PageLevel(int Width, int Height, int Start)
{
    /// <summary>The level's size in bytes.</summary>
    public int Length => Width * Height * 4;
}
