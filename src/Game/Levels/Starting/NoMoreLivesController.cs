using System.Globalization;
using FBConfig;
using Tilewind.App;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Promotions.Banners;
using Tilewind.Meta.Social;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Ads;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Starting;

/// <summary>Offers ways to get lives.</summary>
/// <remarks>It closes as soon as the player can play or, if it was opened with lives left, has all of them.</remarks>
public sealed class NoMoreLivesController : BaseModalsController<INoMoreLivesViewPresenter>
{
    private const string OfferUid = "refill_lives";

    internal const string FreeLifePlacement = VideoAdManager.FreeLife;

    /// <summary>The refill price that is used if the configuration has none.</summary>
    private static readonly IReadOnlyDictionary<string, long> s_fallbackPrice =
        new Dictionary<string, long> { [WalletCurrencies.RegularCurrency] = 900 };

    private IWalletManager _walletManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private ILivesManager _livesManager = null!;
    private ISocialManager _socialManager = null!;
    private IConfig _config = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private BannerManager _bannerManager = null!;
    private VideoAdManager _videoAdManager = null!;
    private string _sourceLevelUid = "";
    private LevelState? _levelState;
    private Action? _onSuccess;
    private Action? _onHide;
    private IReadOnlyDictionary<string, long> _offerPrice = s_fallbackPrice;
    private IUpdateDispatcher _updateDispatcher = null!;
    private IModalsManager _modalsManager = null!;

    /// <summary>Whether the player had no life when the modal was asked for.</summary>
    private bool _isOutOfLives;

    /// <summary>Ends a purchase that began at a banner of this modal.</summary>
    private Action? _returnFromPurchase;

    private bool IsNeeded => _isOutOfLives ? !_livesManager.CanPlayLevel : !_livesManager.HasMaxLives;

    /// <param name="sourceLevelUid">The level that the player wanted to start; empty after a tap on the lives.</param>
    /// <param name="levelState">What is saved of that level.</param>
    /// <param name="onSuccess">Runs when the modal hides and the player can play again.</param>
    /// <param name="onHide">Runs whenever the modal hides for good.</param>
    public void Setup(string sourceLevelUid, LevelState? levelState, Action? onSuccess, Action? onHide)
    {
        _sourceLevelUid = sourceLevelUid;
        _levelState = levelState;
        _onSuccess = onSuccess;
        _onHide = onHide;
        _isOutOfLives = !_livesManager.CanPlayLevel;
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        Unsubscribe();
        (_onSuccess, _onHide) = (null, null);
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _walletManager = context.Resolve<IWalletManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _livesManager = context.Resolve<ILivesManager>();
        _socialManager = context.Resolve<ISocialManager>();
        _config = context.Resolve<IConfig>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _bannerManager = context.Resolve<BannerManager>();
        _videoAdManager = context.Resolve<VideoAdManager>();
        _updateDispatcher = context.Resolve<IUpdateDispatcher>();
        _modalsManager = context.Resolve<IModalsManager>();
    }

    protected override void OnShow()
    {
        PurchasePath.Start("out_of_lives");
        _bannerManager.SetupAskForLivesCallback(HideModal);
        _bannerManager.SetupIAPPurchaseCallback(LeaveForPurchase, _ => EndPurchase());
        base.OnShow();
        _offerPrice = ReadPrice();
        View!.Setup(_offerPrice, _levelState);
        View.RefreshAd();
        Subscribe();
        SetVisibleWallet(true);
    }

    protected override void OnHide()
    {
        RunCallbacks();
        base.OnHide();
        Unsubscribe();
        SetVisibleWallet(false);
    }

    private void RunCallbacks()
    {
        // Each of them may open this modal again, with others in their place.
        Action? onSuccess = _livesManager.CanPlayLevel ? _onSuccess : null;
        Action? onHide = _onHide;
        (_onSuccess, _onHide) = (null, null);
        onSuccess?.Invoke();
        onHide?.Invoke();
    }

    private IReadOnlyDictionary<string, long> ReadPrice()
    {
        OfferConfig offer = _config.GetFromDictionary<OfferConfig>(OfferUid);
        Dictionary<string, long> price = [];
        for (int i = 0; !offer.IsNull() && i < (offer.PriceFb?.CurrenciesLength ?? 0); i++)
        {
            if (offer.PriceFb?.Currencies(i) is { Key: { } uid } currency)
                price[uid] = currency.Value;
        }

        return price.Count > 0 ? price : s_fallbackPrice;
    }

