/*
 * Carries a match count that its holder can read and overwrite.
 */
namespace Tilewind.Match3.Simulation;

public sealed class SimulationDebugInfo
{
    public int MatchesHappened { get; set; }
}
