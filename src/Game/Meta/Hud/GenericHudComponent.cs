using System.Globalization;
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Routines;
using Tilewind.Debug;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Hud;

/// <summary>The base of the event, feature and offer buttons in the two side columns of the map.</summary>
/// <remarks>
/// A button is hidden (inactive, without a slot), shown, or hiding (still in its slot until the animation ends). It decides by
/// itself whether it should be visible, and stays while currencies land on it. <see cref="HudButtonLook.HudButton"/> builds its
/// template.
/// </remarks>
public abstract class GenericHudComponent : QzvComponent
{
    /// <summary>The text that a button with a reward shows in place of its countdown.</summary>
    public const string OpenLocUid = "OPEN_LOC";

    private const string HighlightTrigger = "Highlight";

    private static readonly Vector3 s_leftHudScale = new(-1, 1, 1);
    private static readonly Vector3 s_rightHudScale = Vector3.One;

    [Authored]
    internal HudMotion _motion = null!;

    /// <summary>Takes taps only while the button is shown.</summary>
    [Authored]
    internal UiGroup _graphicRaycaster = null!;

    /// <summary>Holds the way points of currency flights, laid out for the right column and mirrored for the left.</summary>
    [Authored]
    internal Transform? _currencyWaypointsRoot;

    [Authored]
    internal UiButton _actionButton = null!;

    [Authored]
    internal SceneObject? _notifierHolder;

    [Authored]
    internal NotifierWidget _notifierWidget = null!;

    [Authored]
    internal Animator _fxAnimator = null!;

    [Authored]
    internal UiText _deltaText = null!;

    [Authored]
    internal HudMotion _deltaMotion = null!;

    [Authored]
    internal Transform? _deltaTextRoot;

    [Authored]
    internal Transform _leftSideDeltaTextAnchor = null!;

    [Authored]
    internal Transform _rightSideDeltaTextAnchor = null!;

    [Authored]
    internal string _deltaMaskStringFormatMask = "+{0}";

    [Authored]
    internal SceneObject _textHolder = null!;

    [Authored]
    internal LocalizedTextPro _text = null!;

    [Authored]
    internal SceneObject _clockCountdownHolder = null!;

    [Authored]
    internal ClockCountdownText? _clockCountdown;

    private readonly OverlayDialogConfig _overlayDialogConfig = new() { DisableClickToHide = true };
    private HudSlotsManager? _hudSlotsManager;
    private ILocalizationManager _localizationManager = null!;
    private IScreensManager _screensManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    private IDisposable? _hudBlock;
    private bool _currencyAnimationInProcess;

    /// <summary>The player has cut the post-level effects short, so highlights end at once.</summary>
    private bool _interrupted;

    /// <summary>False while the countdown is being bound, which draws it at once and may raise its expiry.</summary>
    private bool _clockCountdownInitialized;

    [Authored]
    public Transform FloatingTextAnchor { get; set; } = null!;

    /// <summary>The length of a highlight in seconds.</summary>
    [Authored]
    public float MaxHighlightTime { get; set; } = 2.2f;

    /// <summary>The button's name in the priority lists of <see cref="HudConfig"/>. Empty for a button without a slot.</summary>
    [Authored]
    public string SlotUid { get; set; } = "";

    /// <summary>True while the button holds a slot against a stronger claim. Nothing displaces it then.</summary>
    public bool ShownWithPriorityIgnore { get; set; }

    /// <summary>True lets the button take a slot from a stronger one when it finds no other.</summary>
    public virtual bool ShouldIgnoreSlotPriority => false;

    /// <summary>True from the start of the show animation to the start of the hide animation.</summary>
    public bool IsShown { get; private set; }

    /// <summary>The pending steps of highlights, which <see cref="KillTweeners"/> completes.</summary>
    protected List<Tween> CancelableTweeners { get; } = [];

    protected IEventDispatcher EventDispatcher { get; private set; } = null!;

    protected GameNotificationManager NotificationManager { get; private set; } = null!;

    protected GenericHudManager GenericHudManager { get; private set; } = null!;

