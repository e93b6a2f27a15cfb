using Engine.Drawing;

namespace Engine.Text;

/// <summary>The typographic settings of a text. Spacings are in hundredths of the font size.</summary>
public readonly record struct TextFormat()
{
    public Font Font { get; init; } = Fonts.Body;

    public float Size { get; init; } = 36;

    /// <summary>Takes the largest size between <see cref="SmallestSize"/> and <see cref="LargestSize"/> that fits.</summary>
    public bool SizesItself { get; init; }

    public float SmallestSize { get; init; } = 18;

    public float LargestSize { get; init; } = 72;

    /// <summary>Breaks lines that are too long. A text that sizes itself breaks in any case rather than overflow.</summary>
    public bool Wraps { get; init; } = true;

    /// <summary>Breaks into lines of about the same width, so that no word is left alone on the last.</summary>
    public bool BalancesLines { get; init; }

    /// <summary>Reads marks such as &lt;b&gt; and &lt;color=red&gt;.</summary>
    public bool IsRich { get; init; } = true;

    public TextAlignment Alignment { get; init; } = TextAlignment.MiddleCenter;

    public TextOverflow Overflow { get; init; }

    public float CharacterSpacing { get; init; }

    public float WordSpacing { get; init; }

    public float LineSpacing { get; init; }

    public float ParagraphSpacing { get; init; }

    /// <summary>Resolves the names of inline sprites.</summary>
    public Func<string, Sprite?>? FindSprite { get; init; }
}
