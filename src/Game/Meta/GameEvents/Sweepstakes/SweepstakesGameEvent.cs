using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Backend.BrainCloud;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.GameEvents.Collecting;

namespace Tilewind.Meta.GameEvents.Sweepstakes;

/// <summary>An event in which won levels earn tickets, and totals of tickets reach prizes.</summary>
/// <remarks>The game only reports the score. The server pays the prizes as gifts when the event has ended.</remarks>
public sealed class SweepstakesGameEvent(
    GameEventConfig config, IContext context, IGlobalGameEventDataProvider provider, IGlobalGameEventChangesNotifier notifier)
    : CollectionGameEvent(config, context, provider, notifier)
{
    private readonly BrainCloudManager _brainCloudManager = context.Resolve<BrainCloudManager>();

    public override GameEventGameplayType GameplayType => GameEventGameplayType.Sweepstakes;

    public override bool IsUsedInUnifiedWidget => false;

    public override bool HasNoResources => false;

    public override bool ShouldShowIntroduction => State is { WaitingForShowcase: true };

    protected override bool PaysItsMilestones => false;

    /// <summary>
    /// Adds tickets and reports the new total. A report that is lost is not repeated; the next one makes up for it.
    /// </summary>
    public override void AddScore(int delta, bool append)
    {
        base.AddScore(delta, append);
        _brainCloudManager.SubmitSweepstakesEventScore(Uid, CurrentScore, success: null, failure: null);
    }

    /// <summary>Returns the tickets that the start modal announces for a level.</summary>
    public int GetTargetScoreForLevel(ProgressionLevelConfig level) =>
        (level.Difficulty + 1) * (IsMultiplierScoreStreakActive() ? GetScoreMultiplier(includeCurrentAttempt: false) : 1);

    public override bool IsExpired(DateTime utcNow) =>
        Status == GameEventStatus.Accomplished ? IsWindowOver(utcNow) : base.IsExpired(utcNow);

    public override string GetScoreIconSpriteNameForCurrentMilestone() => GameEventResKeys.ScoreIcon;

    protected override (IGameEventMilestone Milestone, int EndScore) CreateMilestone(
        DailyMilestoneConfig config, int startScore, string previousGoalName)
    {
        var milestone = new SweepstakesMilestone(Uid, config, startScore, previousGoalName);
        return (milestone, milestone.Goal);
    }
}
