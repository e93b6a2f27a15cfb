/*
 * Keeps the day's tasks in the player's state, counts their progress and pays their rewards.
 * InitializeByContext must run first, as it resolves the services, starts the trackers and loads
 * the catalogue; Setup then brings the tasks up to date and subscribes to the game's events.
 * Trackers report running totals to TaskTrackerProgressHandler, which copies them into the tasks
 * of that type. RefreshCycle decides whether a new day needs new tasks. Shown tasks fill the first
 * VisibleTasks places of the list and their swap partners follow, so positions carry meaning.
 */
using System.Globalization;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.DailyTasks.Trackers;
using Tilewind.Meta.DailyTasks.Views;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Map;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.DailyTasks;

/// <inheritdoc cref="IDailyTasksManager"/>
/// <remarks>
/// The streak moves on as soon as the last shown task is claimed, so it then names the next day. It continues only if
/// the next tasks are made on the following calendar day; otherwise, and after its last day, it starts over. Days are dates on
/// the device's wall clock, and may have 23 or 25 hours. Tasks that are open at midnight can be claimed until their modal closes.
/// </remarks>
public sealed class DailyTasksManager : IDailyTasksManager, IInterruptionTracker, IContextInitializable, IContextReleasable
{
    public const string DailyTasksLockUid = "daily_tasks";

    private const string AnalyticsCategory = "daily_tasks";
    private const int BadgeWithoutReward = -1;

    /// <summary>
    /// Keyed by TaskType, not by task uid. TrackerOf goes from the uid to its row and from the
    /// row's type to the tracker.
    /// </summary>
    private readonly Dictionary<string, TaskProgressTracker> _trackers = [];
    private readonly DailyTaskCatalogue _catalogue;
    private ILockManager _lockManager = null!;
    private IPlayerManager _playerManager = null!;
    private IAccountManager _accountManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private IModalsManager _modalsManager = null!;
    private TimeManager _timeManager = null!;
    private GameNotificationManager _notificationManager = null!;
    private IWalletManager _walletManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    /// <summary>
    /// Set by the first RefreshCycle that finds the feature unlocked. Until then no task is
    /// reported as completed, neither by IsAnyTaskCompleted nor by the badge.
    /// </summary>
    private bool _isStarted;
    /// <summary>
    /// Starts as true so that nothing pops up before a shown task is completed. It is not part of
    /// the saved state.
    /// </summary>
    private bool _completedTaskSeen = true;
    private bool _shownInSession;

    /// <summary>
    /// The callback looks trackers up when it is called, because none exist yet at this point. A
    /// row without a tracker gives null, which is not equal to true, so it is not completable.
    /// </summary>
    public DailyTasksManager() =>
        _catalogue = new DailyTaskCatalogue(row => TrackerOf(row.Uid)?.CheckIfTaskIsCompletable(row) == true);

    public event Action? TasksUpdated;

    public bool JustShown { get; private set; }

    public int VisibleTasks => _catalogue.VisibleTasks;

    public int CurrentStreakDay => State.CurrentStreak;

    public bool IsTaskDayOver => Tasks.Count > 0 && DaysPassed > 0;

    public IReadOnlyList<DailyTasksLocalNotifierSettings> NotifierSettingsList { get; private set; } = [];

    /// <summary>
    /// Read through the player manager on each access, so the state belongs to whichever player it
    /// holds now.
    /// </summary>
    private DailyTaskState State => _playerManager.Player!.DailyTaskState;

    private List<TaskState> Tasks => State.Tasks ??= [];

    private IEnumerable<TaskState> ShownTasks => Tasks.Take(VisibleTasks);

    /// <summary>The number of midnights since the tasks were made.</summary>
    private int DaysPassed => (_timeManager.GetCurrentLocalDateTime().Date
        - Util.UtcTimeStampToLocalDateTime(State.LastDayCycleUtcTimestamp).Date).Days;

    private bool IsLocked => _lockManager.IsLocked(DailyTasksLockUid, LockItemType.Other);

    public void InitializeByContext(IContext context)
    {
        _lockManager = context.Resolve<ILockManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _modalsManager = context.Resolve<IModalsManager>();
        _timeManager = context.Resolve<TimeManager>();
        _notificationManager = context.Resolve<GameNotificationManager>();
        _walletManager = context.Resolve<IWalletManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        // The catalogue's callback searches this dictionary, so it is filled before the config is
        // loaded below. Task types must be unique, or a later tracker would replace an earlier
        // one.
        foreach (TaskProgressTracker tracker in TaskProgressTracker.CreateAll())
        {
            _trackers[tracker.TaskType] = tracker;
            tracker.Init(context);
            tracker.Subscribe(TaskTrackerProgressHandler);
        }

        // Loads the config for the first time; null stands for no list of changes and passes the
        // handler's filter. The handler reads the player's state, so a player must already exist.
        ConfigUpdatedHandler(context.Resolve<IConfig>(), null);
        _modalsManager.AddToInterruptionTracking(this);
    }

