/*
 * Names four directions for a lesson's arrow, numbered clockwise from up.
 */
namespace Tilewind.Meta.Tutorials.Lessons;

public enum ArrowDirection
{
    Up = 0,
    Right = 1,
    Down = 2,
    Left = 3,
}
