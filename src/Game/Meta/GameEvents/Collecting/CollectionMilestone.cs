using FBConfig;

namespace Tilewind.Meta.GameEvents.Collecting;

/// <summary>A slice of a collection's score, in which one colour or one power-up is collected.</summary>
public sealed class CollectionMilestone(string eventUid, DailyMilestoneConfig config, int startScore, string previousGoalName)
    : MilestoneBase(eventUid, config, startScore, previousGoalName)
{
    /// <summary>The targets by their names in goal texts.</summary>
    public static readonly IReadOnlyDictionary<string, MilestoneTarget> TargetMapping = Enum.GetValues<MilestoneTarget>()
        .Where(static target => target != MilestoneTarget.None)
        .ToDictionary(static target => target.ToString().ToLowerInvariant());

    public override string ScoreSpriteName => "dailycollect_target_" + GoalName;

    public override int GetRelativeScore(int totalScore) => totalScore - StartScore;

    public override MilestoneTarget GetMilestoneTarget() => TargetMapping.GetValueOrDefault(GoalName);
}
