using Tilewind.Content;

namespace Tilewind.Meta.Collection;

/// <summary>The player's collection of cards.</summary>
public sealed class CollectionManager : ICollectionManager
{
    public const string CardPack = "cardpack";
    public const string WildCard = "wildcard";
    public const string WildCardToken = "wildcardtoken";
    public const int DefaultTokensPerWildCard = 200;

    private static readonly ProcessValue<int> s_tokensPerWildCard = new(DefaultTokensPerWildCard);

    /// <summary>So many tokens make a card that stands for any other.</summary>
    public static int TokensPerWildCard
    {
        get => s_tokensPerWildCard.Value;
        set => s_tokensPerWildCard.Value = value;
    }

    public bool IsResourcesLoaded => true;

    public ISpecializedResourceManager? CollectionResourceProvider => null;

    public bool IsCollectionReward(string uid) => uid is CardPack or WildCard or WildCardToken;

    public bool HasCardPackReward(IReadOnlyDictionary<string, int> reward, out string cardPackUid)
    {
        cardPackUid = CardPack;
        return reward.ContainsKey(CardPack);
    }

    public Task ShowCardsRewardScreenAsync(Action? onStart, Action? onComplete)
    {
        onComplete?.Invoke();
        return Task.CompletedTask;
    }

    public void ShowCollectionsModal()
    {
    }

    public void HideCollectionModal()
    {
    }
}
