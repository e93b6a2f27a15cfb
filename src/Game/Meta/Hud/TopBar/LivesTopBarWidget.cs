/*
 * Shows the number of lives, a badge for those above the maximum, and a countdown to the next life
 * or to the end of infinite lives. Refresh rebuilds all of it from the current state of the
 * managers, whether a show, a manager's event or an expired timer asked for it. Init must come
 * first, because Refresh uses the managers without a null check. A tap leads to the store or to
 * the offer of more lives, chosen from the same state.
 */
using System.Globalization;
using Engine.Clips;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Core.Time;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Hud.TopBar;

/// <summary>The lives counter, with the time until the next life or the end of infinite lives.</summary>
public sealed class LivesTopBarWidget : TopBarWidget
{
    [Authored]
    internal UITimerComponent _timerComponent = null!;

    /// <summary>Shown in place of the time when no countdown runs.</summary>
    [Authored]
    internal SceneObject _fullLivesTextHolder = null!;

    [Authored]
    internal SceneObject _additionalLivesNotifier = null!;

    /// <summary>The lives above the maximum.</summary>
    [Authored]
    internal UiText _additionalLivesText = null!;

    [Authored]
    internal string _additionalLivesTextFormat = "+{0}";

    [Authored]
    internal SceneObject? _additionalLivesInfoPanel;

    [Authored]
    internal Animator? _additionalLivesInfoPanelAnimator;

    [Authored]
    internal string _additionalLivesInfoPanelDisabledAnimState = "Hidden";

    /// <summary>The balance, which makes way for the counter animation.</summary>
    [Authored]
    internal SceneObject[] _dynamicObjects = [];

    [Authored]
    internal UiText? _livesNumber;

    [Authored]
    internal UiImage _livesIcon = null!;

    [Authored]
    internal UiButton[] _buttons = [];

    /// <summary>Gives the widget's horizontal place on level screens.</summary>
    [Authored]
    internal UiRect _match3ScreenRoot = null!;

    [Authored]
    internal UiRect _root = null!;

    private ILivesManager? _livesManager;
    private TimeManager _timeManager = null!;
    private CurrencyIconsLoader _currencyIconsLoader = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private float _defaultPosition;
    /// <summary>
    /// The currency whose icon was last asked for, which also tells the timer handler whether the
    /// display is in infinite mode.
    /// </summary>
    private string _iconUid = "";

    /// <summary>With nothing to refill, a tap leads to the store.</summary>
    private ModalsType TappedModal =>
        _livesManager!.HasMaxLives || _livesManager.IsInfiniteLivesActive ? ModalsType.Store : ModalsType.MapNoMoreLives;

    public override void Init(IContext context)
    {
        base.Init(context);
        // Init may run again. The handlers have to come off the old manager before the field is
        // replaced, or a change would refresh more than once.
        Unsubscribe();
        _livesManager = context.Resolve<ILivesManager>();
        _timeManager = context.Resolve<TimeManager>();
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _livesManager.LifeCountChangeEvent += OnLivesChanged;
        _livesManager.LifeRefillScheduledEvent += OnLivesChanged;
        _livesManager.LivesFullyRefilledEvent += OnLivesChanged;
        _timerComponent.TimerExpired += OnTimerExpired;
        Refresh();
        _buttons.ReplaceOnClick(OnTapped);
        // Has to be read before AdjustPosition first moves the root to its place on level screens.
        _defaultPosition = _root.AnchoredPosition.X;
    }

    public override void ShowBalance()
    {
        _dynamicObjects.Enable(true);
        Refresh();
    }

    /// <summary>
    /// Switches off only the listed objects, so what lies outside them, such as the icon, stays
    /// visible during the counter animation.
    /// </summary>
    public override void HideBalance() => _dynamicObjects.Enable(false);

    protected override void OnShow()
    {
        Refresh();
        AdjustPosition();
    }

    protected override void OnHide()
    {
        // A panel that is still open goes to its hidden state, so that it isn't open when the
        // widget comes back.
        if (_additionalLivesInfoPanel is { ActiveSelf: true })
            _additionalLivesInfoPanelAnimator?.Play(_additionalLivesInfoPanelDisabledAnimState);
    }

    protected override void OnTemporaryShow()
    {
        base.OnTemporaryShow();
        Refresh();
        AdjustPosition();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
    }

    private void Unsubscribe()
    {
        if (_livesManager is null)
            return;

        _livesManager.LifeCountChangeEvent -= OnLivesChanged;
        _livesManager.LifeRefillScheduledEvent -= OnLivesChanged;
        _livesManager.LivesFullyRefilledEvent -= OnLivesChanged;
        _timerComponent.TimerExpired -= OnTimerExpired;
    }

