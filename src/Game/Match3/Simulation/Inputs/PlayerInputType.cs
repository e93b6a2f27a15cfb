/*
 * Tells kinds of input apart; explicit numbers survive reordering of the members.
 */
namespace Tilewind.Match3.Simulation.Inputs;

public enum PlayerInputType
{
    None = 0,
    Swap = 1,
    Item = 2,
    Tap = 3,
    DTap = 4,
    Empty = 5,
}
