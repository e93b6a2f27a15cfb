namespace Tilewind.Content.Bundles;

/// <summary>The order in which queued bundles are loaded.</summary>
public enum LoadPriority
{
    /// <summary>Never waits for others.</summary>
    Immediate = 0,
    High = 1,
    Medium = 2,
    Low = 3,

    /// <summary>The number of priorities.</summary>
    End = 4,
}
