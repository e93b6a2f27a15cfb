using FBConfig;
using Tilewind.Content;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.Collection.WildCards;

namespace Tilewind.Meta.Collection;

/// <summary>The player's card collection: its sets, the cards and tokens that packs bring, and its screens.</summary>
public interface ICollectionManager
{
    /// <summary>
    /// Raised with a set's uid when its cards were seen, it was claimed, or a wild card's card has arrived in it.
    /// </summary>
    event Action<string>? CollectionSetChanged;

    /// <summary>The tokens that a duplicate of each rarity gives.</summary>
    IReadOnlyDictionary<CollectionCardRarity, int> WildCardTokenAmountByRarity { get; }

    /// <summary>All tokens of the player, including those that make up whole wild cards.</summary>
    int WildCardTokenAmount { get; }

    /// <summary>The tokens gained since the token bar last showed them.</summary>
    int WildCardTokenAmountDelta { get; }

    /// <summary>The whole wild cards among the tokens that the player has been shown.</summary>
    int TotalWildCards { get; }

    /// <summary>True when the collection is open and its intro has never been closed.</summary>
    bool ShouldShowIntro { get; }

    /// <summary>Whether cards have come without a screen that reveals them.</summary>
    bool HasHiddenCards { get; }

    bool IsResourcesLoaded { get; }

    /// <summary>Loads the collection's art; a loading modal can watch its progress.</summary>
    ISpecializedResourceManager CollectionResourceProvider { get; }

    /// <summary>Whether the set is unlocked or its unlock level has been won.</summary>
    bool CanUnlockSet(string setUid);

    /// <summary>Whether the set has no cards yet, or is unknown.</summary>
    bool IsComingSoon(string setUid);

    /// <summary>Returns the number of the level that unlocks the set; null for an unknown set.</summary>
    string? GetSetUnlockLevel(string setUid);

    void GetProgress(string setUid, out int current, out int target);

    int GetCompletedSetsCount();

    IEnumerable<string> GetCardsForSet(string setUid);

    HashSet<CollectionCardsConfig> GetCardsOfSet(string setUid);

    bool IsCollected(string cardUid, out bool isNew);

    int CountNewCardsInSet(string setUid);

    void MarkCardAsSeen(string setUid, string cardUid);

    void MarkSetAsSeen(string setUid);

    /// <summary>Whether the set's row has shown its latest change: unlocked, completed or claimed.</summary>
    bool IsSetStateSeen(string setUid);

    void MarkSetStateAsSeen(string setUid);

    bool IsClaimed(string setUid);

    /// <summary>Marks the set's reward as paid. The caller pays it in the same frame, so both reach the same save.</summary>
    void SetClaimed(string setUid);

    /// <summary>Whether the uid is a card pack, a wild card or a wild-card token.</summary>
    bool IsCollectionReward(string uid);

    /// <summary>Whether a reward holds card packs, whose uid it hands out.</summary>
    bool HasCardPackReward(IReadOnlyDictionary<string, int> reward, out string currencyUid);

    void ResetWildCardTokenDelta();

    /// <summary>Chooses the card that a wild card shall become, or takes the choice back if it is that card already.</summary>
    void SelectedForWildCard(string cardUid);

    /// <summary>Spends a wild card on the chosen card and shows the change. Does nothing if none is chosen.</summary>
    void UseWildCard(Transform wildCardIcon);

    /// <param name="onIntroHide">Called when the first cards, which follow the intro, have reached their button.</param>
    void ShowIntroModal(Action? onIntroHide);

    /// <summary>Deals the first cards and reveals them.</summary>
    void OnIntroModalClosed();

    void ShowCollectionsModal();

    void HideCollectionModal();

    /// <summary>
    /// Reveals the oldest cards that no screen has shown yet. If there are none, only the completion runs, at once.
    /// </summary>
    /// <param name="onStart">Runs when the reveal starts.</param>
    /// <param name="onComplete">Runs once the cards are in the collection, or if no screen shows them.</param>
    /// <param name="count">The number of cards in the reward, as those of the next reward may wait too.</param>
    Task ShowCardsRewardScreenAsync(Action? onStart, Action? onComplete, int count = int.MaxValue);

    /// <summary>Hands the cards that no screen has shown yet to the open reward screen.</summary>
    Task StartCardsRewardAnimation();

    /// <summary>Opens the choice of a card if the player has a wild card, and else the modal that explains wild cards.</summary>
    Task ShowWildCardModalAsync(WildCardButtonWidget button);

    void OnWildCardUseClosed();

    void ShowWildCardTokenModal();

    void OnWildCardTokenModalClosed();

    /// <summary>Celebrates a new wild card with the item that rests on the token bar.</summary>
    void ShowWildCardRewardScreen(WildCardItem wildCard);
}