    private void Subscribe()
    {
        Unsubscribe();
        View!.BuyButtonClicked += BuyLives;
        View.AdButtonClicked += WatchAd;
        View.GetGiftsButtonClicked += AskTeam;
        _updateDispatcher.OnUpdate += CloseWhenDone;
    }

    private void Unsubscribe()
    {
        _updateDispatcher?.OnUpdate -= CloseWhenDone;
        if (View is null)
            return;

        View.BuyButtonClicked -= BuyLives;
        View.AdButtonClicked -= WatchAd;
        View.GetGiftsButtonClicked -= AskTeam;
    }

    /// <summary>Lives also come with time, and from what the player opens above this modal.</summary>
    private void CloseWhenDone()
    {
        if (!IsNeeded && _modalsManager.CurrentActiveModal == this)
            HideModal();
    }

    /// <summary>Keeps the coin and life counters visible while the player decides.</summary>
    private void SetVisibleWallet(bool visible)
    {
        _eventDispatcher.SetCounterVisible(TopBarController.Widgets.Coins, visible);
        _eventDispatcher.SetCounterVisible(TopBarController.Widgets.Lives, visible);
    }

    private void BuyLives()
    {
        int maxLives = _livesManager.MaxLives;
        string item = maxLives.ToString(CultureInfo.InvariantCulture);
        Transaction purchase = new Transaction()
            .Spend(_offerPrice)
            .SetAnalyticsData(CurrencyFlow.IGP.Name, CurrencyFlow.IGP.Lives, item)
            .AddTag(TransactionTag.NoMoreLives);
        if (!_walletManager.TransactionController.TryToMakeTransaction(purchase))
        {
            OpenStore();
            return;
        }

        AudioProxy.PlaySound("EnablingPowerup");
        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.NoMoreLives);
        _livesManager.AddLife(new LivesData
        {
            Count = maxLives,
            IsIgnoreCap = true,
            Category = CurrencyFlow.IGP.Name,
            Family = CurrencyFlow.IGP.Lives,
            Item = item,
        });
    }

    private void WatchAd() =>
        _videoAdManager.TryToPlayVideoAd(FreeLifePlacement, FreeLifePlacement, OnAdWatched, () => View!.RefreshAd());

    private void OnAdWatched()
    {
        AudioProxy.PlaySound("EnablingPowerup");
        _livesManager.AddLife(
            new LivesData { Category = CurrencyFlow.Ads.Name, Family = CurrencyFlow.Ads.FreeLife, Item = "1" });
        View!.RefreshAd();
    }

    private void AskTeam()
    {
        Action comeBack = MakeReturn(ShowMode.Delayed);
        _socialManager.ShowSocialModal(_ => comeBack(), fromTeamEvent: false);
        HideModal();
    }

    private void OpenStore()
    {
        Action comeBack = MakeReturn(ShowMode.Delayed);
        var store = ModalsBuilder.CreateModalView<StoreModalController>(ModalsType.Store)!;
        store.SetupOnCloseAction(comeBack, false);
        store.Show(StoreCategory.Regular, ShowMode.Immediate);
        HideModal();
    }

    private void LeaveForPurchase()
    {
        // A basket reports its start twice, and by the second time the callbacks have been taken.
        if (_returnFromPurchase is not null && !IsVisible())
            return;

        _returnFromPurchase = MakeReturn(ShowMode.Immediate);
        HideModal();
    }

    private void EndPurchase()
    {
        Action? comeBack = _returnFromPurchase;
        _returnFromPurchase = null;
        comeBack?.Invoke();
    }

    private void ShowIfNeeded(ShowMode showMode)
    {
        if (IsNeeded)
            ShowModal(showMode);
        else
            RunCallbacks();
    }

    /// <summary>
    /// Returns an action that reopens the modal if it is still needed, and keeps its callbacks for when it finally hides.
    /// </summary>
    private Action MakeReturn(ShowMode showMode)
    {
        var (sourceLevelUid, levelState, onSuccess, onHide) = (_sourceLevelUid, _levelState, _onSuccess, _onHide);
        bool isOutOfLives = _isOutOfLives;
        (_onSuccess, _onHide) = (null, null);
        return () =>
        {
            Setup(sourceLevelUid, levelState, onSuccess, onHide);
            _isOutOfLives = isOutOfLives;
            ShowIfNeeded(showMode);
        };
    }
}
