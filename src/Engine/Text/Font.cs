using System.Text;

namespace Engine.Text;

/// <summary>A named font: one face, and fallback fonts that are asked in turn for glyphs that it lacks.</summary>
public sealed class Font(string name, FontFace face)
{
    private readonly List<Font> _fallbacks = [];

    public string Name { get; } = name;

    public FontFace Face { get; } = face;

    /// <summary>The face for bold text. Without it, glyphs are thickened.</summary>
    public FontFace? BoldFace { get; init; }

    public IReadOnlyList<Font> Fallbacks => _fallbacks;

    public void AddFallback(Font font)
    {
        _fallbacks.Add(font);
        Fonts.NoteChange();
    }

    /// <summary>Puts a font in the place of another; where that is missing, before all others.</summary>
    public void ReplaceFallback(Font? old, Font font)
    {
        int place = old is null ? -1 : _fallbacks.IndexOf(old);
        if (place < 0)
            _fallbacks.Insert(0, font);
        else
            _fallbacks[place] = font;

        Fonts.NoteChange();
    }

    public void RemoveFallback(Font font)
    {
        if (_fallbacks.Remove(font))
            Fonts.NoteChange();
    }

    /// <summary>
    /// The face that has a letter, this font's own first. When none has it, this font's sign for missing letters.
    /// </summary>
    public (FontFace Face, int Glyph) Find(Rune letter, bool bold = false)
    {
        FontFace own = bold && BoldFace is not null ? BoldFace : Face;
        return Find(letter, own, depth: 0) ?? (own, 0);
    }

    private (FontFace Face, int Glyph)? Find(Rune letter, FontFace own, int depth)
    {
        // Fonts may name each other.
        const int deepest = 4;
        int glyph = own.FindGlyph(letter);
        if (glyph != 0)
            return (own, glyph);

        if (depth == deepest)
            return null;

        foreach (Font fallback in _fallbacks)
        {
            if (fallback.Find(letter, fallback.Face, depth + 1) is { } found)
                return found;
        }

        return null;
    }
}
