using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents.Collecting;

/// <summary>An event in which won levels add the collected tiles or power-ups to one score, milestone after milestone.</summary>
/// <remarks>
/// It is <c>Active</c> until the score reaches the sum of all goals, <c>Accomplished</c> until every reward is paid, and then
/// waits for its window to end. Each payment is saved with its mark in <see cref="PBGameEventState.MilestoneRewardStates"/>, so
/// a reward is paid once whether or not its animation is ever seen.
/// </remarks>
public class CollectionGameEvent : GameEventBase, IGameEventWithMilestones
{
    private const string NotificationTitleLoc = "GE_DAILYCOLLECT_START_NOTIFICATION_TITLE";
    private const string NotificationMessageLoc = "GE_DAILYCOLLECT_START_NOTIFICATION_MESSAGE";

    private readonly List<IGameEventMilestone> _milestones = [];
    private readonly IWalletManager _walletManager;

    public CollectionGameEvent(
        GameEventConfig config, IContext context, IGlobalGameEventDataProvider provider, IGlobalGameEventChangesNotifier notifier)
        : base(config, context, provider, notifier)
    {
        _walletManager = context.Resolve<IWalletManager>();
        CreateMilestones(config);
    }

    public override GameEventGameplayType GameplayType => GameEventGameplayType.Collection;

    public override bool IsUsedInUnifiedWidget => true;

    public override float ProgressRatio => 0;

    public override float ProgressRatioLastDelta => 0;

    public override bool HasNoResources => true;

    /// <summary>With all goals reached there is nothing left to collect for.</summary>
    public override bool AcceptsScore => Status == GameEventStatus.Active;

    public override bool WaitingToShowResult => false;

    public override bool IsReadyToCollect => false;

    public int TotalMilestones => _milestones.Count;

    /// <summary>The score at which the last milestone is reached.</summary>
    public int TotalMilestoneScores { get; private set; }

    public float ScoreProgress => (float)CurrentScore / TotalMilestoneScores;

    /// <summary>False for an event whose prizes come from the server.</summary>
    protected virtual bool PaysItsMilestones => true;

    /// <summary>Returns the target that the destruction of a special tile counts for.</summary>
    public static MilestoneTarget FromTileSpeciality(TileSpeciality speciality) => speciality switch
    {
        TileSpeciality.Bomb => MilestoneTarget.Bomb,
        TileSpeciality.ColorBomb => MilestoneTarget.ColorBomb,
        TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker => MilestoneTarget.LineBreaker,
        TileSpeciality.Propeller => MilestoneTarget.Propeller,
        _ => MilestoneTarget.None,
    };

    public int GetMilestoneIndexForScore(int score) =>
        Math.Max(0, _milestones.FindLastIndex(milestone => milestone.StartScore <= score));

    public int GetCurrentMilestoneIndex() => GetMilestoneIndexForScore(CurrentScore);

    public int GetPreviousMilestoneIndex() => GetMilestoneIndexForScore(PreviousTotalScore);

    public int GetLastMilestoneIndex() => Math.Max(0, _milestones.Count - 1);

    public IGameEventMilestone? GetMilestoneByIndex(int index) =>
        _milestones.Count == 0 ? null : _milestones[Math.Clamp(index, 0, _milestones.Count - 1)];

    public IGameEventMilestone? GetCurrentMilestone() => GetMilestoneByIndex(GetCurrentMilestoneIndex());

    public IGameEventMilestone? GetLastMilestone() => _milestones.LastOrDefault();

    public MilestoneTarget GetCurrentMilestoneTarget() => GetCurrentMilestone()?.GetMilestoneTarget() ?? MilestoneTarget.None;

    /// <summary>Returns how many milestones the current score has reached.</summary>
    public int CountReachedMilestones() =>
        GetCurrentMilestoneIndex() + (GetCurrentMilestone()?.IsReachedAt(CurrentScore) == true ? 1 : 0);

    public override string GetScoreIconSpriteNameForCurrentMilestone() =>
        GetCurrentMilestone() is { } milestone ? "target_" + milestone.GoalName : "";

