using FBConfig;

namespace Tilewind.Meta.Collection.Sets;

/// <summary>All sets in their order, with the totals and the tokens that the main modal shows.</summary>
public sealed class CollectionSetsViewModel(
    IEnumerable<CollectionSetConfigT> sets, ICollectionManager collection, ICollectionResourceManager resources)
{
    public CollectionSetViewModel[] Sets { get; } =
        [.. sets.OrderBy(static set => set.Order).Select(set => new CollectionSetViewModel(set, collection, resources))];

    /// <summary>The number of sets that can be completed. One that is still to come has no cards yet.</summary>
    public int TotalSets => Sets.Count(static set => !set.ComingSoon);

    public int TotalCards => Sets.Sum(static set => set.TotalCardsAmount);

    public int UnlockedSets => Sets.Count(static set => set.CanOpen);

    public int CollectedCards => Sets.Sum(static set => set.CollectedCardsAmount);

    /// <summary>The number of sets whose reward was claimed.</summary>
    public int CompletedSets => Sets.Count(static set => set.Claimed);

    /// <summary>The player's wild-card tokens when the model was made.</summary>
    public int WctAmount { get; } = collection.WildCardTokenAmount;

    /// <summary>The tokens among those that the bar had not shown yet.</summary>
    public int WctAmountDelta { get; } = collection.WildCardTokenAmountDelta;

    /// <summary>Returns the index of a set in <see cref="Sets"/>, or -1.</summary>
    public int IndexOf(string setUid) => Array.FindIndex(Sets, set => set.Uid == setUid);

    /// <summary>Refreshes one set; false if there is none of that uid.</summary>
    public bool UpdateState(string setUid)
    {
        CollectionSetViewModel? set = Sets.ElementAtOrDefault(IndexOf(setUid));
        set?.UpdateState(collection);
        return set is not null;
    }
}
