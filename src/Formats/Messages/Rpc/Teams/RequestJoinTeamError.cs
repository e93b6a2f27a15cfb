namespace Tilewind.Formats.Messages.Rpc.Teams;

public enum RequestJoinTeamError
{
    RequestJoinTeamErrorNoError = 0,
    RequestJoinTeamErrorInTeam = 1,
    RequestJoinTeamErrorTeamNoExists = 2,
    RequestJoinTeamErrorCouldNotSend = 3,
    RequestJoinTeamErrorTeamMembersLimit = 4,
    RequestJoinTeamErrorTeamType = 5,
}