    public void ReleaseByContext(IContext context)
    {
        Unsubscribe();
        foreach (TaskProgressTracker tracker in _trackers.Values)
            tracker.DeInit();
        _trackers.Clear();
    }

    public void Setup()
    {
        // Refreshing may replace the tasks, so the trackers are restored only afterwards. They are
        // zeroed first, because a type without a task today would otherwise keep its old total.
        // SetProgress does not call back, so restoring logs no completion again.
        RefreshCycle();
        ResetTrackers();
        foreach (TaskState task in Tasks)
            TrackerOf(task.TaskUid)?.SetProgress(task.Progress);

        // Setup runs again on each profile update. Removing the handlers first keeps each one
        // attached a single time, and removing one that is absent does nothing.
        Unsubscribe();
        Config.Config.OnConfigUpdated += ConfigUpdatedHandler;
        _accountManager.ProfileUpdated += OnProfileUpdated;
        _notificationManager.OnInitialized += UpdateNotifier;
        _eventDispatcher.AddListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        UpdateNotifier();
    }

    public void ResetTracking() => JustShown = false;

    /// <summary>
    /// The screen type is tested as a set of bits, so one bit shared with Map is enough.
    /// </summary>
    public bool ShouldShowHud(ScreenType currentScreen) => (currentScreen & ScreenType.Map) != 0 && !IsLocked;

    public bool ShouldAutoShowIntro(ScreenType currentScreen) => ShouldShowHud(currentScreen) && !State.IntroductionAlreadyShown;

    public bool ShouldAutoShow(ScreenType currentScreen) => ShouldShowHud(currentScreen) && !_completedTaskSeen;

    public bool IsAnyTaskCompleted() => _isStarted && ShownTasks.Any(IsCompleted);

    /// <summary>
    /// The count check matters because All is true for an empty sequence, which would make a player
    /// without tasks look finished.
    /// </summary>
    public bool AreAllTasksClaimed() => Tasks.Count > 0 && ShownTasks.All(static task => task.IsClaimed);

    public List<TaskState> GetCurrentTasks() => Tasks;

    public DailyTasksConfig GetTaskConfig(string? taskUid) => _catalogue.Find(taskUid) ?? default;

    public double GetTimeLeft() => _timeManager.GetNextLocalMidnight() - _timeManager.CurrentTimeStamp();

    /// <summary>
    /// The setting is in minutes and the result in seconds: 90 gives 5400.
    /// </summary>
    public double GetLocalNotificationTimeOffsetInSeconds() =>
        _catalogue.Settings.LocalNotifierTimeOffsetInMinutes * TimeSpan.SecondsPerMinute;

    public void FlowRequested(string uid) => TrackerOf(uid)?.OnFlowRequested();

    public void ShowModal(bool autoShow)
    {
        JustShown = true;
        _completedTaskSeen = true;
        if (autoShow)
            Log("auto_popups", "daily_tasks", State.IntroductionAlreadyShown ? "daily_tasks" : "intro");

        // The intro gets ShowTasks as its callback. The introduction counts as shown only when
        // that runs, not when the intro is requested.
        if (State.IntroductionAlreadyShown)
            ShowTasks();
        else
            _modalsBuilder.ShowInfo(new DailyTasksIntroModel(), ShowMode.Delayed, ShowTasks);
    }

    public void SkipToNextDay()
    {
        // Moves the start of the cycle back by 86400 seconds, so RefreshCycle normally finds that
        // one more midnight has passed.
        State.LastDayCycleUtcTimestamp -= TimeSpan.SecondsPerDay;
        RefreshCycle();
    }

    public void RefreshCycle()
    {
        if (IsLocked)
            return;

        _isStarted = true;
        int daysPassed = DaysPassed;
        // Tasks from today are kept, as are tasks dated in the future after the clock was set
        // back. An empty list goes on whatever the date.
        if (daysPassed <= 0 && Tasks.Count > 0)
            return;

        // This must be read before the old tasks are cleared. With a streak length of 7, claiming
        // everything on day 3 has already raised the value to 4, which stays if one midnight
        // passed and restarts if two did. After day 7 the value is 8, which is above 7 and
        // restarts too. An empty list also starts at the first day.
        if (State.CurrentStreak > _catalogue.Streak || daysPassed > 1 || !AreAllTasksClaimed())
            State.CurrentStreak = DailyTaskCatalogue.FirstDayOfStreak;
        UpdateCurrentDayTasks();
    }

