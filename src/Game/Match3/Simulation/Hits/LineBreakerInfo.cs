/*
 * Identifies a line breaker's rockets by id and direction, and carries the origin from which
 * HitWaitParams derives its salt value.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>The two rockets of a line breaker.</summary>
public sealed class LineBreakerInfo(int id, CardinalDirections direction, Coords originCoords)
    : IBoostInfo, IEquatable<LineBreakerInfo>
{
    public int Id { get; } = id;

    /// <summary>East for a row, north for a column.</summary>
    public CardinalDirections Direction { get; } = direction;

    /// <summary>
    /// Not part of equality: infos with the same id and direction are equal even if their origins
    /// differ.
    /// </summary>
    public Coords OriginCoords { get; } = originCoords;

    public bool BoostEquals(IBoostInfo? other) => Equals(other as LineBreakerInfo);

    public bool Equals(LineBreakerInfo? other) => other is not null && Id == other.Id && Direction == other.Direction;

    public override bool Equals(object? obj) => Equals(obj as LineBreakerInfo);

    public override int GetHashCode() => (Id * 397) ^ (int)Direction;
}
