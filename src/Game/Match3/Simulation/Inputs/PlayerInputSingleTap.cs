/*
 * Carries the tapped cell; a tap counts as a complete move once played out.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Simulation.Inputs;

public sealed class PlayerInputSingleTap(Coords targetCoords) : IPlayerInput
{
    public Coords TargetCoords { get; } = targetCoords;

    public PlayerInputType Type => PlayerInputType.Tap;

    public bool ShouldEndSimulation => true;
}
