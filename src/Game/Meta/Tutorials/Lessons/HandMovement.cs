/*
 * Names four slides of the hand, and a tap without one.
 */
namespace Tilewind.Meta.Tutorials.Lessons;

public enum HandMovement
{
    LeftToRight = 0,
    RightToLeft = 1,
    TopToDown = 2,
    DownToTop = 3,
    Tap = 4,
}
