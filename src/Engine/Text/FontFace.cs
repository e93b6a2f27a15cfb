using System.Text;

namespace Engine.Text;

/// <summary>The letters of one font file. All measures are shares of the text size.</summary>
public abstract class FontFace(string name)
{
    public string Name { get; } = name;

    /// <summary>The distance from the baseline to the top of the line.</summary>
    public abstract float Ascent { get; }

    /// <summary>The distance from the baseline to the bottom of the line, as a positive number.</summary>
    public abstract float Descent { get; }

    /// <summary>The height of a capital letter.</summary>
    public abstract float CapHeight { get; }

    /// <summary>The number of a letter's picture; 0 when the font lacks it.</summary>
    public abstract int FindGlyph(Rune letter);

    /// <summary>How far the pen moves on.</summary>
    public abstract float AdvanceOf(int glyph);
}
