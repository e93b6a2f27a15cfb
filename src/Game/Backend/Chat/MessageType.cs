namespace Tilewind.Backend.Chat;

/// <summary>The kinds of chat message. They are sent and received by name.</summary>
public enum MessageType
{
    Unknown = 0,
    Regular = 1,
    AskForLives = 2,
    Attachment = 3,
    IceBreakerAnswer = 4,
    CreatedTeam = 5,
    JoinedTeam = 6,
    LeftTeam = 7,
    KickFromTeam = 8,
    AdminToggled = 9,
    IAPShared = 10,
    CommunityGift = 11,
    TeamInfoEdited = 12,
    NudgeTeamEvent = 13,
    KickInactiveFromTeam = 14,
    AdminTransfer = 15,
    NudgeTeamVsTeamEvent = 16,
    LeaderOnlyMessage = 17,
    IAPClaimed = 18,
}
