namespace Tilewind.Meta.Promotions.Banners;

/// <summary>Where the text beside a banner's reward comes from.</summary>
public enum SubtitleType
{
    LocalizedUid = 0,
    RawText = 1,

    /// <summary>The product's coins.</summary>
    Coins = 2,

    /// <summary>The number of the product's boosters.</summary>
    Boosters = 3,
}
