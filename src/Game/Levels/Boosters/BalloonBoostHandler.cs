/*
 * Ties the balloon booster to its player input: MakeInput wraps the chosen cell's coordinates in a
 * new input.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Levels.Boosters;

/// <summary>Carries one tile away.</summary>
public sealed class BalloonBoostHandler() : SingleCellBoostHandler(BoosterItem.Balloon)
{
    protected override IPlayerInput MakeInput(Coords coords) => new PlayerInputItemBallon(coords);
}
