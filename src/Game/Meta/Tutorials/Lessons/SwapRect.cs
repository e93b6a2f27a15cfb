/*
 * Holds a block of board cells by two corners and tests whether a cell lies in it: (1, 2, 3, 2)
 * covers three cells of one row, while a left edge beyond the right one contains nothing.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Meta.Tutorials.Lessons;

/// <summary>A rectangle of cells, both corners included.</summary>
public readonly record struct SwapRect(Coords BottomLeft, Coords TopRight)
{
    public SwapRect(int left, int bottom, int right, int top)
        : this(new Coords(left, bottom), new Coords(right, top))
    {
    }

    public bool Contains(Coords cell) =>
        cell.X >= BottomLeft.X && cell.X <= TopRight.X && cell.Y >= BottomLeft.Y && cell.Y <= TopRight.Y;
}
