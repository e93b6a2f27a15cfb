using System.Diagnostics.CodeAnalysis;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Schedules;
using Tilewind.Meta.Races;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Player.State;
using Tilewind.Services.Analytics;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Royale;

/// <summary>An elimination contest against simulated players: seven levels won in a row earn a share of the prize pool.</summary>
/// <remarks>
/// <para>
/// The event is launched while the save has a state for it, from the start of its window until it is released. The window is
/// divided into instances, each with its own cap on wins. In an instance the player joins rounds, with a cool-down between them.
/// </para>
/// <para>
/// A level only notes its result in the state. The round ends when the main modal has shown that result
/// (<see cref="ProcessAfterViewing"/>). During a level the step is parked, so that a game killed there loses the round.
/// </para>
/// </remarks>
public sealed class RoyaleEvent : IGameEventWithResources, IComparableEvent
{
    /// <summary>The levels to win in a round.</summary>
    public const int MaxStep = 7;

    /// <summary>Makes <see cref="RegisterSpent"/> take the item's price from the event's row.</summary>
    public const int ListedPrice = -1;

    public const string ChallengeTextLocId = "GameEvent_royale_challenge_text";

    private const string BalloonRoyaleMainTitle = "GameEvent_balloonroyale_main_title";
    private const string LossTextLocId = "GameEvent_royal_main_modal_failure";
    private const string TimeIsOutLocId = "GameEvent_royal_main_modal_finished_by_time";
    private const string NextStepAdvanceTextLocId = "GameEvent_royal_main_modal_next_step_advance";
    private const string WinRoundTextLocId = "GameEvent_royal_main_modal_round_won";
    private const int LossCooldownEnabledIndicator = -1;
    private const int LossCooldownDisabledIndicator = -2;

    /// <summary>The boosters that can be brought into a level only once.</summary>
    private static readonly IReadOnlyList<string> s_oneTimeSpending = ["linecrush", "bomb", "lightningstrike"];

    private readonly RoyaleGameEventConfig _eventConfig;
    private readonly ScheduleRow _schedule;
    private readonly RoyaleInstances _instances;
    private readonly RoyalePlayersDraw _draw;
    private readonly ISchedulableDataProvider _clock;
    private readonly GameNotificationManager _notificationManager;
    private readonly IPlayerManager _playerManager;
    private readonly IConfig _config;
    private readonly ILocalizationManager _localizationManager;
    private readonly IAccountManager _accountManager;
    private PBRoyaleEventState? _state;
    private bool _timeExpirationRegistered;

    /// <param name="suppressPenalty">True while a level runs; otherwise a parked step means that a level was cut off.</param>
    public RoyaleEvent(RoyaleGameEventConfig row, ISchedulableDataProvider clock, IContext context, bool suppressPenalty)
    {
        _eventConfig = row;
        _clock = clock;
        _notificationManager = context.Resolve<GameNotificationManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _config = context.Resolve<IConfig>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _accountManager = context.Resolve<IAccountManager>();
        Uid = row.Uid;
        EventResourceId = Uid.RemoveDigits();
        _schedule = new ScheduleRow(row);
        _instances = new RoyaleInstances(row);
        _draw = new RoyalePlayersDraw(Uid, [.. ReadRanges(row)], row.PrizePoolSize);
        BoostersPrizes = FlatBufferHelper.ToDict(row.BoostersPrizesFb, row.BoostersPrizesFbLength);

        _state = StateProxy?.GetEventState(Uid);
        if (!suppressPenalty && _state is { PenalizableStepValue: > 0 })
            EndRound(_state, LossCooldownEnabledIndicator);
    }

    /// <summary>Raised with the event's uid after the main modal was seen.</summary>
    public event Action<string, AfterViewStateUpdate>? OnAfterViewingStateUpdate;

    public string Uid { get; }

    public string EventResourceId { get; }

    /// <summary>The coins that the use of an item counts as, by its uid.</summary>
    public IReadOnlyDictionary<string, int> BoostersPrizes { get; }

