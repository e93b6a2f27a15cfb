/*
 * Takes a snapshot of a UiRect's layout values and writes one back later. CopyRectTransformData
 * fills a new RectTransformData, so each call gives a separate snapshot. ApplyRectTransformData
 * writes the same seven values to a rect, in an order that matters because position depends on the
 * anchors.
 */
namespace Tilewind.Core.Components;

public static class TransformUtils
{
    public static RectTransformData CopyRectTransformData(UiRect rectTransform) => new()
    {
        LocalPosition = rectTransform.LocalPosition,
        LocalScale = rectTransform.LocalScale,
        SizeDelta = rectTransform.SizeDelta,
        AnchorMin = rectTransform.AnchorMin,
        AnchorMax = rectTransform.AnchorMax,
        AnchoredPosition = rectTransform.AnchoredPosition,
        Pivot = rectTransform.Pivot,
    };

    public static void ApplyRectTransformData(UiRect rectTransform, RectTransformData? data)
    {
        // Without a snapshot the rect keeps its present layout.
        if (data is null)
            return;

        // The position is relative to the anchors, so set it again after them.
        rectTransform.LocalPosition = data.LocalPosition;
        rectTransform.LocalScale = data.LocalScale;
        rectTransform.SizeDelta = data.SizeDelta;
        rectTransform.AnchorMin = data.AnchorMin;
        rectTransform.AnchorMax = data.AnchorMax;
        rectTransform.AnchoredPosition = data.AnchoredPosition;
        rectTransform.Pivot = data.Pivot;
    }
}