    public bool TryClaimTask(string uid)
    {
        // Refuses a uid that is unknown or hidden, a task already claimed and one short of its
        // amount.
        if (FindShown(uid) is not { IsClaimed: false } task || !IsCompleted(task))
            return false;

        DailyTasksConfig row = GetTaskConfig(uid);
        // Marked before paying, so code that the payment sets off finds the task claimed and
        // cannot claim it again.
        task.IsClaimed = true;
        Pay(FlatBufferHelper.ToDict(row.Reward, row.RewardLength), "task", uid);
        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.DailyTasks);
        Log(AnalyticsCategory, "claim_task", uid);
        if (AreAllTasksClaimed())
            State.CurrentStreak++;
        _playerManager.MarkDirty(force: false);
        UpdateNotifier();
        return true;
    }

    public bool TrySwapTask(string uid)
    {
        if (FindShown(uid) is not { } task)
            return false;

        int index = Tasks.IndexOf(task);
        // With 6 tasks of which 3 are shown, index 1 pairs with index 4. If there were only 4
        // tasks, index 1 would have no partner and nothing would change.
        int partner = index + VisibleTasks;
        if (partner >= Tasks.Count)
            return false;

        (Tasks[index], Tasks[partner]) = (Tasks[partner], task);
        // Both are flagged because the one moved out of sight was still seen by the player.
        // UpdateCurrentDayTasks uses the flag to include its type in the history.
        Tasks[index].IsSwapped = task.IsSwapped = true;
        _playerManager.MarkDirty(force: false);
        UpdateNotifier();
        return true;
    }

    public void MarkAsSeen()
    {
        _shownInSession = true;
        UpdateNotifier();
    }

    public bool TryClaimStreakReward()
    {
        if (State.StreakRewardClaimed || !AreAllTasksClaimed())
            return false;

        DailyTaskSettingsConfig settings = _catalogue.Settings;
        // The last claim has already raised the streak, so with a length of 7 the final day is
        // recognised by the value 8.
        bool isLastDay = State.CurrentStreak > _catalogue.Streak;
        Dictionary<string, int> reward = isLastDay
            ? FlatBufferHelper.ToDict(settings.CompleteStreakReward, settings.CompleteStreakRewardLength)
            : FlatBufferHelper.ToDict(settings.DayStreakReward, settings.DayStreakRewardLength);
        // Marked even if the config holds no reward, so an empty one is not tried again that day.
        // The result is then false, as there is nothing to show.
        State.StreakRewardClaimed = true;
        _playerManager.MarkDirty(force: false);
        if (reward.Count == 0)
            return false;

        // Paid in the same save as the mark, so quitting on the modal loses nothing.
        string day = State.CurrentStreak.ToString(CultureInfo.InvariantCulture);
        Log(AnalyticsCategory, isLastDay ? "claim_streak" : "claim_daily_streak", isLastDay ? "" : day);
        Pay(reward, isLastDay ? "daily" : "completion", day);
        _modalsBuilder.ShowReward(
            new CurrenciesRewardViewModel { RewardDict = reward }, _uiWalletManager, TransactionTag.DailyTasks);
        return true;
    }

    private static void Log(string category, string family, string? item) =>
        Analytics.LogEvent(new DauInteractionsEvent(category, family, item, notifierStatus: 0));

    private TaskState? FindShown(string uid) => ShownTasks.FirstOrDefault(task => task.TaskUid == uid);

    /// <summary>
    /// A null or unknown uid ends in the key "", which no tracker uses, so the result is null.
    /// </summary>
    private TaskProgressTracker? TrackerOf(string? taskUid) => _trackers.GetValueOrDefault(_catalogue.Find(taskUid)?.Type ?? "");

    /// <summary>
    /// A task whose row is gone from the catalogue compares with null, which is false, so it is not
    /// completed. Claimed tasks still count as completed.
    /// </summary>
    private bool IsCompleted(TaskState task) => task.Progress >= _catalogue.Find(task.TaskUid)?.Amount;

    private void Pay(Dictionary<string, int> reward, string family, string item) =>
        _walletManager.TransactionController.MakeTransaction(
            new Transaction().Earn(reward).SetAnalyticsData(AnalyticsCategory, family, item).AddTag(TransactionTag.DailyTasks));

    private void ShowTasks()
    {
        State.IntroductionAlreadyShown = true;
        _modalsBuilder.CreateModalView<DailyTasksController>(ModalsType.DailyTasksModal)!.ShowModal(ShowMode.Delayed);
    }

    private void UpdateCurrentDayTasks()
    {
        _completedTaskSeen = true;
        _shownInSession = false;
        ResetTrackers();
        // Sets DaysPassed back to 0, so the next RefreshCycle on the same day leaves the new tasks
        // alone.
        State.LastDayCycleUtcTimestamp = _timeManager.CurrentTimeStamp();
        State.StreakRewardClaimed = false;

        // Collects the types the player saw: the shown tasks and those swapped out of sight. With
        // 3 shown and indexes 1 and 4 swapped, these are indexes 0, 1, 2 and 4. Tasks without a
        // row are left out. It has to happen before the list is cleared.
        List<string> seenTypes =
        [
            .. Tasks.Where((task, index) => index < VisibleTasks || task.IsSwapped)
                .Select(task => _catalogue.Find(task.TaskUid)?.Type)
                .OfType<string>(),
        ];
        State.LastTasksTypesPicked ??= [];
        // Added before PickTasks, which receives the state with this history in it. A first day
        // without earlier tasks adds no entry.
        if (seenTypes.Count > 0)
            State.LastTasksTypesPicked.Add(new LastTasksTypesPickedDto { LastTasksTypesPicked = seenTypes });

        Tasks.Clear();
        _catalogue.PickTasks(State);
        _playerManager.MarkDirty(force: false);
        UpdateNotifier();
        // Raised last, so listeners find the new tasks and an updated badge.
        TasksUpdated?.Invoke();
    }

    private void ResetTrackers()
    {
        foreach (TaskProgressTracker tracker in _trackers.Values)
            tracker.ResetProgress();
    }

    /// <summary>
    /// The progress is the tracker's total, not an increase, so it is assigned. Hidden partners are
    /// updated as well, and a task swapped in brings what was counted so far.
    /// </summary>
    private void TaskTrackerProgressHandler(string taskType, int progress)
    {
        for (int i = 0; i < Tasks.Count; i++)
        {
            TaskState task = Tasks[i];
            if (_catalogue.Find(task.TaskUid)?.Type != taskType)
                continue;

            bool wasCompleted = IsCompleted(task);
            task.Progress = progress;
            // Only the step across the amount goes on. With an amount of 10, going from 8 to 12
            // logs a completion, and going from 12 to 13 does not.
            if (wasCompleted || !IsCompleted(task))
                continue;

            Log(AnalyticsCategory, "complete_task", task.TaskUid);
            // A hidden task that completes is logged, but causes no popup or badge.
            if (i < VisibleTasks)
            {
                _completedTaskSeen = false;
                UpdateNotifier();
            }
        }
    }

    private void UpdateNotifier()
    {
        // Nothing is lost by leaving here, since Setup subscribes this method to OnInitialized.
        if (!_notificationManager.IsInitialized)
            return;

        BaseNotifier badge = _notificationManager.GetDailyTaskNotifier();
        List<TaskState> completed = _isStarted ? [.. ShownTasks.Where(IsCompleted)] : [];
        int claimable = completed.Count(static task => !task.IsClaimed);
        // Two unclaimed completed tasks give a badge of 2, even after the modal was seen. With
        // none to claim, the badge goes if the tasks were seen or all shown ones are completed,
        // and so claimed. Otherwise it invites the player to look at the new tasks.
        if (claimable > 0)
            badge.SetNotifier(1, claimable);
        else if (_shownInSession || completed.Count == VisibleTasks)
            badge.ResetNotifier();
        else
            badge.SetNotifier(1, BadgeWithoutReward);
    }

    private void ConfigUpdatedHandler(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // A null set compares as null with false and so continues, which makes it mean that
        // everything may have changed.
        if (updatedConfigs?.Overlaps([typeof(DailyTasksConfig), typeof(DailyTaskSettingsConfig)]) == false)
            return;

        _catalogue.Load(config);
        // Comes after Load, so the saved tasks are repaired against the new rows.
        _catalogue.Repair(State);
        DailyTaskSettingsConfig settings = _catalogue.Settings;
        NotifierSettingsList =
            [.. Enumerable.Range(0, settings.LocalNotifierSettingsLength).Select(i => settings.LocalNotifierSettings(i)!.Value)];
    }

    private void OnProfileUpdated(IPlayer player) => Setup();

    private void OnDateBoundaryPassed(DateBoundaryPassed message)
    {
        // An open modal keeps its tasks past midnight; IsTaskDayOver is then true until
        // RefreshCycle is called.
        if (!_modalsManager.IsShowingModal(ModalsType.DailyTasksModal))
            RefreshCycle();
    }

    /// <summary>
    /// Must name the same handlers as Setup, which also calls this before subscribing.
    /// </summary>
    private void Unsubscribe()
    {
        Config.Config.OnConfigUpdated -= ConfigUpdatedHandler;
        _accountManager.ProfileUpdated -= OnProfileUpdated;
        _notificationManager.OnInitialized -= UpdateNotifier;
        _eventDispatcher.RemoveListener<DateBoundaryPassed>(OnDateBoundaryPassed);
    }
}
