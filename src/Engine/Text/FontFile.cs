using System.Text;

namespace Engine.Text;

/// <summary>
/// A TrueType or OpenType file, read when its first letter is asked for. Measures come from its own tables, so that lines break
/// alike with and without a window.
/// </summary>
public sealed class FontFile(string name, Func<byte[]> read) : FontFace(name)
{
    private readonly Lazy<FontTables> _tables = new(() => new FontTables(name, read()));

    public override float Ascent => _tables.Value.Ascent;

    public override float Descent => _tables.Value.Descent;

    public override float CapHeight => _tables.Value.CapHeight;

    /// <summary>The bytes of the font file, for the glyph renderer.</summary>
    public byte[] Data => _tables.Value.Data;

    public override int FindGlyph(Rune letter) => _tables.Value.FindGlyph(letter);

    public override float AdvanceOf(int glyph) => _tables.Value.AdvanceOf(glyph);
}