    /// <summary>The currency whose flights highlight the button, and block the HUD meanwhile; empty for none.</summary>
    protected virtual string CurrencyUid => "";

    /// <summary>True hides the button while the game is offline.</summary>
    protected abstract bool ConnectionDependent { get; }

    /// <summary>Null for a button without a badge.</summary>
    protected abstract INotifierStatus? Notifier { get; }

    /// <summary>True shows the countdown, false the text.</summary>
    protected abstract bool ShouldShowTimer { get; set; }

    protected abstract bool ShouldShowDebugButton { get; }

    /// <summary>The feature's own rule of visibility.</summary>
    protected abstract bool ShouldBeShown { get; }

    /// <summary>The request that a tap passes to the map's flow. Its action is <see cref="ButtonAction"/>.</summary>
    protected abstract InterruptionData InterruptionButtonAction { get; }

    private bool CanBeShown =>
        this.IsAlive()
        && !GenericHudManager.IsLocked
        && (!ConnectionDependent || ConnectivityStatusManager.ConnectivityReachable)
        && ShouldBeShown;

    public override string ToString() => $"{Name}, {SlotUid}";

    /// <summary>Called once by the manager that made the button, which leaves it hidden.</summary>
    public void Init(IContext context)
    {
        GenericHudManager = context.Resolve<GenericHudManager>();
        NotificationManager = context.Resolve<GameNotificationManager>();
        EventDispatcher = context.Resolve<IEventDispatcher>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _hudSlotsManager = context.Resolve<HudSlotsManager>();
        _screensManager = context.Resolve<IScreensManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        OnInit(context);

        if (ShouldShowDebugButton)
            DebugHooks.Tools?.Attach(this, context);

        _actionButton.ReplaceOnClick(OnActionButtonClicked);
        SubscribeLifetime();
        ForceHide(destroying: false);
    }

    /// <summary>Shows the button if its rule holds and it finds a slot. A shown button is refreshed, or hidden.</summary>
    public void TryToShow()
    {
        if (!CanBeShown)
        {
            TryToHide();
            return;
        }

        if (IsShown)
        {
            RefreshView();
            return;
        }

        if (!_hudSlotsManager!.TryToShow(this))
            return;

        IsShown = true;
        SceneObject.SetActive(true);
        _motion.Show();
        _graphicRaycaster.BlocksPointer = true;
        RefreshView();
        Subscribe();
    }

    /// <summary>Starts the hide animation, unless currencies are landing on the button.</summary>
    public void TryToHide()
    {
        if (!_currencyAnimationInProcess && this.IsAlive() && IsShown && SceneObject.ActiveSelf)
            DoHide(immediate: false, HideType.Hide);
    }

    public void RefreshVisibility()
    {
        if (GenericHudManager.IsHudVisible)
            TryToShow();
        else
            TryToHide();
    }

    public void ForceHide(bool destroying) => DoHide(immediate: true, destroying ? HideType.Destroy : HideType.ForceHide);

    /// <summary>Turns the button's motion, flight path and delta label towards the middle of the screen.</summary>
    public void SetSide(Side side)
    {
        if (!Enum.IsDefined(side))
            throw new ArgumentOutOfRangeException(nameof(side));

        bool isRight = side == Side.Right;
        _currencyWaypointsRoot?.LocalScale = isRight ? s_rightHudScale : s_leftHudScale;
        _motion.HiddenOffset = _motion.HiddenOffset with { X = MathF.Abs(_motion.HiddenOffset.X) * (isRight ? 1 : -1) };
        _deltaTextRoot?.Position = (isRight ? _rightSideDeltaTextAnchor : _leftSideDeltaTextAnchor).Position;
    }

    /// <summary>Finishes a hide when its animation ends, unless the button was shown again meanwhile.</summary>
    public void OutroAnimationCallback()
    {
        if (!IsShown)
            DoHide(immediate: true, HideType.Hide);
    }

