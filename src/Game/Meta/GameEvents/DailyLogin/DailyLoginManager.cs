using System.Globalization;
using Engine.Storage;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.App.Rewards;
using Tilewind.Config;
using Tilewind.Core;
using Tilewind.Core.Extensions;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.Collection;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents.CompetitionScreens.Pages;
using Tilewind.Meta.GameEvents.Sweepstakes;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Services.Haptics;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents.DailyLogin;

/// <summary>The calendar of login rewards that runs as long as a sweepstakes, also when all its goals are reached.</summary>
/// <remarks>
/// Days count from the event's start. Only the current day can be collected; one that is missed is lost. While the calendar is
/// open, a day that can be collected stays the current one until that is done.
/// </remarks>
public sealed class DailyLoginManager : IContextInitializable, IContextReleasable
{
    public const int DefaultPeriodSeconds = Util.SECONDS_IN_A_DAY;

    private const string DailyLoginDurationOverrideKey = "DailyLoginDurationOverride";
    private const string DailyLoginPeriodOffsetKey = "DailyLoginPeriodOffset";

    public static readonly IReadOnlyList<Type> RequiredConfigs = [typeof(SweepstakesDailyLoginConfig)];

    /// <summary>The rewards that each day may pay, in the order of the table.</summary>
    private readonly SortedDictionary<int, List<Dictionary<string, int>>> _rewardsByDay = [];

    private IModalsBuilder _modalsBuilder = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IPlayerManager _playerManager = null!;
    private IScreensManager _screensManager = null!;
    private IGameEventManager _gameEventManager = null!;
    private IWalletManager _walletManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private ICollectionManager _collectionManager = null!;
    private TimeManager _timeManager = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    private IVibrationsWrapper _vibrations = null!;
    private GameNotificationManager _notificationManager = null!;
    private ICalendar _calendar = null!;

    /// <summary>The day that listeners know of.</summary>
    private int _announcedDay;

    /// <summary>The calendar has popped up since the last screen change or new day.</summary>
    private bool _autoShowed;

    private bool _isOpen;

    /// <summary>Days skipped with the debug tools.</summary>
    private int _periodOffset;

    public event Action? DayChanged;

    public event Action? GameEventEnded;

    public event Action? CurrentDayClaimed;

    /// <summary>The length of a calendar day.</summary>
    public int PeriodSeconds { get; private set; } = DefaultPeriodSeconds;

    /// <summary>The event that <see cref="UpdateGameEvent"/> found last, or null.</summary>
    public SweepstakesGameEvent? GameEvent { get; private set; }

    /// <summary>What each day pays now. Once all goals of the event are reached, that is no longer tickets.</summary>
    public IReadOnlyDictionary<int, Dictionary<string, int>> RewardsByDay =>
        _rewardsByDay.ToDictionary(static entry => entry.Key, static entry => FindPayable(entry.Value));

    /// <summary>Counts from 1. It is -1 while no event is running.</summary>
    public int CurrentDay =>
        IsOffering ? _announcedDay
        : SecondsLeft > 0 ? _periodOffset + ((int)TimePassed / PeriodSeconds) + 1
        : -1;

    /// <summary>The saved list itself, in the order of collection.</summary>
    public List<int> ClaimedDays => Saved.DailyLoginClaimedDays!;

    public bool ShouldShowHud
    {
        get
        {
            UpdateGameEvent();
            bool isOnSideMap = (_screensManager.GetCurrentScreenType() & ScreenType.SideMap) != 0;
            return ItemAvailableToClaim && (!isOnSideMap || _gameEventManager.IsEndOfContentActive());
        }
    }

    /// <summary>The calendar waits for the event's own introduction, unless the player has tickets already.</summary>
    public bool ShouldAutoShowDailyLoginModal =>
        !_autoShowed
        && _timeManager.HasLastServerTimeStamp
        && ShouldShowHud
        && GameEvent is { } gameEvent
        && (!gameEvent.ShouldStartAnnouncementBeAutoShown || gameEvent.CurrentScore > 0);

    /// <summary>Whether the running calendar will still pay something.</summary>
    public bool HasDaysLeft => ItemAvailableToClaim || SecondsLeft > PeriodSeconds;

    private PBPlayer Saved => _playerManager.Player!.PlayerDO;

    private double TimePassed => _timeManager.CurrentTimeStamp() - Saved.DailyLoginStartTime;

    private double SecondsLeft => GameEvent?.GetTimeLeft().TotalSeconds ?? 0;

    private double SecondsLeftOfPeriod => PeriodSeconds - (TimePassed % PeriodSeconds);

