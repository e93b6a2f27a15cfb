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
/// <remarks>
/// Only the player closes a card, because giving it up loses the pack. One card may come while another shows. A won card that
/// the end of the program has closed comes again.
/// </remarks>
public sealed class BuddyGiftCardController : QueuedModalsController<IBuddyGiftCardViewPresenter, BuddyGiftCardController.Card>
{
    private GachaManager _gachaManager = null!;
    private IWalletManager _walletManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private IPlayerManager _playerManager = null!;
    private ILocalizationManager _localizationManager = null!;
    private ISocialLinks _socialLinks = null!;
    private TimeManager _timeManager = null!;
    private IAccountManager _accountManager = null!;

    public override bool MustBeAnswered => true;

    /// <summary>Returns what the product gives when it comes as a gift.</summary>
    public static Dictionary<string, long> RewardOf(IAPStoreMarketItemConfig config) =>
        IapManager.IsDefaultOrNull(config) ? []
        : config.RewardOrdered is null ? new() { [config.Category ?? ""] = config.Amount }
        : config.GetPackReward();

    /// <param name="prize">A gift card.</param>
    /// <param name="onClose">Runs once when the card closes, sent or not.</param>
    /// <param name="showMode">Whether the card waits for other modals.</param>
    public void ShowToSend(Prize prize, Action? onClose, ShowMode showMode) =>
        Enqueue(new CardToSend(prize, onClose), showMode, playHaptic: true);

    /// <param name="avatarImage">The sender's picture.</param>
    /// <param name="friendName">The sender's name, as they typed it.</param>
    /// <param name="config">The pack.</param>
    /// <param name="onDecided">Runs when the player accepts or declines. What it changes is saved together with the pack.</param>
    public void ShowReceived(string? avatarImage, string? friendName, IAPStoreMarketItemConfig config, Action onDecided)
    {
        if (IapManager.IsDefaultOrNull(config))
            EngineLog.Error("Missing pack config provided");

        var card = new ReceivedCard(avatarImage, RichText.Escape(friendName ?? ""), config, onDecided);
        Enqueue(card, ShowMode.Delayed, playHaptic: true);
    }

    internal static void Log(string family) =>
        Analytics.LogEvent(new DauInteractionsEvent(DauInteractions.BuddyGiftCard.Name, family, "", 0));

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _gachaManager = context.Resolve<GachaManager>();
        _walletManager = context.Resolve<IWalletManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _socialLinks = context.Resolve<ISocialLinks>();
        _timeManager = context.Resolve<TimeManager>();
        _accountManager = context.Resolve<IAccountManager>();
    }

    protected override void PrepareView(Card showing)
    {
        if (showing is CardToSend own)
        {
            View!.SetupInSendMode(own.Prize, () => GiveUp(own), () => Send(own));
        }
        else if (showing is ReceivedCard gift)
        {
            View!.SetupInReceiveMode(
                gift.AvatarImage, gift.FriendName, gift.Product, () => Decline(gift), () => Accept(gift));
        }
    }

    protected override void OnShow()
    {
        base.OnShow();
        if (Current is ReceivedCard)
            AudioProxy.PlaySound("Placeables_Accordion");
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();
        if (Current is not CardToSend card)
            return;

        _gachaManager.CloseGiftCard(card.Prize.ExtraUid);
        card.OnClose?.Invoke();
    }

    /// <summary>The card has no view. The pack of a friend's link comes again at the link's next delivery.</summary>
    protected override void OnDropped(Card showing, ShowMode showMode) => (showing as CardToSend)?.OnClose?.Invoke();

    private void Send(CardToSend card)
    {
        card.SentTime ??= _timeManager.CurrentTimeStampString;
        Profile sender = _accountManager.Profile;
        _socialLinks.ShareBuddyGiftLink(
            card.SentTime,
            card.Prize.ExtraUid,
            _localizationManager.getLocalizedText("NOTIFICATION_SOCIAL_TITLE_GIFT_RECEIVED"),
            _localizationManager.getLocalizedText("BUDDY_GIFT_CARD_SHARE_TEXT"),
            sender.DisplayName ?? "",
            sender.Avatar ?? "",
            sender.Country ?? "",
            isShared =>
            {
                // The player may have closed this card while its link was being made.
                if (!isShared || Current != card)
                    return;

                Log(DauInteractions.BuddyGiftCard.Sent);
                Hide();
            });
    }

    private void GiveUp(CardToSend card)
    {
        if (Current != card)
            return;

        if (card.SentTime is null)
            Log(DauInteractions.BuddyGiftCard.RejectedToSend);

        Hide();
    }

    private void Decline(ReceivedCard card)
    {
        if (Current != card)
            return;

        Log(DauInteractions.BuddyGiftCard.RejectedToReceive);
        SaveDecision(card);
        Hide();
    }

    private void Accept(ReceivedCard card)
    {
        if (Current != card)
            return;

        Log(DauInteractions.BuddyGiftCard.Accepted);
        Dictionary<string, long> reward = RewardOf(card.Product);
        if (reward.Count > 0)
            Grant(reward, card.FriendName);

        SaveDecision(card);
        Hide();
    }

    private void Grant(Dictionary<string, long> reward, string friendName)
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
            SubtitleTextLocParams = [friendName],
            SubtitleTextActiveState = true,
        };
        ModalsBuilder.ShowReward(viewModel, _uiWalletManager, TransactionTag.BuddyCard);
    }

    private void SaveDecision(ReceivedCard card)
    {
        card.OnDecided();
        _playerManager.MarkDirty(force: true);
    }

    /// <summary>One showing of the modal.</summary>
    public abstract class Card;

    private sealed class CardToSend(Prize prize, Action? onClose) : Card
    {
        public Prize Prize { get; } = prize;

        public Action? OnClose { get; } = onClose;

        /// <summary>The time of the first attempt to send, which further attempts repeat; null before it.</summary>
        public string? SentTime { get; set; }
    }

    private sealed class ReceivedCard(
        string? avatarImage, string friendName, IAPStoreMarketItemConfig product, Action onDecided) : Card
    {
        public string? AvatarImage { get; } = avatarImage;

        /// <summary>Escaped for rich text.</summary>
        public string FriendName { get; } = friendName;

        public IAPStoreMarketItemConfig Product { get; } = product;

        public Action OnDecided { get; } = onDecided;
    }
}
