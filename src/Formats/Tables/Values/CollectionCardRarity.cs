namespace Tilewind.Formats.Tables.Values;

/// <summary>How rare a collectible card is.</summary>
public enum CollectionCardRarity
{
    Common = 0,
    Rare = 1,

    /// <summary>Comes only through wild cards.</summary>
    Epic = 2,
}
