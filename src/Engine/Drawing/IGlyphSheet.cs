using Engine.Text;

namespace Engine.Drawing;

/// <summary>Renders glyphs on first use and caches their images.</summary>
public interface IGlyphSheet
{
    /// <summary>Changes whenever the cached glyphs move. Callers that kept their coordinates must ask again.</summary>
    int Version { get; }

    /// <summary>
    /// The picture of a letter, grown by an outline of so many pixels and moved right by so many quarters of one.
    /// </summary>
    GlyphPicture Find(FontFace face, int glyph, float pixelSize, float outlinePixels, int quarter);
}
