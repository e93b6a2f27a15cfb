/*
 * Carries the two cells of a swap, which ends the move once it has played out.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Inputs;

public sealed class PlayerInputSwap(CoordsPair coordsPair) : IPlayerInput
{
    public CoordsPair CoordsPair { get; } = coordsPair;

    public PlayerInputType Type => PlayerInputType.Swap;

    public bool ShouldEndSimulation => true;

    /// <summary>Swaps a cell with its neighbour on the way to another cell of its line.</summary>
    public static PlayerInputSwap CreateBasedOnDirection(Coords firstCoords, Coords directionCoords)
    {
        CardinalDirections direction =
            CardinalDirectionsHelper.GetCardinalDirectionInSameLineFromCoords(firstCoords, directionCoords);
        // Only the direction of the second place counts, not its distance: from (2, 3) towards (5,
        // 3) the swap is with (3, 3).
        return new PlayerInputSwap(new CoordsPair(firstCoords, firstCoords.GoSingleCardinalDirection(direction)));
    }

    public override string ToString() => $"Swap: {CoordsPair.FirstCoords} {CoordsPair.SecondCoords}";
}
