using Tilewind.Meta.Scripting.Conditions;

namespace Tilewind.Meta.Quests;

/// <summary>The times passed along with the evaluation of a completion condition, both in seconds.</summary>
public sealed record ObjectiveCompleteConditionLuaParams(float Accumulator, int Duration, int ActiveTime) : ILuaExpressionParams;
