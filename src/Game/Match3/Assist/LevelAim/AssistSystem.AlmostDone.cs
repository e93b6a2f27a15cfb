/*
 * Plays a voice-over when the last remaining goal type reaches 80 percent. EndTurnHandler computes
 * the progress from what is left and compares it with the value stored at an earlier turn;
 * PlayVoiceOver then waits and plays without holding up the turn.
 */
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Render;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Match3.Assist.LevelAim;

public sealed partial class AssistSystem
{
    private const float AlmostDoneNotificationThreshold = 0.8f;
    private const double SecondsToVoiceOver = 2;

    private float _prevLastGoalProgressAchieved;

    /// <summary>Cheers the player on when the last goal comes near its end.</summary>
    private void EndTurnHandler(EndTurnEvent message)
    {
        GoalState goalsLeft = message.Arg0;
        if (_levelHolder?.level is not { } level || goalsLeft.NonZeroTypesCount() != 1)
            return;

        GoalType lastGoal = goalsLeft.GetHighestValueGoal(level.Goals);
        float total = level.Goals.GetGoalValue(lastGoal);
        float progress = (total - goalsLeft.GetGoalValue(lastGoal)) / total;

        // With a total of 20, 4 left gives 0.8 and triggers the line if the stored value was
        // lower. At 3 left, 0.8 is already stored, so it isn't repeated.
        if (progress >= AlmostDoneNotificationThreshold
            && progress < 1
            && _prevLastGoalProgressAchieved < AlmostDoneNotificationThreshold)
            PlayVoiceOver().Forget();

        _prevLastGoalProgressAchieved = progress;
    }

    private async Task PlayVoiceOver()
    {
        await Frames.Delay(SecondsToVoiceOver);
        _voPlayer?.Play(M3SpecialVoiceovers.ThingsLookingUp, skipText: false, out _);
    }
}
