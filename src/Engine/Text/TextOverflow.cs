namespace Engine.Text;

/// <summary>What happens to a text that does not fit its rectangle.</summary>
public enum TextOverflow
{
    /// <summary>The text continues outside its rectangle.</summary>
    Overflow = 0,

    /// <summary>The text is cut and ends in "…".</summary>
    Ellipsis = 1,

    /// <summary>The text is cut at the edge of its rectangle.</summary>
    Truncate = 3,
}
