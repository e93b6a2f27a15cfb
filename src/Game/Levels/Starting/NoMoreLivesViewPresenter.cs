/*
 * Presents the modal offered when lives run out: a paid refill, a free life for a video, and
 * either banners or an appeal to the team. The context has to be initialized first, because Setup
 * and OnShow both use the services resolved there. Setup fills in the price and the stage's
 * colours, RefreshAd settles the video offer, and OnShow draws the lives and arranges the panel.
 * While the modal is open it follows the life count through an event, which hiding or destroying
 * it lets go. Taps are only passed on as events, so buying, watching and asking are left to the
 * subscribers.
 */
using System.Numerics;
using Engine.Motion;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Promotions.Banners;
using Tilewind.Meta.Social;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Ads;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.Starting;

public sealed class NoMoreLivesViewPresenter : ModalsViewPresenter, INoMoreLivesViewPresenter
{
    /// <summary>How long the refill takes no tap, which may still be meant for what stood in its place.</summary>
    private const double CarelessSeconds = 1;

    [Authored]
    internal SceneObject[] _noLivesHolder = [];

    [Authored]
    internal SceneObject[] _hasLivesHolder = [];

    [Authored]
    internal UiButton _buyButton = null!;

    [Authored]
    internal UiGroup _buyGroup = null!;

    [Authored]
    internal UiButton _adButton = null!;

    [Authored]
    internal UiButton _getGiftsButton = null!;

    [Authored]
    internal SceneObject[] _adEnabledHolders = [];

    [Authored]
    internal SceneObject[] _adDisabledHolders = [];

    [Authored]
    internal LocalizedTextPro _hasLivesText = null!;

    /// <summary>The offer to ask the team for lives.</summary>
    [Authored]
    internal SceneObject[] _getGiftsHolders = [];

    [Authored]
    internal UiText _title = null!;

    /// <summary>How many lives a refill brings.</summary>
    [Authored]
    internal UiText _livesToFillText = null!;

    [Authored]
    internal UICurrencyInsufficientComponent _priceComponent = null!;

    [Authored]
    internal PopupStagePaletteApplier _popupStagePaletteApplier = null!;

    [Authored]
    internal BannerContainer _bannerContainer = null!;

    [Authored]
    internal UiRect _mainPanelRoot = null!;

    /// <summary>
    /// Where the panel stands when banners or the team's offer are shown with it.
    /// </summary>
    [Authored]
    internal Vector2 _anchoredOffsetDefault;

    /// <summary>
    /// Where the panel stands when neither banners nor the team's offer are shown.
    /// </summary>
    [Authored]
    internal Vector2 _anchoredOffsetCenter;

    private ILivesManager _livesManager = null!;
    private ISocialManager _socialManager = null!;
    private CurrencyIconsLoader _currencyIconsLoader = null!;
    private IWalletManager _walletManager = null!;
    private BannerManager _bannerManager = null!;
    private VideoAdManager _videoAdManager = null!;
    private IConfig _config = null!;

    /// <summary>
    /// The three events start with an empty handler, so a tap before anyone subscribes does nothing
    /// and needs no null check.
    /// </summary>
    public event Action BuyButtonClicked = static () => { };

    public event Action AdButtonClicked = static () => { };

    public event Action GetGiftsButtonClicked = static () => { };

    /// <summary>
    /// Only the first entry of the price is shown, and an empty price makes First throw. The caller
    /// therefore passes a price in one currency.
    /// </summary>
    public void Setup(IReadOnlyDictionary<string, long> price, LevelState? levelState)
    {
        (string currencyUid, long amount) = price.First();
        // Not awaited: the icon may have to load, and the lives and colours below should not wait
        // for it.
        ShowPriceAsync(currencyUid, amount).Forget();
        _livesToFillText.Text = $"+{_livesManager.MaxLives}";
        // The pattern fails for a null level state as well as for an empty uid. Both then get the
        // Good stage without a config lookup.
        Stage stage = levelState is { SourceUid.Length: > 0 }
            ? _config.GetFromDictionary<ProgressionLevelConfig>(levelState.SourceUid).GetPaletteStage()
            : Stage.Good;
        _popupStagePaletteApplier.Apply(stage);
        StageDress.ShowTitle(_title, stage);
    }