    public void ShowFloatingText(string textId, DisplayType displayType, params object[] args)
    {
        _overlayDialogConfig.TargetTransform = FloatingTextAnchor;
        _overlayDialogConfig.DisplayType = displayType;
        _overlayDialogConfig.TextToDisplay = textId;
        _overlayDialogConfig.ShowBackground = true;
        _overlayDialogConfig.TextArgs = args;
        _overlayDialogManager.ShowOverlayDialog(_overlayDialogConfig);
    }

    public void ShowOfflineText() => ShowFloatingText("OFFLINE_CONNECTION_PROBLEM", DisplayType.FloatingText);

    public void SetText(string textId)
    {
        _text.SetTextId(textId);
        ShowTimer(false);
    }

    public void SetRawText(string text)
    {
        _text.SetRawText(text);
        ShowTimer(false);
    }

    public void ShowTimer(bool isTimerShown)
    {
        _clockCountdownHolder.SetActive(isTimerShown);
        _textHolder.SetActive(!isTimerShown);
    }

    public ScreenType GetCurrentScreenType() => _screensManager.GetCurrentScreenType();

    /// <summary>Completes the pending steps of highlights now. Steps that those schedule stay pending.</summary>
    public void KillTweeners()
    {
        Tween[] pending = [.. CancelableTweeners];
        CancelableTweeners.Clear();
        foreach (Tween step in pending)
            step.Finish();
    }

    /// <summary>The place to resolve the feature's services.</summary>
    protected abstract void OnInit(IContext context);

    /// <summary>Refreshes the feature's view; called on every show and refresh.</summary>
    protected abstract void OnShow();

    protected abstract void OnHide();

    /// <summary>Opens what the button stands for.</summary>
    protected abstract void ButtonAction();

    /// <summary>The time that the countdown shows.</summary>
    protected virtual TimeSpan GetRemainingTime(string? argument) => TimeSpan.Zero;

    /// <summary>Called once a second while the countdown stands at zero.</summary>
    protected virtual void OnExpired()
    {
    }

    /// <summary>Adds the listeners that last from <see cref="Init"/> to the button's destruction.</summary>
    protected virtual void SubscribeLifetime()
    {
        UnsubscribeLifetime();
        ConnectivityStatusManager.ConnectivityChanged += OnConnectivityChanged;
        GenericHudManager.HudShown += OnHudShown;
        GenericHudManager.SlotFreed += TryToShow;
    }

    protected virtual void UnsubscribeLifetime()
    {
        ConnectivityStatusManager.ConnectivityChanged -= OnConnectivityChanged;
        GenericHudManager.HudShown -= OnHudShown;
        GenericHudManager.SlotFreed -= TryToShow;
    }

    /// <summary>Adds the listeners that last while the button is shown.</summary>
    protected virtual void Subscribe()
    {
        Unsubscribe();
        if (ShouldShowTimer)
            _clockCountdown?.TimerExpired += OnTimerExpired;

        _screensManager.OnScreenChanged += OnScreenChanged;
        _uiWalletManager.CurrenciesVisualizationEndedEvent += OnVisualizationEnded;
        _uiWalletManager.CurrenciesScheduledToVisualizeEvent += CurrenciesScheduledToVisualizeHandler;
        _uiWalletManager.CurrenciesVisualizationStartedEvent += OnVisualizationStarted;
        EventDispatcher.AddListener<LevelRewardInterruptionEvent>(OnRewardInterrupted);
    }

    protected virtual void Unsubscribe()
    {
        _clockCountdown?.TimerExpired -= OnTimerExpired;
        _screensManager.OnScreenChanged -= OnScreenChanged;
        _uiWalletManager.CurrenciesVisualizationEndedEvent -= OnVisualizationEnded;
        _uiWalletManager.CurrenciesScheduledToVisualizeEvent -= CurrenciesScheduledToVisualizeHandler;
        _uiWalletManager.CurrenciesVisualizationStartedEvent -= OnVisualizationStarted;
        EventDispatcher.RemoveListener<LevelRewardInterruptionEvent>(OnRewardInterrupted);
    }

    protected virtual void CurrenciesScheduledToVisualizeHandler(
        IReadOnlyCollection<(string CurrencyUid, int Amount)> currencies) => _interrupted = false;

