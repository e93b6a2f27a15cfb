/*
 * Tells the screen's centre from a relative point, in one byte.
 */
namespace Tilewind.Match3.Render;

public enum AnimCenterPointType : byte
{
    CenterOfScreen = 0,
    Relative = 1,
}
