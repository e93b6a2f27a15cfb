/*
 * Holds two settable counts that start at 0, without checks.
 */
namespace Tilewind.Match3.Model.Goals;

public sealed class LevelGoalStateData
{
    public int Scores { get; set; }

    public int Backgrounds { get; set; }
}
