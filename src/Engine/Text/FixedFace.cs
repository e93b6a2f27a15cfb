using System.Text;

namespace Engine.Text;

/// <summary>
/// A font with two widths: full-width characters are as wide as the font size, all others half of it. It stands in until a
/// font is loaded, and makes tests exact.
/// </summary>
public sealed class FixedFace() : FontFace("fixed")
{
    public override float Ascent => 0.9f;

    public override float Descent => 0.3f;

    public override float CapHeight => 0.7f;

    public override int FindGlyph(Rune letter) => letter.Value;

    public override float AdvanceOf(int glyph) => LineBreaks.IsWide(glyph) ? 1 : 0.5f;
}
