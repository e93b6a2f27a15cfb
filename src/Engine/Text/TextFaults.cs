namespace Engine.Text;

/// <summary>What can be wrong with a text that is set into a rectangle.</summary>
[Flags]
public enum TextFaults
{
    None = 0,

    /// <summary>No font has one of its letters.</summary>
    MissingGlyph = 1,

    /// <summary>It is drawn beyond its rectangle.</summary>
    LeavesBox = 2,

    /// <summary>Its end is hidden.</summary>
    Cut = 4,

    /// <summary>A line breaks in the middle of a word.</summary>
    SplitWord = 8,

    /// <summary>It has shrunk below <see cref="TextLayout.SmallestReadableShare"/>.</summary>
    TooSmall = 16,
}
