/*
 * Sorts results into wins and losses; a refused input counts as lost, while Success is neither.
 */
namespace Tilewind.Match3.Simulation;

public static class SimulationResultExtensions
{
    public static bool IsWin(this SimulationResult result) => result == SimulationResult.SuccessWin;

    public static bool IsLose(this SimulationResult result) =>
        result is SimulationResult.Fail or SimulationResult.SuccessShuffleLose;
}
