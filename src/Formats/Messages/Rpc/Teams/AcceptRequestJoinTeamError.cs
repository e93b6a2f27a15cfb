namespace Tilewind.Formats.Messages.Rpc.Teams;

public enum AcceptRequestJoinTeamError
{
    AcceptRequestJoinTeamErrorNoError = 0,
    AcceptRequestJoinTeamErrorInTeam = 1,
    AcceptRequestJoinTeamErrorTeamNoExists = 2,
    AcceptRequestJoinTeamErrorTeamType = 3,
    AcceptRequestJoinTeamErrorCouldNotAccept = 4,
}
