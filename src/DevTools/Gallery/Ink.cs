/*
 * Holds the hex colours and sizes of a text and turns them into text settings, where Edge decides
 * whether there is an outline at all and Foot whether there is a gradient.
 */
namespace Tilewind.DevTools.Gallery;

/// <summary>How a text looks: its colour, a light tint at the foot, outline and drop.</summary>
internal sealed record Ink(string Color, string? Foot = null, string? Edge = null, float Width = 0, float Drop = 0)
{
    public static readonly Ink Title = new("ffffff", "ffe6bd", "7c1730", 6, 5);
    public static readonly Ink Green = new("ffffff", "f0ffd0", "0f4a22", 5, 4);
    public static readonly Ink Body = new("0e4254");
    public static readonly Ink Soft = new("56747b");
    public static readonly Ink Light = new("ffffff");

    /// <summary>
    /// Without Edge the Width and Drop are ignored.
    /// </summary>
    public TextInk ToTextInk() => Edge is null
        ? TextInk.Plain
        : new TextInk { OutlineWidth = Width, OutlineColor = Tint.Parse(Edge), Drop = Drop };

    /// <summary>
    /// The gradient runs from white to Foot and takes nothing from Color.
    /// </summary>
    public TextGradient? ToGradient() => Foot is null ? null : new TextGradient(Tint.White, Tint.Parse(Foot));
}
