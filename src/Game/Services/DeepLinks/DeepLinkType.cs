namespace Tilewind.Services.DeepLinks;

/// <summary>What a link asks for.</summary>
public enum DeepLinkType
{
    None = 0,
    Promo = 1,
    Invite = 2,

    /// <summary>A store pack that a friend has sent.</summary>
    BuddyGift = 3,

    /// <summary>A reward that the backend keeps under the link's uid.</summary>
    GenericGift = 4,

    /// <summary>A point of interest that another player has shared.</summary>
    PoiShare = 5,
    Modal = 6,
}
