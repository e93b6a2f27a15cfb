using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Hits;

/// <summary>One use of the vertical or horizontal booster.</summary>
public sealed class DirectionalBoosterInfo(int id, CardinalDirections direction) : IBoostInfo, IEquatable<DirectionalBoosterInfo>
{
    public int Id { get; } = id;

    /// <summary>North for a column, east for a row.</summary>
    public CardinalDirections Direction { get; } = direction;

    public bool BoostEquals(IBoostInfo? other) => Equals(other as DirectionalBoosterInfo);

    public bool Equals(DirectionalBoosterInfo? other) => other is not null && Id == other.Id && Direction == other.Direction;

    public override bool Equals(object? obj) => Equals(obj as DirectionalBoosterInfo);

    public override int GetHashCode() => (Id * 397) ^ (int)Direction;
}
