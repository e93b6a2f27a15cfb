namespace Tilewind.Meta.Social;

/// <summary>What one player can do for another.</summary>
public enum UserActionType
{
    SendLife = 0,
    AcceptLife = 1,
    GiftFreeSpin = 2,
    AcceptFriendShip = 3,
    RejectFriendship = 4,
    FriendRequestAccepted = 5,
    AcceptGift = 6,
    SendGift = 7,
    AcceptBuddyGift = 8,
}
