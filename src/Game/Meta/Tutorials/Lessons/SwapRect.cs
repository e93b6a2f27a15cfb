using Tilewind.Match3.Model.Boards;

namespace Tilewind.Meta.Tutorials.Lessons;

/// <summary>A rectangle of cells, both corners included.</summary>
public readonly record struct SwapRect(Coords BottomLeft, Coords TopRight)
{
    public SwapRect(int left, int bottom, int right, int top)
        : this(new Coords(left, bottom), new Coords(right, top))
    {
    }
}
