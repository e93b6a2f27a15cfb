namespace Tilewind.Match3.Model.Outline;

/// <summary>The shape of a quarter of a frame piece.</summary>
public enum EdgeQuarterType
{
    /// <summary>An outer corner of the board.</summary>
    Corner = 0,

    /// <summary>An inner corner.</summary>
    Recess = 1,

    /// <summary>A straight side.</summary>
    Face = 2,
}
