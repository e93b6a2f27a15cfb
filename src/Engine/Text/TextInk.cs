using Engine.Values;

namespace Engine.Text;

/// <summary>The outline and drop shadow of a text, in interface units.</summary>
public sealed record TextInk
{
    public static readonly TextInk Plain = new();

    /// <summary>The width of the outline around every glyph; its corners are round.</summary>
    public float OutlineWidth { get; init; }

    public Tint OutlineColor { get; init; } = Tint.Black;

    /// <summary>The offset of the drop shadow, which has the outline's colour and is never blurred.</summary>
    public float Drop { get; init; }

    /// <summary>The colour of the lowered copy; without one it is the outline's.</summary>
    public Tint? DropColor { get; init; }
}
