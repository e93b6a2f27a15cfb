namespace Tilewind.Match3.Model.Boards;

/// <summary>The axis of a line.</summary>
public enum SimplifiedDirections
{
    Horizontal = 0,
    Vertical = 1,
    DiagonalNEToSW = 2,
    DiagonalNWToSE = 3,
}
