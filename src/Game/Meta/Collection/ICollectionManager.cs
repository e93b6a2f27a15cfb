using Tilewind.Content;

namespace Tilewind.Meta.Collection;

/// <summary>What rewards need of the player's collection of cards.</summary>
public interface ICollectionManager
{
    /// <summary>Whether the pictures of the cards are on this machine.</summary>
    bool IsResourcesLoaded { get; }

    /// <summary>Downloads those pictures; null if there is nothing to download.</summary>
    ISpecializedResourceManager? CollectionResourceProvider { get; }

    /// <summary>Whether the uid is a card pack, a wild card or a wild-card token.</summary>
    bool IsCollectionReward(string uid);

    /// <summary>Whether a reward holds card packs, whose uid it hands out.</summary>
    bool HasCardPackReward(IReadOnlyDictionary<string, int> reward, out string cardPackUid);

    /// <summary>Shows the cards that wait to be revealed. If there are none, only the completion runs, at once.</summary>
    Task ShowCardsRewardScreenAsync(Action? onStart, Action? onComplete);

    void ShowCollectionsModal();

    void HideCollectionModal();
}
