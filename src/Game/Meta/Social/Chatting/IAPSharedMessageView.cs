using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Backend.Chat;
using Tilewind.Config;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>A purchase whose buyer shares a reward with the team.</summary>
public sealed class IAPSharedMessageView : GiftMessageView
{
    /// <summary>The title of the product that was bought, or the uid of an unknown one.</summary>
    public string PackageName { get; private set; } = "";

    protected override string Source => Message.Property(ChatProperties.ProductId);

    /// <summary>Reads the gift. The reward comes from the local product table, never from the message.</summary>
    protected override (string Description, string? Reward) ReadGift()
    {
        string? reward = null;
        if (Context!.Resolve<IConfig>().Get<IAPStoreMarketItemConfig>()?.TryGetValue(Source, out var product) == true)
        {
            PackageName = Localization.getLocalizedText(product.Name ?? "", noError: true);
            reward = product.SocialSharedReward;
        }
        else
        {
            PackageName = Source;
            QzvDebug.LogWarning(LogCat.Social, "Couldn't find iap product with uid: " + Source);
        }

        return (Localization.getLocalizedTextWithArgs("TEAM_CHAT_SHARED_PURCHASE", PackageName), reward);
    }
}
