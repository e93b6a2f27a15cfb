using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Meta.Social.Teams;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>A purchase whose buyer shares a reward with the team.</summary>
public sealed class IAPSharedMessageView : GiftMessageView
{
    /// <summary>The title of the product that was bought, or the uid of an unknown one.</summary>
    public string PackageName { get; private set; } = "";

    protected override string Describe()
    {
        string uid = SharedGift.SourceOf(Message);
        if (Context!.Resolve<IConfig>().Get<IAPStoreMarketItemConfig>()?.TryGetValue(uid, out var product) == true)
        {
            PackageName = Localization.getLocalizedText(product.Name ?? "", noError: true);
        }
        else
        {
            PackageName = uid;
            QzvDebug.LogWarning(LogCat.Social, "Couldn't find iap product with uid: " + uid);
        }

        return Localization.getLocalizedTextWithArgs("TEAM_CHAT_SHARED_PURCHASE", PackageName);
    }
}
