namespace Tilewind.Formats.Messages.Rpc.Teams;

public enum KickTeamError
{
    KickTeamErrorNoError = 0,
    KickTeamErrorTeamNoExists = 1,
    KickTeamErrorNotMember = 2,
    KickTeamErrorNoAdmin = 3,
    KickTeamErrorKickUserNotMember = 4,
    KickTeamErrorKickUserIsOwner = 5,
}
