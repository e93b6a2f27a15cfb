using Tilewind.App.Logging;

namespace Tilewind.Match3.Model.Goals;

/// <summary>Computes the player's progress towards the goals of the level.</summary>
public sealed class WinValueDeterminer
{
    /// <summary>The mean share achieved of every goal; both states lose their goals without a count.</summary>
    public float GetWinValue(AssistState progressAchieved, AssistState startState)
    {
        progressAchieved.RemoveNonPositiveValues();
        startState.RemoveNonPositiveValues();

        float sum = 0;
        int goals = 0;
        foreach ((GoalType goal, int count) in startState)
        {
            sum += progressAchieved.GetValue(goal) / count;
            goals++;
        }

        if (goals > 0)
            return sum / goals;

        QzvDebug.LogError(LogCat.Match3, "Weight sum is 0, which is not supposed to happen");
        return 1;
    }
}
