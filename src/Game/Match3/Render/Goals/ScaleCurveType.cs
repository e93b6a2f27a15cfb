/*
 * Says whether ScaleCurve's value is the scale or is added to 1.
 */
namespace Tilewind.Match3.Render.Goals;

public enum ScaleCurveType
{
    Relative = 0,
    Absolute = 1,
}
