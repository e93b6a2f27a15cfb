using Engine.Values;

namespace Engine.Drawing;

/// <summary>The page and rectangle of a rendered glyph.</summary>
/// <param name="Page">Null for letters that show nothing, such as spaces.</param>
/// <param name="Uv">Its place on the page, as shares.</param>
/// <param name="Box">Its place around the pen, in pixels, y up.</param>
public readonly record struct GlyphPicture(PicturePage? Page, Rect Uv, Rect Box);
