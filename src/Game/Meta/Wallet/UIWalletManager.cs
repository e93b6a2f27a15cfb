/*
 * Turns pooled wallet changes into counter updates and icon flights, one showing at a time.
 * VisualizeAllTransactionsWithTag takes a tag's delta out of the pool, announces spent and skipped
 * amounts at once and queues the rest as a WalletShowing. Begin hands the first showing to the
 * CurrenciesAnimator, whose callbacks lead through OnFlightStarted and OnFlightEnded to
 * OnCompleted, which removes it and begins the next. The list _showings decides who may start,
 * what GetDeltaFreeBalance holds back and whether modals stay blocked. InitializeByContext must
 * run first, since it resolves the managers that these steps use.
 */
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Meta.Collection;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Wallet.Flights;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Wallet;

/// <summary>Flies changes of the wallet when their screen is ready, and tells the counters when they land.</summary>
/// <remarks>
/// Showings run one after another, and each calls its own callback. An amount is held back from
/// <see cref="GetDeltaFreeBalance"/> while it waits in the delta pool or here, until its flight starts.
/// </remarks>
public sealed class UIWalletManager
    : QzvComponent, IUIWalletManager, ICurrenciesCountProvider, IContextInitializable, IContextReleasable
{
    /// <summary>Modals are released after this many seconds, even if a flight never ends.</summary>
    private const float FallbackTransactionModalsBlockingTime = 10;

    /// <summary>The scrim stays this many seconds longer after an event score, whose widget is still counting.</summary>
    private const float ScoreScrimSeconds = 0.5f;

    /// <summary>
    /// Deltas with these tags still leave the pool while the HUD is locked, so GetDeltaFreeBalance
    /// includes them at once, but no event is raised and no icon flies.
    /// </summary>
    private static readonly string[] s_tagsToSkipWhenLocked = [TransactionTag.LevelReward];
    private static readonly string[] s_scoresWithLongerScrim =
    [
        InventoryItems.SideMapEventScore,
        InventoryItems.GameEventScore,
        InventoryItems.CollectionGameEventScore,
        InventoryItems.EndOfContentEventScore,
    ];

    [Authored]
    internal DroppableAnimator _droppableAnimator = null!;

    [Authored]
    internal CurrenciesAnimator _currenciesAnimator = null!;

    [Authored]
    internal CurrenciesAmountFloatingTexts _floatingTexts = null!;

    [Authored]
    internal WalletScrim _scrim = null!;

    [Authored]
    internal CardsRewardAnimation _cardsRewardAnimation = null!;

    /// <summary>The first one is running.</summary>
    private readonly List<WalletShowing> _showings = [];
    private readonly Dictionary<string, Transform> _currenciesSources = [];
    /// <summary>
    /// Reward objects by currency, several per currency if needed. The next showing that has
    /// something to fly takes the whole dictionary with it.
    /// </summary>
    private Dictionary<string, List<SceneObject>> _currencyInstances = [];
    private IWalletManager _walletManager = null!;
    private IScreensManager? _screensManager;
    private ICollectionManager _collectionManager = null!;
    private IGenericModalsBlocker _genericModalsBlocker = null!;
    private GenericHudManager _genericHudManager = null!;
    private ILocalizationManager _localization = null!;
    private IEventDispatcher? _eventDispatcher;
    /// <summary>
    /// Belongs to TriggerTransactionsWithTag alone and raises the ended event there; the flights of
    /// showings do not use it.
    /// </summary>
    private Tween? _flightTweener;

    /// <summary>
    /// Raised once when a showing begins, with everything it is about to fly, and only if the delta
    /// asks for the wallet bar increment.
    /// </summary>
    public event Action<IReadOnlyCollection<(string CurrencyUid, int Amount)>>? CurrenciesScheduledToVisualizeEvent;

    /// <summary>
    /// The number is the seconds until the icons land; zero means that the counter can change at
    /// once.
    /// </summary>
    public event Action<CurrencyDictionary, float>? CurrenciesVisualizationStartedEvent;

    /// <summary>
    /// Raised when a showing completes and after TriggerTransactionsWithTag. Instant amounts of a
    /// delta without flying icons do not raise it.
    /// </summary>
    public event Action? CurrenciesVisualizationEndedEvent;

    public ICurrencyImpactController ImpactController => _currenciesAnimator;

    public CardsRewardAnimation CardsRewardAnimation => _cardsRewardAnimation;

    /// <summary>Whether a showing is running or waiting.</summary>
    public bool IsVisualizing => _showings.Count > 0;

    public void InitializeByContext(IContext context)
    {
        _walletManager = context.Resolve<IWalletManager>();
        _genericModalsBlocker = context.Resolve<IGenericModalsBlocker>();
        _genericHudManager = context.Resolve<GenericHudManager>();
        _collectionManager = context.Resolve<ICollectionManager>();
        _screensManager = context.Resolve<IScreensManager>();
        // Removing the handler before adding it keeps a repeated initialization from subscribing
        // twice; the event listener below follows the same pattern.
        _screensManager.OnScreenChanged -= OnScreenChanged;
        _screensManager.OnScreenChanged += OnScreenChanged;
        _localization = context.Resolve<ILocalizationManager>();
        _floatingTexts.Init(context.Resolve<CurrencyIconsLoader>(), this);
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _eventDispatcher.RemoveListener<LevelRewardInterruptionEvent>(OnInterrupted);
        _eventDispatcher.AddListener<LevelRewardInterruptionEvent>(OnInterrupted);
        _droppableAnimator.Init();
        _currenciesAnimator.Init(context, this);
        _scrim.Init(OnScrimClicked);
    }

    public void ReleaseByContext(IContext context) => SceneObject.OrNull()?.Destroy();

    public bool ShouldDisplayCount(string currencyUid) => currencyUid == WalletCurrencies.LifeCurrency;

    public string GetLocalizedCount(string currencyUid, int count) =>
        RewardsAmountStringFormatDefinitions.LocalizeCurrencyCount(currencyUid, count, _localization);

    /// <summary>
    /// Gives the amount a counter may show now. With a balance of 100, 20 still in the pool and 30
    /// in showings whose flight has not started, the result is 50. A currency that no wallet has an
    /// entry for gives 0.
    /// </summary>
    public long GetDeltaFreeBalance(string currencyUid)
    {
        if (!_walletManager.Balance.GetCurrenciesDelta().TryGetValue(currencyUid, out long balance))
            return 0;

        long pooled = _walletManager.TransactionsDeltaPool.GetAllDeltas().CurrenciesDelta?.GetValueOrDefault(currencyUid) ?? 0;
        return balance - pooled - _showings.Sum(showing => (long)showing.GetHeldBack(currencyUid));
    }

    public void OverrideFlyingCurrencySourceTransform(string currencyUid, Transform? currencyFromTransform)
    {
        if (currencyUid.Length > 0 && currencyFromTransform.IsAlive())
            _currenciesSources[currencyUid] = currencyFromTransform;
    }

    /// <summary>
    /// Adds to the list of a currency that is already registered, so three calls for one currency
    /// leave three objects. An instance that is null or destroyed is only logged.
    /// </summary>
    public void SetCurrencyInstance(string currencyUid, SceneObject? instance)
    {
        if (!instance.IsAlive())
            QzvDebug.LogError(LogCat.Wallet, $"Setting currency instance as null {currencyUid});");
        else if (!_currencyInstances.TryAdd(currencyUid, [instance]))
            _currencyInstances[currencyUid].Add(instance);
    }

    public void ResetCurrencyInstances() => _currencyInstances.Clear();

    /// <summary>
    /// Updates the counters without a flight. The delta leaves the pool even when it does not ask
    /// for the wallet bar increment, and in that case no event is raised.
    /// </summary>
    public void TriggerTransactionsWithTag(string transactionTag)
    {
        TransactionDelta delta = TakeFromPool(transactionTag);
        if (!delta.IsShowWalletBarIncrement)
            return;

        CurrenciesVisualizationStartedEvent?.Invoke(delta.CurrenciesDelta ?? [], 0);
        // Stopping the earlier tween means that of two calls in quick succession only the last
        // still raises the ended event.
        _flightTweener?.Stop();
        _flightTweener = Rx.Invoke(0, _ => CurrenciesVisualizationEndedEvent?.Invoke());
    }

    /// <summary>
    /// Shows what waits under a tag, by flight or at once. The callback runs when the showing
    /// completes, or before this method returns if the delta has no flying icons. It is not called
    /// when the tag is skipped because the HUD is locked.
    /// </summary>
    public void VisualizeAllTransactionsWithTag(
        string transactionTag,
        ISet<string>? skippedCurrencies = null,
        Action? animCallback = null,
        CurrencyFlightSettings? settingsOverride = null)
    {
        TransactionDelta delta = TakeFromPool(transactionTag);
        if (_genericHudManager.IsLocked && s_tagsToSkipWhenLocked.Contains(transactionTag))
            return;

        var showing = new WalletShowing(delta, animCallback, settingsOverride);
        List<(string Uid, long Amount)> instant = [];
        foreach ((string uid, long amount) in delta.CurrenciesDelta ?? [])
        {
            // Spending never flies. With flying icons on, a delta of 50 regular and -1 life queues
            // the 50 and announces the -1 at once. Skipped currencies are announced at once
            // whatever the flags say.
            bool isSkipped = amount < 1 || skippedCurrencies?.Contains(uid) == true;
            if (!isSkipped && delta.IsShowFlyingIcons)
                showing.Currencies.Add((uid, (int)amount));
            else if (isSkipped || delta.IsShowWalletBarIncrement)
                instant.Add((uid, amount));
        }

        // The caller's own set is emptied here, so it has to be filled again before each call.
        skippedCurrencies?.Clear();
        // Queued before the instant events because the amounts have already left the pool. A
        // listener that reads GetDeltaFreeBalance would otherwise see them before their icons fly.
        if (delta.IsShowFlyingIcons)
            _showings.Add(showing);

        instant.ForEach(entry => RaiseStarted(entry.Uid, entry.Amount, secondsTillLanding: 0));
        if (!delta.IsShowFlyingIcons)
        {
            animCallback.SafeInvoke();
            return;
        }

        // Handing over the dictionary and starting a new one keeps ResetCurrencyInstances and
        // later registrations away from objects that are in flight. A showing with nothing to fly
        // leaves them registered for the next.
        Dictionary<string, List<SceneObject>> instances = _currencyInstances;
        if (showing.Currencies.Count > 0)
            _currencyInstances = [];

        // Must come before Begin, because OnCompleted is what hides the scrim and releases the
        // modals. Blocking after a showing that completed at once would leave both in place.
        BlockIfNeeded();

        // A showing that has to wait flies plain icons: its reward objects will be gone with their screen by then.
        if (_showings[0] == showing)
            Begin(showing, instances);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _currenciesAnimator.OrNull()?.ResetState();
        _showings.Clear();
        // The managers may be null here if the component is destroyed before InitializeByContext
        // has run.
        _screensManager?.OnScreenChanged -= OnScreenChanged;
        _flightTweener?.Stop();
        _flightTweener = null;
        _eventDispatcher?.RemoveListener<LevelRewardInterruptionEvent>(OnInterrupted);
    }

    /// <summary>
    /// Reads the merged delta first and then removes its group. From here on the amounts are held
    /// back only if the caller queues them in a showing.
    /// </summary>
    private TransactionDelta TakeFromPool(string tag)
    {
        ITransactionsDeltaPool pool = _walletManager.TransactionsDeltaPool;
        TransactionDelta delta = pool.GetAllDeltasWithTag(tag);
        pool.RemoveDeltasWithTag(tag);
        return delta;
    }

    private void Begin(WalletShowing showing, Dictionary<string, List<SceneObject>>? instances)
    {
        if (showing.ShowsWalletBarIncrement)
            Guard(() => CurrenciesScheduledToVisualizeEvent?.Invoke(showing.Currencies));

        _currenciesAnimator.AnimateCurrencies(
            showing.Currencies,
            (uid, amount, seconds) => OnFlightStarted(showing, uid, amount, seconds),
            uid => OnFlightEnded(showing, uid),
            () => OnCompleted(showing),
            showing.SettingsOverride,
            instances);
        // A showing that was interrupted while it waited is cut short as soon as it starts, since
        // the animator had nothing of it to interrupt earlier.
        if (showing.IsInterrupted)
            _currenciesAnimator.Interrupt();
    }

    private void OnFlightStarted(WalletShowing showing, string uid, int amount, float secondsTillLanding)
    {
        // Marked before the event goes out, so that a listener reading GetDeltaFreeBalance already
        // gets the amount that is now flying.
        showing.AlreadyVisualized.Add(uid);
        if (!showing.ShowsWalletBarIncrement)
            return;

        RaiseStarted(uid, amount, secondsTillLanding);
        if (_collectionManager.IsCollectionReward(uid))
            _genericHudManager.BottomBarController?.TemporaryShowCollection();
    }

    /// <summary>A currency whose path is blocked never starts to fly, but its counter must still get the amount.</summary>
    private void OnFlightEnded(WalletShowing showing, string uid)
    {
        // After a normal start nothing is held back any more, so this adds no second event for the
        // same currency.
        if (showing.GetHeldBack(uid) is > 0 and int amount)
            OnFlightStarted(showing, uid, amount, secondsTillLanding: 0);
    }

    private void OnCompleted(WalletShowing showing)
    {
        // The showing is still first in the list while its callback and the ended event run.
        // IsVisualizing is therefore still true, and a showing requested from within them queues
        // up and is begun at the end of this method.
        Guard(showing.Callback);
        Guard(CurrenciesVisualizationEndedEvent);
        _showings.Remove(showing);
        _currenciesSources.Clear();
        _genericHudManager.BottomBarController?.HideTemporaryShownCollection();
        // Blocking is released even if another showing wants it, because BlockIfNeeded starts a
        // block only when none is active. The next showing thus gets a fresh 10 seconds.
        _genericModalsBlocker.StopBlocking(GenericModalsBlocker.BlockingReason.Transaction);
        if (!BlockIfNeeded())
        {
            bool hasScore = showing.Currencies.Exists(static entry => s_scoresWithLongerScrim.Contains(entry.CurrencyUid));
            _scrim.Hide(hasScore ? ScoreScrimSeconds : 0);
        }

        if (_showings is [var next, ..])
            Begin(next, instances: null);
    }

    /// <summary>Shows the scrim and holds modals back if a running or waiting showing asks for it.</summary>
    private bool BlockIfNeeded()
    {
        const string reason = GenericModalsBlocker.BlockingReason.Transaction;
        if (!_showings.Exists(static showing => showing.BlocksModals))
            return false;

        _scrim.Show();
        // A block that is already active keeps its timer: a showing queued 4 seconds into it
        // leaves 6 until the fallback releases the modals.
        if (!_genericModalsBlocker.IsBlockedBy(reason))
            _genericModalsBlocker.StartBlocking(reason, FallbackTransactionModalsBlockingTime);

        return true;
    }

    /// <summary>
    /// Sends one event per currency, whereas TriggerTransactionsWithTag sends the whole dictionary
    /// in a single event.
    /// </summary>
    private void RaiseStarted(string uid, long amount, float secondsTillLanding) =>
        Guard(() => CurrenciesVisualizationStartedEvent?.Invoke(new CurrencyDictionary { [uid] = amount }, secondsTillLanding));

    /// <summary>A listener that fails must not leave the scrim up or the later showings waiting.</summary>
    private static void Guard(Action? callback)
    {
        try
        {
            // If one handler of an event throws, the handlers after it are not called for that
            // event, but the caller goes on.
            callback?.Invoke();
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.General, $"Exception: {failure.Message} {failure.StackTrace}");
        }
    }

    /// <summary>
    /// A click interrupts the flow only on a screen whose controller runs one; elsewhere it does
    /// nothing.
    /// </summary>
    private void OnScrimClicked() =>
        (_screensManager?.GetCurrentController() as IFlowScreenController)?.InterruptFlow(new InterruptionData());

    private void OnInterrupted(LevelRewardInterruptionEvent message)
    {
        // Waiting showings are marked too, so that Begin interrupts each of them when its turn
        // comes.
        _showings.ForEach(static showing => showing.IsInterrupted = true);
        _currenciesAnimator.Interrupt();
    }

    private void OnScreenChanged(ScreenType screen, IScreensController? controller, IViewPresenter? view) =>
        _scrim.SortFor(screen);
}
