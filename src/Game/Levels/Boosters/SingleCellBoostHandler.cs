/*
 * Checks the touched cell against the booster's type when a touch starts, then sends the input
 * that the subclass builds for it.
 */
using Tilewind.Levels.Touches;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Levels.Boosters;

/// <summary>Uses a booster on the first suitable cell that is touched.</summary>
public abstract class SingleCellBoostHandler(BoosterItem type) : BoostHandlerBase(type)
{
    protected abstract IPlayerInput MakeInput(Coords coords);

    protected override async Task<bool> OnStart(Coords coords, InputState state)
    {
        // An unsuitable cell sends no input and returns false, so the booster still waits for
        // another cell.
        if (!CheckApplicability(coords, Type))
            return false;

        await GameController.PlayerInputAsync(MakeInput(coords));
        return true;
    }

    protected override Task<bool> OnDown(Coords coords, InputState state) => Task.FromResult(false);

    protected override Task<bool> OnUp(Coords coords, InputState state) => Task.FromResult(false);
}
