/*
 * Fills in the offered moves, the extra booster and the price, and wires the buttons that take the
 * offer. SetupOfferConfig stores the config that PlayEscalation and UpdatePrice read later, so it
 * has to run before them. CheckForInventoryItems chooses between using an owned item and paying,
 * and sets the page's button and its counterpart below the open board alike. A tap ends in
 * TriedToUseInventory or TriedToPurchase, and the listeners do the rest.
 */
using System.Globalization;
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.OutOfMoves;

// The moves that are offered, and the buttons that take them.
public sealed partial class OutOfMovesViewPresenter
{
    /// <summary>Pictures of the boosters that come with the moves.</summary>
    [Authored]
    internal List<RewardIconPair> _rewardSprites = [];

    [Authored]
    internal SceneObject _extraBoosters = null!;

    [Authored]
    internal UiImage _extraBoosterIcon = null!;

    [Authored]
    internal SceneObject _plusExtraBoostersText = null!;

    [Authored]
    internal LocalizedTextPro _movesDescription = null!;

    [Authored]
    internal UiText _movesCount = null!;

    [Authored]
    internal EscalatingMoves _escalatingMoves = null!;

    [Authored]
    internal UiButton _actionButton = null!;

    [Authored]
    internal SceneObject _actionButtonTitleForPurchasing = null!;

    [Authored]
    internal SceneObject _actionButtonTitleForInvItems = null!;

    [Authored]
    internal SceneObject _numberOfInvItems = null!;

    [Authored]
    internal UiText _numberOfInvItemsText = null!;

    [Authored]
    internal UIPriceComponent _priceComponent = null!;

    // The corresponding button below the open board.
    [Authored]
    internal UiButton _m3ActionButton = null!;

    [Authored]
    internal SceneObject _m3ActBtnTitleForPurchasing = null!;

    [Authored]
    internal SceneObject _m3ActBtnTitleForInvItems = null!;

    [Authored]
    internal SceneObject _m3NumberOfInvItems = null!;

    [Authored]
    internal UiText _m3NumberOfInvItemsText = null!;

    [Authored]
    internal UIPriceComponent _m3PriceComponent = null!;

    private int _defaultMovesOffered;
    private int _movesOffered;
    /// <summary>
    /// UpdatePrice tests this with IsNull before it reads a price, as nothing fills it until
    /// SetupOfferConfig runs.
    /// </summary>
    private OfferConfig _offerConfig;

    public void SetupOfferConfig(OfferConfig offerConfig, int defaultMovesOffered, int movesOffered)
    {
        _offerConfig = offerConfig;
        _defaultMovesOffered = defaultMovesOffered;
        _movesOffered = movesOffered;
        // The description names the final count while the counter starts at the default one. With
        // a default of 5 and an offer of 8, the text gets 8 and the counter reads "+5" until
        // OnEscalatingMovesAnimationEnded makes it "+8".
        _movesDescription.SetTextId("OOM_PLUS5_ESCALATING_AND_KEEP_PLAYING", [movesOffered]);
        ShowMovesCount(defaultMovesOffered);
        bool hasExtra = !string.IsNullOrEmpty(offerConfig.ExtraReward);
        ShowExtraBoosters(hasExtra);
        if (hasExtra)
            ShowExtraReward(OfferRewards.Split(offerConfig.ExtraReward));
    }

    private void ShowExtraReward(string[] uids)
    {
        // A reward text that is not empty can still split into no ids, and then there is no
        // uids[0] to read.
        if (uids.Length == 0)
        {
            ShowExtraBoosters(false);
            _gainsContent.SetActive(false);
            return;
        }

        // Only the first id gets a picture, so the order of the ids in the config matters. The
        // match with the authored pairs ignores case.
        string uid = uids[0];
        Sprite? sprite = _rewardSprites.Find(pair => pair.Name.Equals(uid, StringComparison.OrdinalIgnoreCase)).Sprite;
        _extraBoosterIcon.Sprite = sprite;
        if (sprite is not null)
            return;

        // An id without a picture hides the booster and its plus text together, so no empty icon
        // stays next to the moves. The warning names the id that is missing from _rewardSprites.
        ShowExtraBoosters(false);
        QzvDebug.LogWarning(LogCat.General, $"Cannot find sprite for extra booster '{uid}'");
    }

