/*
 * Holds the palette as tints that are parsed from hexadecimal strings once, when the type is
 * initialized, and cannot be reassigned afterwards. The first group colours texts and surfaces,
 * while the tints ending in Edge serve as outlines. Other builders read them directly: input
 * fields take SecondLine for the hint, and divided bars take Cream for their marks.
 */
namespace Tilewind.Ui.Look;

/// <summary>The colours of texts and plain surfaces.</summary>
public static class LookColors
{
    public static readonly Tint Ink = Tint.Parse("0E4254");
    public static readonly Tint SecondLine = Tint.Parse("56747B");
    public static readonly Tint Name = Tint.Parse("0B6A72");
    public static readonly Tint Amount = Tint.Parse("8F4F12");
    public static readonly Tint Brass = Tint.Parse("FFC444");
    public static readonly Tint BrassLight = Tint.Parse("FFF0B4");
    public static readonly Tint Cream = Tint.Parse("FFE6BD");

    /// <summary>A shade over pictures that keeps white text readable.</summary>
    public static readonly Tint Shade = Tint.Parse("5C1A4C").WithAlpha(0.45f);

    // A text takes the outline colour of its background.
    public static readonly Tint FrameEdge = Tint.Parse("05303F");
    public static readonly Tint GoldEdge = Tint.Parse("6B2A13");
    /// <summary>
    /// Outlines the amount on a chip, whose ground is Shade; retune the two together.
    /// </summary>
    public static readonly Tint ShadeEdge = Tint.Parse("4A1240");
    public static readonly Tint GreenEdge = Tint.Parse("0F4A22");
    public static readonly Tint BlueEdge = Tint.Parse("0B3A6B");
    public static readonly Tint RedEdge = Tint.Parse("6E1024");
    public static readonly Tint GreyEdge = Tint.Parse("4F656C");
    public static readonly Tint RibbonEdge = Tint.Parse("7C1730");
    public static readonly Tint HardEdge = Tint.Parse("2C1160");
    public static readonly Tint SuperHardEdge = Tint.Parse("560A2C");
}
