using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Core.Time;
using Tilewind.Meta.Purchases;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Services.DeepLinks.Sharing;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.PrizeWheel.GiftCards;

/// <summary>
/// Sends a pack that was won on the bonus wheel to a friend as a link, or hands out the pack of a friend's link.
/// </summary>
public sealed class BuddyGiftCardController : BaseModalsController<IBuddyGiftCardViewPresenter>
{
    private IWalletManager _walletManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private IPlayerManager _playerManager = null!;
    private ILocalizationManager _localizationManager = null!;
    private ISocialLinks _socialLinks = null!;
    private TimeManager _timeManager = null!;
    private IAccountManager _accountManager = null!;
    private IAPStoreMarketItemConfig _receivedIAPStoreMarketItemConfig;
    private Action? _onSendClose;
    private Action? _onDecided;
    private bool _sendMode;
    private string _currentSendIap = "";
    private string _friendName = "";

    /// <summary>The time of this showing's first attempt to send, which further attempts repeat; null before it.</summary>
    private string? _lastSentGiftTimeStamp;

    /// <summary>Returns what the product gives when it comes as a gift.</summary>
    public static Dictionary<string, long> RewardOf(IAPStoreMarketItemConfig config) =>
        IapManager.IsDefaultOrNull(config) ? []
        : config.RewardOrdered is null ? new() { [config.Category ?? ""] = config.Amount }
        : config.GetPackReward();

    /// <param name="prize">A gift card.</param>
    /// <param name="onClose">Runs once when the card closes, sent or not.</param>
    public void SetupInSendMode(Prize prize, Action? onClose)
    {
        (_sendMode, _onSendClose, _currentSendIap) = (true, onClose, prize.ExtraUid);
        DoWhenReady(() => View!.SetupInSendMode(prize, CardRejectedToSendHandler, CardSentHandler));
    }

    /// <param name="avatarImage">The sender's picture.</param>
    /// <param name="friendName">The sender's name, as they typed it.</param>
    /// <param name="config">The pack.</param>
    /// <param name="onDecided">Runs when the player accepts or declines. What it changes is saved together with the pack.</param>
    public void SetupInReceiveMode(
        string? avatarImage, string? friendName, IAPStoreMarketItemConfig config, Action? onDecided = null)
    {
        if (IapManager.IsDefaultOrNull(config))
            EngineLog.Error("Missing pack config provided");

        (_sendMode, _receivedIAPStoreMarketItemConfig, _onDecided) = (false, config, onDecided);
        _friendName = RichText.Escape(friendName ?? "");
        DoWhenReady(() =>
            View!.SetupInReceiveMode(avatarImage, _friendName, config, CardRejectedToReceiveHandler, PackAcceptedHandler));
    }

    internal static void Log(string family) =>
        Analytics.LogEvent(new DauInteractionsEvent(DauInteractions.BuddyGiftCard.Name, family, "", 0));

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _walletManager = context.Resolve<IWalletManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _socialLinks = context.Resolve<ISocialLinks>();
        _timeManager = context.Resolve<TimeManager>();
        _accountManager = context.Resolve<IAccountManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        if (!_sendMode)
            AudioProxy.PlaySound("Placeables_Accordion");
    }

    protected override void OnHide()
    {
        (_lastSentGiftTimeStamp, _currentSendIap) = (null, "");
        base.OnHide();
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();
        (Action? onClose, _onSendClose) = (_onSendClose, null);
        onClose?.Invoke();
    }

    private void CardSentHandler()
    {
        string sentTime = _lastSentGiftTimeStamp ??= _timeManager.CurrentTimeStampString;
        Profile sender = _accountManager.Profile;
        _socialLinks.ShareBuddyGiftLink(
            sentTime,
            _currentSendIap,
            _localizationManager.getLocalizedText("NOTIFICATION_SOCIAL_TITLE_GIFT_RECEIVED"),
            _localizationManager.getLocalizedText("BUDDY_GIFT_CARD_SHARE_TEXT"),
            sender.DisplayName ?? "",
            sender.Avatar ?? "",
            sender.Country ?? "",
            isShared =>
            {
                // The player may have closed this card while its link was being made.
                if (isShared && sentTime == _lastSentGiftTimeStamp)
                    OnCardSuccessfullyShared();
            });
    }

    private void OnCardSuccessfullyShared()
    {
        Log(DauInteractions.BuddyGiftCard.Sent);
        Hide();
    }

    private void CardRejectedToSendHandler()
    {
        if (_lastSentGiftTimeStamp is null)
            Log(DauInteractions.BuddyGiftCard.RejectedToSend);

        Hide();
    }

    private void CardRejectedToReceiveHandler()
    {
        Log(DauInteractions.BuddyGiftCard.RejectedToReceive);
        SaveDecision();
        Hide();
    }

    private void PackAcceptedHandler()
    {
        Log(DauInteractions.BuddyGiftCard.Accepted);
        Dictionary<string, long> reward = RewardOf(_receivedIAPStoreMarketItemConfig);
        _receivedIAPStoreMarketItemConfig = default;
        if (reward.Count > 0)
            Grant(reward);

        SaveDecision();
        Hide();
    }

    private void Grant(Dictionary<string, long> reward)
    {
        _walletManager.TransactionController.MakeTransaction(new Transaction()
            .Earn(reward)
            .SetAnalyticsData(
                CurrencyFlow.Share.Name, CurrencyFlow.Share.BuddyGiftCard.Name, CurrencyFlow.Share.BuddyGiftCard.Receive)
            .AddTag(TransactionTag.BuddyCard));
        var viewModel = new CurrenciesRewardViewModel
        {
            RewardDict = reward.ToDictionary(static item => item.Key, static item => (int)item.Value),
            SubtitleText = "BUDDY_GIFT_CARD_REWARD_SCREEN_TITLE",
            SubtitleTextLocParams = [_friendName],
            SubtitleTextActiveState = true,
        };
        ModalsBuilder.ShowReward(viewModel, _uiWalletManager, TransactionTag.BuddyCard);
    }

    private void SaveDecision()
    {
        (Action? onDecided, _onDecided) = (_onDecided, null);
        onDecided?.Invoke();
        _playerManager.MarkDirty(force: true);
    }
}
