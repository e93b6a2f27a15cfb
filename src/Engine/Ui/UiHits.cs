/*
 * Walks the active scene tree depth first, a parent before its children, and gathers the running
 * graphics that catch the pointer and contain the point.
 */
using System.Numerics;
using Engine.Loop;
using Engine.Scene;

namespace Engine.Ui;

/// <summary>Finds what lies under a point of the screen.</summary>
internal static class UiHits
{
    /// <summary>Everything that catches touches there, topmost first.</summary>
    public static List<UiGraphic> At(Vector2 screenPoint)
    {
        var hits = new List<UiGraphic>();
        foreach (Transform root in GameLoop.Current.Roots)
            Collect(root, screenPoint, hits);

        // The walk meets parents and earlier siblings first, so reversing puts children and later
        // siblings in front.
        hits.Reverse();
        return hits;
    }

    private static void Collect(Transform place, Vector2 screenPoint, List<UiGraphic> hits)
    {
        // Returning here also skips the whole subtree.
        if (!place.SceneObject.ActiveInHierarchy)
            return;

        foreach (Component component in place.SceneObject.Components)
        {
            if (component is UiGraphic { CatchesPointer: true, Running: true } graphic && IsHit(graphic, screenPoint))
                hits.Add(graphic);
        }

        foreach (Transform child in place.Children)
            Collect(child, screenPoint, hits);
    }

    private static bool IsHit(UiGraphic graphic, Vector2 screenPoint)
    {
        Vector3 local = graphic.Transform.ToLocal(new Vector3(screenPoint, 0));
        // The rectangle is tested first because the graphic's own IsHit expects only points inside
        // it.
        return graphic.Rect.Rect.Contains(new Vector2(local.X, local.Y)) && graphic.IsHit(screenPoint);
    }
}
