/*
 * Identifies a run by id and direction, compared by value, so separately created infos can stand
 * for the same run.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>One run of a tuk-tuk.</summary>
public sealed class TukTukInfo(int id, CardinalDirections direction) : IBoostInfo, IEquatable<TukTukInfo>
{
    public int Id { get; } = id;

    public CardinalDirections Direction { get; } = direction;

    /// <summary>
    /// Another kind of boost becomes null in the cast and so is unequal.
    /// </summary>
    public bool BoostEquals(IBoostInfo? other) => Equals(other as TukTukInfo);

    public bool Equals(TukTukInfo? other) => other is not null && Id == other.Id && Direction == other.Direction;

    public override bool Equals(object? obj) => Equals(obj as TukTukInfo);

    public override int GetHashCode() => (Id * 397) ^ (int)Direction;
}
