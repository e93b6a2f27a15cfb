/*
 * Orders background downloads by number, so the lowest value comes first.
 */
namespace Tilewind.Content.Bundles;

public enum BackgroundDownloadPriority
{
    Highest = 0,
    High = 1,
    Normal = 2,
    Low = 3,
    Lowest = 4,
}
