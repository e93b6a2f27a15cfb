/*
 * Fills one modal view for two uses: sending a won prize and receiving a friend's pack. Each setup
 * method first calls SetupGeneric, which resets what the last card left behind, and then sets its
 * own texts and action. Decisions leave through the callbacks: the action button runs onSent or
 * onAccepted, and rejection runs the stored _onRejected. The view never hides itself; the
 * callbacks' owner does that.
 */
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Core.Extensions;
using Tilewind.Meta.PrizeWheel.Views;
using Tilewind.Meta.Purchases;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.PrizeWheel.GiftCards;

/// <summary>The gift card. Its close button rejects the card, after asking unless the player has tried to send it.</summary>
public sealed class BuddyGiftCardViewPresenter : ModalsViewPresenter, IBuddyGiftCardViewPresenter
{
    [Authored]
    internal SceneObject _sendTitleHolder = null!;

    [Authored]
    internal SceneObject _receiveTitleHolder = null!;

    [Authored]
    internal LocalizedTextPro _title = null!;

    /// <summary>Names the sender.</summary>
    [Authored]
    internal LocalizedTextPro _receiveTitle = null!;

    [Authored]
    internal LocalizedTextPro _rewardTitle = null!;

    [Authored]
    internal LocalizedTextPro _rewardSubtitle = null!;

    [Authored]
    internal LocalizedTextPro _descriptionTitle = null!;

    [Authored]
    internal LocalizedTextPro _buttonTitle = null!;

    [Authored]
    internal LocalizedTextPro _infoDescription = null!;

    [Authored]
    internal Transform _prizeHolder = null!;

    [Authored]
    internal BuddyGiftCardRewardView _rewardView = null!;

    /// <summary>Asks whether the player really wants to reject the card.</summary>
    [Authored]
    internal SceneObject _infoPanelHolder = null!;

    [Authored]
    internal UiButton _actionButton = null!;

    /// <summary>
    /// Keeps the card: it only closes the question.
    /// </summary>
    [Authored]
    internal UiButton _infoAcceptButton = null!;

    [Authored]
    internal UiButton _infoRejectButton = null!;

    [Authored]
    internal AsyncAvatar _asyncAvatar = null!;

    [Authored]
    internal PrizesGOFactory _factory = null!;

    [Authored]
    internal string _showSFXUid = "EntityStatusModal_Congratulations";

    private GachaManager _gachaManager = null!;
    private IapManager _iapManager = null!;
    /// <summary>
    /// Belongs to the card that was set up last.
    /// </summary>
    private Action? _onRejected;
    /// <summary>
    /// Stays false for a received card, so closing one always asks first.
    /// </summary>
    private bool _isSendButtonPressed;

    public void SetupInSendMode(Prize prize, Action onRejected, Action onSent)
    {
        SetupGeneric(isSending: true, onRejected);
        // Must follow SetupGeneric, which destroys the holder's children and would remove this
        // prize too.
        _factory.Create(prize, showNumber: false, _prizeHolder);
        _title.SetTextId("BUDDY_GIFT_CARD_SEND_TOP_TITLE");
        _rewardTitle.SetTextId("BUDDY_GIFT_CARD_SEND_REWARD_TITLE");
        _rewardSubtitle.SetTextId(
            "BUDDY_GIFT_CARD_SEND_REWARD_SUBTITLE",
            [Localization.getLocalizedText(_gachaManager.GetPrizeNameLocalizedId(prize))]);
        _descriptionTitle.SetTextId("BUDDY_GIFT_CARD_SEND_DESCRIPTION");
        _buttonTitle.SetTextId("BUDDY_GIFT_CARD_SEND_BUTTON_TITLE");
        _infoDescription.SetTextId("BUDDY_GIFT_CARD_SEND_INFO_DESC");
        _actionButton.ReplaceOnClick(() =>
        {
            // Set before the callback and kept even if sharing fails or is cancelled. From the
            // first press on, the close button rejects without asking.
            _isSendButtonPressed = true;
            onSent();
        });
    }