    /// <summary>
    /// Shows the video offer or its replacement, depending on whether an ad is ready now. Nothing
    /// in this class calls it, so the caller has to do so whenever availability may have changed.
    /// Each call also requests an analytics event.
    /// </summary>
    public void RefreshAd()
    {
        const string placement = NoMoreLivesController.FreeLifePlacement;
        bool hasAd = _videoAdManager.IsAdAvailable(placement, placement, logAnalyticsEvent: true);
        _adEnabledHolders.Enable(hasAd);
        _adDisabledHolders.Enable(!hasAd);
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _livesManager = context.Resolve<ILivesManager>();
        _socialManager = context.Resolve<ISocialManager>();
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
        _walletManager = context.Resolve<IWalletManager>();
        _bannerManager = context.Resolve<BannerManager>();
        _videoAdManager = context.Resolve<VideoAdManager>();
        _config = context.Resolve<IConfig>();
        // The lambdas read the event at the time of the tap, so handlers subscribed after this
        // point are still called.
        _buyButton.ReplaceOnClick(() => BuyButtonClicked());
        _getGiftsButton.ReplaceOnClick(() => GetGiftsButtonClicked());
        _adButton.ReplaceOnClick(() => AdButtonClicked());
    }

    protected override void OnShow()
    {
        base.OnShow();
        _buyGroup.Interactable = false;
        // Unscaled, so that the wait does not depend on the game's time scale.
        Tweens.Delay(CarelessSeconds, () => _buyGroup.Interactable = true, this).Unscaled();
        _hasLivesText.SetTextId(_livesManager.NumberOfLives > 0 ? "NO_MORE_LIVES_MESSAGE" : "NO_MORE_LIVES_HAS_LIVES");
        ShowLives(false);
        // Removing first keeps a single subscription even if the modal is shown twice without
        // being hidden. Removing a handler that is not there does nothing.
        _livesManager.LifeCountChangeEvent -= ShowLives;
        _livesManager.LifeCountChangeEvent += ShowLives;
        // Has to come before the count is read below, since that count decides on the team's offer
        // and the panel's place.
        _bannerManager.FillContainerWithBanners(_bannerContainer);

        // Banners take the place of the team's offer; without either the panel stands in the middle.
        bool hasBanners = _bannerContainer.BannerItemsCount > 0;
        bool canAskTeam = !hasBanners && _socialManager.IsSocialUnlocked;
        _getGiftsHolders.Enable(canAskTeam);
        _mainPanelRoot.AnchoredPosition = hasBanners || canAskTeam ? _anchoredOffsetDefault : _anchoredOffsetCenter;
    }

    protected override void OnHide()
    {
        base.OnHide();
        StopListening();
        _bannerContainer.Clear();
    }

    /// <summary>
    /// Covers a modal that is destroyed without having been hidden, which would otherwise stay
    /// subscribed to the lives manager.
    /// </summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StopListening();
    }

    /// <summary>
    /// The manager is still null if the modal is destroyed before its context was initialized,
    /// despite the field's non-nullable type.
    /// </summary>
    private void StopListening()
    {
        if (_livesManager is not null)
            _livesManager.LifeCountChangeEvent -= ShowLives;
    }

    /// <summary>Updates the number of lives, which may change while the modal is open.</summary>
    private void ShowLives(bool isImmediate)
    {
        // Both holders follow this one value, so exactly one of the two states is visible. The
        // parameter belongs to the event's signature and has no effect here.
        bool hasLives = _livesManager.NumberOfLives > 0;
        _noLivesHolder.Enable(!hasLives);
        _hasLivesHolder.Enable(hasLives);
        _title.SceneObject.Get<LocalizedTextPro>()!.SetTextId(hasLives ? "MORE_LIVES_TITLE" : "NO_MORE_LIVES_TITLE");
    }

    private async Task ShowPriceAsync(string currencyUid, long amount)
    {
        // The modal may be destroyed while the icon loads, hence the check that follows before the
        // component is touched.
        Sprite? icon = await _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(currencyUid, logError: true);
        if (!_priceComponent.IsAlive())
            return;

        _priceComponent.Setup(icon, (int)amount);
        // The balance is read after the load, so the comparison uses what the player has at that
        // moment. It is not repeated when the balance changes later.
        _priceComponent.SetupInsufficient(_walletManager.Balance.GetBalance(), currencyUid);
    }
}
