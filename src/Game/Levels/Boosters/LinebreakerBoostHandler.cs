/*
 * Turns a swipe into a line breaker: the start of the touch only records a cell, and a later cell
 * gives the direction and sends the input.
 */
using Tilewind.Levels.Touches;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Levels.Boosters;

/// <summary>Places a line breaker on the touched cell, oriented along the direction of the swipe.</summary>
public sealed class LinebreakerBoostHandler() : BoostHandlerBase(BoosterItem.CreateLineBreaker)
{
    protected override Task<bool> OnStart(Coords coords, InputState state)
    {
        // OnDown measures the direction from this cell. Returning false means that the booster is
        // not used yet.
        state.FirstCoords = coords;
        return Task.FromResult(false);
    }

    protected override async Task<bool> OnDown(Coords coords, InputState state)
    {
        // Opposite directions give the same line, so N and S both become Vertical. Any other
        // result becomes null, and nothing is placed.
        SimplifiedDirections? line = CardinalDirectionsHelper.GetCardinalDirectionFromCoords(state.FirstCoords, coords) switch
        {
            CardinalDirections.N or CardinalDirections.S => SimplifiedDirections.Vertical,
            CardinalDirections.E or CardinalDirections.W => SimplifiedDirections.Horizontal,
            _ => null,
        };

        // A touch that began beside the board marks no cell.
        if (line is not { } direction || state.FirstCoords == Coords.OutOfGrid)
            return false;

        // The breaker goes on the cell where the swipe began, not on the one it reached.
        await GameController.PlayerInputAsync(new PlayerInputItemCreateLineBreaker(state.FirstCoords, direction));
        return true;
    }

    protected override Task<bool> OnUp(Coords coords, InputState state) => Task.FromResult(false);
}
