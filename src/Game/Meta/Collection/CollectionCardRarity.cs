namespace Tilewind.Meta.Collection;

/// <summary>How rare a card is. An epic card is never drawn; it comes only for a wild card.</summary>
public enum CollectionCardRarity
{
    Common = 0,
    Rare = 1,
    Epic = 2,
}
