using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Services.Analytics.Events;

/// <summary>An attempt at a level is over.</summary>
public sealed class LevelPlayedEvent : BaseEvent
{
    /// <param name="parameters">All that is known but the goals, which follow it.</param>
    /// <param name="startAssistState">What stood for the goals at the start.</param>
    /// <param name="progressedAssistState">What of it is gone.</param>
    public LevelPlayedEvent(
        OrderedDictionary<string, object?> parameters,
        AssistState startAssistState,
        AssistState progressedAssistState)
    {
        OrderedDictionary<string, object?> all = new(parameters);
        List<int> percentages = [];
        foreach ((GoalType goal, int initial) in startAssistState)
        {
            // A goal that had nothing to reach has made no progress either.
            float share = initial == 0 ? 0 : progressedAssistState.GetValue(goal) / initial;
            percentages.Add((int)(share * 100));
            all[$"goal_{goal}"] = initial;
            all[$"goal_delta_percentage_{goal}"] = percentages[^1];
        }

        if (percentages.Count > 0)
            all["overall_progress"] = percentages.Sum() / percentages.Count;

        Initialize("level", all);
    }
}
