/*
 * Fills and recycles lines along the x axis by comparing the left and right edges of the rows with
 * those of the view.
 */
namespace Tilewind.Ui.Lists.Templated;

/// <summary>A templated recycling list that scrolls sideways.</summary>
public sealed class RecyclingHorizontalScrollListAdvanced : RecyclingScrollListAdvanced
{
    public RecyclingHorizontalScrollListAdvanced() => Vertical = false;

    protected override Axis Direction => Axis.Horizontal;

    protected override bool UpdateItems(Rect viewBounds, Rect contentBounds)
    {
        // A negative overhang is a gap to fill; with a threshold of 100, an overhang of 130 drops
        // a line and 60 changes nothing.
        float after = contentBounds.XMax - viewBounds.XMax;
        float before = viewBounds.X - contentBounds.X;
        float atEnd = after < 0 ? NewItemAtEnd() : after > threshold ? DeleteItemAtEnd() : 0;
        bool mayRecycle = TotalSpawnedItemsCount > 1;
        float atStart = before < 0 ? NewItemAtStart() : mayRecycle && before > threshold ? DeleteItemAtStart() : 0;
        return atEnd > 0 || atStart > 0;
    }
}
