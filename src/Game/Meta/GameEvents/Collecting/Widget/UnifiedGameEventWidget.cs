/*
 * Draws the running event's milestone bar and, when the wallet flies event score to it, replays
 * the gain milestone by milestone and pays the rewards. Refresh picks the event and draws it at
 * rest. A flight leads from OnFlightsStarted over a timer to StartAnimation and the
 * AnimateCollection routine, which closes with EndAnimation and PayWhatIsDue. The animation flag,
 * the HUD block, the routine and the tweens belong to that one run, and EndAnimation resets them.
 * An interruption finishes the tweens early, while a screen change or the event's expiry stops
 * them. Init must come first, since it resolves the services and subscribes.
 */
using System.Collections;
using Engine.Motion;
using Tilewind.App;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Core.Routines;
using Tilewind.Debug;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Analytics;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.Collecting.Widget;

/// <summary>The panel of the running collection event below the top bar: its goal, its progress and its next reward.</summary>
/// <remarks>
/// When the event's score flies to it, the widget fills milestone after milestone and presents each reward, and blocks the HUD
/// until it is done. Whatever an animation did not pay, because none came or it was cut off, is paid when the map's effects end.
/// </remarks>
public class UnifiedGameEventWidget : QzvComponent
{
    protected const string TapSound = "GameEventHudButton";
    protected const string GoalSound = "GameEventProgressBar";

    /// <summary>
    /// IsLocked looks this up as a DailyTour lock; while it is locked, Refresh leaves the widget as
    /// it was.
    /// </summary>
    private const string LockUid = "weeklystories";
    /// <summary>
    /// StartBlocking and StopBlocking must be given the same reason, or the block of a finished run
    /// would stay.
    /// </summary>
    private const string ModalBlock = GenericModalsBlocker.BlockingReason.UpbEvent;

    [Authored]
    internal MilestoneScoreBar _scoreBar = null!;

    [Authored]
    internal ClockCountdownText _countdownText = null!;

    [Authored]
    internal UiButton _button = null!;

    [Authored]
    internal CollectGameEventRewardController _rewardController = null!;

    [Authored]
    internal NotifierWidget _notifierWidget = null!;

    /// <summary>Shows rewards as small clouds at the widget, instead of one by one in the middle of the screen.</summary>
    [Authored]
    internal bool _cumulativeRewarding;

    /// <summary>
    /// In cumulative mode, runs the cloud as a routine of its own, so the next goal can come in
    /// while it still moves. False holds the milestone until the cloud is done.
    /// </summary>
    [Authored]
    internal bool _doNotWaitForCloudRewards = true;

    /// <summary>
    /// In cumulative mode, lets the next goal's intro run by itself and waits _nextGoalFixedDelay
    /// instead of the intro's real length.
    /// </summary>
    [Authored]
    internal bool _doNotWaitForNextGoalIntro = true;

    /// <summary>
    /// In seconds. Has an effect only while _doNotWaitForNextGoalIntro is true.
    /// </summary>
    [Authored]
    internal float _nextGoalFixedDelay = 0.5f;

    [Authored]
    internal bool _useCloudRewardAsInstance;

    /// <summary>In cumulative mode, adds each reward to the counters at once instead of flying them all at the end.</summary>
    [Authored]
    internal bool _rewardPerMilestone = true;

    /// <summary>The fills and timers that an interruption completes.</summary>
    private readonly List<Tween> _cancelableTweens = [];

    private IUIWalletManager _uiWalletManager = null!;
    private IWalletManager _walletManager = null!;
    private ILockManager _lockManager = null!;
    private ICoroutineExecutor _routineExecutor = null!;
    /// <summary>
    /// Set by Refresh and looked up again by StartAnimation. Null until an event is found, and
    /// again after its expiry.
    /// </summary>
    private GameEventBase? _currentGameEvent;
    /// <summary>
    /// The running AnimateCollection, kept so that it can be stopped. Still null while the score is
    /// only flying.
    /// </summary>
    private Routine? _animation;
    /// <summary>
    /// Held from the start of a flight to the end of its animation. At most one is held, so a
    /// single Dispose frees the HUD.
    /// </summary>
    private IDisposable? _hudBlock;

