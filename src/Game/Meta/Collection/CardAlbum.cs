using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save;
using Tilewind.Player;

namespace Tilewind.Meta.Collection;

/// <summary>The configured sets and cards, and which of them the saved game holds.</summary>
/// <remarks>It looks up the player on every call, so it follows a save that the server has replaced.</remarks>
internal sealed class CardAlbum(IPlayerManager playerManager, ILocationManager locationManager)
{
    private readonly Dictionary<string, List<string>> _setToCards = [];
    private IDictionary<string, CollectionSetConfigT> _sets = new Dictionary<string, CollectionSetConfigT>();
    private IDictionary<string, CollectionCardsConfig> _cards = new Dictionary<string, CollectionCardsConfig>();
    private List<CollectionSetConfigT> _orderedCollectionSets = [];

    /// <summary>The saved sets, in the order in which they were unlocked.</summary>
    public List<PBCollectionSet> UnlockedSets => playerManager.Player!.CollectionSets;

    private Dictionary<string, List<PBCollectionCard>?> OwnedBySet => playerManager.Player!.CollectionCards;

    /// <summary>Reads the tables and renumbers the sets' <c>Order</c> from 0, for every later reader of those rows.</summary>
    public void Read(IConfig config)
    {
        _sets = config.Get<CollectionSetConfigT>() ?? _sets;
        _cards = config.Get<CollectionCardsConfig>() ?? _cards;
        _setToCards.Clear();
        foreach (CollectionCardsConfig card in _cards.Values)
            _setToCards.GetOrNew(card.SetUid ?? "").Add(card.Uid);

        _orderedCollectionSets = [.. _sets.Values.OrderBy(static set => set.Order)];
        foreach ((int position, CollectionSetConfigT set) in _orderedCollectionSets.Index())
            set.Order = position;
    }

    public CollectionSetConfigT? FindSet(string setUid) => _sets.TryGetValue(setUid, out CollectionSetConfigT? set) ? set : null;

    public CollectionCardsConfig? FindCard(string cardUid) =>
        _cards.TryGetValue(cardUid, out CollectionCardsConfig card) ? card : null;

    /// <summary>Returns the saved state of a set; null while it is locked.</summary>
    public PBCollectionSet? FindUnlocked(string setUid) => UnlockedSets.Find(set => set.Id == setUid);

    public IReadOnlyList<string> CardUidsOf(string setUid) => _setToCards.GetValueOrDefault(setUid) ?? [];

    public IEnumerable<CollectionCardsConfig> CardsOf(string setUid) => CardUidsOf(setUid).Select(uid => _cards[uid]);

    public IReadOnlyList<PBCollectionCard> OwnedIn(string setUid) => OwnedBySet.GetValueOrDefault(setUid) ?? [];

    public PBCollectionCard? FindOwned(string setUid, string cardUid) =>
        OwnedIn(setUid).FirstOrDefault(card => card.Id == cardUid);

    public bool IsCardOwned(CollectionCardsConfig card) => FindOwned(card.SetUid ?? "", card.Uid) is not null;

    public bool IsComplete(string setUid) => CardUidsOf(setUid).Count is > 0 and var count && OwnedIn(setUid).Count == count;

    public int CountCompletedSets() => _sets.Keys.Count(IsComplete);

    public bool CanUnlockSet(string setUid) => !string.IsNullOrEmpty(setUid)
        && (FindUnlocked(setUid) is not null
            || (FindSet(setUid)?.UnlockLevel is { } level && locationManager.GetLevelStage(level) > 0));

    /// <summary>Unlocks sets strictly in their order, up to the first whose level has not been won.</summary>
    public void TryUnlockNewSets()
    {
        foreach (CollectionSetConfigT set in _orderedCollectionSets.Where(set => FindUnlocked(set.Uid!) is null))
        {
            if (!CanUnlockSet(set.Uid!))
                return;

            UnlockSet(new PBCollectionSet { Id = set.Uid });
        }
    }

    /// <summary>Adds a new card to its set, which must be unlocked.</summary>
    public void Add(CollectionCardsConfig card)
    {
        string setUid = card.SetUid!;
        List<PBCollectionCard> owned = OwnedBySet[setUid] = OwnedBySet.GetValueOrDefault(setUid) ?? [];
        owned.Add(new PBCollectionCard { Id = card.Uid, SetId = setUid, Amount = 1 });
        if (IsComplete(setUid))
            FindUnlocked(setUid)!.IsNewStateSeen = false;
    }

    /// <summary>Lists the missing cards of every unlocked set that has cards; the list of a complete set is empty.</summary>
    public Dictionary<CollectionSetConfigT, List<CollectionCardsConfig>> ListLockedCardsBySet() => UnlockedSets
        .Select(set => FindSet(set.Id!))
        .OfType<CollectionSetConfigT>()
        .Where(set => CardUidsOf(set.Uid!).Count > 0)
        .ToDictionary(static set => set, set => CardsOf(set.Uid!).Where(card => !IsCardOwned(card)).ToList());

    private void UnlockSet(PBCollectionSet set)
    {
        if (FindUnlocked(set.Id!) is not null)
        {
            QzvDebug.LogError(LogCat.Collection, $"Trying to unlock already unlocked set id: {set.Id}");
            return;
        }

        UnlockedSets.Add(set);
        OwnedBySet.TryAdd(set.Id!, []);
        playerManager.MarkDirty(force: false);
    }
}
