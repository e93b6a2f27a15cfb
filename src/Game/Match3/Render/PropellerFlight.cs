using System.Numerics;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render;

/// <summary>A propeller on its way to a target.</summary>
/// <param name="Source">The cell that it leaves.</param>
/// <param name="Target">The cell that it hits.</param>
/// <param name="Duration">In seconds.</param>
/// <param name="Determiner">Keeps the way over the board.</param>
public sealed record PropellerFlight(Coords Source, Coords Target, float Duration, TrajectoryMultiplierDeterminer Determiner)
{
    /// <summary>The end of the way in cells, which is the centre of some large tiles.</summary>
    public Vector2 TargetPoint { get; init; } = Target.ToEngineVector2();

    /// <summary>The place among the propellers of two swapped ones; -1 for a lone one.</summary>
    public int ComboIndex { get; init; } = -1;
}
