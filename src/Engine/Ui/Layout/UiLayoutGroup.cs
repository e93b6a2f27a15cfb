using System.Runtime.InteropServices;
using Engine.Drawing;
using Engine.Scene;

namespace Engine.Ui.Layout;

/// <summary>Places the active children of its object.</summary>
public abstract class UiLayoutGroup : LayoutPart, IHasNeeds
{
    private readonly List<UiRect> _items = [];
    private Needs _width;
    private Needs _height;

    [Authored]
    private Edges _padding;

    [Authored]
    private Alignment _alignment;

    /// <summary>The padding between the edges and the content.</summary>
    public Edges Padding
    {
        get => _padding;
        set => Set(ref _padding, value);
    }

    public Alignment Alignment
    {
        get => _alignment;
        set => Set(ref _alignment, value);
    }

    /// <summary>The children that are placed, in their order.</summary>
    protected IReadOnlyList<UiRect> Items => _items;

    public Needs NeedsAlong(Axis axis) => axis == Axis.Horizontal ? _width : _height;

    /// <summary>Places the content now instead of in the next layout step.</summary>
    public void ArrangeNow() => LayoutRunner.Current.ArrangeNow(Rect);

    internal void MeasureNow(Axis axis)
    {
        if (axis == Axis.Horizontal)
        {
            CollectItems(_items);
            _width = Measure(axis);
        }
        else
        {
            _height = Measure(axis);
        }
    }

    internal void ArrangeItems(Axis axis) => Arrange(axis);

    /// <summary>True when other children take part than at the last layout.</summary>
    internal bool HasOtherItems(List<UiRect> scratch)
    {
        scratch.Clear();
        CollectItems(scratch);
        return !CollectionsMarshal.AsSpan(scratch).SequenceEqual(CollectionsMarshal.AsSpan(_items));
    }

    protected override void OnChildrenChanged() => SetDirty();

    /// <summary>
    /// Measures the content's preferred size. Runs for the widths and then, when those are final, for the heights.
    /// </summary>
    protected abstract Needs Measure(Axis axis);

    protected abstract void Arrange(Axis axis);

    /// <summary>Puts a child at a distance from the left or upper edge.</summary>
    protected static void Place(UiRect item, Axis axis, float start, float size)
    {
        float edge = axis == Axis.Horizontal ? 0 : 1;
        float pivot = item.Pivot.Along(axis);
        float position = axis == Axis.Horizontal ? start + (size * pivot) : -start - (size * (1 - pivot));
        item.AnchorMin = item.AnchorMin.With(axis, edge);
        item.AnchorMax = item.AnchorMax.With(axis, edge);
        item.SizeDelta = item.SizeDelta.With(axis, size);
        item.AnchoredPosition = item.AnchoredPosition.With(axis, position);
    }

    private void CollectItems(List<UiRect> items)
    {
        items.Clear();
        foreach (Transform child in Transform.ChildList)
        {
            SceneObject item = child.SceneObject;
            if (child is not UiRect rect || !item.ActiveSelf || item.Get<UiLayoutItem>()?.IgnoresLayout == true)
                continue;

            rect.IsGoverned = true;
            items.Add(rect);
        }
    }
}
