namespace Tilewind.Content.Remote;

/// <summary>Which download comes first.</summary>
public enum Priority
{
    HIGHEST = 0,
    HIGH = 1,
    NORMAL = 2,
    LOW = 3,
    LOWEST = 4,
}
