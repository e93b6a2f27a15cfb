/*
 * Runs the out-of-moves wheel, whose state is reread from GachaManager at each refresh.
 * RefreshWheel is the hub: it picks theme, prizes and buttons, then either readies the wheel or
 * starts a repeating timer that counts down and returns to RefreshWheel when the wait is over.
 * Buying a spin or watching a video resets the roll first and refreshes afterwards. Draws and
 * stops go out as events to OutOfMovesGachaController, which grants the prizes and hides the
 * wheel.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Meta.Hud;
using Tilewind.Meta.PrizeWheel.Views;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Ads;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.PrizeWheel.Screens;

/// <summary>The out-of-moves wheel: ready to spin, spinning, or cooling down with a spin for coins and one for a video.</summary>
/// <remarks>
/// The free and the paid wheel are dealt once. The paid one shows while cooling down and for a bought spin; a watched spin is
/// made on the free one.
/// </remarks>
public sealed class OutOfMovesGachaViewPresenter : WheelScreenViewPresenter, IOutOfMovesGachaViewPresenter
{
    private const string VideoSource = "out_of_moves";

    [Authored]
    internal GachaThemeableView _gachaThemeableView = new();

    [Authored]
    internal GachaThemePreset _paidGachaThemePreset = WheelLook.Paid;

    [Authored]
    internal GachaThemePreset _freeGachaThemePreset = WheelLook.Free;

    /// <summary>Shows and hides the odds.</summary>
    [Authored]
    internal GenericSpeechBubble _speechBubble = null!;

    [Authored]
    internal UiButton _infoButton = null!;

    [Authored]
    internal UiButton _storeButton = null!;

    [Authored]
    internal SceneObject _purchaseHolder = null!;

    [Authored]
    internal SceneObject _orHolder = null!;

    [Authored]
    internal SceneObject _secondaryButtonHolder = null!;

    /// <summary>Plays a video for a spin.</summary>
    [Authored]
    internal UiButton _secondaryButton = null!;

    [Authored]
    internal UiButton _buySpinButton = null!;

    [Authored]
    internal UICurrencyInsufficientComponent _buySpinPriceComponent = null!;

    /// <summary>The seconds for which the coin counter stays after a spin was bought.</summary>
    [Authored]
    internal float _showCoinsWidgetTime = 3.5f;

    private IWalletManager _walletManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private VideoAdManager _videoAdManager = null!;
    private IOverlayDialogManager _overlayDialogs = null!;
    private CurrencyIconsLoader _currencyIconsLoader = null!;
    private ProbWeightedList<Prize> _prizes = null!;
    private ProbWeightedList<Prize> _paidPrizes = null!;
    private IDisposable? _rollPriceRefreshTimer;
    private string _levelUid = "";
    /// <summary>
    /// True if GachaManager had a paid roll at the last refresh. It goes out with PrizeDrawn, where
    /// it decides under which analytics family the prize is booked.
    /// </summary>
    private bool _paidSpin;
    private bool _spinningInProcess;

    public event Action<Prize, bool>? PrizeDrawn;

    public event Action<Prize>? PrizeToClaimRolled;

    public event Action? IAPStoreRequested;

    protected override GachaType GachaType => GachaType.OutOfMoves;

    /// <summary>
    /// Rounds to the nearest second, and halves to the even one: 0.5 s left gives 0, which allows a
    /// spin, while 0.6 s gives 1 and the cooldown goes on.
    /// </summary>
    private long SecondsLeft => (long)Math.Round(GachaManager.GetTimeLeftUntilFreeRoll(GachaType));

    private bool CanSpin => SecondsLeft < 1;

    public void Setup(string levelUid) => _levelUid = levelUid;

    public void ApplyPaid() => _gachaThemeableView.Apply(_paidGachaThemePreset);

    public void ApplyFree() => _gachaThemeableView.Apply(_freeGachaThemePreset);

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _prizes = GachaManager.GetPrizes(GachaType, GachaManager.SlotCount, paid: false);
        _paidPrizes = GachaManager.GetPrizes(GachaType, GachaManager.SlotCount, paid: true);
        _walletManager = context.Resolve<IWalletManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _videoAdManager = context.Resolve<VideoAdManager>();
        _overlayDialogs = context.Resolve<IOverlayDialogManager>();
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
        _buySpinButton.ReplaceOnClick(PurchaseSpin);
        _secondaryButton.ReplaceOnClick(SecondaryButtonHandler);
        _infoButton.ReplaceOnClick(_speechBubble.ToggleSpeechBubble);
        _storeButton.ReplaceOnClick(() => IAPStoreRequested?.Invoke());
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Clears the spinning state that a prize other than a blank leaves set, as OnWheelStopped
        // returns early for those.
        SetSpinning(false);
        RefreshWheel(delayedWidgetHide: false);
    }

    protected override void OnHide()
    {
        base.OnHide();
        StopTimer();
        _speechBubble.HideSpeechBubble();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StopTimer();
    }

    protected override void OnCloseButton()
    {
        // A close request that still arrives in mid-spin, with the button hidden, is dropped here.
        if (!_spinningInProcess)
            base.OnCloseButton();
    }

    protected override void OnPrizeDrawn(Prize prize)
    {
        _speechBubble.HideSpeechBubble();
        SetSpinning(true);
        PrizeDrawn?.Invoke(prize, _paidSpin);
    }

    protected override void OnWheelStopped(Prize prize)
    {
        // Raised first, as the controller acts on it at once: it claims a blank and leaves the
        // wheel open, or hides the wheel and opens the claim modal. Only a blank goes on to the
        // refresh below.
        PrizeToClaimRolled?.Invoke(prize);
        if (prize.Type == GachaPrizeType.Moves)
            return;

        // Any other prize but a blank hides the wheel, which comes back after the claim.
        _eventDispatcher.ShowCoins(0);
        if (prize.Type != GachaPrizeType.NoPrize)
            return;

        _overlayDialogs.ShowFloatingText(_gachaWheelPresenter.Transform, "GACHA_BLANK");
        SetSpinning(false);
        RefreshWheel(delayedWidgetHide: false);
    }

    /// <summary>While the wheel spins, blocks both exits: the close button and the store.</summary>
    private void SetSpinning(bool isSpinning)
    {
        _spinningInProcess = isSpinning;
        CloseButton.SetActiveSafe(!isSpinning);
        _storeButton.SceneObject.SetActive(!isSpinning);
    }

    private void StopTimer()
    {
        _rollPriceRefreshTimer?.Dispose();
        _rollPriceRefreshTimer = null;
    }

    /// <summary>
    /// Chooses the state from one reading of CanSpin, so that theme, prizes and buttons agree even
    /// if the cooldown ends meanwhile. With delayedWidgetHide, as after a purchase, the coin
    /// counter stays for _showCoinsWidgetTime; otherwise it goes without delay.
    /// </summary>
    private void RefreshWheel(bool delayedWidgetHide)
    {
        StopTimer();
        bool canSpin = CanSpin;
        RefreshPaidState(canSpin);
        RefreshButtons(showButtons: !canSpin);
        if (canSpin)
        {
            _gachaWheelPresenter.SetAvailableToSpinState();
            _eventDispatcher.HideCoins(delayedWidgetHide ? _showCoinsWidgetTime : 0);
            return;
        }

        // Started before the direct call below. If the cooldown has just ended, that call
        // re-enters RefreshWheel, whose StopTimer then disposes this timer; started afterwards, it
        // would be left running beside a ready wheel.
        _rollPriceRefreshTimer = Rx.InvokeRepeating(1, 1, _ => RefreshGachaTimer());
        _eventDispatcher.ShowCoins(0);
        RefreshGachaTimer();
    }

    private void RefreshPaidState(bool canSpin)
    {
        _paidSpin = GachaManager.HasPaidRoll(GachaType);
        // A ready spin with no paid roll gives the free wheel; a paid roll or a running cooldown
        // gives the paid one. Theme and prizes follow the same flag, so the look matches the odds.
        bool isFree = canSpin && !_paidSpin;
        if (isFree)
            ApplyFree();
        else
            ApplyPaid();

        ShowPrizes(isFree ? _prizes : _paidPrizes);
    }

    private void RefreshButtons(bool showButtons)
    {
        // The ad manager is asked, and its analytics event logged, only when the buttons are to
        // show; a ready wheel skips the query.
        bool hasVideo = showButtons
            && _videoAdManager.IsAdAvailable(VideoSource, VideoAdManager.FreeOutOfMovesSpin, logAnalyticsEvent: true);
        _purchaseHolder.SetActive(showButtons);
        _orHolder.SetActive(hasVideo);
        _secondaryButtonHolder.SetActive(hasVideo);
    }

    private void RefreshGachaTimer()
    {
        if (CanSpin)
        {
            RefreshWheel(delayedWidgetHide: false);
            return;
        }

        _gachaWheelPresenter.SetCooldownState(SecondsLeft, shouldSpin: false);
        // Without amounts the pattern fails and the error below is logged. The price is not
        // awaited, so loading its icon does not hold up the countdown.
        if (GachaManager.GetRollPrice(GachaType).Amounts?.First() is (string currency, long amount))
        {
            ShowPriceAsync(currency, (int)amount).Forget();
            return;
        }

        QzvDebug.LogError(
            LogCat.Gacha,
            "Price is null, the spin should be free or the price should be configured, check GachaManager.GetRollPrice");
    }

    private async Task ShowPriceAsync(string currency, int amount)
    {
        Sprite? icon = await _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(currency, logError: true);
        // The view can be destroyed while the icon loads, and its price component must not be
        // touched then.
        if (Destroyed)
            return;

        _buySpinPriceComponent.Setup(icon, amount);
        _buySpinPriceComponent.SetupInsufficient(_walletManager.Balance.GetBalance(), currency);
    }

    private void PurchaseSpin()
    {
        _speechBubble.HideSpeechBubble();
        // The price is read again at the tap, and both of its parts must be non-null before
        // anything is spent.
        if (GachaManager.GetRollPrice(GachaType) is not ({ } amounts, { } configured))
        {
            EngineLog.Error("[Gacha] Price is null", this);
            return;
        }

        Transaction payment = new Transaction()
            .Spend(amounts)
            .SetAnalyticsData(CurrencyFlow.Wheel.Name, CurrencyFlow.Wheel.OOM_Paid, _levelUid)
            .AddTag(TransactionTag.OutOfMoves);
        // A payment that fails leads to the store and leaves the roll as it was.
        if (!_walletManager.TransactionController.TryToMakeTransaction(payment))
        {
            IAPStoreRequested?.Invoke();
            return;
        }

        // Must precede RefreshWheel, which reads the time left and the paid roll from
        // GachaManager; the other way round, the wheel would still show its cooldown.
        GachaManager.ResetRoll(GachaType, paid: true);
        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.OutOfMoves);
        RefreshWheel(delayedWidgetHide: true);
        GachaSpinPurchasedEvent message = _eventDispatcher.GetMessage<GachaSpinPurchasedEvent>();
        message.Set(true, configured);
        _eventDispatcher.TriggerEvent(message);
    }

    private void SecondaryButtonHandler() =>
        _videoAdManager.TryToPlayVideoAd(VideoSource, VideoAdManager.FreeOutOfMovesSpin, OnVideoWatched, failedCallback: null);

    private void OnVideoWatched()
    {
        // The earned spin is recorded even if the wheel is hidden or spinning, and the next
        // refresh finds it. Passing on HasPaidRoll keeps a bought roll paid. A refresh in mid-spin
        // would swap the prizes under the turning wheel, hence the return below.
        GachaManager.ResetRoll(GachaType, paid: GachaManager.HasPaidRoll(GachaType));
        if (!IsVisible() || _spinningInProcess)
            return;

        _speechBubble.HideSpeechBubble();
        RefreshWheel(delayedWidgetHide: false);
    }
}
