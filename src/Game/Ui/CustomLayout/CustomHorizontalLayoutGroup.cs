/*
 * Places the active elements from left to right and aligns them vertically in the container.
 * RefreshLayout prepares their size and pivot first, then measures their widths, lets Distribute
 * turn the leftover room into a gap and a starting offset, and moves that offset along the row.
 */
using System.Numerics;

namespace Tilewind.Ui.CustomLayout;

/// <summary>Lines its elements up in a row, within the size delta of its container.</summary>
public sealed class CustomHorizontalLayoutGroup : CustomLayoutGroup
{
    /// <summary>Resized to enclose the elements and the padding, such as a background.</summary>
    [Authored]
    internal UiRect? _wrapTransform;

    [Authored]
    internal Vector2 _wrapTransformPivot = new(0.5f, 0.5f);

    [Authored]
    public float PaddingLeft { get; set; }

    [Authored]
    public float PaddingRight { get; set; }

    protected override FitParams GetFitParams() => new(Spacing, Top: 0, Bottom: 0, PaddingLeft, PaddingRight);

    protected override void RefreshLayout()
    {
        Vector2 size = SelfTransform.SizeDelta;
        // A width of 340 with paddings of 10 and spaces of 20 in total leaves 300, or 100 for each
        // of three elements.
        float room = size.X - PaddingLeft - PaddingRight - GetSpacesSum();
        Vector2 pivot = ChildAlignment.GetHorizontalLayoutPivot();
        PrepareElements(size with { X = room / ActiveLayoutElements.Count }, pivot);

        // Width 1 keeps x a bare share of 0, 0.5 or 1 for Distribute, while y is a real distance.
        Vector2 origin = ChildAlignment.GetHorizontalOrigin(width: 1, size.Y);
        (float gap, float offset) = Distribute(room - GetElementsWidthSum(), origin.X, ChildExpandWidth);
        foreach (UiRect element in ActiveLayoutElements.Select(static element => element.SelfTransform))
        {
            // The position is that of the pivot: a left edge at 50 and a width of 80 give 130 for
            // pivot 1.
            element.AnchoredPosition = new Vector2(PaddingLeft + offset + (pivot.X * element.SizeDelta.X), -origin.Y);
            offset += element.SizeDelta.X + gap + Spacing;
        }

        // Comes last because Wrap reads the positions set in the loop; it needs at least one
        // active element.
        if (_wrapTransform.OrNull() is { } wrap)
            Wrap(wrap);
    }

    private void Wrap(UiRect wrap)
    {
        UiRect first = ActiveLayoutElements[0].SelfTransform;
        UiRect last = ActiveLayoutElements[^1].SelfTransform;
        wrap.Pivot = _wrapTransformPivot;
        wrap.AnchoredPosition = Vector2.Zero;
        wrap.SizeDelta = new Vector2(
            last.AnchoredPosition.X + last.SizeDelta.X - first.AnchoredPosition.X + PaddingLeft + PaddingRight,
            ActiveLayoutElements.Max(static element => element.SelfTransform.SizeDelta.Y));
    }
}
