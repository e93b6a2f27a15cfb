using Tilewind.Meta.Scripting.Conditions;

namespace Tilewind.Meta.Quests;

/// <summary>The state of an objective for which its completion condition is evaluated.</summary>
/// <param name="Accumulator">The progress that the objective has counted.</param>
/// <param name="Duration">The time limit in seconds.</param>
/// <param name="ActiveTime">The seconds since the objective started.</param>
public sealed record ObjectiveCompleteConditionLuaParams(float Accumulator, int Duration, int ActiveTime) : ILuaExpressionParams;
