using System.Numerics;

namespace Tilewind.Meta.Store.Views;

/// <summary>Lays its active children out in rows from the top. Each row is stretched to the full width.</summary>
public sealed class StoreGrid : Component
{
    [Authored]
    internal float _topPadding;

    [Authored]
    internal float _bottomPadding;

    [Authored]
    internal float _verticalSpacing;

    /// <summary>The gap between two cells, in the unit of <see cref="StoreGridCell.RelativeWidth"/>.</summary>
    [Authored]
    internal int _horizontalRelativeSpacing;

    private readonly List<StoreGridCell> _rowCells = [];

    private int UsedWidth => _rowCells.Sum(static cell => cell.RelativeWidth);

    /// <summary>Places the cells, makes the grid as high as they need, and moves it back to its origin.</summary>
    public void Refresh()
    {
        float y = _topPadding;
        foreach (Transform child in Transform.Children.Where(static child => child.SceneObject.ActiveSelf))
        {
            StoreGridCell cell = child.SceneObject.GetOrAdd<StoreGridCell>();
            if (_rowCells.Count > 0 && UsedWidth + cell.RelativeWidth > StoreGridCell.FullWidth)
                y += LayOutRow(y) + _verticalSpacing;

            _rowCells.Add(cell);
        }

        if (_rowCells.Count > 0)
            y += LayOutRow(y);

        var rect = (UiRect)Transform;
        rect.SizeDelta = rect.SizeDelta with { Y = y + _bottomPadding };
        rect.AnchoredPosition = Vector2.Zero;
    }

    /// <summary>Places the collected cells below <paramref name="y"/> and returns the height of their row.</summary>
    private float LayOutRow(float y)
    {
        float height = _rowCells.Max(static cell => cell.RectTransform.Size.Y - (2 * cell.Overhang));
        float rowWidth = (_horizontalRelativeSpacing * (_rowCells.Count - 1)) + UsedWidth;
        float x = 0;
        foreach (StoreGridCell cell in _rowCells)
        {
            UiRect rect = cell.RectTransform;
            Vector2 size = rect.Size;
            float share = cell.RelativeWidth / rowWidth;
            rect.AnchorMin = new Vector2(cell.IgnoreSize ? 0.5f : x, 1);
            rect.AnchorMax = new Vector2(cell.IgnoreSize ? 0.5f : x + share, 1);
            rect.SizeDelta = cell.IgnoreSize ? size : size with { X = 0 };
            rect.AnchoredPosition = new Vector2(0, -y - (height / 2));
            x += share + (_horizontalRelativeSpacing / rowWidth);
        }

        _rowCells.Clear();
        return height;
    }
}
