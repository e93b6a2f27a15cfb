namespace Engine.Drawing;

/// <summary>A picture in memory.</summary>
/// <param name="Rgba">Four bytes a pixel, row by row from the top.</param>
public sealed record RawPicture(int Width, int Height, byte[] Rgba);