    /// <summary>Returns the most items that a level can bring without reaching the current milestone.</summary>
    public override int GetGoalToNextMilestone() =>
        GetCurrentMilestone() is { } milestone ? Math.Max(0, milestone.Goal - milestone.GetRelativeScore(CurrentScore) - 1) : 0;

    public GameEventCurrencyFlowData? GetCurrencyFlowAnalyticsData(int milestoneIndex) =>
        GetMilestoneByIndex(milestoneIndex) is { } milestone
            ? new GameEventCurrencyFlowData(
                "game_events",
                milestone.GetMilestoneTarget().ToFamilyName(),
                milestoneIndex == GetLastMilestoneIndex() ? "milestone_final" : $"milestone_{milestoneIndex}")
            : null;

    /// <param name="delta">What goes beyond the last goal is dropped.</param>
    /// <param name="append">Counts the gain as a part of the one before, so that both are animated together.</param>
    public override void AddScore(int delta, bool append)
    {
        if (Status != GameEventStatus.Active)
            QzvDebug.LogError(LogCat.General, "Trying to add score to not active event " + Uid);

        if (State is not { } state)
            return;

        int oldScore = state.CurrentScore;
        if (delta >= 1)
            SetScore((int)Math.Min((long)oldScore + delta, TotalMilestoneScores));

        int added = state.CurrentScore - oldScore;
        state.LastAddedScoreDelta = added + (append ? state.LastAddedScoreDelta : 0);
        if (state.CurrentScore >= TotalMilestoneScores)
        {
            SetScore(TotalMilestoneScores);
            state.Status = (int)GameEventStatus.Accomplished;
        }

        if (delta >= 1)
            LastAddedScoreToShow = added + (append ? LastAddedScoreToShow : 0);
    }

    public override void DebugSetScore(int score)
    {
        if (State is not { } state)
            return;

        state.LastAddedScoreDelta = 0;
        SetScore(score);
        state.Status = (int)(score < TotalMilestoneScores ? GameEventStatus.Active : GameEventStatus.Accomplished);
    }

    /// <summary>Books a reached milestone's reward unless it is paid already, and claims the event after the last.</summary>
    /// <remarks>The amounts wait under <see cref="TransactionTag.CollectionGameEventReward"/> for the caller to show.</remarks>
    public void PayMilestone(int index)
    {
        if (!PaysItsMilestones || State is not { } state)
            return;

        bool hasChanged = TryBook(state, index);
        if (Status == GameEventStatus.Accomplished && Enumerable.Range(0, TotalMilestones).All(each => IsPaid(state, each)))
        {
            ClaimReward();
            hasChanged = true;
        }

        if (hasChanged)
            PlayerManager.MarkDirty(force: true);
    }

    /// <summary>Pays every milestone that is reached and not yet paid.</summary>
    public void PayDueMilestones()
    {
        for (int index = 0; index < CountReachedMilestones(); index++)
            PayMilestone(index);
    }

    /// <summary>Marks an accomplished event as finished. Its milestones pay the rewards, so the result is always null.</summary>
    public override Dictionary<string, int>? ClaimReward()
    {
        if (Status != GameEventStatus.Accomplished)
        {
            QzvDebug.LogError(LogCat.General, $"Can not claim game event {Uid} reward in status {Status}");
            return null;
        }

        State!.Status = (int)GameEventStatus.AccomplishedAndAllMiletonesCollected;
        ChangeNotifier.OnAccomplishClaim(this);
        return null;
    }

    public override int GenerateScore(Stage stage) => GameEventScoreRandomGen.GenerateForCompletionEvent(
        Uid,
        Config.TryGetDefaultFromDictionary<GameEventMetaConfig>(),
        stage,
        EventConfig.MinMaxScoreForLevel,
        EventConfig.MinMaxScoreForLevelLength,
        ScoreProgress,
        TimeProgress);

    public override bool IsWon() => Status
        is GameEventStatus.Accomplished
        or GameEventStatus.AccomplishmentRewardCollected
        or GameEventStatus.AccomplishedZazevovozizViewed;

    /// <summary>A player who comes back in a later window gets the new run in the same pass that releases the old one.</summary>
    public override void TryProcessState()
    {
        bool wasLaunched = State is not null;
        base.TryProcessState();
        if (wasLaunched && State is null)
            base.TryProcessState();
    }

