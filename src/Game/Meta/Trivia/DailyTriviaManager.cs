using System.Globalization;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Config;
using Tilewind.Core;
using Tilewind.Core.Extensions;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Store;
using Tilewind.Meta.Trivia.Questions;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Services.Notifications.Reminders;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Trivia;

/// <summary>Chooses the question of the day, takes its answer, keeps the streak and pays for it.</summary>
/// <remarks>
/// The server names the question until it asks for a reset. From then on the game schedules it: a cycle asks every question once,
/// one a day, in an order that follows from the cycle's seed. The question never changes while its modal is open.
/// </remarks>
public sealed class DailyTriviaManager : IContextInitializable, IContextReleasable, ITriviaReminderSource
{
    private const string LockUid = "dailytrivia";
    private const string PopupInteraction = "daily_trivia_popup";
    private const string StoreItem = "DailyTrivia";
    private const int CoinsPerStreakDay = 30;
    private const int LongestStreak = 7;
    private const int MinutesBetweenTriviaInDebug = 10;
    private const int SecondsPerMinute = 60;
    private const int HighestSeed = 99999;

    private static readonly Type[] s_requiredConfigs = [typeof(DailyTriviaConfig), typeof(SystemConfig)];
    private static readonly ProcessValue<bool> s_isSilenced = new(false);

    /// <summary>Changes of the question that wait for its modal to close.</summary>
    private readonly Queue<Action> _heldChanges = [];

    private TimeManager _timeManager = null!;
    private IPlayerManager _playerManager = null!;
    private IAccountManager _accountManager = null!;
    private ILockManager _lockManager = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private IModalsManager _modalsManager = null!;
    private IScreensManager _screensManager = null!;
    private GameNotificationManager? _notificationManager;
    private IEventDispatcher _eventDispatcher = null!;
    private DailyTriviaServerDataHandler _serverData = null!;
    private IWalletManager _walletManager = null!;
    private SystemConfig _systemConfig;
    private IDictionary<string, DailyTriviaConfig> _triviaByUid = null!;
    private List<DailyTriviaConfig> _orderedTrivia = [];
    private bool _showsStoreOnHide;

    /// <summary>Raised after an answer has been recorded and paid.</summary>
    public event Action? DailyTriviaAnswered;

    /// <summary>Lets tests and developer tools do without questions.</summary>
    public static bool IsSilenced
    {
        get => s_isSilenced.Value;
        set => s_isSilenced.Value = value;
    }

    public static Dictionary<string, long> BaseReward => new() { [WalletCurrencies.RegularCurrency] = CoinsPerStreakDay };

    public static Dictionary<string, int> ConsolationReward => new() { [WalletCurrencies.RegularCurrency] = 0 };

    public DailyTriviaConfig CurrentDailyTrivia { get; private set; }

    public TriviaData CurrentTrivia { get; private set; }

    public TriviaImagesLoader TriviaImagesLoader { get; } = new();

    /// <summary>True once a question has been set.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>Makes a day last ten minutes, and marks the correct answer.</summary>
    public bool IsDebugEnabled { get; set; }

    public int MaxStreak => LongestStreak;

    /// <summary>Correct answers in a row. Days without an answer do not end it.</summary>
    public int Streak
    {
        get => Saved.DailyTriviaStreak;
        set => Saved.DailyTriviaStreak = value;
    }

    /// <summary>In Unix seconds; 0 before the first cycle.</summary>
    public double CycleStartDate
    {
        get => Saved.DailyTriviaStartDate;
        set => Saved.DailyTriviaStartDate = value;
    }

    /// <summary>0 leaves the questions in the order of their days.</summary>
    public int CycleSeed
    {
        get => Saved.DailyTriviaSeed;
        set => Saved.DailyTriviaSeed = value;
    }

    public bool IsLocallyScheduled
    {
        get => Saved.IsLocalDailyTrivia;
        set => Saved.IsLocalDailyTrivia = value;
    }

    /// <summary>The index of the chosen answer by the question's uid.</summary>
    public Dictionary<string, int> AnsweredTrivias => _playerManager.Player!.UsedDailyTriviaUids;

    public bool IsLocked => _lockManager.IsLocked(LockUid, LockItemType.Other);

    public bool IsAnswered => IsInitialized && AnsweredTrivias.ContainsKey(CurrentTrivia.Uid!);

