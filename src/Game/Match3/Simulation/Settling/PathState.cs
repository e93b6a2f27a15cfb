/*
 * Says whether any fall direction is open; the default is Blocked.
 */
namespace Tilewind.Match3.Simulation.Settling;

public enum PathState
{
    Blocked = 0,
    Normal = 1,
}
