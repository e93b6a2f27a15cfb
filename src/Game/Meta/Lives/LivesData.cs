namespace Tilewind.Meta.Lives;

/// <summary>A request to add lives.</summary>
public sealed class LivesData
{
    public int Count { get; set; } = 1;

    public bool Hidden { get; set; }

    /// <summary>Whether the lives may exceed the maximum.</summary>
    public bool IsIgnoreCap { get; set; }

    public string? Category { get; set; }

    public string? Family { get; set; }

    public string? Item { get; set; }

    public string? OverridenTransactionTag { get; set; }

    /// <summary>Whether the lives wait under their tag until the caller flies them.</summary>
    public bool IsShownLater { get; set; }

    public bool IsBlockingModalsDisplay { get; set; } = true;
}
