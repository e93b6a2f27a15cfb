/*
 * Two modes for a scale curve, with their numbers written out.
 */
namespace Tilewind.Match3.Render;

public enum ScaleCurveType
{
    Relative = 0,
    Absolute = 1,
}
