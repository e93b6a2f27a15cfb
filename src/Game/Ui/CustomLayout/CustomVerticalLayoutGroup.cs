/*
 * Stacks the active elements from the top of the container downwards. The base class calls
 * RefreshLayout only when there is at least one element, which the division by their count needs.
 */
using System.Numerics;

namespace Tilewind.Ui.CustomLayout;

/// <summary>Lines its elements up in a column, within the rectangle of its container.</summary>
public sealed class CustomVerticalLayoutGroup : CustomLayoutGroup
{
    [Authored]
    public float PaddingTop { get; set; }

    [Authored]
    public float PaddingBottom { get; set; }

    protected override FitParams GetFitParams() => new(Spacing, PaddingTop, PaddingBottom, Left: 0, Right: 0);

    protected override void RefreshLayout()
    {
        Vector2 size = SelfTransform.Size;
        float room = size.Y - PaddingTop - PaddingBottom - GetSpacesSum();
        Vector2 pivot = ChildAlignment.GetVerticalLayoutPivot();
        // This comes before GetElementsHeightSum, because it may change the heights that are
        // summed.
        PrepareElements(size with { Y = room / ActiveLayoutElements.Count }, pivot);

        Vector2 origin = ChildAlignment.GetVerticalOrigin(size.X, height: 1);
        (float gap, float offset) = Distribute(room - GetElementsHeightSum(), -origin.Y, ChildExpandHeight);
        foreach (UiRect element in ActiveLayoutElements.Select(static element => element.SelfTransform))
        {
            // The pivot is what gets placed: for an element 40 high with its pivot at 0.5, that is
            // 20 below its top edge.
            element.AnchoredPosition = new Vector2(origin.X, -PaddingTop - offset - ((1 - pivot.Y) * element.SizeDelta.Y));
            offset += element.SizeDelta.Y + gap + Spacing;
        }
    }
}
