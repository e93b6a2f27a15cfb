/*
 * Drives the top bar from three sides: ShowHud for the whole bar, wallet visualisation events for
 * count-ups, and messages that lend out single counters. Init comes first, as it resolves the
 * managers, prepares the widgets and subscribes. Scheduling currencies clears an earlier cancel,
 * AnimateDelta starts the count-ups, and the end of the visualisation forgets which currencies
 * were counted. Count-ups and messages share the widgets' temporary show, and the animatedDelta
 * argument tells them apart.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Hud.TopBar;
using Tilewind.Meta.Passport;
using Tilewind.Meta.Wallet;
using Tilewind.Player.Views.Settings;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Meta.Hud;

/// <summary>The counters and buttons at the top of a map.</summary>
/// <remarks>It counts gains up when currencies fly in, and lends single counters to modals on any screen.</remarks>
public sealed class TopBarController : QzvComponent
{
    /// <summary>Moves the parts of the bar that belong to no widget.</summary>
    [Authored]
    internal HudMotion _motion = null!;

    [Authored]
    internal ProfileTopBarWidget _profileWidget = null!;

    [Authored]
    internal LivesTopBarWidget _livesWidget = null!;

    [Authored]
    internal StarsTopBarWidget _starsWidget = null!;

    [Authored]
    internal WalletTopBarWidget _walletWidget = null!;

    [Authored]
    internal EventTopBarWidget _scoreWidget = null!;

    [Authored]
    internal ButtonTopBarWidget _menuButton = null!;

    [Authored]
    internal NotifierWidget _menuNotifierWidget = null!;

    [Authored]
    internal BalanceIncrementAnimation _walletAnimator = null!;

    [Authored]
    internal BalanceIncrementAnimation _livesAnimator = null!;

    [Authored]
    internal StarsTopBarWidgetAnimator _starsTopBarWidgetAnimator = null!;

    [Authored]
    internal ScoreTopBarWidgetAnimator? _scoreAnimator;

    [Authored]
    internal PaletteApplier _paletteApplier = null!;

    [Authored]
    internal ClockCountdownText _eventCountdown = null!;

    [Authored]
    internal ThemeablePlacement[] _themeablePlacements = [];

    /// <summary>The delayed change of temporary visibility that waits for each counter.</summary>
    private readonly Dictionary<TopBarWidget, Tween> _topBarWidgetTweeners = [];

    /// <summary>The currencies that have been counted since the last visualisation ended.</summary>
    private readonly HashSet<string> _visualisedCurrencies = [];
    /// <summary>
    /// Empty until Init. Init and Hide loop over it, while Show names its widgets because stars and
    /// score depend on the map.
    /// </summary>
    private TopBarWidget[] _topBarWidgets = [];
    /// <summary>
    /// Null until the first Init, which Unsubscribe takes as the sign that there is nothing to
    /// remove.
    /// </summary>
    private IUIWalletManager? _uiWalletManager;
    private GenericHudManager _genericHudManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IScreensBuilder _screensBuilder = null!;
    private ILocalizationManager _localizationManager = null!;
    private IScreensManager _screensManager = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private PassportManager _passportManager = null!;
    private IModalsManager _modalsManager = null!;
    /// <summary>
    /// Set when a level reward is interrupted and cleared when new currencies are scheduled; in
    /// between, wallet and lives count-ups end as soon as they start.
    /// </summary>
    private bool _canceled;
    private bool _isShown;

    /// <summary>The counters that can be shown temporarily.</summary>
    [Flags]
    public enum Widgets
    {
        /// <summary>
        /// Values are separate bits, so one message can name several counters: Lives and Coins
        /// together are 5.
        /// </summary>
        None = 0,
        Lives = 1,
        Stars = 2,
        Coins = 4,
    }

    /// <summary>The world position at which stars leave and reach the counter.</summary>
    public Vector3 StarPosition => _starsWidget.StarTarget.Position;

    private bool IsOnSideMap => _screensBuilder.CurrentScreenType == ScreenType.SideMapScreen;

    public void Init(IContext context)
    {
        // Has to come before the fields are replaced, or a repeated Init would leave handlers on
        // the previous managers.
        Unsubscribe();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _genericHudManager = context.Resolve<GenericHudManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _screensManager = context.Resolve<IScreensManager>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _passportManager = context.Resolve<PassportManager>();
        _modalsManager = context.Resolve<IModalsManager>();

        _topBarWidgets = [_livesWidget, _starsWidget, _walletWidget, _scoreWidget, _menuButton, _profileWidget];
        foreach (TopBarWidget widget in _topBarWidgets)
            widget.Init(context);

        _walletAnimator.Init(context);
        _livesAnimator.Init(context);
        _starsTopBarWidgetAnimator.Init(context);
        _scoreAnimator?.Init(context);
        _menuNotifierWidget.Init(context.Resolve<GameNotificationManager>().GetHelpDeskNotifier());
        // Comes last, so that no event reaches a widget or animator that is not yet initialised.
        Subscribe();
    }

    public void ShowHud(bool shown)
    {
        if (shown)
            Show();
        else
            Hide();
    }

    public void Show()
    {
        // Applied before the early return, so a repeated Show still takes up a changed palette
        // while the widgets are left alone.
        _paletteApplier.Apply(_genericHudManager.GetCurrentPalette());
        if (_isShown)
            return;

        _starsWidget.ResetStarFromEditMode();
        _livesWidget.Show();
        ShowStarsOrScore();
        _walletWidget.Show();
        _menuButton.Show();
        _profileWidget.Show();
        _motion.Show();
        _isShown = true;
    }

    public void Hide()
    {
        StopCountdown();
        if (!_isShown)
            return;

        _motion.Hide();
        // Hides stars and score alike, so it need not know which was shown. A widget in a
        // temporary show only notes the request and hides when that show ends.
        foreach (TopBarWidget widget in _topBarWidgets)
            widget.Hide();

        _isShown = false;
    }

    public void PlayStarAnimationOnTaskComplete() => _starsWidget.PlayStarAnimationOnTaskComplete();

    public void ShowStarsInEditMode(Transform progressBar) => _starsWidget.ShowWithProgressBar(progressBar);

    public void ShowStarsWidget() => _starsWidget.Show();

    public void HideStarsWidget() => _starsWidget.Hide();

    public void RefreshStarsWidget() => _starsWidget.ShowBalance();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
        // Covers the delayed visibility changes, which are created with this component as their
        // owner and would otherwise still call the widgets.
        this.StopTweens();
    }

    /// <summary>
    /// A normal map shows stars, and so does a side map whose event is EndOfContent. A side map
    /// with a SideMap event shows the score and its countdown. On a side map with another event, or
    /// none, neither counter is shown.
    /// </summary>
    private void ShowStarsOrScore()
    {
        StopCountdown();
        GameEventBase? gameEvent = _genericHudManager.GetCurrentEvent();
        if (!IsOnSideMap || gameEvent?.GameplayType == GameEventGameplayType.EndOfContent)
        {
            _starsWidget.Show();
        }
        else if (gameEvent?.GameplayType == GameEventGameplayType.SideMap)
        {
            // The time is passed as a method, not a value, so the countdown can ask for it again.
            _eventCountdown.Init(_localizationManager, gameEvent.GetTimeLeft);
            _eventCountdown.SceneObject.SetActive(true);
            _scoreWidget.Show();
        }
    }

    /// <summary>
    /// Also called when no countdown runs, since Hide and ShowStarsOrScore do not check first.
    /// </summary>
    private void StopCountdown()
    {
        _eventCountdown.Uninit();
        _eventCountdown.SceneObject.SetActive(false);
    }

    private void Subscribe()
    {
        _uiWalletManager!.CurrenciesVisualizationStartedEvent += AnimateDelta;
        _uiWalletManager.CurrenciesVisualizationEndedEvent += OnVisualizationEnded;
        _uiWalletManager.CurrenciesScheduledToVisualizeEvent += OnCurrenciesScheduled;
        _screensManager.ScreenCreated += OnScreenCreated;
        _eventDispatcher.AddListener<LevelRewardInterruptionEvent>(OnRewardInterrupted);
        _eventDispatcher.AddListener<ChangeTemporaryVisibilityEvent>(ChangeTemporaryVisibility);
        _menuButton.OnClicked += OnMenuClicked;
        _profileWidget.OnClicked += OnProfileClicked;
    }

    /// <summary>
    /// Mirrors Subscribe: a handler added there must be removed here, or it outlives the component
    /// and doubles on the next Init.
    /// </summary>
    private void Unsubscribe()
    {
        if (_uiWalletManager is null)
            return;

        _uiWalletManager.CurrenciesVisualizationStartedEvent -= AnimateDelta;
        _uiWalletManager.CurrenciesVisualizationEndedEvent -= OnVisualizationEnded;
        _uiWalletManager.CurrenciesScheduledToVisualizeEvent -= OnCurrenciesScheduled;
        _screensManager.ScreenCreated -= OnScreenCreated;
        _eventDispatcher.Unsubscribe(this);
        _menuButton.OnClicked -= OnMenuClicked;
        _profileWidget.OnClicked -= OnProfileClicked;
    }

    /// <summary>
    /// Sends each gain to the counter that fits the currency and the map. Coins start inside the
    /// loop; the two life currencies are gathered first, because they share one widget and one
    /// animator. A currency that fits no branch is still marked as counted.
    /// </summary>
    private void AnimateDelta(CurrencyDictionary currencies, float timeTillFirstLand)
    {
        float flightSeconds = _canceled ? 0 : timeTillFirstLand;
        var lives = new CurrencyDictionary();
        foreach ((string uid, long amount) in currencies)
        {
            // A zero amount is skipped before Add runs, so it does not use up the currency's turn.
            // Coins of 0, then 50, then 50 again count up once, for the second event, until
            // OnVisualizationEnded clears the set.
            if (amount == 0 || !_visualisedCurrencies.Add(uid))
                continue;

            if (uid is WalletCurrencies.LifeCurrency or InventoryItems.InfLife)
                lives[uid] = amount;
            else if (uid == WalletCurrencies.RegularCurrency)
                AnimateCounter(_walletWidget, _walletAnimator, new CurrencyDictionary { [uid] = amount }, flightSeconds);
            else if (WalletResources.IsStarCurrency(uid) && !IsOnSideMap)
                _starsTopBarWidgetAnimator.Animate(uid, RefreshStarsWidget);
            else if (uid == InventoryItems.SideMapEventScore && IsOnSideMap)
                _scoreAnimator?.Animate(uid, amount, timeTillFirstLand, onComplete: null);
        }

        if (lives.Count > 0)
            AnimateCounter(_livesWidget, _livesAnimator, lives, flightSeconds);
    }

    /// <summary>
    /// Swaps the widget's balance for a count-up and keeps the widget above the modals until the
    /// count-up completes.
    /// </summary>
    private void AnimateCounter(
        TopBarWidget widget, BalanceIncrementAnimation counter, CurrencyDictionary delta, float flightSeconds)
    {
        // The balance already contains what is still in the air.
        if (delta.FirstOrDefault(static currency => !InventoryItems.IsInfinite(currency.Key)) is { Key: { } uid } gain)
        {
            // Skipped when the delta holds only infinite items: FirstOrDefault then gives a pair
            // with a null key, which the pattern rejects, so there is no number to count from.
            widget.HideBalance();
            counter.SetCurrentBalance(new CurrencyTuple(uid, gain.Value, _uiWalletManager!.GetDeltaFreeBalance(uid)));
        }

        widget.TemporaryShow(animatedDelta: true);
        counter.Animate(delta, flightSeconds, widget.HideBalance, () =>
        {
            // Must precede the end of the temporary show, because the wallet widget then looks at
            // whether its body is active to decide on its other objects.
            widget.ShowBalance();
            widget.StopTemporaryShow(animatedDelta: true);
        });
        // OnRewardInterrupted can only stop counters already running; one started after the
        // interruption is stopped here, once its callbacks are in place.
        if (_canceled)
            counter.InterruptAnimation();
    }

    private void OnVisualizationEnded() => _visualisedCurrencies.Clear();

    private void OnCurrenciesScheduled(IReadOnlyCollection<(string CurrencyUid, int Amount)> currencies)
    {
        _canceled = false;
        _starsTopBarWidgetAnimator.Schedule();
    }

    private void OnRewardInterrupted(LevelRewardInterruptionEvent message)
    {
        // Stopping the animators covers what runs now, and the flag covers currencies whose
        // visualisation starts later.
        _canceled = true;
        _walletAnimator.InterruptAnimation();
        _livesAnimator.InterruptAnimation();
        _starsTopBarWidgetAnimator.InterruptAnimation();
        _scoreAnimator?.InterruptAnimation(_genericHudManager.GetCurrentEvent());
    }

    /// <summary>
    /// Treats each named counter on its own, with its own waiting change, so a message for coins
    /// does not disturb one that waits for lives.
    /// </summary>
    private void ChangeTemporaryVisibility(ChangeTemporaryVisibilityEvent message)
    {
        Change(Widgets.Lives, _livesWidget);
        Change(Widgets.Stars, _starsWidget);
        Change(Widgets.Coins, _walletWidget);

        void Change(Widgets flag, TopBarWidget widget)
        {
            if (!message.Widgets.HasFlag(flag))
                return;

            // A change that still waits happens now, so that changes keep their order.
            _topBarWidgetTweeners.GetValueOrDefault(widget)?.Finish();
            // Set at once, not after the delay, and only after the waiting change has finished: a
            // waiting StopTemporaryShow clears the callback and would wipe the new one.
            widget.SetTemporaryCallback(message.Visible ? message.Callback : null);
            // Chosen now, so the delayed lambda holds a method and not the message, whose fields
            // Reset clears. The false passed later marks the change as not coming from a count-up.
            Action<bool> change = message.Visible ? widget.TemporaryShow : widget.StopTemporaryShow;
            _topBarWidgetTweeners[widget] = Tweens.Delay(message.Delay, () => change(false), this);
        }
    }

    private void OnScreenCreated(ScreenType screen, IScreensController? controller)
    {
        foreach (ThemeablePlacement placement in _themeablePlacements)
            placement.UpdateTheme();
    }

    private void OnMenuClicked()
    {
        AudioProxy.PlaySound("MenuButton_Menu");
        HudTaps.Log("menu");
        // Sound and log belong to the tap itself, while the opening is left to the flow.
        _screensManager.RunThroughFlow(OpenSettings, ModalsType.SettingsModal);
    }

    private void OpenSettings()
    {
        // Checked when the flow runs the action, not at the tap, as a modal may have been shown or
        // queued meanwhile. In that case the request is dropped.
        if (!_modalsManager.IsShowingAModal(includingQueue: true))
            _modalsBuilder.CreateModalView<SettingsModalController>(ModalsType.SettingsModal)!.ShowModal(ShowMode.Delayed);
    }

    private void OnProfileClicked()
    {
        HudTaps.Log("profile");
        _screensManager.RunThroughFlow(OpenPassport);
    }

    private void OpenPassport()
    {
        // Follows the same rule as the settings: a modal on screen or in the queue makes the tap
        // lapse.
        if (!_modalsManager.IsShowingAModal(includingQueue: true))
            _passportManager.ShowInfo(ShowMode.Delayed);
    }

    /// <summary>Shows counters above the modals, or ends that.</summary>
    [PooledMessage]
    public sealed class ChangeTemporaryVisibilityEvent : Message, IResettableEvent
    {
        public Widgets Widgets { get; set; }

        public bool Visible { get; set; }

        /// <summary>In seconds. A later message for the same counter makes one that still waits happen at once.</summary>
        public float Delay { get; set; }

        /// <summary>What a tap on the counter does meanwhile.</summary>
        public Action? Callback { get; set; }

        /// <summary>
        /// Clears what a reused message would carry over, above all the callback. The default
        /// Widgets value is None, which matches no counter.
        /// </summary>
        public void Reset()
        {
            Widgets = default;
            Visible = false;
            Delay = 0;
            Callback = null;
        }
    }
}
