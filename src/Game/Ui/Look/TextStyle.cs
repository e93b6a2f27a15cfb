namespace Tilewind.Ui.Look;

/// <summary>
/// The look of a label. Pick the style for its background, and change the size with <c>style with { Size = 48 }</c>.
/// </summary>
public sealed record TextStyle(float Size, Tint Color)
{
    // On paper.
    public static readonly TextStyle Heading = new(40, LookColors.Ink);
    public static readonly TextStyle Lead = new(38, LookColors.Ink);
    public static readonly TextStyle Body = new(36, LookColors.Ink);
    public static readonly TextStyle Label = new(33, LookColors.SecondLine);
    public static readonly TextStyle Small = new(28, LookColors.SecondLine);
    public static readonly TextStyle Name = new(36, LookColors.Name);
    public static readonly TextStyle Amount = new(56, LookColors.Amount) { IsHeading = true };

    // On dark plates, and in counters and bars.
    public static readonly TextStyle Plate = new(29, Tint.White);
    public static readonly TextStyle Counter = Outlined(42, LookColors.FrameEdge, 4, 3, Tint.Parse("FFF0CC"));
    /// <summary>A line over a picture.</summary>
    public static readonly TextStyle Tip = new(38, Tint.White) { Edge = LookColors.FrameEdge, EdgeWidth = 4, Drop = 2 };

    public static readonly TextStyle Badge = new(32, Tint.White) { IsHeading = true };

    // On ribbons.
    public static readonly TextStyle Ribbon = Outlined(72, LookColors.RibbonEdge, 6, 5, LookColors.Cream);
    public static readonly TextStyle HardRibbon = Ribbon with { Edge = LookColors.HardEdge };
    public static readonly TextStyle SuperHardRibbon = Ribbon with { Edge = LookColors.SuperHardEdge };

    // On buttons.
    public static readonly TextStyle Green = Outlined(72, LookColors.GreenEdge, 5, 4, Tint.Parse("F0FFD0"));
    public static readonly TextStyle Blue = Outlined(72, LookColors.BlueEdge, 5, 4, Tint.Parse("DDF5FF"));
    public static readonly TextStyle Red = Outlined(72, LookColors.RedEdge, 5, 4, Tint.Parse("FFE4D8"));
    public static readonly TextStyle Grey = Outlined(72, LookColors.GreyEdge, 5, 4, Tint.Parse("E8EEEC"));

    /// <summary>Gold letters for titles that stand directly over a scene.</summary>
    public static readonly TextStyle Gold =
        Outlined(54, LookColors.GoldEdge, 5, 4, LookColors.Brass) with { Color = LookColors.BrassLight };

    /// <summary>True for the round face of titles, buttons and amounts.</summary>
    public bool IsHeading { get; init; }

    /// <summary>The colour at the foot of the letters.</summary>
    public Tint? Foot { get; init; }

    public Tint? Edge { get; init; }

    public float EdgeWidth { get; init; }

    public float Drop { get; init; }

    /// <summary>The fraction of the font size down to which a text shrinks before it wraps.</summary>
    public float SmallestShare { get; init; } = 0.7f;

    public void ApplyTo(UiText text)
    {
        text.Font = IsHeading ? Fonts.Heading : null;
        text.SizesItself = true;
        text.FontSize = Size;
        text.LargestSize = Size;
        text.SmallestSize = Size * SmallestShare;
        text.Color = Foot is null ? Color : Tint.White;
        text.Gradient = Foot is { } foot ? new TextGradient(Color, foot) : null;
        text.Ink = Edge is { } edge
            ? new TextInk { OutlineWidth = EdgeWidth, OutlineColor = edge, Drop = Drop }
            : TextInk.Plain;
    }

    private static TextStyle Outlined(float size, Tint edge, float width, float drop, Tint foot) => new(size, Tint.White)
    {
        IsHeading = true,
        Edge = edge,
        EdgeWidth = width,
        Drop = drop,
        Foot = foot,
    };
}
