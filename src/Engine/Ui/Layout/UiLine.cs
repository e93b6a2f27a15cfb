/*
 * Lines children up along Direction and aligns each one separately across it. Measure adds up the
 * needs along the line and takes the largest across it; the group stores the result. Arrange reads
 * it back through NeedsAlong and divides the actual size among the items, so it relies on a
 * measurement of the same axis before it. Both ask NeedsOf about a child, which applies the
 * settings for setting and expanding sizes.
 */
using Engine.Scene;

namespace Engine.Ui.Layout;

/// <summary>Places children one after another.</summary>
public abstract class UiLine : UiLayoutGroup
{
    [Authored]
    private float _spacing;

    [Authored]
    private bool _setsWidths = true;

    [Authored]
    private bool _setsHeights = true;

    [Authored]
    private bool _expandsWidths;

    [Authored]
    private bool _expandsHeights;

    public float Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    /// <summary>Sets the children to their preferred widths; otherwise they keep their own.</summary>
    public bool SetsWidths
    {
        get => _setsWidths;
        set => Set(ref _setsWidths, value);
    }

    public bool SetsHeights
    {
        get => _setsHeights;
        set => Set(ref _setsHeights, value);
    }

    /// <summary>Shares free width among all children, whether they ask for it or not.</summary>
    public bool ExpandsWidths
    {
        get => _expandsWidths;
        set => Set(ref _expandsWidths, value);
    }

    public bool ExpandsHeights
    {
        get => _expandsHeights;
        set => Set(ref _expandsHeights, value);
    }

    /// <summary>The axis along which the children follow each other.</summary>
    protected abstract Axis Direction { get; }

    protected override Needs Measure(Axis axis)
    {
        Needs all = default;
        foreach (UiRect item in Items)
        {
            Needs own = NeedsOf(item, axis);
            all = axis == Direction
                ? new Needs(all.Min + own.Min, all.Preferred + own.Preferred, all.Flexible + own.Flexible)
                : Needs.Largest(all, own);
        }

        float room = Padding.Sum(axis);
        // Spacing lies only between children, so one child or none adds nothing.
        if (axis == Direction && Items.Count > 1)
            room += Spacing * (Items.Count - 1);

        // Flexible is a share and not a length, so padding and spacing do not enter it.
        return new Needs(all.Min + room, all.Preferred + room, all.Flexible);
    }

    protected override void Arrange(Axis axis)
    {
        if (axis == Direction)
            ArrangeAlong(axis);
        else
            ArrangeAcross(axis);
    }

    private void ArrangeAlong(Axis axis)
    {
        Needs all = NeedsAlong(axis);
        float size = Rect.Size.Along(axis);
        // The measured needs already contain padding and spacing, so they compare directly with
        // the whole size.
        float free = size - all.Preferred;
        bool grows = free > 0 && all.Flexible > 0;

        // Between the smallest and the preferred size all children give way in the same measure.
        float ease = all.Preferred > all.Min ? Math.Clamp((size - all.Min) / (all.Preferred - all.Min), 0, 1) : 1;
        // Free room goes either to flexible children or to the alignment, never to both.
        float place = Padding.Start(axis) + (free > 0 && !grows ? free * Alignment.Share(axis) : 0);
        foreach (UiRect item in Items)
        {
            Needs own = NeedsOf(item, axis);
            // With a total minimum of 100, a preferred total of 200 and a size of 150, ease is
            // 0.5, and a child between 20 and 60 gets 40. Below the total minimum ease is 0, and
            // the children run past the edge instead of shrinking further.
            float room = own.Min + ((own.Preferred - own.Min) * ease);
            if (grows)
                room += free * own.Flexible / all.Flexible;

            PlaceInRoom(item, axis, place, room);
            place += room + Spacing;
        }
    }

    private void ArrangeAcross(Axis axis)
    {
        float inside = Rect.Size.Along(axis) - Padding.Sum(axis);
        foreach (UiRect item in Items)
        {
            Needs own = NeedsOf(item, axis);
            // The upper bound is raised to the minimum, because Math.Clamp throws when its bounds
            // are reversed. A child with a minimum of 100 in 80 of room keeps 100 and overhangs.
            float most = MathF.Max(own.Min, inside);
            float room = own.Flexible > 0 ? most : Math.Clamp(own.Preferred, own.Min, most);
            float place = Padding.Start(axis) + ((inside - room) * Alignment.Share(axis));
            PlaceInRoom(item, axis, place, room);
        }
    }

    /// <summary>A child that keeps its size sits in its room as the content sits in the group.</summary>
    private void PlaceInRoom(UiRect item, Axis axis, float start, float room)
    {
        if (Sets(axis))
        {
            Place(item, axis, start, room);
            return;
        }

        // A child 40 wide in a room of 100 is moved by 30 when centred; it keeps its size even if
        // its room has grown.
        float size = item.Size.Along(axis);
        Place(item, axis, start + ((room - size) * Alignment.Share(axis)), size);
    }

    private Needs NeedsOf(UiRect item, Axis axis)
    {
        float size = item.Size.Along(axis);
        // A child that keeps its size reports it as both minimum and preferred, so it does not
        // give way when room is short.
        Needs own = Sets(axis) ? LayoutNeeds.Of(item, axis) : new Needs(size, size, 0);
        // Expanding gives each child a share of at least 1; a larger share of its own still
        // counts.
        return Expands(axis) ? own with { Flexible = MathF.Max(own.Flexible, 1) } : own;
    }

    private bool Sets(Axis axis) => axis == Axis.Horizontal ? SetsWidths : SetsHeights;

    private bool Expands(Axis axis) => axis == Axis.Horizontal ? ExpandsWidths : ExpandsHeights;
}
