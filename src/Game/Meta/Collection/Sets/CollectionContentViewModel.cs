/*
 * Carries one set's config values and card models to the set's own modal: Setup refills everything
 * from the config and the collection, and Update afterwards refreshes the cards already in the
 * list, so it does nothing before the first Setup.
 */
using FBConfig;

namespace Tilewind.Meta.Collection.Sets;

/// <summary>One set with its cards, the rarest first.</summary>
public sealed class CollectionContentViewModel
{
    public string SetUid { get; private set; } = "";

    /// <summary>The id of the set's name.</summary>
    public string Name { get; private set; } = "";

    public string Icon { get; private set; } = "";

    public IReadOnlyList<DictStringIntT> Reward { get; private set; } = [];

    public List<CollectionCardViewModel> Cards { get; } = [];

    public int CollectedCards => Cards.Count(static card => card.Collected);

    public int TotalCards => Cards.Count;

    public void Setup(CollectionSetConfigT set, ICollectionManager collection)
    {
        (SetUid, Name, Icon, Reward) = (set.Uid!, set.Name ?? "", set.SpriteName ?? "", set.Reward ?? []);
        // The controller reuses one instance for whichever set is opened, so the last set's cards
        // must go first.
        Cards.Clear();
        Cards.AddRange(collection.GetCardsOfSet(SetUid)
            .OrderByDescending(static card => card.Rarity)
            .ThenBy(static card => card.Order)
            .Select(static card => new CollectionCardViewModel(card)));
        Update(collection);
    }

    public void Update(ICollectionManager collection) => Cards.ForEach(card => card.Update(collection));
}