    public void SetupInReceiveMode(
        string? avatarImage, string friendName, IAPStoreMarketItemConfig config, Action onRejected, Action onAccepted)
    {
        // Also empties the prize holder, so a prize from an earlier sending card does not show
        // behind the pack.
        SetupGeneric(isSending: false, onRejected);
        _asyncAvatar.Setup(new AvatarInfo(avatarImage, Country: null));
        // A missing config gives an empty reward: the coin amount reads 0 and the other blocks are
        // hidden.
        _rewardView.Setup(BuddyGiftCardController.RewardOf(config));
        _title.SetTextId("BUDDY_GIFT_CARD_RECEIVE_TOP_TITLE");
        // The name must already be escaped for rich text, as ShowReceived does.
        _receiveTitle.SetTextId("BUDDY_GIFT_CARD_RECEIVE_FROM", [friendName]);
        _descriptionTitle.SetTextId("BUDDY_GIFT_CARD_RECEIVE_DESCRIPTION");
        _buttonTitle.SetTextId("BUDDY_GIFT_CARD_RECEIVE_BUTTON_TITLE");
        _infoDescription.SetTextId("BUDDY_GIFT_CARD_RECEIVE_INFO_DESC");
        _actionButton.ReplaceOnClick(onAccepted);

        // Cleared before the early return, so a card without a config or a store product does not
        // keep the last card's texts.
        _rewardTitle.ClearText();
        _rewardSubtitle.ClearText();
        if (IapManager.IsDefaultOrNull(config))
            return;

        _rewardSubtitle.SetTextId("BUDDY_GIFT_CARD_RECEIVE_REWARD_SUBTITLE", [Localization.getLocalizedText(config.Name ?? "")]);
        // The title states the store price, so it stays empty when no product matches the config.
        if (_iapManager.GetPurchasableItemByConfigId(config.Uid) is { } product)
            _rewardTitle.SetTextId("BUDDY_GIFT_CARD_RECEIVE_REWARD_TITLE", [product.LocalizedPriceString]);
    }

    public void EnableInfoPanel(bool isShown) => _infoPanelHolder.SetActive(isShown);

    protected override void OnContextInitialized(IContext context)
    {
        // Needed before the first setup, as are the managers below, which both setup methods use.
        _factory.ProvideAdditionalSprites(context.Resolve<IConfig>(), updatedConfigs: null);
        _gachaManager = context.Resolve<GachaManager>();
        _iapManager = context.Resolve<IapManager>();
        _infoAcceptButton.ReplaceOnClick(() => EnableInfoPanel(false));
        // Reads the field at the moment of the click, so this one handler serves each later card.
        _infoRejectButton.ReplaceOnClick(() => _onRejected?.Invoke());
    }

    protected override void OnShow()
    {
        base.OnShow();
        AudioProxy.PlaySound(_showSFXUid);
    }

    /// <summary>
    /// Before any attempt to send, closing only opens the question, and its reject button then runs
    /// the same callback.
    /// </summary>
    protected override void OnCloseButton()
    {
        if (_isSendButtonPressed)
            _onRejected?.Invoke();
        else
            EnableInfoPanel(true);
    }

    /// <summary>
    /// Resets the state that cards share. It runs first in both setups, so a reused view starts
    /// with no old prize, no open question and no remembered send press.
    /// </summary>
    private void SetupGeneric(bool isSending, Action onRejected)
    {
        (_onRejected, _isSendButtonPressed) = (onRejected, false);
        _prizeHolder.DestroyChildren();
        _rewardView.SceneObject.SetActive(!isSending);
        _sendTitleHolder.SetActive(isSending);
        _receiveTitleHolder.SetActive(!isSending);
        EnableInfoPanel(false);
    }
}
