/*
 * Defines a milestone whose progress is measured on the event's whole ticket total, not from the
 * milestone's start score.
 */
using FBConfig;
using Tilewind.Meta.GameEvents.Collecting;

namespace Tilewind.Meta.GameEvents.Sweepstakes;

/// <summary>A prize, and the total number of tickets that reaches it.</summary>
public sealed class SweepstakesMilestone(string eventUid, DailyMilestoneConfig config, int startScore, string previousGoalName)
    : MilestoneBase(eventUid, config, startScore, previousGoalName)
{
    public override string ScoreSpriteName => GameEventResKeys.ScoreIcon;

    /// <summary>
    /// Capped at the goal: with a goal of 100, a total of 80 gives 80 and 120 gives 100.
    /// </summary>
    public override int GetRelativeScore(int totalScore) => Math.Min(totalScore, Goal);

    public override MilestoneTarget GetMilestoneTarget() => MilestoneTarget.None;
}
