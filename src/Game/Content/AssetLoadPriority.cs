namespace Tilewind.Content;

/// <summary>Whether a load waits for those that were asked for before it.</summary>
public enum AssetLoadPriority
{
    Immediately = 0,
    InQueue = 1,
}
