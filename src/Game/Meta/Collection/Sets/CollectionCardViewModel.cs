using FBConfig;
using Tilewind.Formats.Tables.Values;

namespace Tilewind.Meta.Collection.Sets;

/// <summary>One card of the set that <see cref="CollectionContentViewModel"/> shows.</summary>
public sealed class CollectionCardViewModel(CollectionCardsConfig card)
{
    public string CardUid { get; } = card.Uid;

    /// <summary>The id of the card's title.</summary>
    public string Name { get; } = card.Name ?? "";

    /// <summary>The id of the card's description.</summary>
    public string UniqueInfo { get; } = card.UniqueInfo ?? "";

    public string Icon { get; } = card.SpriteName ?? "";

    public CollectionCardRarity Rarity { get; } = (CollectionCardRarity)card.Rarity;

    public bool Collected { get; private set; }

    /// <summary>True while the card is owned and has not been seen.</summary>
    public bool IsNew { get; private set; }

    public void Update(ICollectionManager collection)
    {
        Collected = collection.IsCollected(CardUid, out bool isNew);
        IsNew = isNew;
    }
}