    public string? BundlesLoadLevelUid => _eventConfig.BundlesLoadLevelUid;

    public string MainTitle => _localizationManager.getLocalizedText(_eventConfig.MainTitleLocId ?? BalloonRoyaleMainTitle);

    public int PrizePoolSize => _eventConfig.PrizePoolSize;

    public int TotalPlayers => _eventConfig.PlayersTotalNumber;

    [MemberNotNullWhen(true, nameof(_state))]
    public bool IsLaunched => _state is { CurrentStartTimestamp: not 0 };

    public bool ShouldKeepResourceLoaded => IsLaunched;

    [MemberNotNullWhen(true, nameof(_state))]
    public bool Joined => _state is { RoundJoined: true };

    public bool RoundWon => MatchFinishStatus == RoyaleEventMatchFinishStatus.WinRound;

    public bool RoundLost => MatchFinishStatus == RoyaleEventMatchFinishStatus.LossRound;

    public bool StepWon => MatchFinishStatus == RoyaleEventMatchFinishStatus.WinStep;

    /// <summary>The levels won in this round, also while the step is parked.</summary>
    public int CurrentStep => _state is { PenalizableStepValue: > 0 and int parked } ? parked - 1 : _state?.CurrentStep ?? 0;

    public int LastShownStep => _state?.LastShownStep ?? 0;

    public int CurrentPlayersLeftInRound => _state?.PlayersLeftInRound ?? 0;

    public int LastShownPlayersLeftInRound => _state?.LastShownPlayersLeftInRound ?? 0;

    /// <summary>Positive only after a won round.</summary>
    public int LastRoundWinnersCount => _state?.LastRoundWinnersCount ?? 0;

    /// <summary>The coins of one winner of the last round.</summary>
    public int LastRoundShare => _draw.ShareOf(Math.Max(1, LastRoundWinnersCount));

    public LastRoundResult LastRoundResult => (IsLaunched ? LastRoundWinnersCount : 0) switch
    {
        > 0 => LastRoundResult.Won,
        LossCooldownEnabledIndicator => LastRoundResult.Lost,
        _ => LastRoundResult.Unknown,
    };

    public RoyaleEventChangeType ChangeType => this switch
    {
        { IsLaunched: false } or { Joined: false } => RoyaleEventChangeType.None,
        { RoundLost: true } => RoyaleEventChangeType.Loss,
        { RoundWon: true, CurrentStep: >= MaxStep } => RoyaleEventChangeType.WinRound,
        { _timeExpirationRegistered: true } => RoyaleEventChangeType.TimeIsOut,
        { StepWon: true } => RoyaleEventChangeType.WinStep,
        _ => RoyaleEventChangeType.None,
    };

    public bool ShouldShowTutorial =>
        IsLaunched && !_state.TutorialShown && ChangeType is RoyaleEventChangeType.None or RoyaleEventChangeType.WinStep;

    public bool ShouldShowIcon =>
        IsLaunched && !MaxCapReached && !IsYetToBegin && (Joined || DoesMyActiveTimeSpanContain(Now));

    /// <summary>Whether levels count for the player's round: it is joined, its result is open, and there is time left.</summary>
    [MemberNotNullWhen(true, nameof(_state))]
    public bool IsRoundRunning => Joined && !RoundWon && !RoundLost && GetTimeLeftInCurrentInstance() > TimeSpan.Zero;

    public bool MaxCapReached => _state?.WinsInCurrentInstance >= _eventConfig.InstanceWinsCap;

    public bool IsInCooldown => GetCooldownTimeLeft() > TimeSpan.Zero;

    public bool IsEventFinished =>
        !IsLaunched || GetTimeLeft() <= TimeSpan.Zero || GetTimeLeftInCurrentInstance() <= TimeSpan.Zero;

    /// <summary>True once no more rounds begin in this instance, which may be some time before its end.</summary>
    public bool IsClosed => IsEventFinished || !ShouldShowIcon;

