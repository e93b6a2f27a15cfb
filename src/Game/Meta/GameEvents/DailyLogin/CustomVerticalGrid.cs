/*
 * Derives the column count from its own width and the row count from its children, then sizes
 * itself and anchors each cell, so RefreshLayout must run again after children or sizes change.
 */
using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Meta.GameEvents.DailyLogin;

/// <summary>Places its children in centred rows of equal cells when asked to, and makes itself as high as they need.</summary>
public sealed class CustomVerticalGrid : QzvComponent
{
    [Authored]
    public Edges Padding { get; internal set; }

    [Authored]
    public Vector2 CellSize { get; internal set; }

    [Authored]
    public Vector2 Spacing { get; internal set; }

    public int CurrentColumnCount { get; private set; } = 1;

    public void RefreshLayout()
    {
        var rect = (UiRect)Transform;
        Vector2 step = CellSize + Spacing;
        float sideMargins = Padding.Left + Padding.Right;
        float width = Math.Max(rect.Size.X, CellSize.X + sideMargins);
        // The last column needs no gap after it, so one gap is added first: width 844, margins 44,
        // cells 376 and gaps 24 give 824 / 400, so 2 columns.
        int columns = CurrentColumnCount = Math.Max(1, (int)((Spacing.X + width - sideMargins) / step.X));
        int rows = (rect.Children.Count + columns - 1) / columns;
        rect.SetSize(new Vector2(width, Math.Max(0, (rows * step.Y) - Spacing.Y) + Padding.Top + Padding.Bottom));

        // The centre of the first column: (844 - 400) / 2 = 222, and the second at 622 mirrors it.
        float left = (Padding.Left - Padding.Right + width + (step.X * (1 - columns))) / 2;
        float top = -Padding.Top - (CellSize.Y / 2);
        foreach ((int index, UiRect cell) in rect.Children.OfType<UiRect>().Index())
        {
            cell.AnchorMin = cell.AnchorMax = Vector2.UnitY;
            (cell.Pivot, cell.SizeDelta) = (new Vector2(0.5f), CellSize);
            cell.AnchoredPosition = new Vector2(left + (index % columns * step.X), top - (index / columns * step.Y));
        }
    }
}
