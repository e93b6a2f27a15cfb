using System.Text;
using Engine.Drawing;
using Engine.Values;

namespace Engine.Text;

/// <summary>One character or inline sprite of a laid-out text.</summary>
public record struct TextCharacter
{
    public Rune Letter { get; internal set; }

    /// <summary>The character's index in the source text, rich-text tags included.</summary>
    public int Index { get; internal set; }

    /// <summary>False for spaces, line ends, and what no longer fits.</summary>
    public bool IsVisible { get; internal set; }

    public int Line { get; internal set; }

    /// <summary>The character's cell: as wide as its advance and as high as its line.</summary>
    public Rect Box { get; internal set; }

    /// <summary>The vertical position of the baseline.</summary>
    public float Baseline { get; internal set; }

    /// <summary>The font size of this character.</summary>
    public float Size { get; internal set; }

    /// <summary>The index of the link that the character belongs to, or -1.</summary>
    public int Link { get; internal set; }

    /// <summary>An inline sprite that takes the place of a glyph, or null.</summary>
    public Sprite? Sprite { get; internal set; }

    internal FontFace? Face { get; set; }

    internal int Glyph { get; set; }

    /// <summary>The pen's way, as a share of the text size.</summary>
    internal float Advance { get; set; }

    /// <summary>The size relative to the whole text's.</summary>
    internal float Scale { get; set; }

    internal Tint? Color { get; set; }

    internal float? Alpha { get; set; }

    internal bool IsThickened { get; set; }

    internal bool IsSlanted { get; set; }

    internal bool IsLineEnd => Letter.Value == '\n';
}
