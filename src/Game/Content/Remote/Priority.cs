namespace Tilewind.Content.Remote;

/// <summary>The order in which queued downloads start.</summary>
public enum Priority
{
    HIGHEST = 0,
    HIGH = 1,
    NORMAL = 2,
    LOW = 3,
    LOWEST = 4,
}