    /// <summary>Tells the contests of one window apart.</summary>
    public int InstanceIndex => _state?.LastJoinedInstanceIndex ?? RoyaleInstances.NoInstance;

    /// <summary>The text that explains why the round was lost; null unless it was.</summary>
    public string? FinalStateText => ChangeType switch
    {
        RoyaleEventChangeType.TimeIsOut => _localizationManager.getLocalizedTextWithArgs(
            TimeIsOutLocId, _localizationManager.getLocalizedText(BalloonRoyaleMainTitle)),
        RoyaleEventChangeType.Loss => _localizationManager.getLocalizedText(LossTextLocId),
        _ => null,
    };

    public string DescText => _localizationManager.getLocalizedText(ChangeType switch
    {
        RoyaleEventChangeType.WinStep => NextStepAdvanceTextLocId,
        RoyaleEventChangeType.WinRound => WinRoundTextLocId,
        _ => ChallengeTextLocId,
    });

    private GenericEventStateProxy<PBRoyaleEventState, RoyaleGameEventConfig>? StateProxy =>
        _playerManager.Player?.RoyaleEventStateProxy;

    private BaseNotifier Notifier => _notificationManager.GetRoyaleEventNotifier(Uid);

    private DateTime Now => _clock.GetCurrentUtcDateTime();

    private long NowSeconds => (long)Now.ToUnixTimeSeconds();

    private long WindowStartSeconds => (long)SchedulableConfigUtils.GetLastStartTime(_schedule, _clock).ToUnixTimeSeconds();

    private RoyaleEventMatchFinishStatus MatchFinishStatus
    {
        get => (RoyaleEventMatchFinishStatus)(_state?.MatchFinishStatus ?? 0);
        set => _state!.MatchFinishStatus = (int)value;
    }

    private bool IsReadyToLaunch =>
        !IsLaunched && DoesMyActiveTimeSpanContain(Now) && ConnectivityStatusManager.ConnectivityReachable;

    /// <summary>Whether the clock has gone back over the start of an event in which the player has taken part.</summary>
    private bool IsYetToBegin =>
        _state is { RoundJoined: true } or { RoundsPlayedInCurrentInstance: > 0 }
        && SchedulableConfigUtils.IsYetToBegin(_state.CurrentStartTimestamp, Now);

    private bool IsReadyToRelease =>
        IsLaunched
        && !RoundWon
        && !IsYetToBegin
        && (WindowStartSeconds != _state.CurrentStartTimestamp
            || (!Joined && ConnectivityStatusManager.ConnectivityReachable && !DoesMyTimeSpanContain(Now)));

    public static bool CanShowInScreen(ScreenType screenType) => true;

    /// <summary>The event with more steps comes first.</summary>
    public int CompareTo(IComparableEvent? other) => other is RoyaleEvent royale ? royale.CurrentStep.CompareTo(CurrentStep) : -1;

    public bool DoesMyTimeSpanContain(DateTime time) => SchedulableConfigUtils.DoesMyTimeSpanContain(_schedule, _clock, time);

    public TimeSpan GetTimeLeft() => SchedulableConfigUtils.GetTimeLeft(_schedule, _clock);

    public DateTime GetEndTime() => SchedulableConfigUtils.GetNextEndTime(_schedule, _clock);

    /// <summary>Returns when the event takes no more new players, some time before its end.</summary>
    public DateTime GetClosingTime() => GetEndTime().AddMinutes(-_eventConfig.LockdownBeforeInstanceEndInMinutes);

    public DateTime GetStartTimestamp() => ((double)(_state?.CurrentStartTimestamp ?? 0)).FromUnixTimeSeconds();

    public int GetTotalInstances() => _instances.Count;

    public TimeSpan GetTimeLeftInCurrentInstance() => IsLaunched
        ? _instances.GetTimeLeft(_state.CurrentStartTimestamp, _state.LastJoinedInstanceIndex, NowSeconds)
        : TimeSpan.Zero;

