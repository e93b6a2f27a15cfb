using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model;

/// <summary>How much of a goal a tile, a cell or the board still stands for.</summary>
public readonly record struct AssistPair(GoalType Goal, int Count);
