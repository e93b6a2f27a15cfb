using Engine.Text;

namespace Engine.Drawing;

/// <summary>Renders glyphs on first use and caches their images.</summary>
public interface IGlyphSheet
{
    /// <summary>Changes whenever the cached glyphs move. Callers that kept their coordinates must ask again.</summary>
    int Version { get; }

    /// <summary>Returns a glyph's image, with an outline in pixels and a horizontal offset in quarter pixels.</summary>
    GlyphPicture Find(FontFace face, int glyph, float pixelSize, float outlinePixels, int quarter);
}
