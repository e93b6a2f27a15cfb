/*
 * Sets where a flight's middle point lies; CenterOfScreen needs a grid controller.
 */
namespace Tilewind.Match3.Render.Goals;

public enum AnimCenterPointType : byte
{
    CenterOfScreen = 0,
    Relative = 1,
}
