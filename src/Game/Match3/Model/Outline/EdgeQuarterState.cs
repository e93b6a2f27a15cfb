namespace Tilewind.Match3.Model.Outline;

/// <summary>How a quarter of a frame piece is drawn.</summary>
/// <param name="angle">The rotation in degrees.</param>
public sealed class EdgeQuarterState(EdgeQuarterType quarterType, float angle)
{
    public EdgeQuarterType QuarterType { get; } = quarterType;

    public float Angle { get; } = angle;
}