    /// <summary>0 while the question is not answered.</summary>
    public int AnswerIndex => IsAnswered ? AnsweredTrivias[CurrentTrivia.Uid!] : 0;

    public bool IsAnsweredCorrectly => IsAnswered && AnswerIndex == TriviaData.CorrectAnswerIndex;

    public int GetLocalNotificationTimeOffsetInSeconds =>
        IsDebugEnabled ? 0 : _systemConfig.LocalNotifierTimeOffsetInMinutes * SecondsPerMinute;

    private PBPlayer Saved => _playerManager.Player!.PlayerDO;

    private int DaySeconds => IsDebugEnabled ? MinutesBetweenTriviaInDebug * SecondsPerMinute : Util.SECONDS_IN_A_DAY;

    public void InitializeByContext(IContext context)
    {
        _timeManager = context.Resolve<TimeManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _lockManager = context.Resolve<ILockManager>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _modalsManager = context.Resolve<IModalsManager>();
        _screensManager = context.Resolve<IScreensManager>();
        _notificationManager = context.Resolve<GameNotificationManager?>(allowNull: true);
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _serverData = context.Resolve<DailyTriviaServerDataHandler>();
        _walletManager = context.Resolve<IWalletManager>();
        TriviaImagesLoader.Init(context);
        InitConfigs(context.Resolve<IConfig>());

        Unsubscribe();
        _screensManager.OnScreenChanged += ScreenChangedHandlerTrivia;
        _modalsManager.ModalHidden += OnModalHidden;
        _accountManager.ProfileUpdated += OnProfileUpdated;
        _eventDispatcher.AddListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        Config.Config.OnConfigUpdated += HandleConfigUpdated;

        IsLocallyScheduled |= CycleSeed > 0;
        if (_serverData.ResetTrivia || !string.IsNullOrEmpty(_serverData.TriviaUid))
            SetCurrentTriviaUidFromServer(_serverData.TriviaUid, _serverData.ResetTrivia);

        _serverData.Callback = SetCurrentTriviaUidFromServer;
        CalculateCurrentTriviaLocally();
    }

    public void ReleaseByContext(IContext context)
    {
        TriviaImagesLoader.Reset();
        Unsubscribe();
        _serverData.Callback = null;
    }

    public bool HasDailyTrivia() => IsInitialized;

    public bool ShouldShowHud(ScreenType screen) => (screen & ScreenType.Map) != 0 && !IsLocked && IsInitialized && !IsAnswered;

    /// <summary>The popup comes once a day.</summary>
    public bool ShouldAutoShow(ScreenType screen) => ShouldShowHud(screen) && _timeManager.GetCurrentLocalDateTime().Date
        != Util.UtcTimeStampToLocalDateTime(_playerManager.Player!.GetLastInteractionTimestamp(PopupInteraction)).Date;

    public Dictionary<string, int> GetCurrentReward() => IsAnsweredCorrectly
        ? BaseReward.ToDictionary(static entry => entry.Key, entry => (int)entry.Value * Streak)
        : ConsolationReward;

    /// <summary>Returns the day of the cycle, counted by dates on the wall clock, or by the device's clock in debug mode.</summary>
    public int GetTotalDaysSinceTriviaStart()
    {
        if (IsDebugEnabled)
            return (int)Math.Floor((Util.UnixUtcTimestamp() - CycleStartDate) / DaySeconds);

        return (_timeManager.GetCurrentLocalDateTime().Date - Util.UtcTimeStampToLocalDateTime(CycleStartDate).Date).Days;
    }

    /// <summary>Returns the questions from that day to the end of the cycle; none for a negative day.</summary>
    public IReadOnlyList<DailyTriviaConfig> GetRemainingTrivias(int day) =>
        day < 0 || _orderedTrivia.Count == 0 ? [] : _orderedTrivia[Math.Min(day, _orderedTrivia.Count - 1)..];

    double ITriviaReminderSource.GetLocalNotificationTimeOffsetInSeconds() => GetLocalNotificationTimeOffsetInSeconds;

