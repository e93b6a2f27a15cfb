/*
 * Switches list rows on and off each frame by comparing their world bounds with those of the mask.
 * Rows come in through RegisterTargetListItem; inactive ones stay in the list and are measured
 * again, so they return when scrolled back.
 */
using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Behaviours;

/// <summary>Deactivates the registered rows of a list while they lie outside its mask.</summary>
public sealed class AutoDisableNotVisibleListItemsInScrollWithMask : QzvComponent
{
    [Authored]
    internal UiRect? _maskRect;

    /// <summary>How much wider a row counts, in world units; half of it on each side.</summary>
    [Authored]
    internal float _xExpand;

    [Authored]
    internal float _yExpand;

    private readonly List<UiRect> _listItems = [];

    public void RegisterTargetListItem(UiRect row)
    {
        RemoveDestroyedRows();
        _listItems.Add(row);
    }

    public void Clear() => _listItems.Clear();

    protected override void OnFrame()
    {
        // Without a mask there is nothing to compare with, so the component turns itself off and
        // the rows keep their last state.
        if (!_maskRect.IsAlive())
        {
            Enabled = false;
            return;
        }

        RemoveDestroyedRows();
        (Vector2 maskMin, Vector2 maskMax) = WorldBoundsOf(_maskRect, Vector2.Zero);
        foreach (UiRect row in _listItems)
        {
            (Vector2 min, Vector2 max) = WorldBoundsOf(row, new Vector2(_xExpand, _yExpand) / 2);
            // Both axes must overlap, and touching edges don't count: with a mask from 0 to 10, a
            // row from 10 to 12 is off, but an expansion of 2 makes it start at 9 and turns it on.
            row.SceneObject.SetActive(Vector2.LessThanAll(min, maskMax) && Vector2.GreaterThanAll(max, maskMin));
        }
    }

    private static (Vector2 Min, Vector2 Max) WorldBoundsOf(UiRect rect, Vector2 margin)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        (Vector3 min, Vector3 max) = (corners[0], corners[0]);
        // Taking the extremes of the corners also gives a proper box for a rotated rectangle.
        foreach (Vector3 corner in corners)
            (min, max) = (Vector3.Min(min, corner), Vector3.Max(max, corner));

        return (min.AsVector2() - margin, max.AsVector2() + margin);
    }

    private void RemoveDestroyedRows() => _listItems.RemoveAll(static row => !row.IsAlive());
}