    /// <summary>True from the start of a score's flight to the end of the animation that follows it.</summary>
    private bool _isAnimating;

    /// <summary>The player has cut the effects short, so fills and delays take no time until the next flight.</summary>
    private bool _canceled;

    /// <summary>
    /// Whether the last scheduled batch holds event score. It tells OnFlightsStarted, when other
    /// currencies take off, that a score flight is still to be expected.
    /// </summary>
    private bool _currencyAnimationWillBeDisplayed;

    public IWalletTransactionController WalletTransactionController => _walletManager.TransactionController;

    /// <summary>The event that the widget shows; null for none.</summary>
    internal string? EventUid => _currentGameEvent?.Uid;

    protected GenericHudManager GenericHudManager { get; private set; } = null!;

    protected IScreensManager ScreensManager { get; private set; } = null!;

    protected IModalsBuilder ModalsBuilder { get; private set; } = null!;

    protected IGameEventManager GameEventManager { get; private set; } = null!;

    protected ILocalizationManager LocalizationManager { get; private set; } = null!;

    protected IEventDispatcher EventDispatcher { get; private set; } = null!;

    protected IGenericModalsBlocker ModalsBlocker { get; private set; } = null!;

    protected bool IsOnMap => IsMap(ScreensManager.GetCurrentScreenType());

    /// <summary>
    /// Subscribe comes last because it uses the managers resolved above it. OnDestroyed takes a
    /// null GameEventManager as the sign that this has not run.
    /// </summary>
    public virtual void Init(IContext context)
    {
        GenericHudManager = context.Resolve<GenericHudManager>();
        ScreensManager = context.Resolve<IScreensManager>();
        ModalsBuilder = context.Resolve<IModalsBuilder>();
        GameEventManager = context.Resolve<IGameEventManager>();
        LocalizationManager = context.Resolve<ILocalizationManager>();
        _walletManager = context.Resolve<IWalletManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _lockManager = context.Resolve<ILockManager>();
        EventDispatcher = context.Resolve<IEventDispatcher>();
        _routineExecutor = context.Resolve<ICoroutineExecutor>();
        ModalsBlocker = context.Resolve<IGenericModalsBlocker>();
        _rewardController.Init(context);
        DebugHooks.Tools?.Attach(this, context);
        Subscribe();
    }

    public virtual bool ShouldBeShown() =>
        IsOnMap && _currentGameEvent is { GameplayType: not GameEventGameplayType.Sweepstakes, ShouldShowHudIcon: true };

    /// <summary>Picks the event and redraws the widget. A gain that is yet to fly in is left out.</summary>
    public virtual void Refresh()
    {
        // A locked widget keeps the event and the drawing it had.
        if (IsLocked())
            return;

        _currentGameEvent = GetCurrentGameEvent();
        if (_currentGameEvent is not { } gameEvent)
            return;

        // A fresh gain is held back: after a rise from 30 to 80 the bar is drawn at 30, so that
        // the animation can start from what the player last saw. Without a fresh gain,
        // RefreshWithNoAnimation gives the position.
        if (gameEvent is IGameEventWithMilestones milestones)
        {
            (int index, int totalScore) = gameEvent.DidScoreJustChanged
                ? (milestones.GetPreviousMilestoneIndex(), milestones.PreviousTotalScore)
                : RefreshWithNoAnimation(milestones);
            // Without a milestone at this index, the countdown and the tap handler stay as they
            // were too.
            if (milestones.GetMilestoneByIndex(index) is not { } milestone)
                return;

            _rewardController.Refresh(milestone);
            _scoreBar.Set(milestone.GetRelativeScore(totalScore), milestone.GetGoal());
            _notifierWidget.Init(gameEvent.GetNotifier());
        }

        gameEvent.ClearLastAddedScoreToShow();
        // Passes the method and not a value, so the clock can ask for the time left again.
        _countdownText.Init(LocalizationManager, gameEvent.GetTimeLeft);
        _button.ReplaceOnClick(OnTapped);
    }