    /// <summary>Opens the question, or its answer if it has been answered. A full streak starts over.</summary>
    public void Show(bool showStoreOnHide, bool autoPopup)
    {
        if (!IsInitialized)
        {
            QzvDebug.LogError(LogCat.General, "Attempt to show not initialized trivia");
            return;
        }

        if (Streak >= MaxStreak)
            Streak = 0;

        if (autoPopup)
        {
            Analytics.LogEvent(new DauInteractionsEvent(
                DauInteractions.AutoPopups.Name, DauInteractions.AutoPopups.DailyTrivia, CurrentTrivia.Uid, notifierStatus: 0));
            DauInteractions.TapOnAutoPopups.AwaitLogs(
                DauInteractions.TapOnAutoPopups.DailyTriviaClicks, DauInteractions.TapOnAutoPopups.DailyTriviaClose);
        }

        var modal = _modalsBuilder.CreateModalView<DailyTriviaController>(ModalsType.DailyTrivia)!;
        if (IsAnswered)
            modal.SetupAsAnswered(CurrentTrivia);
        else
            modal.Setup(CurrentTrivia, AnsweredCallback);

        _playerManager.Player!.UpdateLastInteractionTimestamp(PopupInteraction, _timeManager.CurrentTimeStamp());
        _showsStoreOnHide = showStoreOnHide;
        modal.ShowModal(ShowMode.Delayed);
    }

    /// <summary>Closes a question that was left open since an earlier day, so that today's can be shown.</summary>
    public void CloseOutdated()
    {
        if (_heldChanges.Count > 0 && _modalsManager.CurrentActiveModal is DailyTriviaController outdated)
            outdated.Hide();
    }

    /// <summary>Makes the next screen change move on to the next question.</summary>
    public void SkipToNextTrivia() => StartCycleDaysAgo(GetTotalDaysSinceTriviaStart() + 1);

    /// <summary>Moves to a day of the cycle, and forgets the answer of the day before.</summary>
    public void SetTriviaDay(int triviaDay)
    {
        StartCycleDaysAgo(triviaDay);
        CalculateCurrentTriviaLocally();
        if (triviaDay >= 1 && triviaDay <= _orderedTrivia.Count)
            AnsweredTrivias.Remove(_orderedTrivia[triviaDay - 1].Uid!);
    }

    private static double MidnightOf(DateTime localTime) => Util.LocalDateTimeToUtcTimeStamp(localTime.Date);

    private void StartCycleDaysAgo(int days) => CycleStartDate = Util.UnixUtcTimestamp() - ((double)days * DaySeconds);

    private void Unsubscribe()
    {
        _screensManager.OnScreenChanged -= ScreenChangedHandlerTrivia;
        _modalsManager.ModalHidden -= OnModalHidden;
        _accountManager.ProfileUpdated -= OnProfileUpdated;
        _eventDispatcher.RemoveListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        Config.Config.OnConfigUpdated -= HandleConfigUpdated;
    }

    private void HandleConfigUpdated(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        if (updatedConfigs?.Overlaps(s_requiredConfigs) != false)
            InitConfigs(config);
    }

    private void InitConfigs(IConfig config)
    {
        _systemConfig = config.TryGetDefaultFromDictionary<SystemConfig>();
        _triviaByUid = config.Get<DailyTriviaConfig>() ?? new Dictionary<string, DailyTriviaConfig>();
        UpdateTriviaOrder();
    }

    private void UpdateTriviaOrder()
    {
        _orderedTrivia = [.. _triviaByUid.Values.OrderBy(static row => row.Day)];
        if (CycleSeed > 0)
            _orderedTrivia.Shuffle(CycleSeed);
    }

    /// <summary>Another copy of the player may be in another cycle.</summary>
    private void OnProfileUpdated(IPlayer player) => UpdateTriviaOrder();

    private void ScreenChangedHandlerTrivia(ScreenType screen, IScreensController? controller, IViewPresenter? view)
    {
        ApplyHeldChanges();
        CalculateCurrentTriviaLocally();
    }

    private void OnDateBoundaryPassed(DateBoundaryPassed message) => CalculateCurrentTriviaLocally();

    private void OnModalHidden(IController modal)
    {
        if (modal is not DailyTriviaController)
            return;

        ApplyHeldChanges();
        UpdateNotifier();
        if (!_showsStoreOnHide)
            return;

        _showsStoreOnHide = false;
        _modalsBuilder.CreateModalView<StoreModalController>(ModalsType.Store)!
            .Show(StoreItem, focusInstantly: true, ShowMode.Delayed);
    }

    /// <summary>Keeps a change for later if the modal is open. Otherwise its answer would count for the new question.</summary>
    private bool TryHoldBack(Action change)
    {
        bool isOpen = _modalsManager.IsShowingOrQueued(ModalsType.DailyTrivia);
        if (isOpen)
            _heldChanges.Enqueue(change);

        return isOpen;
    }

