using FBConfig;
using Tilewind.App.Logging;
using Tilewind.App.Rewards;
using Tilewind.Backend.Chat;
using Tilewind.Config;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>A gift for every member: a purchase that one of them shares, or a gift to the community.</summary>
public sealed class GiftMessageView : MessageView
{
    private const string DefaultReward = "regular=25";
    private const float CardHeight = 260;

    [Authored]
    private UiText _senderName = null!;

    [Authored]
    private UiText _descriptionText = null!;

    [Authored]
    private UIRewardComponent _rewardComponent = null!;

    [Authored]
    private UiButton _claimButton = null!;

    private Dictionary<string, int> _reward = [];

    /// <summary>The product's uid, or the reward text of a community gift.</summary>
    private string _source = "";

    /// <summary>The title of the product that was bought.</summary>
    public string PackageName { get; private set; } = "";

    protected override bool ShowsSender => false;

    internal static GiftMessageView Build(UiBuilder ui, SceneObject parent) =>
        Build<GiftMessageView>(ui, parent, CardHeight, (view, card) =>
        {
            ui.Icon(view.Body, "Gift", "gift").Transform.PlaceAt(0, 0, AvatarSize, AvatarSize);
            view._senderName = ui.PlayerText(card, "Sender", TextStyle.Name with { Size = 32 }, 650, new(-6, 88));
            view._descriptionText = ui.PlayerText(card, "Description", TextStyle.Body, 650, new(-6, 42));
            view._rewardComponent = ui.Rewards(card, "Reward", new(380, 110), new(-140, -46), iconSize: 76);
            view._claimButton = ui.Button(card, "Claim", "TEAM_CHAT_CLAIM", new(220, 108), new(226, -48));
        });

    protected override float Fill()
    {
        _senderName.Text = Message.Text ?? "";
        string? reward = Message.GetMessageType() == MessageType.IAPShared ? ReadPurchase() : ReadCommunityGift();
        _reward = RewardsUtility.FilterRewards(
            RewardsUtility.RewardStringToDict(string.IsNullOrEmpty(reward) ? DefaultReward : reward)) ?? [];
        _claimButton.SceneObject.SetActive(!IsOwn);
        _claimButton.ReplaceOnClick(Claim);
        return CardHeight;
    }

    protected override void OnSeen() => _rewardComponent.SetupReward(_reward);

    private string ReadCommunityGift()
    {
        _descriptionText.Text = Localization.getLocalizedText("TEAM_CHAT_COMMUNITY_GIFT");
        return _source = Message.Property("reward_string");
    }

    /// <summary>The reward comes from the own table of products, never from the message.</summary>
    private string? ReadPurchase()
    {
        PackageName = _source = Message.Property(ChatProperties.ProductId);
        string? reward = null;
        if (Context!.Resolve<IConfig>().Get<IAPStoreMarketItemConfig>()?.TryGetValue(_source, out var product) == true)
            (PackageName, reward) =
                (Localization.getLocalizedText(product.Name ?? "", noError: true), product.SocialSharedReward);
        else
            QzvDebug.LogWarning(LogCat.Social, "Couldn't find iap product with uid: " + _source);

        _descriptionText.Text = Localization.getLocalizedTextWithArgs("TEAM_CHAT_SHARED_PURCHASE", PackageName);
        return reward;
    }

    private void Claim()
    {
        _claimButton.Interactable = false;
        Handlers.Claim(Message, _source, _reward, isClaimed =>
        {
            if (!this.IsAlive())
                return;

            if (isClaimed)
                SceneObject.GetInParents<MessageList>()?.Remove(Message);
            else
                _claimButton.Interactable = true;
        });
    }
}
