using FBConfig;

namespace Tilewind.Meta.Collection.Sets;

/// <summary>What the row of one set shows.</summary>
public sealed class CollectionSetViewModel
{
    private readonly ICollectionResourceManager _resources;

    public CollectionSetViewModel(CollectionSetConfigT set, ICollectionManager collection, ICollectionResourceManager resources)
    {
        _resources = resources;
        (Uid, Name, Reward) = (set.Uid!, set.Name ?? "", set.Reward ?? []);
        UnlockLevelName = collection.GetSetUnlockLevel(Uid) ?? "";
        UpdateState(collection);
    }

    public string Uid { get; }

    /// <summary>The id of the set's name.</summary>
    public string Name { get; }

    public IReadOnlyList<DictStringIntT> Reward { get; }

    /// <summary>The number of the level that unlocks the set.</summary>
    public string UnlockLevelName { get; }

    public int TotalCardsAmount { get; private set; }

    public int CollectedCardsAmount { get; private set; }

    public int NewCardsAmount { get; private set; }

    public bool Unlocked { get; private set; }

    public bool ComingSoon { get; private set; }

    public bool Claimed { get; private set; }

    /// <summary>Whether the row has played its latest transition.</summary>
    public bool IsStateSeen { get; private set; }

    public bool Completed => CollectedCardsAmount == TotalCardsAmount;

    /// <summary>Whether the set is unlocked and has cards.</summary>
    public bool CanOpen => Unlocked && !ComingSoon;

    public Sprite? GetIcon() => _resources.GetSetIcon(Uid);

    public void UpdateState(ICollectionManager collection)
    {
        collection.GetProgress(Uid, out int current, out int target);
        (CollectedCardsAmount, TotalCardsAmount) = (current, target);
        Unlocked = collection.CanUnlockSet(Uid);
        ComingSoon = collection.IsComingSoon(Uid);
        NewCardsAmount = collection.CountNewCardsInSet(Uid);
        Claimed = collection.IsClaimed(Uid);
        IsStateSeen = collection.IsSetStateSeen(Uid);
    }
}
