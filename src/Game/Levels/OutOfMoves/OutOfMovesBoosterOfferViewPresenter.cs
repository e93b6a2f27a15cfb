/*
 * Fills the booster offer with a pack and passes the buy tap on to the controller. Setup first
 * clears what an earlier offer left behind, then shows one of the two item views and, if there is
 * a price, starts loading the currency icon. The buy button gets its handler only in ShowPrice, so
 * an offer without a price cannot be bought. SetupAdditionalMoves works apart from this and only
 * affects the text and sticker for extra moves. The services come from OnContextInitialized, which
 * has to run before Setup.
 */
using System.Globalization;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Shows a pack of boosters with its price.</summary>
public sealed class OutOfMovesBoosterOfferViewPresenter : ModalsViewPresenter, IOutOfMovesBoosterOfferViewPresenter
{
    private const string Match3BoosterIapPopupTitle = "MATCH3_BOOSTERIAP_POPUP_TITLE";
    private const string PlusMovesLocKey = "OUT_OF_MOVES_BOOSTER_OFFER_PLUS_MOVES";

    [Authored]
    internal LocalizedTextPro _title = null!;

    [Authored]
    internal LocalizedTextPro _description = null!;

    [Authored]
    internal LocalizedTextPro _additionalMovesText = null!;

    [Authored]
    internal LocalizedTextPro _additionalMovesBadgeText = null!;

    [Authored]
    internal SceneObject _additionalMovesTextHolder = null!;

    [Authored]
    internal SceneObject _stickerHolder = null!;

    [Authored]
    internal UICurrencyInsufficientComponent _priceComponent = null!;

    [Authored]
    internal MarketItemView _marketItemHammer = null!;

    /// <summary>The view used for boosters that have none of their own.</summary>
    [Authored]
    internal MarketItemView _marketItem = null!;

    [Authored]
    internal UiButton _buyButton = null!;

    /// <summary>
    /// Optional; without it, Setup leaves the colors as they are.
    /// </summary>
    [Authored]
    internal PopupStagePaletteApplier? _stagePalette;

    private IConfig _config = null!;
    private CurrencyIconsLoader _currencyIconsLoader = null!;
    private IWalletManager _walletManager = null!;
    private Action? _onPurchase;

    /// <summary>
    /// Can be called again for each showing. A null pack leaves the modal with empty texts, no item
    /// and a button that does nothing.
    /// </summary>
    public void Setup(
        IAPStoreVirtualItemPackConfig packConfig,
        IAPStoreVirtualItemPackDescription? pack,
        Stage paletteStage,
        Action? onPurchase)
    {
        _onPurchase = onPurchase;
        _stagePalette.OrNull()?.Apply(paletteStage);
        // ShowPrice adds a handler each time, so without this a single tap could buy more than
        // once after the modal has been reopened.
        _buyButton.Clicked.Clear();
        _marketItemHammer.SceneObject.SetActive(false);
        _marketItem.SceneObject.SetActive(false);
        // Stays hidden until ShowPriceAsync has the icon, so the price of an earlier offer is not
        // seen meanwhile.
        _priceComponent.SceneObject.SetActive(false);
        _title.ClearText();
        _description.ClearText();
        if (pack is not { } sold)
            return;

        string uid = packConfig.ItemUid ?? "";
        // The config's name is itself a text id, so it is translated before it goes into the title
        // as an argument.
        string name = _config.GetFromDictionary<BoosterConfig>(uid).Name ?? "";
        _title.SetTextId(Match3BoosterIapPopupTitle, [Localization.getLocalizedText(name)]);
        _description.SetTextId(packConfig.Description ?? "");
        // Only the shovel has a view of its own; both views were hidden above, so just the chosen
        // one appears.
        MarketItemView item = uid == InventoryBoosters.ShovelBooster ? _marketItemHammer : _marketItem;
        item.SetupIcon(packConfig.Icon ?? "");
        item.SetupCount(RewardsAmountStringFormatDefinitions.LocalizeCurrencyCount(uid, sold.Amount, Localization));
        item.SceneObject.SetActive(true);
        if (sold.Price is { } price)
            ShowPrice(price);
    }

    /// <summary>
    /// With 5, the text gets 5 as its argument and the sticker reads "+5". With 0 or less, both are
    /// hidden and their texts stay untouched.
    /// </summary>
    public void SetupAdditionalMoves(int movesToBeAdded)
    {
        bool hasMoves = movesToBeAdded >= 1;
        _additionalMovesTextHolder.SetActive(hasMoves);
        _stickerHolder.SetActive(hasMoves);
        if (!hasMoves)
            return;

        _additionalMovesText.SetTextId(PlusMovesLocKey, [movesToBeAdded]);
        _additionalMovesBadgeText.SetRawText(string.Create(CultureInfo.InvariantCulture, $"+{movesToBeAdded}"));
    }

    /// <summary>
    /// The sound plays on every tap, before it is known whether the coins suffice.
    /// </summary>
    public void OnBuyOffer()
    {
        AudioProxy.PlaySound("ClaimPopupAppearing");
        _onPurchase?.Invoke();
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _config = context.Resolve<IConfig>();
        _walletManager = context.Resolve<IWalletManager>();
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
    }

    /// <summary>Shows the last currency of the price, since there is room for only one.</summary>
    private void ShowPrice(Price price)
    {
        foreach ((string uid, long amount) in price.ToAmounts().TakeLast(1))
            ShowPriceAsync(uid, (int)amount).Forget();

        // Added without waiting for the icon, so the button works while the price is still
        // loading.
        _buyButton.Clicked.Add(OnBuyOffer);
    }

    private async Task ShowPriceAsync(string uid, int amount)
    {
        Sprite? icon = await _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(uid, logError: true);
        // The modal may have been destroyed during the wait, and its widgets must not be touched
        // then.
        if (!_priceComponent.IsAlive())
            return;

        _priceComponent.Setup(icon, amount);
        // Reads the balance after the wait, so the mark for missing coins reflects what the player
        // has by now.
        _priceComponent.SetupInsufficient(_walletManager.Balance.GetBalance(), uid);
        _priceComponent.SceneObject.SetActive(true);
    }
}
