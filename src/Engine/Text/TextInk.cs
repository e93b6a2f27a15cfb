using Engine.Values;

namespace Engine.Text;

/// <summary>What a letter wears around its fill, in units of the interface.</summary>
public sealed record TextInk
{
    public static readonly TextInk Plain = new();

    /// <summary>The width of the line around every letter; its corners are round.</summary>
    public float OutlineWidth { get; init; }

    public Tint OutlineColor { get; init; } = Tint.Black;

    /// <summary>How far below the outlined letters are drawn once more, in the same colour and never blurred.</summary>
    public float Drop { get; init; }

    /// <summary>The colour of the lowered copy; without one it is the outline's.</summary>
    public Tint? DropColor { get; init; }
}