    private void OnLivesChanged(bool shouldRefresh)
    {
        if (shouldRefresh)
            Refresh();
    }

    /// <summary>The lives manager announces a new life, but not the end of infinite lives.</summary>
    private void OnTimerExpired()
    {
        // Both tests are needed: the icon tells that the display is still in infinite mode, and
        // the manager that the time is really over. Refresh then starts the countdown to the next
        // life or shows the full text.
        if (_iconUid == InventoryItems.InfLife && !_livesManager!.IsInfiniteLivesActive)
            Refresh();
    }

    private void Refresh()
    {
        RefreshTexts(_livesManager!);
        RefreshTimer(_livesManager!);
    }

    private void RefreshTexts(ILivesManager livesManager)
    {
        // A missing number ends only this part; Refresh still goes on to the timer.
        if (_livesNumber is null)
        {
            EngineLog.Error("_livesText field is missing!", this);
            return;
        }

        long lives = _uiWalletManager.GetDeltaFreeBalance(WalletCurrencies.LifeCurrency);
        bool isInfinite = livesManager.IsInfiniteLivesActive;
        ShowIconAsync(isInfinite ? InventoryItems.InfLife : WalletCurrencies.LifeCurrency).Forget();
        // With a maximum of 5, 7 lives show as 5 with an extra of 2, and 3 lives show as 3 without
        // a badge. Infinite lives leave the number empty, but the badge still follows the count.
        _livesNumber.Text = isInfinite ? "" : Math.Clamp(lives, 0, livesManager.MaxLives).ToString(CultureInfo.InvariantCulture);

        long extra = lives - livesManager.MaxLives;
        _additionalLivesNotifier.SetActive(extra > 0);
        _additionalLivesText.Text =
            extra > 0 ? string.Format(CultureInfo.InvariantCulture, _additionalLivesTextFormat, extra) : "";
    }

    private void RefreshTimer(ILivesManager livesManager)
    {
        bool isInfinite = livesManager.IsInfiniteLivesActive;
        // Infinite lives have an end to count down to; otherwise there is a next life to wait for
        // only below the maximum.
        bool isCounting = isInfinite || !livesManager.HasMaxLives;
        _fullLivesTextHolder.SetActive(!isCounting);
        _timerComponent.SceneObject.SetActive(isCounting);
        if (!isCounting)
            return;

        // While infinite lives run, their end is counted even if lives are missing as well.
        long seconds = isInfinite ? livesManager.TimeTillInfiniteLivesEnd : livesManager.TimeTillLifeRefill;
        _timerComponent.SetupTime(_timeManager, seconds);
    }

    private async Task ShowIconAsync(string currencyUid)
    {
        // Refresh runs often, so an icon that is already shown or being loaded isn't asked for
        // again.
        if (currencyUid == _iconUid)
            return;

        // Set before the wait, so that an older load can tell that it was overtaken.
        _iconUid = currencyUid;
        Sprite? icon = await _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(currencyUid, logError: true);
        // By now the image may be gone, or infinite lives may have begun or ended; a sprite that
        // comes too late is dropped.
        if (_livesIcon.IsAlive() && currencyUid == _iconUid)
            _livesIcon.Sprite = icon;
    }

    private void AdjustPosition()
    {
        // Only X comes from the marker; the widget keeps its own height.
        float x = IsOnLevelScreen ? _match3ScreenRoot.AnchoredPosition.X : _defaultPosition;
        _root.AnchoredPosition = _root.AnchoredPosition with { X = x };
    }

    /// <summary>
    /// The predicate reads TappedModal when it is called, so it judges by the lives of that moment.
    /// It is false if the modal is already among those last shown.
    /// </summary>
    private void OnTapped() => TriggerClickAction(new InterruptionData
    {
        Action = OpenLivesModal,
        ShouldInterruptPredicate = () => !ModalsManager.LastShownModals.Contains(TappedModal),
    });

    private void OpenLivesModal()
    {
        HudTaps.Log("lives");
        // Worked out again here, because the lives may have changed since the tap.
        if (TappedModal == ModalsType.Store)
        {
            StoreModalController store = _modalsBuilder.CreateModalView<StoreModalController>(ModalsType.Store)!;
            PurchasePath.Start("lives_hud");
            store.Show(StoreCategory.Regular, ShowMode.Delayed);
            return;
        }

        NoMoreLivesController offer = _modalsBuilder.CreateModalView<NoMoreLivesController>(ModalsType.MapNoMoreLives)!;
        offer.Setup("", levelState: null, onSuccess: null, onHide: null);
        offer.ShowModal(ShowMode.Delayed);
    }
}
