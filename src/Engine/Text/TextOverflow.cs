namespace Engine.Text;

/// <summary>What happens to a text that does not fit its rectangle.</summary>
public enum TextOverflow
{
    /// <summary>It goes on outside.</summary>
    Overflow = 0,

    /// <summary>It ends in "…".</summary>
    Ellipsis = 1,

    /// <summary>It ends where the room ends.</summary>
    Truncate = 3,
}