    private void ApplyHeldChanges()
    {
        for (int count = _heldChanges.Count; count > 0; count--)
            _heldChanges.Dequeue()();
    }

    private void SetCurrentTriviaUidFromServer(string? triviaUid, bool resetTrivia)
    {
        if (IsLocallyScheduled || TryHoldBack(() => SetCurrentTriviaUidFromServer(triviaUid, resetTrivia)))
            return;

        if (resetTrivia)
        {
            IsLocallyScheduled = true;
            StartFreshTriviaCycle();
            CalculateCurrentTriviaLocally();
        }
        else if (!string.IsNullOrEmpty(triviaUid) && triviaUid != CurrentTrivia.Uid)
        {
            if (_triviaByUid.TryGetValue(triviaUid, out DailyTriviaConfig row))
                SetCurrentTrivia(row);
            else
                QzvDebug.LogError(LogCat.General, $"Couldn't find trivia provided from server with uid {triviaUid}");
        }

        UpdateNotifier();
    }

    private void CalculateCurrentTriviaLocally()
    {
        if (IsSilenced || IsLocked || !IsLocallyScheduled || TryHoldBack(CalculateCurrentTriviaLocally))
            return;

        if (CycleStartDate == 0)
            _playerManager.MarkDirty(force: false);

        CycleStartDate = CycleStartDate == 0 ? GetCycleStartDate() : ValidateCycleStartDate(CycleStartDate);
        int day = GetTotalDaysSinceTriviaStart();

        if (_orderedTrivia.Count == 0)
        {
            QzvDebug.LogError(LogCat.General, "0 number of daily trivia, none will  be scheduled");
            return;
        }

        // A cycle that begins on a later day was made while the clock was wrong.
        if (day < 0 || day >= _orderedTrivia.Count)
        {
            StartFreshTriviaCycle();
            day = 0;
        }

        SetCurrentTrivia(_orderedTrivia[day]);
        UpdateNotifier();
    }

    private double GetCycleStartDate() =>
        IsDebugEnabled ? Util.UnixUtcTimestamp() : MidnightOf(_timeManager.GetCurrentLocalDateTime());

    /// <summary>Moves the start to a local midnight, which it may have left by a change of the time zone.</summary>
    private double ValidateCycleStartDate(double start) =>
        IsDebugEnabled ? start : MidnightOf(Util.UtcTimeStampToLocalDateTime(start));

    private void StartFreshTriviaCycle()
    {
        CycleStartDate = GetCycleStartDate();
        CycleSeed = 1 + RandomSeeds.Next(HighestSeed);
        AnsweredTrivias.Clear();
        UpdateTriviaOrder();
        _playerManager.MarkDirty(force: false);
    }

    private void SetCurrentTrivia(DailyTriviaConfig row)
    {
        CurrentDailyTrivia = row;
        IsInitialized = true;
        CurrentTrivia = new TriviaData(row, BaseReward);
        TriviaImagesLoader.TryToLoadImagesFor(CurrentTrivia);
    }

    private void UpdateNotifier()
    {
        if (_notificationManager is not { IsInitialized: true } || !IsInitialized)
            return;

        _notificationManager.GetDailyTriviaNotifier().ShowWaiting(IsAnswered ? null : BaseNotifier.NoReward);
        if (IsAnswered)
            return;

        _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<TriviaShowRequested>());
    }

    private void AnsweredCallback(int answer)
    {
        string uid = CurrentTrivia.Uid!;
        AnsweredTrivias[uid] = answer;
        Streak = IsAnsweredCorrectly ? Streak + 1 : 0;

        string family = CurrencyFlow.DailyTrivia.GetFromStreak(Streak.ToString(CultureInfo.InvariantCulture));
        _walletManager.TransactionController.MakeTransaction(new Transaction()
            .Earn(GetCurrentReward())
            .SetAnalyticsData(CurrencyFlow.DailyTrivia.Name, family, uid)
            .AddTag(TransactionTag.DailyTrivia));
        Analytics.LogEvent(new DailyTriviaEngagementEvent(uid, Streak, IsAnsweredCorrectly));
        _playerManager.MarkDirty(force: true);
        UpdateNotifier();
        DailyTriviaAnswered?.Invoke();
    }
}