    /// <summary>An accomplished event does not expire: it stays until its rewards are paid.</summary>
    public override bool IsExpired(DateTime utcNow) =>
        Status is GameEventStatus.Active or GameEventStatus.AccomplishedAndAllMiletonesCollected && IsWindowOver(utcNow);

    public override bool ExpiredByTimeLeft(DateTime utcNow) => IsExpired(utcNow);

    public override bool IsReadyToRelease() => Status switch
    {
        GameEventStatus.Failed => true,
        GameEventStatus.AccomplishedAndAllMiletonesCollected => IsWindowOver(UtcNow),
        _ => false,
    };

    public override string? GetCurrentRewardFollowingNarrativeId() => null;

    public override GameEventRewardLocParams GetCurrentRewardLocalizationParams() => default;

    public override bool CanShowInScreen(ScreenType screenType) => true;

    public override (string?, string?) GetDialogueHeader() => ("DIALOG_HEADER_STORIES", EventConfig.DisplayName);

    public override string GetStartNotificationTitle() => LocalizationManager.getLocalizedText(NotificationTitleLoc);

    public override string GetStartNotificationMessage() => LocalizationManager.getLocalizedText(NotificationMessageLoc);

    protected override GameEventStatus GetExpirationStatus() => GameEventStatus.Failed;

    protected override void HandleLaunch()
    {
    }

    /// <summary>The state is deleted next, so this is the last chance to pay what the map has not got round to.</summary>
    protected override void HandleExpiration() => PayDueMilestones();

    /// <summary>Makes the milestone that follows another, or the first. Called by the constructor.</summary>
    /// <returns>The milestone, and the event's score at which it is reached.</returns>
    protected virtual (IGameEventMilestone Milestone, int EndScore) CreateMilestone(
        DailyMilestoneConfig config, int startScore, string previousGoalName)
    {
        var milestone = new CollectionMilestone(Uid, config, startScore, previousGoalName);
        return (milestone, startScore + milestone.Goal);
    }

    private static bool IsPaid(PBGameEventState state, int index) =>
        state.MilestoneRewardStates?.ElementAtOrDefault(index).HasFlag(MilestoneRewardState.ClaimedRegular) == true;

    private bool TryBook(PBGameEventState state, int index)
    {
        if (_milestones.ElementAtOrDefault(index) is not { } milestone
            || !milestone.IsReachedAt(CurrentScore)
            || IsPaid(state, index)
            || GetCurrencyFlowAnalyticsData(index) is not { } labels)
            return false;

        List<MilestoneRewardState> marks = state.MilestoneRewardStates ??= [];
        while (marks.Count <= index)
            marks.Add(MilestoneRewardState.NotClaimed);

        marks[index] |= MilestoneRewardState.ClaimedRegular;
        _walletManager.TransactionController.MakeTransaction(new Transaction()
            .AddTag(TransactionTag.CollectionGameEventReward)
            .SetAnalyticsData(labels.Category!, labels.Family!, labels.Item!)
            .Earn(milestone.GetReward()));
        return true;
    }

    /// <summary>A goal that cannot be read ends the chain, so that a bad override does not stop the game's start.</summary>
    private void CreateMilestones(GameEventConfig config)
    {
        if (config.DailyMilestoneConfigsLength == 0)
            QzvDebug.LogError(LogCat.Collection, "CollectionGameEvent: DailyMilestoneConfigs is null");

        try
        {
            for (int index = 0, score = 0; index < config.DailyMilestoneConfigsLength; index++)
            {
                string goalName = GetLastMilestone()?.GoalName ?? "";
                (IGameEventMilestone milestone, score) =
                    CreateMilestone(config.DailyMilestoneConfigs(index)!.Value, score, goalName);
                _milestones.Add(milestone);
                TotalMilestoneScores = Math.Max(TotalMilestoneScores, score);
            }
        }
        catch (Exception failure) when (failure is FormatException or OverflowException)
        {
            QzvDebug.LogError(LogCat.Config, $"Milestone {_milestones.Count} of event {Uid} has a bad goal: {failure.Message}");
        }
    }
}
