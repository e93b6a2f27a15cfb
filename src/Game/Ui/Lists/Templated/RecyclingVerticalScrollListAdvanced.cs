using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Lists.Templated;

/// <summary>A templated recycling list that scrolls up and down.</summary>
public sealed class RecyclingVerticalScrollListAdvanced : RecyclingScrollListAdvanced
{
    /// <summary>The rows reach at least this far beyond both edges of the view.</summary>
    private const float Margin = 1;

    public RecyclingVerticalScrollListAdvanced() => Horizontal = false;

    /// <summary>Shown while the list can scroll and its end is not in view.</summary>
    [Authored]
    public SceneObject? ScrollState { get; set; }

    protected override Axis Direction => Axis.Vertical;

    protected override bool UpdateItems(Rect viewBounds, Rect contentBounds)
    {
        float below = viewBounds.Y - contentBounds.Y;
        float above = contentBounds.YMax - viewBounds.YMax;
        bool hasMore = viewBounds.Height <= contentBounds.Height && !(below < Margin && SpawnedItemEndIndex == totalCount);
        bool mayRecycle = viewBounds.Height <= contentBounds.Height
            && !(below < 0 && SpawnedItemEndIndex == totalCount)
            && !(above < 0 && SpawnedItemStartIndex == 0);
        ScrollState.SetActiveSafe(hasMore);

        float atEnd = below < Margin ? NewItemAtEnd() : mayRecycle && below > threshold + Margin ? DeleteItemAtEnd() : 0;
        float atStart = above < Margin ? NewItemAtStart() : mayRecycle && above > threshold + Margin ? DeleteItemAtStart() : 0;
        return atEnd > 0 || atStart > 0;
    }
}
