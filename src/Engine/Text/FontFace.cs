using System.Text;

namespace Engine.Text;

/// <summary>The glyphs of one font file. All metrics are shares of the font size.</summary>
public abstract class FontFace(string name)
{
    public string Name { get; } = name;

    /// <summary>The distance from the baseline to the top of the line.</summary>
    public abstract float Ascent { get; }

    /// <summary>The distance from the baseline to the bottom of the line, as a positive number.</summary>
    public abstract float Descent { get; }

    /// <summary>The height of a capital letter.</summary>
    public abstract float CapHeight { get; }

    /// <summary>Returns the glyph index of a character; 0 when the font lacks it.</summary>
    public abstract int FindGlyph(Rune letter);

    /// <summary>Returns the advance width of a glyph.</summary>
    public abstract float AdvanceOf(int glyph);
}
