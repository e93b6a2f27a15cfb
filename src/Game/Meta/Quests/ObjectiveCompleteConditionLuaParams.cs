using Tilewind.Meta.Scripting.Conditions;

namespace Tilewind.Meta.Quests;

/// <summary>Goes along with the evaluation of a completion condition. Both times are in seconds.</summary>
public sealed record ObjectiveCompleteConditionLuaParams(float Accumulator, int Duration, int ActiveTime) : ILuaExpressionParams;