    private void ShowExtraBoosters(bool areShown)
    {
        _extraBoosters.SetActive(areShown);
        _plusExtraBoostersText.SetActive(areShown);
    }

    /// <summary>
    /// The invariant culture keeps the digits and the sign the same in every language of the
    /// device.
    /// </summary>
    private void ShowMovesCount(int count) => _movesCount.Text = string.Create(CultureInfo.InvariantCulture, $"+{count}");

    private void PlayEscalation(int moves)
    {
        // This is the same test by which SetupOfferConfig shows the boosters, so the animation and
        // the static parts follow one rule.
        if (string.IsNullOrEmpty(_offerConfig.ExtraReward))
            _escalatingMoves.PlayJustMoves(moves);
        else
            _escalatingMoves.PlayMovesPlusBoosters(moves);
    }

    private void OnEscalatingMovesAnimationEnded() => ShowMovesCount(_movesOffered);

    /// <summary>An owned item is used before the player pays.</summary>
    private void CheckForInventoryItems()
    {
        // Without an inventory the player counts as owning nothing, and the buttons sell the
        // moves. This also makes the later inventory!.GetItemCount valid, because ownsMoves can be
        // true only when the inventory exists.
        IInventory? inventory = _playerManager.PlayerInventory;
        bool ownsMoves = inventory?.HasItem(InventoryItems.ExtraMoves) == true;
        // Each pair of titles is switched by ownsMoves and its negation, so exactly one title of
        // each button is on, whatever the last refresh left behind.
        _actionButtonTitleForInvItems.SetActive(ownsMoves);
        _m3ActBtnTitleForInvItems.SetActive(ownsMoves);
        _numberOfInvItems.SetActive(ownsMoves);
        _m3NumberOfInvItems.SetActive(ownsMoves);
        _actionButtonTitleForPurchasing.SetActive(!ownsMoves);
        _m3ActBtnTitleForPurchasing.SetActive(!ownsMoves);
        if (ownsMoves)
        {
            string count = inventory!.GetItemCount(InventoryItems.ExtraMoves).ToString(CultureInfo.InvariantCulture);
            _numberOfInvItemsText.Text = count;
            _m3NumberOfInvItemsText.Text = count;
            // The item count takes the place of the price. Once the last item is gone, the next
            // refresh comes through UpdatePrice and fills the price in again.
            _priceComponent.Clean();
            _m3PriceComponent.Clean();
        }
        else
        {
            UpdatePrice();
        }

        // Every refresh of a page comes through here, so the handlers are replaced and not added.
        // With two handlers, one tap would take the offer twice.
        Action onAction = ownsMoves ? UseInventoryItem : Purchase;
        _actionButton.ReplaceOnClick(onAction);
        _m3ActionButton.ReplaceOnClick(onAction);
        _showMatch3BoardButton.ReplaceOnClick(OpenBoard);
        _closeMatch3Button.ReplaceOnClick(CloseBoard);
    }

    private void UpdatePrice()
    {
        // Without a config the price components keep what they have, while the caller still wires
        // the buttons.
        if (_offerConfig.IsNull())
            return;

        _priceComponent.SetupPrice(_offerConfig.PriceFb);
        _m3PriceComponent.SetupPrice(_offerConfig.PriceFb);
    }

    private void UseInventoryItem()
    {
        // A listener of the event may change the page. The scrims and the analytics name are
        // therefore handled first, while _contentMode still names the page that was tapped.
        HideScrimsBeforeAction();
        Analytics.LogEvent(new DauInteractionsEvent(
            AnalyticsCategory, GetCurrentScreenInfoForDauAnalytics(), DauInteractions.OutOfMoves.ExtraMovesInventory, 0));
        TriedToUseInventory(InventoryItems.ExtraMoves);
    }

    private void Purchase()
    {
        HideScrimsBeforeAction();
        // The path is extended before the event, so that whoever handles the purchase finds the
        // page already in it.
        PurchasePath.Append(GetScreenForPurchasePath());
        TriedToPurchase();
    }
}
