using System.Numerics;

namespace Tilewind.Core.Extensions;

public static class RectTransformExtensions
{
    /// <summary>Moves the pivot and leaves the rectangle where it is.</summary>
    public static void SetPivot(this UiRect? rectTransform, Vector2 pivot)
    {
        if (rectTransform.OrNull() is not { } rect)
            return;

        Vector3 place = rect.LocalPosition;
        Vector2 shift = rect.Size * (rect.Pivot - pivot);
        rect.Pivot = pivot;
        rect.LocalPosition = place - new Vector3(shift, 0);
    }

    public static void SetAnchoredPosY(this UiRect rectTransform, float y) =>
        rectTransform.AnchoredPosition = rectTransform.AnchoredPosition with { Y = y };

    public static void SetSizeDeltaY(this UiRect rectTransform, float y) =>
        rectTransform.SizeDelta = rectTransform.SizeDelta with { Y = y };

    /// <summary>The middle of the rectangle, counted from its anchors.</summary>
    public static Vector2 GetCenter(this UiRect rectTransform) =>
        rectTransform.AnchoredPosition + (rectTransform.SizeDelta * (new Vector2(0.5f) - rectTransform.Pivot));

    /// <summary>
    /// Returns the position of the first child in the parent's space, or that of the rectangle if it has no child.
    /// </summary>
    public static Vector2 GetFirstChildAbsolutAnchorPosition(this UiRect rectTransform)
    {
        var part = rectTransform.Children.Count > 0 ? (UiRect)rectTransform.Children[0] : rectTransform;
        Vector3 world = rectTransform.ToWorld(new Vector3(part.AnchoredPosition, 0));
        return rectTransform.Parent!.ToLocal(world).ToXY();
    }

    public static Vector2 GetWorldCenterPos(this UiRect rectTransform)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rectTransform.GetWorldCorners(corners);
        return ((corners[0] + corners[2]) / 2).ToXY();
    }

    /// <summary>The upright rectangle of the world that holds all four corners.</summary>
    public static Rect GetWorldRect(this UiRect rectTransform)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rectTransform.GetWorldCorners(corners);
        Vector3 min = Vector3.Min(Vector3.Min(corners[0], corners[1]), Vector3.Min(corners[2], corners[3]));
        Vector3 max = Vector3.Max(Vector3.Max(corners[0], corners[1]), Vector3.Max(corners[2], corners[3]));
        return Rect.Between(min.ToXY(), max.ToXY());
    }

    /// <summary>Lets the rectangle reach past its parent by these shares.</summary>
    public static void UpdateRectForTile(this UiRect rectTransform, float minOffset, float maxOffset)
    {
        rectTransform.AnchorMin = new Vector2(-minOffset);
        rectTransform.AnchorMax = new Vector2(maxOffset);
    }
}