    public TimeSpan GetCooldownTimeLeft()
    {
        if (!IsLaunched || _state.LastRoundFinishTime <= 0)
            return TimeSpan.Zero;

        int minutes = LastRoundResult switch
        {
            LastRoundResult.Won => _eventConfig.WinCooldownInMinutes,
            LastRoundResult.Lost => _eventConfig.LossCooldownInMinutes,
            _ => 0,
        };
        long end = _state.LastRoundFinishTime + (minutes * TimeSpan.SecondsPerMinute);
        return TimeSpan.FromSeconds(Math.Max(0, end - NowSeconds));
    }

    public (string Category, string Family, string Item) GetCurrencyFlowAnalyticsData() =>
        (CurrencyFlow.GameEvents.Name, Uid, "completion_prize");

    /// <summary>Returns whether the main modal has news of a joined round. The end of a round is also shown after the event.</summary>
    public bool ShouldBeAutoShown(EventAutoshowCondition condition) =>
        IsLaunched && Joined && !MaxCapReached && condition switch
        {
            EventAutoshowCondition.Normal => ChangeType != RoyaleEventChangeType.None,
            EventAutoshowCondition.RoundWon => ChangeType == RoyaleEventChangeType.WinRound,
            EventAutoshowCondition.Match3 => ChangeType == RoyaleEventChangeType.Loss,
            _ => false,
        };

    /// <summary>Launches or releases the event, and enters the instance that is due.</summary>
    public void ProcessState()
    {
        if (IsReadyToRelease)
            Release();

        // The next window may have begun long ago, so a released event launches in the same pass.
        if (IsReadyToLaunch && HasPassedRequiredLevel())
            Launch();

        if (!IsLaunched || IsYetToBegin)
            return;

        if (!Joined || _state.LastJoinedInstanceIndex == RoyaleInstances.NoInstance)
            ProcessEventInstanceData(_state);

        CheckForTimeExpiration();
        UpdateNotifier();
    }

    /// <summary>Takes the badge of the invitation away, also for the next start of the game.</summary>
    public void MarkInvitationSeen()
    {
        _state?.WaitingToBeNotified = false;
        _playerManager.MarkDirty(force: false);
        UpdateNotifier();
    }

    public void CheckForTimeExpiration()
    {
        if (IsLaunched && GetTimeLeftInCurrentInstance() <= TimeSpan.Zero && _state.CurrentStep < MaxStep)
            _timeExpirationRegistered = true;
    }

    public void JoinRound()
    {
        if (!IsLaunched)
            return;

        TryRestorePenalizableScore();
        Analytics.LogEvent(new RoyaleEventAnalyticsRoundStarted(Uid));
        ProcessEventInstanceData(_state);

        // The end of an earlier instance must not end this round.
        _timeExpirationRegistered = false;
        _state.RoundJoined = true;
        _state.WaitingToBeNotified = false;
        _state.CurrentStep = 0;
        _state.LastShownPlayersLeftInRound = _state.PlayersLeftInRound = TotalPlayers;
        _state.SpentByStep = [];
        UpdateNotifier();
        _playerManager.MarkDirty(force: false);
    }

    /// <summary>Parks the step while a level is played. A round that is already won is never put at stake.</summary>
    /// <returns>True if there was a step to park.</returns>
    public bool CacheToPenalizableData()
    {
        if (!IsLaunched || !Joined || RoundWon)
            return false;

        _state.PenalizableStepValue = CurrentStep + 1;
        _state.CurrentStep = 0;
        return true;
    }

    public void TryRestorePenalizableScore()
    {
        _state?.CurrentStep = CurrentStep;
        _state?.PenalizableStepValue = 0;
    }