    /// <summary>The open calendar shows a day that can be collected.</summary>
    private bool IsOffering => _isOpen && ClaimedDays.LastOrDefault() < _announcedDay;

    private bool ItemAvailableToClaim => CurrentDay is >= 1 and var day && ClaimedDays.LastOrDefault() < day;

    public void InitializeByContext(IContext context)
    {
        SetupConfigs(context.Resolve<IConfig>(), updatedConfigs: null);
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _playerManager = context.Resolve<IPlayerManager>();
        _screensManager = context.Resolve<IScreensManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _walletManager = context.Resolve<IWalletManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _collectionManager = context.Resolve<ICollectionManager>();
        _timeManager = context.Resolve<TimeManager>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _vibrations = context.Resolve<IVibrationsWrapper>();
        _notificationManager = context.Resolve<GameNotificationManager>();
        _calendar = context.Resolve<ICalendar>();
        _calendar.AddDates(() => [_timeManager.CurrentTimeStamp() + SecondsLeftOfPeriod]);
        _eventDispatcher.AddListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        Config.Config.OnConfigUpdated += SetupConfigs;
        _screensManager.OnScreenChangingStarted += OnScreenChangingStarted;
    }

    public void ReleaseByContext(IContext context)
    {
        _eventDispatcher.RemoveListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        Config.Config.OnConfigUpdated -= SetupConfigs;
        _screensManager.OnScreenChangingStarted -= OnScreenChangingStarted;
    }

    /// <summary>Binds the calendar to the leading sweepstakes that runs. A new run of the event starts a new calendar.</summary>
    public void UpdateGameEvent()
    {
        GameEvent = _gameEventManager.GetHighestPriorityEvent(
            static gameEvent => gameEvent is SweepstakesGameEvent { ActiveTimeNow: true } && gameEvent.Status.IsLaunched())
            as SweepstakesGameEvent;
        if (!IsOffering
            && GameEvent?.GetLastStartTime().ToUnixTimeSeconds() is { } start && start - Saved.DailyLoginStartTime > 1)
            StartOver(start);

        UpdateNotifications();
    }

    public void AutoShowDailyLoginModal()
    {
        TryShowDailyLoginModal(floatingTextAnchor: null, ShowMode.Delayed);
        _autoShowed = true;
    }

    /// <summary>Opens the calendar. Without the server's time it only says, at the anchor, that the game is offline.</summary>
    public void TryShowDailyLoginModal(Transform? floatingTextAnchor, ShowMode showMode)
    {
        if (!_timeManager.HasLastServerTimeStamp)
        {
            _overlayDialogManager.ShowFloatingText(floatingTextAnchor, "OFFLINE_CONNECTION_PROBLEM");
            return;
        }

        _isOpen = false;
        UpdateGameEvent();
        if (CurrentDay < 1)
        {
            GameEventEnded?.Invoke();
            return;
        }

        Analytics.LogEvent(new DauInteractionsEvent(
            DauInteractions.AutoPopups.Name,
            DauInteractions.AutoPopups.SweepstakesDailyCollect,
            $"day_{CurrentDay}",
            notifierStatus: 0));
        DauInteractions.TapOnAutoPopups.AwaitLogs(
            DauInteractions.TapOnAutoPopups.Name, DauInteractions.TapOnAutoPopups.GameEventClose);
        var modal = _modalsBuilder.CreateModalView<DailyLoginModalController>(ModalsType.DailyLoginModal)!;
        modal.Setup(OnModalClosed);
        (_isOpen, _announcedDay) = (true, CurrentDay);
        modal.ShowModal(showMode);
    }

    /// <summary>
    /// Collects the current day, and returns whether that paid a reward. A day without one is used up all the same.
    /// </summary>
    public bool TryClaimCurrentDay()
    {
        UpdateGameEvent();
        if (!ItemAvailableToClaim)
            return false;

        int day = CurrentDay;
        ClaimedDays.Add(day);
        Saved.DailyLoginLastClaimTime = _timeManager.CurrentTimeStamp();
        bool isPaid = ClaimRewards(day);
        UpdateGameEvent();
        _playerManager.MarkDirty(force: false);
        CurrentDayClaimed?.Invoke();
        if (GameEvent is null)
            GameEventEnded?.Invoke();

        AnnounceDay();
        return isPaid;
    }

    public void ShowInfoModal(Action? hideCallback)
    {
        if (GameEvent is not null)
            _modalsBuilder.ShowTutorial(
                new CompetitionEventTutorialModel(GameEvent, skipCompetitors: false), ShowMode.Immediate, hideCallback);
    }

