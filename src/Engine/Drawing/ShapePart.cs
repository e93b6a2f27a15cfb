namespace Engine.Drawing;

/// <summary>A run of triangles on one page of pixels; without a page they are plain colour.</summary>
public readonly record struct ShapePart(PicturePage? Page, int FirstIndex, int IndexCount);