    /// <summary>Notes a won level while the round runs.</summary>
    public void WinStep()
    {
        if (!IsRoundRunning)
            return;

        int step = FinishStep(_state);
        _state.CurrentStep = step + 1;
        MatchFinishStatus = CurrentStep >= MaxStep ? RoyaleEventMatchFinishStatus.WinRound : RoyaleEventMatchFinishStatus.WinStep;
        UpdateNotifier();
    }

    /// <summary>Notes a level that was lost or left while the round runs.</summary>
    public void ResetStep()
    {
        if (!IsRoundRunning)
            return;

        FinishStep(_state);
        _state.CurrentStep = 0;
        MatchFinishStatus = RoyaleEventMatchFinishStatus.LossRound;
    }

    /// <summary>Records what the player spent on the step being played. The sum steers the size of the share.</summary>
    /// <param name="spentAmount">In coins, or <see cref="ListedPrice"/>.</param>
    public void RegisterSpent(string itemId, int spentAmount)
    {
        if (_state is null)
            return;

        if (spentAmount == ListedPrice && !BoostersPrizes.TryGetValue(itemId, out spentAmount))
            QzvDebug.LogError(LogCat.Config, $"No price is registered for {itemId} in {Uid}");

        int step = CurrentStep + 1;
        _state.SpentByStep ??= [];
        Dictionary<string, long> spent = _state.SpentByStep[step] = _state.SpentByStep.GetValueOrDefault(step) ?? [];
        if (spent.ContainsKey(itemId) && s_oneTimeSpending.Contains(itemId))
            QzvDebug.LogError(LogCat.Events, $"Trying to register duplicate spending in {Uid}: {itemId}");
        else
            spent[itemId] = spent.GetValueOrDefault(itemId) + spentAmount;
    }

    /// <summary>Applies what the main modal has shown: ends the round, or notes the step as seen.</summary>
    public void ProcessAfterViewing()
    {
        if (!Joined)
            return;

        TryRestorePenalizableScore();
        CheckForTimeExpiration();
        if (RoundLost)
            EndRound(_state, LossCooldownEnabledIndicator);
        else if (RoundWon)
            WinRound(_state);
        else if (_timeExpirationRegistered)
            EndRound(_state, LossCooldownDisabledIndicator);
        else
            (_state.LastShownStep, _state.LastShownPlayersLeftInRound) = (_state.CurrentStep, _state.PlayersLeftInRound);

        MatchFinishStatus = RoyaleEventMatchFinishStatus.None;
        _state.TutorialShown = true;
        UpdateNotifier();
        _playerManager.MarkDirty(force: false);
    }

    /// <summary>Follows <see cref="ProcessAfterViewing"/> and the payment, which needs the state that this may remove.</summary>
    public void HandleReleaseAfterViewing()
    {
        // The next instance or window may have begun since the round was won.
        if (IsReadyToRelease || MaxCapReached || (!IsInCooldown && IsEventFinished))
            ProcessState();

        OnAfterViewingStateUpdate?.Invoke(Uid, this switch
        {
            { IsLaunched: false } => AfterViewStateUpdate.Released,
            { MaxCapReached: true } => AfterViewStateUpdate.WinsCapped,
            _ => AfterViewStateUpdate.Standard,
        });
    }

    /// <summary>Returns the player's share of the last round, or null if that was not won.</summary>
    public Dictionary<string, int>? ClaimReward()
    {
        if (!IsLaunched)
            QzvDebug.LogError(LogCat.Events, $"race is not launched to claim {Uid}");
        else if (LastRoundResult == LastRoundResult.Lost)
            QzvDebug.LogError(LogCat.Events, $"can not claim reward {Uid} for race because last round was lost");

        return LastRoundResult == LastRoundResult.Won
            ? new() { [WalletCurrencies.RegularCurrency] = LastRoundShare }
            : null;
    }

    /// <summary>The hook for live-ops reports. It sends nothing, and only notes in the log where the player stands.</summary>
    public void TriggerLiveOpsEvent(string category)
    {
        if (IsLaunched)
            QzvDebug.Log(LogCat.Events, $"{Uid} {category}: step {CurrentStep}, {CurrentPlayersLeftInRound} players left");
    }

