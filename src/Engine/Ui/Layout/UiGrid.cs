/*
 * Computes a grid from the number of items, one cell size and an optional limit. Measure asks for
 * a width first; its height then follows from the columns that fit into the final width, so the
 * widths must be settled before. Arrange derives the columns from the same width and therefore
 * agrees with the measured height.
 */
using System.Numerics;
using Engine.Scene;

namespace Engine.Ui.Layout;

/// <summary>Places children in rows of equal cells, and aligns a last row that is not full like the others.</summary>
public sealed class UiGrid : UiLayoutGroup
{
    [Authored]
    private Vector2 _cellSize = new(100, 100);

    [Authored]
    private Vector2 _spacing;

    [Authored]
    private GridLimit _limit;

    [Authored]
    private int _limitCount = 2;

    public Vector2 CellSize
    {
        get => _cellSize;
        set => Set(ref _cellSize, value);
    }

    public Vector2 Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    public GridLimit Limit
    {
        get => _limit;
        set => Set(ref _limit, value);
    }

    /// <summary>How many columns or rows a limited grid has.</summary>
    public int LimitCount
    {
        get => _limitCount;
        // At least 1, because the count is used as a divisor.
        set => Set(ref _limitCount, Math.Max(value, 1));
    }

    protected override Needs Measure(Axis axis)
    {
        float padding = Padding.Sum(axis);
        if (axis == Axis.Vertical)
        {
            float height = padding + Span(axis, RowsFor(ColumnsFor(Rect.Size.X)));
            return new Needs(height, height, 0);
        }

        // Without a limit the grid aims at a square: 10 items prefer 4 columns. Its minimum is a
        // single column, since the other items can wrap into further rows.
        int columns = _limit switch
        {
            GridLimit.Columns => Math.Min(_limitCount, Items.Count),
            GridLimit.Rows => Divide(Items.Count, _limitCount),
            _ => (int)MathF.Ceiling(MathF.Sqrt(Items.Count)),
        };
        int fewest = _limit == GridLimit.None ? Math.Min(1, Items.Count) : columns;
        return new Needs(padding + Span(axis, fewest), padding + Span(axis, columns), 0);
    }

    protected override void Arrange(Axis axis)
    {
        int columns = ColumnsFor(Rect.Size.X);
        float step = _cellSize.Along(axis) + _spacing.Along(axis);
        for (int i = 0; i < Items.Count; i++)
        {
            (int row, int column) = Math.DivRem(i, columns);
            (int cell, int inLine) = axis == Axis.Horizontal
                ? (column, Math.Min(columns, Items.Count - (row * columns)))
                : (row, RowsFor(columns));
            // Across, each row is aligned by its own cells. With 7 items in 3 columns the last row
            // has 1; for cells 100 wide without spacing in 300 of room, 200 is free and centring
            // starts it at 100.
            float free = Rect.Size.Along(axis) - Padding.Sum(axis) - Span(axis, inLine);
            Place(Items[i], axis, Padding.Start(axis) + (free * Alignment.Share(axis)) + (cell * step), _cellSize.Along(axis));
        }
    }

    /// <summary>
    /// Rounds up: 7 items by 3 give 3 lines, and no items give 0.
    /// </summary>
    private static int Divide(int count, int by) => (count + by - 1) / by;

    /// <summary>
    /// There is one gap fewer than cells: 3 cells of 100 with a spacing of 10 span 320. No cells
    /// span 0 rather than a negative gap.
    /// </summary>
    private float Span(Axis axis, int cells) =>
        cells == 0 ? 0 : (cells * (_cellSize.Along(axis) + _spacing.Along(axis))) - _spacing.Along(axis);

    private int RowsFor(int columns) => Divide(Items.Count, columns);

    private int ColumnsFor(float width)
    {
        if (_limit == GridLimit.Columns)
            return _limitCount;

        // Stays at 1 without items, because RowsFor divides by it.
        if (_limit == GridLimit.Rows)
            return Math.Max(1, Divide(Items.Count, _limitCount));

        // The slack keeps a row that fits exactly from losing its last cell to rounding.
        float step = _cellSize.X + _spacing.X;
        // One extra spacing lets every cell count as a full step: 320 of room becomes 330, which
        // holds 3 steps of 110.
        float room = width - Padding.Sum(Axis.Horizontal) + _spacing.X + 0.001f;
        return step > 0 ? Math.Max(1, (int)(room / step)) : int.MaxValue;
    }
}
