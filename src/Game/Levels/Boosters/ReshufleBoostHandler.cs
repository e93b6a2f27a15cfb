/*
 * Sends a reshuffle as soon as a touch starts and reports the booster as used after awaiting the
 * input; the touched cell is never read.
 */
using Tilewind.Levels.Touches;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Levels.Boosters;

/// <summary>Shuffles the board, whatever cell is touched.</summary>
public sealed class ReshufleBoostHandler() : BoostHandlerBase(BoosterItem.Reshuffle)
{
    protected override async Task<bool> OnStart(Coords coords, InputState state)
    {
        await GameController.PlayerInputAsync(new PlayerInputItemReshuffle());
        return true;
    }

    /// <summary>
    /// OnStart has already sent the input, so the later phases report nothing.
    /// </summary>
    protected override Task<bool> OnDown(Coords coords, InputState state) => Task.FromResult(false);

    protected override Task<bool> OnUp(Coords coords, InputState state) => Task.FromResult(false);
}
