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

    /// <summary>The total that the server has confirmed last; null before its first answer.</summary>
    private int? _confirmedScore;

    private bool _isReporting;

    public override GameEventGameplayType GameplayType => GameEventGameplayType.Sweepstakes;

    public override bool IsUsedInUnifiedWidget => false;

    public override bool HasNoResources => false;

    public override bool ShouldShowIntroduction => State is { WaitingForShowcase: true };

    protected override bool PaysItsMilestones => false;

    /// <summary>Adds tickets and reports the new total.</summary>
    public override void AddScore(int delta, bool append)
    {
        base.AddScore(delta, append);
        Report();
    }

    /// <remarks>
    /// It also repeats a report that was lost, as when the last level was won offline. After the end it would be too late.
    /// </remarks>
    public override void TryProcessState()
    {
        base.TryProcessState();
        bool isRunning = Status is GameEventStatus.Active or GameEventStatus.Accomplished && ActiveTimeNow;
        if (isRunning && CurrentScore > 0 && CurrentScore != _confirmedScore && !_isReporting && _brainCloudManager.IsAuthenticated)
            Report();
    }

    /// <summary>Returns the tickets that the start modal announces for a level.</summary>
    public int GetTargetScoreForLevel(ProgressionLevelConfig level) =>
        (level.Difficulty + 1) * (IsMultiplierScoreStreakActive() ? GetScoreMultiplier(includeCurrentAttempt: false) : 1);

    public override bool IsExpired(DateTime utcNow) =>
        Status == GameEventStatus.Accomplished ? IsWindowOver(utcNow) : base.IsExpired(utcNow);

    public override string GetScoreIconSpriteNameForCurrentMilestone() => GameEventResKeys.ScoreIcon;

    public override string GetStartNotificationTitle() => NameText;

    public override string GetStartNotificationMessage() => DescriptionText;

    protected override (IGameEventMilestone Milestone, int EndScore) CreateMilestone(
        DailyMilestoneConfig config, int startScore, string previousGoalName)
    {
        var milestone = new SweepstakesMilestone(Uid, config, startScore, previousGoalName);
        return (milestone, milestone.Goal);
    }

    private void Report()
    {
        _isReporting = true;
        ReportWhenSaved().Forget();
    }

    private async Task ReportWhenSaved()
    {
        int score = CurrentScore;
        if (await PlayerManager.SaveFrameAsync())
            _brainCloudManager.SubmitSweepstakesEventScore(Uid, score, _ => End(score), () => End(_confirmedScore));
        else
            End(_confirmedScore);

        void End(int? confirmed) => (_confirmedScore, _isReporting) = (confirmed, false);
    }
}
