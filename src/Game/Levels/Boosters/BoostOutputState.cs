using Tilewind.Match3.Model.Boards;

namespace Tilewind.Levels.Boosters;

/// <summary>The cells and the direction that the player has picked for a booster.</summary>
public readonly record struct BoostOutputState(Coords FirstCoords, Coords SecondCoords, CardinalDirections Direction)
{
    public static BoostOutputState Empty => default;

    /// <summary>The state of a booster that needs no cell.</summary>
    public static BoostOutputState NonEmpty => new(default, default, CardinalDirections.None);

    public bool IsNonEmpty { get; } = true;

    public override string ToString() => $"{FirstCoords}; {SecondCoords}; {Direction}; IsNonEmpty={IsNonEmpty}";
}
