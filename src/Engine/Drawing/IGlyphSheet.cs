using Engine.Text;

namespace Engine.Drawing;

/// <summary>Draws letters when they are first asked for, and keeps their pictures.</summary>
public interface IGlyphSheet
{
    /// <summary>Another number means that all pictures moved: whoever kept their places asks again.</summary>
    int Version { get; }

    /// <summary>
    /// The picture of a letter, grown by an outline of so many pixels and moved right by so many quarters of one.
    /// </summary>
    GlyphPicture Find(FontFace face, int glyph, float pixelSize, float outlinePixels, int quarter);
}
