using Tilewind.Match3.Evaluation;

namespace Tilewind.Benchmarks.Match3;

/// <summary>How often a beginner without boosters wins the hardest level of the main map at the first attempt.</summary>
public sealed class BeginnerWins : LevelWins
{
    public override string Name => "beginner-wins-percent";

    protected override PickLogic[] PickLogics => [AutomaticGame.BeginnerLogic];
}