    /// <summary>Flies a score to the widget without changing the event, for the debug tools.</summary>
    public void DebugAnimate(string eventUid, int count)
    {
        GameEventGameplayType type = GameEventManager.FindGameEventByUid(eventUid)?.GameplayType ?? GameEventGameplayType.None;
        // The LevelReward tag is what the call below selects by, so both must name the same one.
        WalletTransactionController.MakeOnlyVisualTransaction(new Transaction()
            .AddTag(TransactionTag.LevelReward)
            .SetDebug(true)
            .SetExtraData(eventUid)
            .Earn(InventoryItems.GetGameEventScoreUid(type), count));
        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.LevelReward);
    }

    protected virtual void Subscribe()
    {
        // Dropping the old handlers first keeps a second call from registering each handler twice,
        // which would run it twice per event.
        Unsubscribe();
        GameEventManager.OnGameEventExpired += OnGameEventExpired;
        _uiWalletManager.CurrenciesScheduledToVisualizeEvent += OnFlightsScheduled;
        _uiWalletManager.CurrenciesVisualizationStartedEvent += OnFlightsStarted;
        ScreensManager.OnScreenChangingStarted += OnScreenChangingStarted;
        ScreensManager.OnScreenChanged += OnScreenChanged;
        EventDispatcher.AddListener<LevelRewardInterruptionEvent>(OnInterrupted);
        EventDispatcher.AddListener<LevelFXChainCompleted>(OnMapEffectsEnded);
    }

    protected virtual void Unsubscribe()
    {
        // Removing a handler that was never added does nothing, so Subscribe can call this on a
        // new widget.
        GameEventManager.OnGameEventExpired -= OnGameEventExpired;
        _uiWalletManager.CurrenciesScheduledToVisualizeEvent -= OnFlightsScheduled;
        _uiWalletManager.CurrenciesVisualizationStartedEvent -= OnFlightsStarted;
        ScreensManager.OnScreenChangingStarted -= OnScreenChangingStarted;
        ScreensManager.OnScreenChanged -= OnScreenChanged;
        EventDispatcher.Unsubscribe(this);
    }

    /// <summary>
    /// An override can serve another kind of event. Refresh takes over the result, null included.
    /// </summary>
    protected virtual GameEventBase? GetCurrentGameEvent() => FindEvent(static gameEvent => gameEvent.IsUsedInUnifiedWidget);

    /// <summary>Returns the leading event of a kind that wants to be seen on the current screen.</summary>
    protected GameEventBase? FindEvent(Predicate<GameEventBase> isOfKind) => GameEventManager.GetHighestPriorityEvent(gameEvent =>
        isOfKind(gameEvent) && gameEvent.ShouldShowHudIcon && gameEvent.CanShowInScreen(ScreensManager.GetCurrentScreenType()));

    /// <summary>
    /// Refresh asks this, but OnFlightsStarted does not, so a lock does not keep a score flight
    /// from being animated.
    /// </summary>
    protected virtual bool IsLocked() =>
        GenericHudManager.IsBlockedByOther || _lockManager.IsLocked(LockUid, LockItemType.DailyTour);

    /// <summary>Returns where the widget stands when no gain is waiting to be shown.</summary>
    protected virtual (int MilestoneIndex, int TotalScore) RefreshWithNoAnimation(IGameEventWithMilestones gameEvent) =>
        (gameEvent.GetCurrentMilestoneIndex(), gameEvent.CurrentScore);

    /// <summary>
    /// Called when a scheduled batch holds event score, before its flight starts.
    /// </summary>
    protected virtual void OnAnimationScheduledHandler()
    {
    }

    /// <summary>
    /// Called at the end of each animated milestone, once more by EndAnimation, and for a flight
    /// without score when none was scheduled. A run over three milestones thus calls it four times,
    /// so an override must bear repeated calls.
    /// </summary>
    protected virtual void OnAnimationCompleteHandler()
    {
    }

    /// <summary>Shows what the last gain has brought to one milestone.</summary>
    protected virtual IEnumerator AnimateMilestone(IGameEventWithMilestones gameEvent, int index, int lastIndex)
    {
        if (gameEvent.GetMilestoneByIndex(index) is not { } milestone)
            yield break;

        yield return FillBar(gameEvent, milestone);
        // Judged by the event's score and not by the bar, so a fill that was cut short gives the
        // same result.
        if (milestone.IsReachedAt(gameEvent.CurrentScore))
        {
            AudioProxy.PlaySound(GoalSound);
            // lastIndex is the final milestone of the event, not the last one that this gain
            // touches.
            bool isLast = index >= lastIndex;
            yield return _cumulativeRewarding
                ? RewardInClouds(gameEvent, milestone, index, isLast)
                : RewardInShowcase(gameEvent, milestone, index, isLast);
            if (isLast)
            {
                // No next goal follows to take over the image and the canvas, so they are put back
                // here.
                _rewardController.ResetImageState();
                _rewardController.ResetScrimCanvas();
            }
        }

        OnAnimationCompleteHandler();
    }

    /// <summary>Starts to fill the bar with the part of the last gain that lies in the milestone.</summary>
    protected ConditionWait FillBar(IGameEventWithMilestones gameEvent, IGameEventMilestone milestone)
    {
        // Both ends are clamped to the milestone. Relative scores of -20 before and 80 after, with
        // a goal of 50, fill the bar from 0 to 50; the remaining 30 show in the next milestone.
        int from = Math.Max(0, milestone.GetRelativeScore(gameEvent.PreviousTotalScore));
        int to = Math.Min(milestone.GetRelativeScore(gameEvent.CurrentScore), milestone.GetGoal());
        Tween fill = _scoreBar.Animate(from, to, milestone.GetGoal(), isInstant: _canceled);
        // Registered before anyone waits on it, so that an interruption can finish the fill and an
        // abort can stop it.
        _cancelableTweens.Add(fill);
        return fill.WaitForEnd();
    }

    /// <summary>Presents the next milestone where it stands in the widget.</summary>
    protected IEnumerator IntroduceNextGoal(IGameEventWithMilestones gameEvent, int index)
    {
        // The index is that of the milestone just reached, not of the one to introduce. The
        // showcase is driven once, either by the executor or by the yield below.
        IEnumerator showcase = _rewardController.ShowcaseNextGoal(gameEvent, index, skipTween: true);
        if (_doNotWaitForNextGoalIntro)
            _routineExecutor.StartCoroutine(showcase);

        yield return _doNotWaitForNextGoalIntro ? WaitCache.Seconds(_nextGoalFixedDelay) : showcase;
    }

    /// <summary>Books the rewards that no animation has paid, and flies whatever has not reached the counters.</summary>
    protected virtual void PayWhatIsDue()
    {
        // Goes over all events of this kind, not only the shown one. Booking comes first so that
        // HasRewardsToFly already sees the new rewards.
        foreach (GameEventBase gameEvent in GameEventManager.GetEvents(static gameEvent => gameEvent.IsUsedInUnifiedWidget))
            (gameEvent as CollectionGameEvent)?.PayDueMilestones();

        // Away from the map the rewards are only booked and no flight starts here.
        if (IsOnMap && HasRewardsToFly())
            _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.CollectionGameEventReward);

        // This step can hide the widget but never shows it; OnFlightsStarted does that.
        if (!ShouldBeShown())
            SceneObject.SetActive(false);
    }

    protected virtual void ReportDauInteractionEvent(int notifierStatus) =>
        HudTaps.Log(DauInteractions.TapOnHud.GameEvent, _currentGameEvent?.Uid ?? "", notifierStatus);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Null means that Init has not run, so there is nothing to release.
        if (GameEventManager is null)
            return;

        Unsubscribe();
        EndHudBlock();
        // The routine runs on the shared executor, so it would outlive the widget if it were not
        // stopped here.
        _routineExecutor.StopCoroutine(_animation);
        // Stopped and not finished, because finishing the landing timer would start an animation
        // on a destroyed widget.
        _cancelableTweens.ForEach(static tween => tween.Stop());
        _currentGameEvent = null;
        _button.RemoveOnClickListeners();
        _countdownText.Uninit();
    }

    private static bool IsMap(ScreenType screen) => screen is ScreenType.EpisodeScreen or ScreenType.SideMapScreen;

    /// <summary>
    /// Comparing a null count with zero gives false, so a missing delta and an empty one both mean
    /// that nothing is left to fly.
    /// </summary>
    private bool HasRewardsToFly() =>
        _walletManager.TransactionsDeltaPool.GetAllDeltasWithTag(TransactionTag.CollectionGameEventReward)
            .CurrenciesDelta?.Count > 0;

    private void OnTapped()
    {
        AudioProxy.PlaySound(TapSound);
        // Rejects a missing event as well as one with an empty uid.
        if (_currentGameEvent is not { Uid.Length: > 0 } gameEvent)
        {
            QzvDebug.LogError(LogCat.General, "Something went wrong, the game event hud icon is not supposed to be visible now");
            ReportDauInteractionEvent(0);
            return;
        }

        // Read before the flow is interrupted, so that the report carries the status at the moment
        // of the tap. On a screen without a flow controller the tap is reported but opens nothing.
        int notifierStatus = gameEvent.GetNotifier().GetStatus();
        (ScreensManager.GetCurrentController() as IFlowScreenController)?.InterruptFlow(new InterruptionData
        {
            Action = () => GameEventManager.ShowEvent(gameEvent.Uid, ShowMode.Delayed),
            ShouldInterruptPredicate = () => !GameEventManager.LastShownEvents.Contains(gameEvent),
        });
        ReportDauInteractionEvent(notifierStatus);
    }

    private void OnFlightsScheduled(IReadOnlyCollection<(string CurrencyUid, int Amount)> currencies)
    {
        // A new batch ends the effect of an earlier interruption, so its fills take their normal
        // time again.
        _canceled = false;
        _currencyAnimationWillBeDisplayed = currencies.Any(static entry => InventoryItems.IsUpbGameEventScore(entry.CurrencyUid));
        if (_currencyAnimationWillBeDisplayed)
            OnAnimationScheduledHandler();
    }

    private void OnFlightsStarted(CurrencyDictionary currencies, float secondsTillLanding)
    {
        // Only one run exists at a time. A flight that starts during it gets no animation of its
        // own.
        if (_isAnimating || !ShouldBeShown())
            return;

        if (!currencies.Keys.Any(InventoryItems.IsUpbGameEventScore))
        {
            // If a score flight is still expected, completion is left to that run; otherwise there
            // is nothing to wait for and it is reported at once.
            if (!_currencyAnimationWillBeDisplayed)
                OnAnimationCompleteHandler();

            return;
        }

        // Set at take-off and not at landing, so that OnMapEffectsEnded does not pay the rewards
        // while the score is still in the air.
        _isAnimating = true;
        SceneObject.SetActive(true);
        ModalsBlocker.StartBlocking(ModalBlock, _scoreBar.MaxSeconds);
        _hudBlock ??= GenericHudManager.Block();
        // The landing timer counts as a cancelable tween, so an interruption in mid-flight starts
        // the animation at once.
        _cancelableTweens.Add(Rx.Invoke(_canceled ? 0 : secondsTillLanding, _ => StartAnimation()));
    }

    /// <summary>Looks up the event again, since a sign-in may have rebuilt it after the last refresh.</summary>
    private void StartAnimation()
    {
        _currentGameEvent = GameEventManager.FindGameEventByUid(_currentGameEvent?.Uid);
        if (_currentGameEvent is not IGameEventWithMilestones gameEvent)
        {
            // The flight has already blocked the HUD and the modals, so leaving without this call
            // would keep them blocked.
            EndAnimation();
            return;
        }

        _rewardController.SetAnimationActiveFlag(true);
        _animation = _routineExecutor.StartCoroutine(AnimateCollection(gameEvent));
    }

    private IEnumerator AnimateCollection(IGameEventWithMilestones gameEvent)
    {
        int current = gameEvent.GetCurrentMilestoneIndex();
        _rewardController.ResetRewardPoints();
        // Both ends are included. A gain that leads from milestone 1 to 3 visits 1, 2 and 3, and
        // one that stays within a milestone visits just that one.
        for (int index = gameEvent.GetPreviousMilestoneIndex(); index <= current; index++)
            yield return AnimateMilestone(gameEvent, index, gameEvent.GetLastMilestoneIndex());

        // Without _rewardPerMilestone, RewardInClouds has only booked the rewards, so they fly
        // together here. The run waits for the landing and keeps the HUD blocked until then.
        if (_cumulativeRewarding && !_rewardPerMilestone && HasRewardsToFly())
        {
            bool hasLanded = false;
            _uiWalletManager.VisualizeAllTransactionsWithTag(
                TransactionTag.CollectionGameEventReward, skippedCurrencies: null, () => hasLanded = true);
            yield return Wait.Until(() => hasLanded);
        }

        EndAnimation();
        // Catches milestones that are due but were not booked by the steps above.
        PayWhatIsDue();
    }

    /// <summary>
    /// Closes a run in each case: normal end, missing event or abort. Until it has run, further
    /// flights are ignored.
    /// </summary>
    private void EndAnimation()
    {
        (_isAnimating, _animation) = (false, null);
        _rewardController.SetAnimationActiveFlag(false);
        // Lifted before TryToShow below, so that the widget's own block is gone by then.
        EndHudBlock();
        ModalsBlocker.StopBlocking(ModalBlock);
        // Emptied so that a later interruption does not touch the tweens of this run.
        _cancelableTweens.Clear();
        _currentGameEvent?.ClearLastAddedScoreToShow();
        OnAnimationCompleteHandler();

        // A modal that closed during the animation could not bring the HUD back.
        GenericHudManager.TryToShow();
    }

    private void EndHudBlock()
    {
        _hudBlock?.Dispose();
        // Null makes a second call do nothing, as when AbortAnimation goes on to EndAnimation, and
        // lets the next flight take a new block.
        _hudBlock = null;
    }

    private IEnumerator RewardInClouds(IGameEventWithMilestones gameEvent, IGameEventMilestone milestone, int index, bool isLast)
    {
        // Booked before any cloud moves, so the booking does not depend on the animation reaching
        // its end.
        CollectGameEventRewardController.MakeTransaction(gameEvent, index);
        if (_rewardPerMilestone)
            _uiWalletManager.TriggerTransactionsWithTag(TransactionTag.CollectionGameEventReward);

        IEnumerator clouds = _rewardController.MoveRewardToCloud(milestone, _useCloudRewardAsInstance);
        if (_doNotWaitForCloudRewards)
            _routineExecutor.StartCoroutine(clouds);
        else
            yield return clouds;

        if (!isLast)
            yield return IntroduceNextGoal(gameEvent, index);
    }

    private IEnumerator RewardInShowcase(
        IGameEventWithMilestones gameEvent, IGameEventMilestone milestone, int index, bool isLast)
    {
        // A gift box is booked inside OpenGiftBox, before its modal opens. Any other reward waits
        // for GiveReward after the showcase, so a run cut off before that leaves it to
        // PayWhatIsDue.
        if (milestone.IsGiftBoxReward())
        {
            yield return OpenGiftBox(gameEvent, milestone.GetReward(), index);
            _rewardController.PrepareScrimWithGiftBox();
        }
        else
        {
            _rewardController.PrepareScrimCanvas();
            yield return _rewardController.AnimateReachedSingleGoalShowcase(milestone);
            yield return _rewardController.WaitBeforeTap();
            yield return _rewardController.GiveReward(gameEvent, index);
        }

        if (isLast || gameEvent.GetMilestoneByIndex(index + 1) is not { } next)
            yield break;

        // Empties the bar for the next goal. The next FillBar also begins at 0, because it clamps
        // a negative relative score.
        _scoreBar.Set(0, next.GetGoal());
        yield return _rewardController.ShowcaseNextGoal(gameEvent, index, skipTween: false);
        _rewardController.ResetScrimCanvas();
    }

    private IEnumerator OpenGiftBox(IGameEventWithMilestones gameEvent, Dictionary<string, int> content, int index)
    {
        _rewardController.ResetScrimCanvas();
        yield return WaitCache.Seconds(_canceled ? 0 : _rewardController.DelayBeforeStartGiftBoxFly);

        // The modal opens the card packs that the player has, so the reward must be booked before it.
        CollectGameEventRewardController.MakeTransaction(gameEvent, index);
        // Stays null until the modal calls back with the launched flight.
        ConditionWait? landing = null;
        var modal = ModalsBuilder.CreateModalView<CurrenciesRewardModalController>(ModalsType.CurrenciesRewardModal)!;
        modal.SetupInitialParams(
            content,
            "ANNOUNCEMENT_REWARD_TITLE",
            "ANNOUNCEMENT_REWARD_SUBTITLE",
            skipped => landing = _rewardController.LaunchRewardTransaction(gameEvent, content, index, skipped));
        modal.SetBypassTransition(true);
        modal.ShowModal();
        // Two waits in a row: first for the callback to launch the flight, then for the flight to
        // land. Yielding the variable straight away would yield null and not wait for the landing.
        yield return Wait.Until(() => landing is not null);
        yield return landing;
    }

    private void OnInterrupted(LevelRewardInterruptionEvent message)
    {
        // Set before the loop, because finishing the landing timer starts the animation, whose
        // first fill must already be instant.
        _canceled = true;
        // Loops over a copy, since finishing a tween can start the animation, which adds to the
        // list or clears it; changing a list during its own loop throws.
        foreach (Tween tween in _cancelableTweens.ToArray())
            tween.Finish();
    }

    private void OnMapEffectsEnded(LevelFXChainCompleted message)
    {
        // A running animation pays at its own end. Paying here as well would book rewards before
        // they are presented.
        if (!_isAnimating)
            PayWhatIsDue();
    }

    private void OnGameEventExpired(GameEventBase gameEvent)
    {
        if (gameEvent.Uid != _currentGameEvent?.Uid)
            return;

        // Comes before the event is set to null, because EndAnimation still clears the score to
        // show on it.
        AbortAnimation();
        _currentGameEvent = null;
        SceneObject.SetActive(false);
        // During a screen transition the payment is left to a later call, such as the one when the
        // map's effects end.
        if (!ScreensManager.IsTransitionInProgress)
            PayWhatIsDue();
    }

    /// <summary>
    /// Cuts the run without paying; what is still due waits for the next PayWhatIsDue.
    /// </summary>
    private void OnScreenChangingStarted(ScreenType screen, IScreensController? controller) => AbortAnimation();

    private void OnScreenChanged(ScreenType screen, IScreensController? controller, IViewPresenter? view)
    {
        // Leaving the map hides the widget, but coming back does not show it here.
        if (!IsMap(screen))
            SceneObject.SetActive(false);
    }

    private void AbortAnimation()
    {
        // Without a run, EndAnimation would report a completion and try to show the HUD for
        // nothing.
        if (!_isAnimating)
            return;

        EndHudBlock();
        _routineExecutor.StopCoroutine(_animation);
        // Stop leaves the fills where they are and keeps a pending landing timer from starting the
        // animation after all.
        _cancelableTweens.ForEach(static tween => tween.Stop());
        _rewardController.ResetImageState();
        _rewardController.ResetScrimCanvas();
        EndAnimation();
    }
}
