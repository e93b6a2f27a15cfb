namespace Tilewind.Meta.Social.Events;

/// <summary>The kinds of events that players send each other.</summary>
public enum PlayerComEventType
{
    Invite = 0,
    FriendshipAccepted = 1,
    MatchInvitation = 2,
    LifeReceived = 3,
    GiftReceived = 4,
    GiftRequest = 5,
    BuddyGiftReceived = 6,
}