    internal void DropListeners() => OnAfterViewingStateUpdate = null;

    private static IEnumerable<(int Min, int Max)> ReadRanges(RoyaleGameEventConfig row) =>
        from index in Enumerable.Range(0, row.StepPlayersRangesLength)
        let range = row.StepPlayersRanges(index)!.Value
        select (range.MinPlayers, range.MaxPlayers);

    private bool HasPassedRequiredLevel() =>
        _accountManager.Profile.HighestPassedLevelId is { Length: > 0 } passed
        && LevelHelper.GetLevelSortOrder(_config, passed)
            >= LevelHelper.GetLevelSortOrder(_config, _eventConfig.RequiredLevelUid ?? "");

    /// <summary>The active part of the window ends early, so that nobody starts a round that can't be finished.</summary>
    private bool DoesMyActiveTimeSpanContain(DateTime time) => SchedulableConfigUtils.DoesMyTimeSpanContain(
        _schedule, _clock, time, 0, -_eventConfig.LockdownBeforeInstanceEndInMinutes * (int)TimeSpan.SecondsPerMinute);

    private void Launch()
    {
        _state = StateProxy?.GetEventState(Uid) ?? StateProxy?.CreateEventState(Uid);
        _state?.CurrentStartTimestamp = WindowStartSeconds;
        _state?.LastJoinedInstanceIndex = RoyaleInstances.NoInstance;
        _playerManager.MarkDirty(force: false);
    }

    private void Release()
    {
        Notifier.ResetNotifier();
        StateProxy?.ReleaseEventState(Uid);
        _playerManager.MarkDirty(force: false);
        _state = null;
    }

    private void ProcessEventInstanceData(PBRoyaleEventState state)
    {
        int index = _instances.DetermineCurrentInstanceIndex(state.CurrentStartTimestamp, NowSeconds);
        if (index >= _instances.Count || index == state.LastJoinedInstanceIndex)
            return;

        state.LastJoinedInstanceIndex = index;
        state.CleanFields(PBRoyaleEventState.CleanInstance);
        state.WaitingToBeNotified = !state.RoundJoined;
    }

    private void UpdateNotifier() => Notifier.ShowWaiting(
        RoundWon ? 1
        : _state is { RoundJoined: false, WaitingToBeNotified: true } ? BaseNotifier.NoReward
        : null);

    /// <summary>Thins out the other players, and returns the step that was played.</summary>
    private int FinishStep(PBRoyaleEventState state)
    {
        TryRestorePenalizableScore();
        state.PlayersLeftInRound = _draw.GetPlayersLeftForStep(state.CurrentStep, state.PlayersLeftInRound, GetReturnToPlayer());
        return state.CurrentStep;
    }

    private int GetReturnToPlayer()
    {
        long spent = _state?.SpentByStep?.Values.Sum(static items => items?.Values.Sum() ?? 0) ?? 0;
        return (int)(spent * _eventConfig.ReturnToPlayerPercentage);
    }

    private void WinRound(PBRoyaleEventState state)
    {
        state.WinsInCurrentInstance++;
        EndRound(state, state.PlayersLeftInRound);
    }

    /// <param name="winnersCount">The number of winners, or one of the two indicators of a loss.</param>
    private void EndRound(PBRoyaleEventState state, int winnersCount)
    {
        state.LastRoundWinnersCount = winnersCount;
        state.LastRoundFinishTime = NowSeconds;
        state.RoundJoined = false;
        state.RoundsPlayedInCurrentInstance++;
        Analytics.LogEvent(new RoyaleEventAnalyticsRoundEnded(Uid, state.WinsInCurrentInstance, state.SpentByStep ?? []));
        state.CleanFields(PBRoyaleEventState.LeaveRound);
        _timeExpirationRegistered = false;
        _playerManager.MarkDirty(force: false);
    }
}
