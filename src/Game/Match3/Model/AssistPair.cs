using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model;

/// <summary>How many units of a goal a tile, a cell or the board still holds.</summary>
public readonly record struct AssistPair(GoalType Goal, int Count);
