namespace Tilewind.Match3.Evaluation;

/// <summary>How an automatic player chooses its moves.</summary>
public enum PickLogic
{
    Random = 0,
    Human = 1,
    Heuristic = 2,
    HeuristicMax = 3,
    Optimal = 4,
    UsefulMovesWin = 5,
    UsefulMovesLose = 6,
}