    /// <summary>Called when the first flying item lands.</summary>
    protected virtual void StartHighlight(int delta)
    {
        if (delta > 0)
        {
            _deltaText.Text = string.Format(CultureInfo.InvariantCulture, _deltaMaskStringFormatMask, delta);
            _deltaMotion.Show();
            _fxAnimator.SetTrigger(HighlightTrigger);
        }

        CancelableTweeners.Add(Rx.Invoke(_interrupted ? 0 : MaxHighlightTime, _ => EndHighlight()));
    }

    protected virtual void EndHighlight()
    {
        _currencyAnimationInProcess = false;
        CancelableTweeners.Clear();
        if (this.IsAlive())
        {
            _deltaMotion.Hide();
            RefreshVisibility();
        }

        _hudBlock?.Dispose();
        _hudBlock = null;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (_hudSlotsManager is null)
            return;

        ForceHide(destroying: true);
        UnsubscribeLifetime();
        KillTweeners();
        _hudBlock?.Dispose();
    }

    private void RefreshView()
    {
        OnShow();
        if (_notifierHolder is not null)
        {
            INotifierStatus? notifier = Notifier;
            if (notifier is not null)
                _notifierWidget.Init(notifier);

            _notifierHolder.SetActive(notifier is not null);
        }

        if (_clockCountdown is null)
            return;

        _clockCountdownInitialized = false;
        bool showsTimer = ShouldShowTimer;
        if (showsTimer)
            _clockCountdown.Init(_localizationManager, GetRemainingTime);

        _clockCountdownInitialized = showsTimer;
        ShowTimer(showsTimer);
    }

    private void DoHide(bool immediate, HideType hideType)
    {
        _graphicRaycaster.BlocksPointer = false;
        if (IsShown)
        {
            KillTweeners();
            Unsubscribe();
            _clockCountdown?.Uninit();
            _clockCountdownInitialized = false;
            OnHide();
            IsShown = false;
        }

        if (!immediate)
        {
            _motion.Hide(OutroAnimationCallback);
            return;
        }

        if (hideType != HideType.Destroy)
        {
            _motion.Snap(isShown: false);
            SceneObject.SetActive(false);
        }

        _hudSlotsManager!.RefreshOnHide(this, hideType);
        if (hideType == HideType.Hide)
            GenericHudManager.OnSlotFreed();
    }

    private void OnActionButtonClicked()
    {
        RefreshVisibility();
        if (!IsShown)
            return;

        if (_screensManager.GetCurrentController() is IFlowScreenController map)
            map.InterruptFlow(InterruptionButtonAction);
        else
            ButtonAction();
    }

    private void OnVisualizationStarted(CurrencyDictionary currencies, float timeTillFirstLand)
    {
        int delta = CurrencyUid.Length == 0 ? 0 : (int)currencies.GetValueOrDefault(CurrencyUid);
        if (delta < 1)
            return;

        _currencyAnimationInProcess = true;
        _hudBlock ??= GenericHudManager.Block();
        CancelableTweeners.Add(Rx.Invoke(timeTillFirstLand, _ => OnFirstItemLanded(delta)));
    }

    private void OnFirstItemLanded(int delta)
    {
        if (!IsShown || _interrupted)
            EndHighlight();
        else
            StartHighlight(delta);
    }

    private void OnVisualizationEnded()
    {
        if (CurrencyUid.Length == 0)
            RefreshVisibility();
    }

    private void OnRewardInterrupted(LevelRewardInterruptionEvent message)
    {
        _interrupted = true;
        KillTweeners();
    }

    private void OnTimerExpired()
    {
        if (!IsShown || !_clockCountdownInitialized)
            return;

        OnExpired();
        TryToShow();
    }

    private void OnScreenChanged(ScreenType screen, IScreensController? controller, IViewPresenter? view)
    {
        _currencyAnimationInProcess = false;
        RefreshVisibility();
    }

    private void OnConnectivityChanged(bool isReachable) => RefreshVisibility();

    private void OnHudShown(bool isShown)
    {
        if (isShown)
            TryToShow();
        else
            TryToHide();
    }
}