    /// <summary>Returns the seconds until the next day: -1 while today can be collected, 0 while no event is running.</summary>
    public int GetRemainingTimeToClaim() => ItemAvailableToClaim ? -1 : GetRemainingTimeForCurrentPeriod(SecondsLeft);

    public int GetRemainingTimeForCurrentPeriod(double maxSeconds) => (int)Math.Min(maxSeconds, SecondsLeftOfPeriod);

    public void DebugSkipPeriods(int periodsCount)
    {
        if (periodsCount <= 0)
            return;

        _periodOffset += periodsCount;
        Preferences.Set(DailyLoginPeriodOffsetKey, _periodOffset);
        Preferences.Save();
    }

    public void DebugSetPeriodDuration(int seconds)
    {
        if (seconds <= 0)
            return;

        PeriodSeconds = seconds;
        Preferences.Set(DailyLoginDurationOverrideKey, seconds);
        Preferences.Save();
        _calendar.LookAgain();
        UpdateGameEvent();
    }

    public void DebugStartOver() => StartOver(_timeManager.CurrentTimeStamp());

    private static Dictionary<string, int> FindPayable(List<Dictionary<string, int>> rewards) =>
        rewards.Select(static reward => RewardsUtility.FilterRewards(reward)!)
            .FirstOrDefault(static reward => reward.Count > 0) ?? [];

    /// <summary>Reads the reward rows. If two name the same day, the first one that can be paid counts.</summary>
    private void SetupConfigs(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        if (updatedConfigs?.Overlaps(RequiredConfigs) == false)
            return;

        _rewardsByDay.Clear();
        foreach (SweepstakesDailyLoginConfig row in config.Get<SweepstakesDailyLoginConfig>()?.Values ?? [])
        {
            _rewardsByDay.TryAdd(row.Day, []);
            _rewardsByDay[row.Day].Add(FlatBufferHelper.ToDict(row.Reward, row.RewardLength));
        }
    }

    private void StartOver(double startTime)
    {
        _announcedDay = 0;
        (Saved.DailyLoginStartTime, Saved.DailyLoginLastClaimTime) = (startTime, 0);
        ClaimedDays.Clear();
        _playerManager.MarkDirty(force: false);
    }

    private bool ClaimRewards(int day)
    {
        if (!RewardsByDay.TryGetValue(day, out Dictionary<string, int>? reward))
        {
            QzvDebug.LogError(LogCat.Config, $"Reward for day {day} is missing in config");
            return false;
        }

        if (!RewardsUtility.IsRewardValid(reward))
        {
            if (reward.Count > 0)
                QzvDebug.LogError(LogCat.Config, $"Reward for day {day} is invalid: {RewardsUtility.RewardDictToString(reward)}");

            return false;
        }

        _walletManager.TransactionController.MakeTransaction(new Transaction()
            .AddTag(TransactionTag.DailyLogin)
            .SetAnalyticsData(
                CurrencyFlow.DailyLogin.Name, CurrencyFlow.DailyLogin.Day, day.ToString(CultureInfo.InvariantCulture))
            .Earn(reward));
        HashSet<string> revealed = [];
        if (_collectionManager.HasCardPackReward(reward, out string packUid))
        {
            revealed.Add(packUid);
            _collectionManager.ShowCardsRewardScreenAsync(onStart: null, onComplete: null, reward[packUid]).Forget();
        }

        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.DailyLogin, revealed);
        _vibrations.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
        return true;
    }

    private void UpdateNotifications()
    {
        BaseNotifier badge = _notificationManager.GetDailyLoginNotifier();
        badge.ResetNotifier();
        if (ItemAvailableToClaim)
            badge.SetNotifier(status: 1, reward: 1);
    }

    /// <summary>Closing collects a waiting reward, which then takes the place of the level that the player asked for.</summary>
    private void OnModalClosed(bool wantsToPlay)
    {
        bool isPaid = TryClaimCurrentDay();
        _isOpen = false;
        if (!isPaid && wantsToPlay)
            _eventDispatcher.Send<EventFlowRequestedEvent>();
    }

    private void OnDateBoundaryPassed(DateBoundaryPassed message)
    {
        UpdateGameEvent();
        AnnounceDay();
    }

    private void AnnounceDay()
    {
        int day = CurrentDay;
        if (day == _announcedDay)
            return;

        _announcedDay = day;
        _autoShowed = false;
        DayChanged?.Invoke();
    }

    private void OnScreenChangingStarted(ScreenType screen, IScreensController? controller) => _autoShowed = _isOpen = false;
}
