using FBConfig;
using Tilewind.App.Rewards;
using Tilewind.Backend.Chat;
using Tilewind.Config;
using Tilewind.Meta.Social.Chatting;

namespace Tilewind.Meta.Social.Teams;

/// <summary>Reads what a chat message with a gift gives to each member who claims it.</summary>
public static class SharedGift
{
    private const string DefaultReward = "regular=25";

    /// <summary>Returns the source under which the reward is booked: the uid of the shared product, or a reward text.</summary>
    public static string SourceOf(ChatMessage gift) =>
        gift.Property(gift.GetMessageType() == MessageType.CommunityGift ? "reward_string" : ChatProperties.ProductId);

    /// <summary>Returns amounts by reward uid.</summary>
    /// <remarks>
    /// Only the server posts community gifts, so those name their own reward. That of a shared purchase comes from the local
    /// product table.
    /// </remarks>
    public static Dictionary<string, int> RewardOf(ChatMessage gift, IConfig config)
    {
        string source = SourceOf(gift);
        string? reward = gift.GetMessageType() == MessageType.CommunityGift ? source
            : config.Get<IAPStoreMarketItemConfig>()?.TryGetValue(source, out var product) == true ? product.SocialSharedReward
            : null;
        return RewardsUtility.FilterRewards(
            RewardsUtility.RewardStringToDict(string.IsNullOrEmpty(reward) ? DefaultReward : reward)) ?? [];
    }
}
