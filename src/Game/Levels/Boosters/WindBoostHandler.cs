/*
 * Collects two cells over two touches and sends them as one wind input. The first OnStart stores
 * the source; releasing on that same cell makes OnUp set IsTap, which lets the next OnStart take
 * its cell as the target.
 */
using Tilewind.Levels.Touches;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Levels.Boosters;

/// <summary>Swaps two tiles wherever they are: a tap chooses the first, the next touch the second.</summary>
public sealed class WindBoostHandler() : BoostHandlerBase(BoosterItem.Wind)
{
    private Coords _source = Coords.OutOfGrid;

    protected override async Task<bool> OnStart(Coords coords, InputState state)
    {
        if (!CheckApplicability(coords, BoosterItem.Wind))
            return false;

        if (!state.IsTap)
        {
            _source = coords;
            state.FirstCoords = coords;
            return false;
        }

        // An unsuitable target leaves source and IsTap as they are, so the player can try another
        // cell.
        if (!GridController.IsSwappableCell(coords))
            return false;

        await GameController.PlayerInputAsync(new PlayerInputItemWind(_source, coords));
        return true;
    }

    protected override Task<bool> OnDown(Coords coords, InputState state) => Task.FromResult(false);

    protected override Task<bool> OnUp(Coords coords, InputState state)
    {
        if (coords == _source)
            state.IsTap = true;

        return Task.FromResult(false);
    }
}
